/*
 * Draws how the player's guild stands in the three rounds and decides which buttons can be
 * pressed. It combines the phases set through the header's setters with the status values in the
 * model. UpdateUI sets the guild's name and rank and then has one method for each round; the local
 * one and GVG2 share ShowSignUp for the line-up and its two buttons. Texts and buttons are worked
 * out anew at each draw, so no earlier state has to be undone.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowTopOrganization.h"

using namespace CONST_TOPORGANIZATION;
using namespace STRING_TOPORGANIZATION;

namespace {
constexpr quint32 RANK_Qualifies = 3; // the last place of the local round that goes on

// By TJoinGVG2MatchOrg::GVG2Status; 0: the guild isn't among them.
constexpr FixedList STATUS_GVG2{STRING_GVG2Status_UnEnter,  STRING_GVG2Status_UnJoin, STRING_GVG2Status_HasJoin,
                                STRING_GVG2Status_Battling, STRING_GVG2Status_Lose,   STRING_GVG2Status_EnterNext};
} // namespace

void TProcessorWindowTopOrganization::Perform_UIDispatch(TimelineClip* clip) {
    using T = TProcessorWindowTopOrganization;
    TTournamentScreen::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    skin.Text(u"TF_Organization"_s, FOrganization);
    skin.Text(u"TF_Rank"_s, FRank);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);

    const Skin local = skin.In(u"MC_Local"_s), gvg2 = skin.In(u"MC_GVG2"_s), gvg3 = skin.In(u"MC_GVG3"_s);
    // The three parts use the same names for these texts. The pairs hold pointers, so the loop
    // binds the members themselves and not copies.
    for (const auto& [part, round] : {std::pair(&local, &FLocal), {&gvg2, &FGVG2}, {&gvg3, &FGVG3}}) {
        part->Text(u"TF_Status"_s, round->Status);
        part->Text(u"TF_LineUp"_s, round->LineUp);
        part->Text(u"TF_Note"_s, round->Note);
    }
    local.Button<&T::ButtonOnJoin>(u"BTN_Join"_s, FLocal.Join);
    local.Button<&T::ButtonOnApply>(u"BTN_Apply"_s, FLocal.Apply);
    local.Button<&T::ButtonOnReport>(u"BTN_Report"_s, FLocal.Report);
    gvg2.Button<&T::ButtonOnGVG2Join>(u"BTN_Join"_s, FGVG2.Join);
    gvg2.Button<&T::ButtonOnGVG2Apply>(u"BTN_Apply"_s, FGVG2.Apply);
    gvg2.Button<&T::ButtonOnGVG2Report>(u"BTN_Report"_s, FGVG2.Report);
    // The final has no sign-up here: FGVG3.Join and FGVG3.Apply stay unbound, so FGVG3 must not be
    // given to ShowSignUp.
    gvg3.Button<&T::ButtonOnGVG3>(u"BTN_Report"_s, FGVG3.Report);
    gvg3.Button<&T::ButtonOnLastWeek>(u"BTN_LastWeek"_s);
}

void TProcessorWindowTopOrganization::UpdateUI() {
    // The setters can call this before the screen has its clip; the values are kept and drawn
    // later.
    if (!Clip()) return;
    const quint32 rank = Data().OrgPreliminaryRanking;
    FOrganization->SetText(STRING_OrganizationName + Guild().OrgName());
    FRank->SetText(rank > 0 ? STRING_OrgRanking.Arg(rank) : QString());
    ShowLocal();
    ShowGVG2();
    ShowGVG3();
}

// Who has signed up can look at the members that go, but nothing changes any more.
void TProcessorWindowTopOrganization::ShowSignUp(TRound& round, bool isOpen, bool hasJoined, bool hasSubmitted) const {
    round.LineUp->SetText(hasJoined ? STRING_IsCommitData[hasSubmitted] : Text());
    round.Join.SetCaption(STRING_TextSwitch[hasJoined]);
    // After joining, the button stays enabled in any phase, since it then leads to the members.
    // Before that it needs the open phase and no sign-up on its way.
    round.Join.SetEnabled(hasJoined || (isOpen && FCanSignUp));
    round.Apply.SetCaption(STRING_IsApplyData[hasSubmitted]);
    // The line-up can be submitted once, after joining and while the phase is open: a guild that
    // has joined and submitted keeps Join enabled but not this one.
    round.Apply.SetEnabled(isOpen && hasJoined && !hasSubmitted && FCanSignUp);
}

void TProcessorWindowTopOrganization::ShowLocal() {
    const auto& data = Data();
    // The end of the battles alone isn't enough: with rank 0 the guild has no place to judge, and
    // the status falls back to whether it has applied.
    const bool hasJoined = data.ApplyStatus == 1, isOver = FPhase == TYPE_BattleEnd && data.OrgPreliminaryRanking > 0;
    // The comparison gives the index: rank 3 gives 0, rank 4 gives 1.
    FLocal.Status->SetText(isOver ? STRING_EnterNextOrOut[data.OrgPreliminaryRanking > RANK_Qualifies]
                           : FPhase == TYPE_BattleStart && data.IsBattling ? STRING_Battling
                                                                           : STRING_IsApplyVec[hasJoined]);
    FLocal.Note->SetMarkedUpText(STRING_BattleStart);
    // 0 is the value before a phase has been set, so the reports open neither then nor during the
    // sign-up.
    FLocal.Report.SetEnabled(FPhase != TYPE_JoinStart && FPhase != 0);
    ShowSignUp(FLocal, FPhase == TYPE_JoinStart, hasJoined, data.IsSubmitData == 1);
}

void TProcessorWindowTopOrganization::ShowGVG2() {
    auto& data = Data();
    const auto own = data.JoinGVG2MatchOrgs.GetMyOrgByIdentifier(Guild().OrgId);
    // A guild that isn't among them gets 0, the first text of STATUS_GVG2. The status is used as
    // an index there, so it has to stay within 0 to 5.
    const quint32 status = own ? own->GVG2Status : 0;
    // This and the test for the report compare by order, so they rely on later phases having
    // higher numbers.
    const bool hasBegun = FGVG2Phase >= TYPE_GVG2JoinStart;
    FGVG2.Status->SetText(hasBegun ? STATUS_GVG2[status] : STRING_GVG2Status_UnOpen);
    // Before the sign-up the note tells the opening time; after that it depends on whether the
    // guild is among those that take part.
    FGVG2.Note->SetMarkedUpText(!hasBegun ? STRING_GVG2OpenTime[0]
                                : own     ? STRING_GVG2BattleStart
                                          : STRING_GVG2OpenTime[1]);
    FGVG2.Report.SetEnabled(FGVG2Phase >= TYPE_GVG2Enter);
    // The sign-up needs the phase, an entry for the guild and a status of at least STATUS_CanJoin.
    // Having joined is tested for one exact status, so with any other the line-up text is empty.
    ShowSignUp(FGVG2, FGVG2Phase == TYPE_GVG2JoinStart && own && status >= TJoinGVG2MatchOrg::STATUS_CanJoin,
               hasBegun && status == TJoinGVG2MatchOrg::STATUS_HasJoined, data.GVG2IsSubmitData == 1);
}

void TProcessorWindowTopOrganization::ShowGVG3() {
    const auto& data = Data();
    const bool isOpen = FGVG3Phase == TYPE_GVG3BattleStart || FGVG3Phase == TYPE_GVG3BattleEnter;
    // Outside the two battle phases index 0 is used, so a status still in the model isn't shown.
    FGVG3.Status->SetText(STRING_GVG3WarStatus[isOpen ? data.GVG3MyOrgStatus : 0]);
    FGVG3.LineUp->SetText(isOpen && data.GVG3MyOrgRank > 0 ? FORMAT_FinalRank.Arg(data.GVG3MyOrgRank) : QString());
    // Not having reached the final is told in the phase TYPE_GVG3BattleEnter alone; before it, a
    // rank of 0 doesn't yet say so.
    FGVG3.Note->SetText(FGVG3Phase == TYPE_GVG3BattleEnter && data.GVG3MyOrgRank == 0 ? STRING_UnEnterFinalMatch
                                                                                      : STRING_GVG2OpenTime[2]);
    FGVG3.Report.SetEnabled(isOpen);
}
