/*
 * Lists the guild's members and offers what can be done with each of them. UpdateUI gives the list
 * to FRows, which calls ShowMember with a row and its member. ShowMember fills the texts, sets the
 * click handlers and then hides the buttons that don't fit this member.
 */
#include "Processors/Game/Lobby/Guild/Guild/TCompOrgMembers.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace STRING_ORGANIZATION;

namespace {
// The chat and friend handlers take a TFriendDigest, so the member's data is copied into a new one
// at the click.
Ref<TFriendDigest> DigestOf(const TBaseOrganizationMember& member) {
    const auto player = Create<TFriendDigest>();
    player->Coerce(member.Identifier0, member.Identifier1);
    player->Name = member.PlayerName;
    player->Level = member.PlayerLevel;
    player->Country = member.PlayerFamily;
    return player;
}
} // namespace

void TCompOrgMembers::Perform_UIDispatch(TimelineClip* clip) {
    TGuildWindow::Perform_UIDispatch(clip);
    FRows = Create<TUIList>(this, Skin(clip, this), u"MC_Row_"_s, u"MC_Page"_s);
}

void TCompOrgMembers::UpdateUI() {
    FRows->Show(Lists().Members,
                [this](const TUIList::Row& row, qsizetype, const auto& member) { ShowMember(row, member); });
}

void TCompOrgMembers::ShowMember(const TUIList::Row& row, const TBaseOrganizationMember& member) {
    row.Show(u"TF_Name"_s, member.PlayerName);
    row.Show(u"TF_Level"_s, THero::GetLevelStrByLevel(member.PlayerLevel));
    // OrgDuties is used as an index and has to lie within STRING_Duties.
    row.Show(u"TF_Duty"_s, STRING_Duties[member.OrgDuties]);
    row.Show(u"TF_Contribution"_s, FORMAT_Members.Arg(member.TodayContribution, member.TotalContribution));
    row.Show(u"TF_Login"_s, TUtilityDate::DayOf(STimingCore->ClientDate(
                                STimingCore->GetClientShowTime(quint32(member.LastLogginTime)))));
    const auto key = KeyOf(member);
    // The handlers capture by value: member is a reference, and [=] copies the whole record, so a
    // later click doesn't depend on the list still holding it.
    row.Button(u"Btn_Show"_s, true, [=, this] { OnShowHeroInfo(key.Identifier0, key.Identifier1); });
    row.Button(u"Btn_Whisper"_s, true, [=, this] { OnChatWhisper(*DigestOf(member)); });
    row.Button(u"Btn_Friend"_s, true,
               [=, this] { OnInterpersonalRelationships(CONST_FRIEND::TYPE_Whitelist_Add, *DigestOf(member)); });
    row.Button(u"Btn_Kick"_s, true, [=, this] {
        // The request is sent only from the callback given to OnAsk, and needs nothing but the
        // key.
        OnAsk(FORMAT_AskKick.Arg(member.PlayerName),
              [key] { SNetworkCore->PacketSend(PACKETID_CS_Organization_KickMemberReq, key); });
    });
    // Both identifiers have to agree for the member to be the player himself.
    const bool self = SLogicsCore->Character()->Identifier0() == member.Identifier0 &&
                      SLogicsCore->Character()->Identifier1() == member.Identifier1;
    // Visibility is set either way, not just switched off, so a row that showed the player before
    // gets its buttons back for someone else.
    for (const QString& button : {u"Btn_Show"_s, u"Btn_Whisper"_s, u"Btn_Friend"_s}) row.SetVisible(button, !self);
    // The own power must be strictly higher: with power 2 a member of duty 1 can be removed, one
    // of duty 2 cannot.
    row.SetVisible(u"Btn_Kick"_s, !self && Guild().OrgPower > member.OrgDuties);
}
