/*
 * Declares the view of the group battle hall, which reads the shared data and reports clicks
 * through callbacks. Its owner sets the callbacks, and calls the update method that fits whatever
 * part of the data has changed.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Lobby/Ladders/Rooms/TRoomDoor.h"

// The hall of the league: its missions, the rooms that wait for somebody, and whose team may have the player's shadow.
class TProcessorWindowNijiaBattle : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);

    // The button handlers below call these without a test, so they must be set before the player
    // can click.
    std::function<void()> OnClose, GoAccessory, OnBuyCount, OnQueryFriends;
    std::function<void(quint32 mission)> CreateRoomOnClick;
    std::function<void(quint32 room, const QString& password)> EnterRoomOnClick;
    std::function<void(const TShadowPlayer& player, bool allowed)> OnAuthorizeUser;
    std::function<void(bool allowed)> OnAuthorizeGuild;
    std::function<void(TInventory&)> SlotOnOver;
    std::function<void()> SlotOnOut;

    void Update(); // all of it
    void UpdateRoomsInfo();
    void UpdateFriendList();
    void UpdateOrgAuthorizeStatus();
    void UpdateFreeCount();
    void Reset(); // what the player has begun

private:
    // The values are also the numbers in the names of the tab and page clips and the indices of
    // FPages. A new tab goes before TAB_Count.
    enum { TAB_Rooms, TAB_Shadows, TAB_Count };
    static TGroupBattleData& Data();
    void UpdateMissions();
    void TabOnSwitch(qint32 tab);
    void ButtonOnClose() { OnClose(); }
    void ButtonOnAccessory() { GoAccessory(); }
    void ButtonOnBuy() { OnBuyCount(); }
    // Asks for the opposite of the present status.
    void ButtonOnGuild() { OnAuthorizeGuild(Data().OrgAuthorizeStatus == 0); }

    Ref<TUIList> FMissions, FRooms, FFriends;
    Ref<TUITab> FTab;
    Ptr<TimelineClip> FPages[TAB_Count];
    Ptr<TextField> FPlays, FHonor, FFree, FShadows;
    TUIButton FBuy, FGuild;
    Ref<TRoomDoor> FDoor;
};
