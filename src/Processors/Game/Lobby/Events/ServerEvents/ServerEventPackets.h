#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Exercise/TEventPart.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Every event speaks the same way. The player does something with one of its parts,
struct TEventDeed {
    static constexpr qint32 COUNT_All = 10; // ten goes at once, or all that is left
    static constexpr qint32 BOX_Fresh = -1; // other goods

    quint32 Type = 0;              // of the event
    qint32 Activity = 0, Part = 0; // from 0
    qint32 Box = 0;                // the number of a box or a task, a cell, the number on a ticket
    qint32 Count = 1;
    QString Code;
    template <class V> void Fields(V& v) {
        v("Type", Type)("Activity", Activity)("Part", Part)("Box", Box)("Count", Count)("Code", Code);
    }
};
// and has something of it. What the activity is like from now on has come before.
struct TEventGain {
    TInventories Items;
    qint32 Prize = -1; // where the last one lies among the part's prizes
    template <class V> void Fields(V& v) { v("Items", Items)("Prize", Prize); }
};
// Answers begin with the event's type, for the manager, but for these.
inline constexpr FixedList EVENTS_WithoutType{CONST_NETWORK::PACKETID_SC_MayActive2_RewardLog_Ret,
                                              CONST_NETWORK::PACKETID_SC_Smelt_SellRet,
                                              CONST_NETWORK::PACKETID_SC_Smelt_BuyRet};

// The packet for it, and its answer.
constexpr quint32 EventRequest(const TEventPart& part, bool all = false) {
    if (all && part.RequestAll) return part.RequestAll;
    if (part.Request) return part.Request;
    switch (part.Kind) {
    case TEventPart::KIND_Shop:
        return CONST_NETWORK::PACKETID_CS_BaseActivity_BuyBoxReq;
    case TEventPart::KIND_Gifts:
    case TEventPart::KIND_Heroes:
    case TEventPart::KIND_Tasks:
    case TEventPart::KIND_Ranking:
        return CONST_NETWORK::PACKETID_CS_BaseActivity_GetRewardReq;
    default:
        return CONST_NETWORK::PACKETID_CS_AllActivity_Req;
    }
}
constexpr quint32 EventAnswer(quint32 request) {
    return request - CONST_NETWORK::PACKETID_CS_BaseActivity_Base + CONST_NETWORK::PACKETID_SC_BaseActivity_Base;
}
