/*
 * Shows the current round and the total on four digit clips, two for each number.
 */
#include "Processors/Game/Battle/BattleRoundClass.h"

#include "Utilities/Skin.h"

void BattleRoundClass::initilization(Ref<TimelineClip> clip) {
    FRootPanel = std::move(clip);
    Reset();
}

void BattleRoundClass::SetNumber(qint32 current, qint32 total) {
    if (!FRootPanel) return;
    const Skin skin(FRootPanel, FRootPanel);
    const auto show = [&](int digit, bool visible, qint32 number) {
        TimelineClip* clip = skin.Clip(u"MC_Number_%1"_s.arg(digit));
        clip->SetVisible(visible);
        clip->GoToAndStop(number % 10 + 1);
    };
    current = std::max(current, 1);
    show(0, current >= 10, current / 10);
    show(1, true, current);
    // A total below 10 puts its one digit here and hides the last clip; 20 shows 2, then 0.
    show(2, true, total < 10 ? total : total / 10);
    show(3, total >= 10, total);
}
