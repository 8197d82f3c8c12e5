/*
 * Runs a small guessing game on a grid of mounds. OpenGame picks the place and resets the grid,
 * each click digs one mound and shows a hint, and the right one calls OnFound after a short delay.
 * OnFound must be set before a game can be won, since it is called unchecked.
 */
#include "Processors/Game/Lobby/City/TreasureMap/TProcessorWindowTreasureMapGame.h"

#include "Platform/Clock.h"
#include "Platform/Random.h"
#include "Resources/Strings/STRING_TREASUREMAP.h"

using namespace STRING_TREASUREMAP;

namespace {
constexpr qint64 TIME_Joy = 900;
constexpr int FRAME_Mound = 1, FRAME_Hole = 2, FRAME_Treasure = 3;
} // namespace

void TProcessorWindowTreasureMapGame::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    for (int i = 0; i < MOUNDS; ++i) {
        In().Clip(u"MC_Mound%1"_s.arg(i), FMounds[i]);
        FMounds[i]->SetButtonMode(true);
        FMounds[i]->On<&TProcessorWindowTreasureMapGame::MoundOnClick>(Pointer::Click, this);
    }
    SetVisible(false);
}

void TProcessorWindowTreasureMapGame::OpenGame() {
    FTreasure = Random::Below(MOUNDS);
    FFound = false;
    for (const auto& mound : FMounds) mound->GoToAndStop(FRAME_Mound);
    Show(u"TF_Text"_s, STRING_Dig);
    SetVisible(true);
}

void TProcessorWindowTreasureMapGame::MoundOnClick(const Event& event) {
    const auto mound = int(std::ranges::find(FMounds, event.CurrentTarget) - FMounds);
    // A mound that is already dug, or a click during the delay after the find, is ignored, so
    // OnFound comes once for each game.
    if (FFound || FMounds[mound]->CurrentFrame() != FRAME_Mound) return;
    FFound = mound == FTreasure;
    FMounds[mound]->GoToAndStop(FFound ? FRAME_Treasure : FRAME_Hole);
    // Distance counts a diagonal step as one. With the treasure at 7 (column 2, row 1), mound 14
    // (column 4, row 2) gives max(2, 1) = 2. Distances past the last hint share that hint.
    const int far =
        std::max(std::abs(mound % COLUMNS - FTreasure % COLUMNS), std::abs(mound / COLUMNS - FTreasure / COLUMNS));
    Show(u"TF_Text"_s, STRINGS_Near[std::min<size_t>(size_t(far), std::size(STRINGS_Near) - 1)]);
    if (FFound) Clock::After(TIME_Joy, this, [this] { OnFound(); });
}
