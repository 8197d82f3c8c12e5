/*
 * Adds to the plain match tree what this week's final needs: the round, the countdown and clicks
 * on the places. A decided place leads to its battle, and an open one in the next round leads to
 * the bet.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowFinalMatchList.h"

#include "Utilities/TGameUtil.h"

using namespace STRING_TOPORGANIZATION;

namespace {
enum { BET_Open, BET_Done }; // STRING_BetStatus
} // namespace

void TProcessorWindowFinalMatchList::Perform_UIDispatch(TimelineClip* clip) {
    TProcessorWindowHistoryMatchList::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    skin.Text(u"TF_Circle"_s, FCircle);
    skin.Text(u"TF_Time"_s, FTime);
}

void TProcessorWindowFinalMatchList::UpdateUI() {
    TProcessorWindowHistoryMatchList::UpdateUI();
    // The round being played is the one after those decided; after the last one the number stays
    // at ROUNDS.
    FCircle->SetText(FORMAT_Circle.Arg(std::min(Data().CurrentRound + 1, ROUNDS)));
}

void TProcessorWindowFinalMatchList::UpdateCDTimeText(quint32 seconds) {
    FTime->SetText(seconds > 0 ? TGameUtil::fomatTime(seconds) : u"–"_s);
}

// Where nobody stands yet, the match that decides it can be bet on: one in each round.
void TProcessorWindowFinalMatchList::ShowPlace(const TUIList::Row& row, const TPlace& place) {
    TProcessorWindowHistoryMatchList::ShowPlace(row, place);
    const auto& data = Data();
    const TGVG3Match& match = place.Match;
    // The places of the starting guilds have no match before them, so they keep the disabled
    // button from the base class.
    if (match.Round == 0) return;
    // The match is copied into the handler, because the list of places lives only as long as the
    // redraw.
    if (place.Org.OrgID != 0) return row.Button(u"MC_Back"_s, true, [=, this] { LookOnClick(match); });
    if (match.Round != data.CurrentRound + 1) return;
    const bool hasBet = data.CurrentBetCircle == match.Round;
    const bool isOnThis =
        hasBet && data.CurrentBetAttOrgID == match.AttackOrgID && data.CurrentBetDefOrgID == match.DefendOrgID;
    // After a bet only that match stays clickable in this round, to look at it again.
    row.Button(u"MC_Back"_s, !hasBet || isOnThis, [=, this] { BetOnClick(match); });
    if (!hasBet || isOnThis) row.Show(u"MC_Back/TF_Name"_s, STRING_BetStatus[isOnThis ? BET_Done : BET_Open]);
}
