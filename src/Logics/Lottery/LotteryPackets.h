#pragma once

#include "Platform/Fields.h"

// A prize on a slot of the lottery.
struct TLotteryItemPacket {
    qint32 Identify = 0;
    qint32 SlotId = 0;   // on its ring, from 1
    qint32 IsInside = 0; // 1: outer ring, 2: inner one
    qint32 Type = 0;     // 1: free draws, 2: for gold
    quint32 IDTemplate = 0;
    qint32 Count = 0;
    qint32 IsShine = 0, ShineColor = 0; // 1: highlighted, and how
    template <class V> void Fields(V& v) {
        v("Identify", Identify)("SlotId", SlotId)("IsInside", IsInside)("Type", Type)("IDTemplate", IDTemplate);
        v("Count", Count)("IsShine", IsShine)("ShineColor", ShineColor);
    }
};

// An entry of the lottery's exchange shop.
struct TLotteryExchangePacket {
    qint32 Identify = 0;
    quint32 IDTemplate = 0, Count = 0;
    qint32 CostPoint = 0, LimitCount = 0, BuyCount = 0;
    template <class V> void Fields(V& v) {
        v("Identify", Identify)("IDTemplate", IDTemplate)("Count", Count)("CostPoint", CostPoint);
        v("LimitCount", LimitCount)("BuyCount", BuyCount);
    }
};

// Somebody has won a prize.
struct TLotteryNewsPacket {
    quint32 NewsType = 0, Identify = 0;
    QString PlayerNick;
    quint32 Identifier0 = 0, Identifier1 = 0;
    template <class V> void Fields(V& v) {
        v("NewsType", NewsType)("Identify", Identify)("PlayerNick", PlayerNick)("Identifier0", Identifier0);
        v("Identifier1", Identifier1);
    }
};
