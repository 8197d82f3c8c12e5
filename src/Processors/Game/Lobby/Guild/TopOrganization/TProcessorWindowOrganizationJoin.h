#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Guild/Guild/GuildLists.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TTournamentScreen.h"

// Signing up: the player chooses the members of the guild that fight.
class TProcessorWindowOrganizationJoin : public TTournamentScreen {
public:
    std::function<void(const QList<TBaseOrganizationMember>& members)> ConfirmJoinOnClick;

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void Open(); // with nobody chosen
    void SetOrgMemberListData(const QList<TBaseOrganizationMember>& members);

private:
    QList<TBaseOrganizationMember> Chosen() const;
    bool IsStrongEnough(const TBaseOrganizationMember& member) const;
    void Choose(const TFriendKey& member);
    void ButtonOnAll();
    void ButtonOnConfirm();

    QList<TBaseOrganizationMember> FMembers; // the strongest first
    QList<TFriendKey> FChosen;
    Ref<TUIList> FList;
    Ptr<TextField> FCount;
};
