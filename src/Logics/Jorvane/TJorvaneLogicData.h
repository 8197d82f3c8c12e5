#pragma once

#include "Logics/Jorvane/JorvanePackets.h"

// The gates of Jorvane, whose nodes open one after the other, and the training at the cliffs.
class TJorvaneLogicData {
public:
    enum TState { STATE_None, STATE_Chests, STATE_ChestsDoubled }; // of the training

    TJorvaneMissionPacket Mission;
    TState CurState = STATE_None;
    QList<TJorvaneChest> Chests; // that wait to be claimed

    qint32 AttemptsLeft() const; // negative when there were more than are given now
    bool CheckStatus() const;    // a node can be opened, or attempts are left
};
