#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/GroupBattle/TPlayerRecords.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

// Who can be called into the room. What has no handler has no button.
//
//     FInviteList = Create<TProcessorWindowInviteList>(this, parameters);
//     FInviteList->InviteOnClick = [this](const TInviteShadow& player) { … };
//     …
//     FInviteList->Open(Data().InviteShadows); // or shows the new ones
class TProcessorWindowInviteList : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void LogicsPerform() override;

    std::function<void(const TInviteShadow& player)> InviteOnClick;
    std::function<void()> WorldInviteOnClick, RapidInviteOnClick;
    std::function<quint32()> OnQueryWorldTime, OnQueryRapidTime; // server times from which on one can do so again

    void Open(const TInviteShadows& players);
    void LeaveOut(const TEntity64& player) { FPlayers.Delete(player.Identifier0(), player.Identifier1()); }

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void Update();
    void ShowTime(TUIButton& button, const Text& caption, const std::function<quint32()>& time);
    void ButtonOnWorld() { WorldInviteOnClick(); }
    void ButtonOnRapid() { RapidInviteOnClick(); }

    TInviteShadows FPlayers;
    Ref<TUIList> FList;
    TUIButton FWorld, FRapid;
    quint32 FShown = 0; // the server time that shows
};
