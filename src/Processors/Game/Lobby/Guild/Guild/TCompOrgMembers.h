/*
 * Declares the page for the guild's members: ShowMember takes one row of the FRows list and the
 * member to put in it, while the three callbacks hand a chosen player to the page's owner.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

class TFriendDigest;

// Who is in the guild.
class TCompOrgMembers : public TGuildWindow {
public:
    std::function<void(quint32 identifier0, quint32 identifier1)> OnShowHeroInfo;
    std::function<void(const TFriendDigest&)> OnChatWhisper;
    std::function<void(quint32 kind, const TFriendDigest&)> OnInterpersonalRelationships; // CONST_FRIEND

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;

private:
    void ShowMember(const TUIList::Row& row, const TBaseOrganizationMember& member);

    Ref<TUIList> FRows;
};
