/*
 * Lists the guild's members in rows and acts on the buttons of each row. ShowMember and
 * RowOnButton both find the member by the row's index in Lists().Members, so the rows must be
 * updated whenever that list changes, or a click would hit another member. Kicking goes from here
 * to the server after a question, while the hero's page, whispering and friendship are handed to
 * the owner's callbacks.
 */
#include "Processors/Game/Lobby/Guild/TCompOrgMembers.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace STRING_ORGANIZATION;

void TCompOrgMembers::Perform_UIDispatch(TimelineClip* clip) {
    TGuildWindow::Perform_UIDispatch(clip);
    FRows = Create<TUIRows>(this);
    FRows->OnShow = Bind<&TCompOrgMembers::ShowMember>(this);
    FRows->OnButton = Bind<&TCompOrgMembers::RowOnButton>(this);
    FRows->Perform_UIDispatch(clip);
}

void TCompOrgMembers::ShowMember(const Skin& row, qint32 index) {
    const TBaseOrganizationMember& member = Lists().Members[index];
    row.Text(u"TF_Name"_s)->SetText(member.PlayerName);
    row.Text(u"TF_Level"_s)->SetText(FORMAT_Level.Arg(member.PlayerLevel));
    row.Text(u"TF_Duty"_s)->SetText(STRING_Duties[member.OrgDuties]);
    row.Text(u"TF_Contribution"_s)->SetText(FORMAT_Members.Arg(member.TodayContribution, member.TotalContribution));
    // The stored time is first turned into the client's show time and then into a date, so that
    // the text follows the player's clock.
    row.Text(u"TF_Login"_s)
        ->SetText(TUtilityDate::FormatDate(
            STimingCore->ClientDate(STimingCore->GetClientShowTime(quint32(member.LastLogginTime)))));
    // A player is identified by both halves together; one equal half doesn't make it the same
    // player.
    const bool self = SLogicsCore->Character()->Identifier0() == member.Identifier0 &&
                      SLogicsCore->Character()->Identifier1() == member.Identifier1;
    for (const QString& button : {u"Btn_Show"_s, u"Btn_Whisper"_s, u"Btn_Friend"_s})
        row.Part<DisplayNode>(button).SetVisible(!self);
    // The power must be greater than the member's duty, not equal: a power of 1 shows the button
    // for duty 0 and hides it for duties 1 and 2.
    row.Part<DisplayNode>(u"Btn_Kick"_s).SetVisible(Guild().OrgPower > member.OrgDuties);
}

void TCompOrgMembers::RowOnButton(const QString& button, qint32 index) {
    const TBaseOrganizationMember& member = Lists().Members[index];
    // The key is a copy, because the kick is sent when the question is answered, and by then the
    // list behind the reference may have been replaced.
    TFriendKey key;
    key.Identifier0 = member.Identifier0;
    key.Identifier1 = member.Identifier1;
    if (button == u"Btn_Show") return OnShowHeroInfo(key.Identifier0, key.Identifier1);
    if (button == u"Btn_Kick")
        return OnAsk(FORMAT_AskKick.Arg(member.PlayerName),
                     [key] { SNetworkCore->PacketSend(PACKETID_CS_Organization_KickMemberReq, key); });
    // The callbacks take a digest, not a guild member, so one is filled from the row; PlayerFamily
    // goes into its Country.
    const auto player = Create<TFriendDigest>();
    player->Coerce(key.Identifier0, key.Identifier1);
    player->Name = member.PlayerName;
    player->Level = member.PlayerLevel;
    player->Country = member.PlayerFamily;
    // Whatever is not one of the three buttons tested above counts as Btn_Friend, so a new button
    // in the row needs its own test before this line.
    if (button == u"Btn_Whisper") OnChatWhisper(*player);
    else OnInterpersonalRelationships(CONST_FRIEND::TYPE_Whitelist_Add, *player);
}
