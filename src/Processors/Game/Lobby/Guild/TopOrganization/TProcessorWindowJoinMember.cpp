/*
 * Fills the list with the members entered for the round given to Open, and names who applied;
 * UpdateUI picks both by that same round, so the name and the members belong together.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowJoinMember.h"

#include "Logics/Characters/THero.h"

using namespace STRING_TOPORGANIZATION;

void TProcessorWindowJoinMember::Perform_UIDispatch(TimelineClip* clip) {
    TTournamentScreen::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    FMembers = Create<TUIList>(this, skin, u"MC_Row_"_s, u"MC_Page"_s);
    skin.Text(u"TF_Who"_s, FWho);
    skin.Button<&TProcessorWindowJoinMember::ButtonOnClose>(u"BTN_Close"_s);
}

void TProcessorWindowJoinMember::UpdateUI() {
    // FRound is compared with the one constant, so TYPE_GVG1_Join and the initial 0 alike show
    // ApplyName and StatusJoinMembers.
    const bool isFirst = FRound == CONST_TOPORGANIZATION::TYPE_GVG2_Join;
    FWho->SetText(FORMAT_WhoApply.Arg(isFirst ? Data().ApplyGVG2Name : Data().ApplyName));
    FMembers->Show(isFirst ? Data().StatusJoinGVG2Members : Data().StatusJoinMembers,
                   [](const TUIList::Row& row, qsizetype, const TStatusJoinMember& member) {
                       row.Show(u"TF_Name"_s, member.PlayerName);
                       row.Show(u"TF_Level"_s, THero::GetLevelStrByLevel(member.PlayerLevel));
                       row.Show(u"TF_Status"_s, STRING_IsCommitData[member.Status]);
                   });
}
