/*
 * Lists the ranking of the dice model, one row for each entry, and reports a click on a name with
 * the two identifiers of that player.
 */
#include "Processors/Game/Lobby/Events/Dice/TUIRank.h"

#include "Logics/Exercise/Dice/TDice.h"
#include "Logics/TLogicsCore.h"

namespace {
constexpr double HEIGHT_Ranks = 184;
} // namespace

void TUIRank::Perform_UIDispatch(TimelineClip* clip) {
    FRows = Create<TUIList>(this, Skin(clip, this).Clip(u"mc_list"_s), u"MC_DiceRank"_s, HEIGHT_Ranks);
    UpdateUI();
}

void TUIRank::UpdateUI() {
    FRows->Show(SLogicsCore->Dice()->RankList, [this](const TUIList::Row& row, qsizetype index, const TDiceRank& rank) {
        row.Show(u"TF_Rank"_s, index + 1);
        row.Show(u"TF_Wins"_s, rank.WinCount);
        // The entry is captured by value, so a click still finds its identifiers after the model's
        // list has been replaced.
        row.Button(
            u"BTN_Name"_s, true, [this, rank] { OnNameUp(rank.Identify0, rank.Identify1); }, rank.Name);
    });
}
