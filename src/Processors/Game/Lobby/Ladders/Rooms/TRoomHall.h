#pragma once

#include <QtGlobal>

// A hall of rooms. Links to it can name a room.
class TRoomHall {
public:
    virtual ~TRoomHall() = default;
    virtual void EnterBattleRoomUIReq(quint32 room) = 0; // 0: to the hall itself
};
