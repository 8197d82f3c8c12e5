/*
 * Carries all wing operations over one pair of packets, joined by WingDo. A request is an
 * operation and a list of numbers; a reply starts with the operation, which decides what follows
 * it. Each struct hands its members to a visitor in Fields, and the order there is the order in
 * the packet, so members can't be moved or dropped on one side alone.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Wing/TWing.h"
#include "Resources/Constants/CONST_NETWORK.h"

// What the player does with the wings.
enum TWingOperation : quint32 {
    // These numbers travel in the packets and also select the branch of TWingReply, so existing
    // values have to stay as they are.
    COIN_STRENGTHEN = 1,
    GOLD_STRENGTHEN = 2,
    AUTO_STRENGTHEN = 3,
    TRANSFORM_WING = 4,
    UPDATE_WING = 5,
    HIDE_WING = 6,
    FIGHT = 7,
    AUTO_FIGHT = 8,
    RESET = 9,
};
struct TWingRequest {
    quint32 Operation = 0;
    QList<quint32> Values;
    // The values are a counted list with a 16-bit count, so their number may differ between
    // operations.
    template <class V> void Fields(V& v) { v("Operation", Operation)("Values", As<Counted<quint16>>(Values)); }
};

struct TWingStrengthened {
    quint32 Kind = 0, Gain = 0; // luck, and the experience
    quint32 CurExp = 0, WingID = 0;
    TWingStrengthen Way;
    quint32 First = 0, Second = 0; // strokes of luck of both kinds, of the automatic way
    quint32 ColorfulFeather = 0, Stone = 0;
    template <class V> void Fields(V& v) {
        v("Kind", Kind)("Gain", Gain)("CurExp", CurExp)("WingID", WingID)("Way", Way);
        v("First", First)("Second", Second)("ColorfulFeather", ColorfulFeather)("Stone", Stone);
    }
};
struct TWingTransformed {
    quint32 TransformID = 0, JihuoCnt = 0, TransformTime = 0, ColorfulFeather = 0, Stone = 0;
    template <class V> void Fields(V& v) {
        v("TransformID", TransformID)("JihuoCnt", JihuoCnt)("TransformTime", TransformTime);
        v("ColorfulFeather", ColorfulFeather)("Stone", Stone);
    }
};
struct TWingFought {
    quint32 ColorfulFeather = 0, Stone = 0, StageId = 0;
    template <class V> void Fields(V& v) { v("ColorfulFeather", ColorfulFeather)("Stone", Stone)("StageId", StageId); }
};
struct TWingSwept {
    struct TReward {
        quint32 Type = 0, Value = 0, Amount = 0;
        template <class V> void Fields(V& v) { v("Type", Type)("Value", Value)("Amount", Amount); }
    };
    // Nothing here reads it, but it takes up its place before StageId; without it the later fields
    // would be read from the wrong bytes.
    quint32 Unused = 0, StageId = 0;
    QList<TReward> Rewards;
    quint32 ColorfulFeather = 0, Stone = 0;
    template <class V> void Fields(V& v) {
        // The count of the rewards is 32 bits wide, unlike the 16 bits in TWingRequest.
        v("Unused", Unused)("StageId", StageId)("Rewards", As<Counted<qint32>>(Rewards));
        v("ColorfulFeather", ColorfulFeather)("Stone", Stone);
    }
};
struct TWingReply {
    quint32 Operation = 0; // of the request; UPDATE_WING comes unasked
    quint16 Unused = 0;
    TWingStrengthened Strengthened;
    TWingTransformed Transformed;
    TWingFought Fought;
    TWingSwept Swept;
    quint32 Value = 0, Until = 0; // HIDE_WING: HideWing; RESET: the chapter; UPDATE_WING: the look, and its end
    template <class V> void Fields(V& v) {
        v("Operation", Operation)("Unused", Unused);
        // Operation has to be visited before this, as a reading visitor fills it just above. Only
        // the chosen part is visited and the others keep their zeros; an operation without a case
        // reads nothing more.
        switch (Operation) {
        case COIN_STRENGTHEN:
        case GOLD_STRENGTHEN:
        case AUTO_STRENGTHEN:
            v("Strengthened", Strengthened);
            break;
        case TRANSFORM_WING:
            v("Transformed", Transformed);
            break;
        case FIGHT:
            v("Fought", Fought);
            break;
        case AUTO_FIGHT:
            v("Swept", Swept);
            break;
        case UPDATE_WING:
            v("Value", Value)("Until", Until);
            break;
        case HIDE_WING:
        case RESET:
            v("Value", Value);
            break;
        }
    }
};

inline constexpr Exchange<TWingRequest, TWingReply> WingDo{CONST_NETWORK::PACKETID_CS_Wing_CommonReq,
                                                           CONST_NETWORK::PACKETID_SC_Wing_CommonRet};
