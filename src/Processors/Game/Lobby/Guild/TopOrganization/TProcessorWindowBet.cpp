/*
 * Shows the two guilds of a match with their bets, and either the stakes or the bet already made.
 * Open keeps the match, UpdateUI compares it with the player's bet in Data(), and a click on a
 * stake goes out through BetOnClick.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowBet.h"

using namespace STRING_TOPORGANIZATION;

void TProcessorWindowBet::Perform_UIDispatch(TimelineClip* clip) {
    using T = TProcessorWindowBet;
    TTournamentScreen::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    for (size_t i = 0; i < SIDES; ++i) {
        const Skin part = skin.In(u"MC_Side_"_s, int(i));
        part.Text(u"TF_Name"_s, FSides[i].Name);
        part.Text(u"TF_Server"_s, FSides[i].Server);
        part.Text(u"TF_Bets"_s, FSides[i].Bets);
        part.Text(u"TF_HasBet"_s, FSides[i].HasBet);
        for (size_t stake = 0; stake < STAKES; ++stake)
            part.Button<&T::StakeOnClick>(u"BTN_Stake_%1"_s.arg(stake), FSides[i].Stakes[stake]);
    }
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
}

void TProcessorWindowBet::UpdateUI() {
    // Bet news can arrive before the window has its skin.
    if (!Clip()) return;
    const auto& data = Data();
    // There is one bet for each round: a bet on another match of this round also hides the stakes,
    // but only the match it was placed on shows the text.
    const bool hasBet = data.CurrentBetCircle != 0 && data.CurrentBetCircle == FMatch.Round;
    const bool isOnThis =
        hasBet && data.CurrentBetAttOrgID == FMatch.AttackOrgID && data.CurrentBetDefOrgID == FMatch.DefendOrgID;
    for (size_t i = 0; i < SIDES; ++i) {
        // A missing side yields an empty guild, and so blank texts.
        const TGVG3BetOrg org = data.GVG3BetOrgs.value(qsizetype(i));
        const TSide& side = FSides[i];
        side.Name->SetText(org.OrgName);
        side.Server->SetText(org.ServerName);
        side.Bets->SetText(QString::number(org.BetCount));
        side.HasBet->SetText(FORMAT_HasBet.Arg(STRING_BetType[qint64(data.BetType) - 1]));
        side.HasBet->SetVisible(isOnThis && data.BetOrg == i); // in the place of the stakes
        for (TUIButton stake : side.Stakes) stake->SetVisible(!hasBet);
    }
}

void TProcessorWindowBet::StakeOnClick(const Event& event) {
    // All six buttons share this handler, so the one clicked is searched for. The third stake on
    // the defender gives side 1 and type 3.
    for (quint32 side = 0; side < SIDES; ++side)
        for (quint32 stake = 0; stake < STAKES; ++stake)
            if (FSides[side].Stakes[stake].Get() == event.CurrentTarget) BetOnClick(FMatch, side, stake + 1);
}
