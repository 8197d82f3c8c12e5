#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Lobby/Ladders/Rooms/TRoomDoor.h"
#include "Processors/Game/Windows/TUIWindowSeekRoom.h"

struct TTopTeamData;

// What both panels of the top teams have: the ways to the shop, to the ranking and out.
class TTopTeamPanel : public TLobbyView {
public:
    std::function<void()> OnClose, NinjaPointMallOnClick, NinjaRankOnClick;

protected:
    static TTopTeamData& Data();
    void Construct(TUIComponent* owner, DisplayContainer* clip);

private:
    void ButtonOnClose() { OnClose(); }
    void ButtonOnMall() { NinjaPointMallOnClick(); }
    void ButtonOnRank() { NinjaRankOnClick(); }
};

// While the hall is closed: when it opens, and what it is about.
class TProcessorWindowTopTeam : public TTopTeamPanel {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);
    void Update();

private:
    Ptr<TextField> FTimes, FPlays;
};

// The hall: its rooms, and who looks for a team.
class TProcessorWindowTopTeamRoonList : public TTopTeamPanel {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);
    void Update();
    void Reset();

    std::function<void()> CreateRoomOnClick;
    std::function<void(quint32 room, const QString& password)> EnterRoomOnClick;

private:
    void ButtonOnCreate() { CreateRoomOnClick(); }
    void ButtonOnSeek() { FSeek->SetVisible(true); }

    Ref<TUIList> FRooms, FPlayers;
    Ptr<TextField> FPlays;
    Ref<TRoomDoor> FDoor;
    Ref<TUIWindowSeekRoom> FSeek;
};
