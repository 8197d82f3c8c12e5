#pragma once

#include "Components/Standard/TUIHero.h"
#include "Logics/GroupBattle/TRoomPlayers.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

class BitmapNode;

// A member of a room in short: his portrait, and a menu of what can be done with him. The looks are _room.svg#Head.
class TUIRoomPlayerInfo : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, quint32 module, const QList<Text>& commands);

    std::function<void(const Text& command, TRoomPlayer& player)> HeroInforOnClick;

    Ptr<TRoomPlayer> Context() const { return FPlayer.Get(); }
    // None: it doesn't show. Some commands may not be for the one who looks at it.
    void SetContext(TRoomPlayer* player, bool isSelf, const QList<Text>& forbidden = {});

private:
    void ButtonOnMenu();
    void CommandOnClick(const Event& event);

    Ref<TRoomPlayer> FPlayer;
    quint32 FModule = 0;
    QList<Text> FKeys;
    BitmapNode* FFace = nullptr;
    Ptr<TextField> FName, FPower;
    Ptr<DisplayContainer> FMenu;
    TUIButton FOpen;
    std::vector<TUIButton> FCommands;
};

// A member of a room as he stands there, and whether he is ready. The looks are _room.svg#Member.
class TUIHeroStatusInfo : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);
    void SetContext(TRoomPlayer* player, bool isCaptain); // none: it doesn't show

private:
    Ref<TUIHero> FFigure;
    Ptr<TextField> FName, FPower, FState;
    Ptr<DisplayNode> FReady, FCaptain, FFriendBuff, FOrganizationBuff;
};
