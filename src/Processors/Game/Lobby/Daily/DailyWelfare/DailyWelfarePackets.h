#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The kinds of daily rewards, as the server numbers them.
inline constexpr quint32 WELFARE_Exp = 1, WELFARE_Silver = 2, WELFARE_SilverVip = 3, WELFARE_SilverVipHigh = 4;

// What the player has taken today.
struct TDailyWelfareTaken {
    QList<quint32> Kinds;
    template <class V> void Fields(V& v) { v("Kinds", Kinds); }
};

// An activity that he has missed, and how many times he has had its rewards back.
struct TDailyGetBackEntry {
    quint32 Missed = 0, Module = 0, Taken = 0;
    template <class V> void Fields(V& v) { v("Missed", Missed)("Module", Module)("Taken", Taken); }
};
struct TDailyGetBackRecord {
    QList<TDailyGetBackEntry> Entries;
    qint32 EndTimer = 0, Offdays = 0; // days that he was away
    template <class V> void Fields(V& v) {
        v("Entries", As<Counted<qint16>>(Entries))("EndTimer", EndTimer)("Offdays", Offdays);
    }
};
inline constexpr qint32 GETBACK_Buy = 1, GETBACK_Offline = 2; // modes of the buying request
struct TDailyGetBackBought {
    qint32 Mode = 0, EndTimer = 0, Offdays = 0;
    template <class V> void Fields(V& v) { v("Mode", Mode)("EndTimer", EndTimer)("Offdays", Offdays); }
};

inline constexpr Exchange<quint32> DailyWelfareGet{CONST_NETWORK::PACKETID_CS_DailyWelfare_GetReward_Req,
                                                   CONST_NETWORK::PACKETID_SC_DailyWelfare_GetReward_Ret};
inline constexpr Exchange<quint32> DailyGetBack{CONST_NETWORK::PACKETID_CS_DailyWelfare_DailyGetBackRewardReq,
                                                CONST_NETWORK::PACKETID_SC_DailyGetBackRewardRet};
inline constexpr Exchange<TNothing> DailyGetBackAll{CONST_NETWORK::PACKETID_CS_DailyWelfare_DailyGetBackGroupRewardReq,
                                                    CONST_NETWORK::PACKETID_SC_DailyGetBackGroupRewardRet};
inline constexpr Exchange<qint32, TDailyGetBackBought> DailyGetBackBuy{
    CONST_NETWORK::PACKETID_CS_DailyGetBackBuyRewardReq, CONST_NETWORK::PACKETID_SC_DailyGetBackBuyRewardRet};
