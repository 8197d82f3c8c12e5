/*
 * Lays out what is exchanged with the server about this privilege: two records that name their
 * fields in order, and the constants that pair a CS packet with the SC packet that answers it. The
 * window asks through these constants or hears them, so the types given here decide what its
 * handlers receive.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TSevrinInfo {
    // InfoCame compares the number that the server sends with these, so their order must stay: 0,
    // 1, 2.
    enum : quint32 { STATE_Never, STATE_Free, STATE_Bought };
    quint32 Result = 0;
    quint32 Taken = 0;       // the day's reward
    quint32 LevelAllExp = 0; // as the server counts it
    quint32 EndTime = 0;     // server time
    quint32 Exp = 0, Level = 0, State = STATE_Never;
    template <class V> void Fields(V& v) {
        v("Result", Result);
        // A failed answer ends after its result, so the other fields keep their defaults and
        // mustn't be taken for the player's state.
        if (Result != 0) return;
        v("Taken", Taken)("LevelAllExp", LevelAllExp)("EndTime", EndTime)("Exp", Exp)("Level", Level)("State", State);
    }
};
struct TSevrinUsed {
    quint32 Type = 0;
    qint32 Count = 0;
    template <class V> void Fields(V& v) { v("Type", Type)("Count", Count); }
};

inline constexpr Exchange<TNothing, TSevrinInfo, void> SevrinInfo{CONST_NETWORK::PACKETID_CS_Dark_Bright_Get_Info,
                                                                  CONST_NETWORK::PACKETID_SC_Dark_Bright_Get_Info};
inline constexpr Exchange<TNothing> SevrinTry{CONST_NETWORK::PACKETID_CS_Dark_Bright_Get_Free,
                                              CONST_NETWORK::PACKETID_SC_Dark_Bright_Get_Free};
// The number is the option's index, counted from 0: the third button sends 2.
inline constexpr Exchange<quint32> SevrinBuy{CONST_NETWORK::PACKETID_CS_Dark_Bright_Get_RMB, // one of the options
                                             CONST_NETWORK::PACKETID_SC_Dark_Bright_Set_RMB};
inline constexpr Exchange<TNothing> SevrinReward{CONST_NETWORK::PACKETID_CS_Dark_Bright_Get_Reward,
                                                 CONST_NETWORK::PACKETID_SC_Dark_Bright_Get_Reward};
inline constexpr Exchange<quint32, TSevrinUsed> SevrinUsed{CONST_NETWORK::PACKETID_CS_Dark_Bright_Privilege,
                                                           CONST_NETWORK::PACKETID_SC_Dark_Bright_Privilege};
inline constexpr Exchange<quint32> SevrinGroupBattles{CONST_NETWORK::PACKETID_CS_Dark_Bright_addTems,
                                                      CONST_NETWORK::PACKETID_SC_Dark_Bright_addTems};
