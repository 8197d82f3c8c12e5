/*
 * Ties one place on the chapter map to its clips, shows the stage put there and turns clicks into
 * a choice or a fight. DispatchRes has to run before SetStage, which works on the clips found
 * there.
 */
#include "Processors/Game/Lobby/City/GlobalBoss/TUIGlobalBossStage.h"

#include "Foundation/Timing/TTimingCore.h"

void TUIGlobalBossStage::DispatchRes(const Skin& panel, qint32 place) {
    const QString name = u"MC_stage_%1"_s.arg(place);
    panel.Clip(name, FClip);
    const Skin skin(FClip.Get(), this);
    skin.Clip(u"icon"_s, FIcon);
    FIcon->GoToAndStop(place);
    skin.Text(u"TF_Chapter"_s, FName);
    for (int i = 0; i < 3; ++i) skin.Clip(u"star_%1"_s.arg(i), FStars[i]);
    FClip->On<&TUIGlobalBossStage::ClipOnClick>(Pointer::Click, this);
    SetStage(nullptr);
}

void TUIGlobalBossStage::SetStage(TGlobalboss* stage) {
    FStage = stage;
    AddGlowFilter(false);
    const bool shows = stage && stage->Status() != TGlobalboss::STATUS_Locked;
    FClip->SetVisible(shows);
    if (!shows) return;
    FName->SetText(stage->Dafuben()->Name);
    // Frame 1 is a star that was won, frame 2 one that wasn't: starNum 2 gives 1, 1, 2.
    for (int i = 0; i < 3; ++i) FStars[i]->GoToAndStop(i < stage->starNum ? 1 : 2);
}

void TUIGlobalBossStage::AddGlowFilter(bool on) {
    if (on) FIcon->SetFilters({Create<GlowFilter>(Qt::red, 6, 6).Get()});
    else FIcon->SetFilters({});
}

void TUIGlobalBossStage::ClipOnClick() {
    if (onStageSelectFunc) onStageSelectFunc(FStage.Get());
    const qint32 now = STimingCore->TickCount();
    // After a click at 1000, one at 1250 starts the fight, while one at 1400 counts as a new first
    // click.
    if (FClickTick == 0 || now - FClickTick > DOUBLE_CLICK_INTERVAL) {
        FClickTick = now;
        return;
    }
    FClickTick = 0;
    if (onStartFight) onStartFight();
}
