/*
 * Describes the exchanges of the rebirth realm: its state, single and automatic fights, turns, the
 * upgrade and the history. The structs are replies whose Fields pass the members to a visitor in
 * the order of the format, and the constants in Rebirth bind them to packet ids. Requests carry
 * either nothing or a single number.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/RebirthRealm/TRebirthRealmBaseData.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TRebirthState {
    quint32 Challenges = 0; // of today
    quint32 Group = 0;      // entered today; 0: none
    quint32 Passed = 0;     // the last stage
    quint32 Turns = 0, SixSamsara = 0;
    QList<TRebirthAttribute> Won, Sectors;
    template <class V> void Fields(V& v) {
        v("Challenges", Challenges)("Group", Group)("Passed", Passed)("Turns", Turns)("SixSamsara", SixSamsara);
        // The lists vary in length, so each goes with a qint16 count; the order, Won before
        // Sectors, is part of the format.
        v("Won", As<Counted<qint16>>(Won))("Sectors", As<Counted<qint16>>(Sectors));
    }
};
struct TRebirthFought {
    quint32 Passed = 0, Stage = 0, Turns = 0; // Stage: the one that was fought
    template <class V> void Fields(V& v) { v("Passed", Passed)("Stage", Stage)("Turns", Turns); }
};
struct TRebirthTurned {
    TRebirthAttribute Won;
    quint32 Turns = 0;
    template <class V> void Fields(V& v) { v("Won", Won)("Turns", Turns); }
};
struct TRebirthAutoFought {
    quint32 Turns = 0, Rewards = 0, Passed = 0;
    // Turns comes first and Passed last, the reverse of TRebirthFought, so the two can't share
    // their Fields.
    template <class V> void Fields(V& v) { v("Turns", Turns)("Rewards", Rewards)("Passed", Passed); }
};
struct TRebirthHistory {
    // The braces set each stage to 0, which reads as none yet until a reply fills it.
    std::array<quint32, TRebirthRealmBaseData::CAPACITY_Tracks> Stages{}; // the last one of each group; 0: none yet
    template <class V> void Fields(V& v) {
        int group = 0;
        // Visits a fixed number of stages without a count, under the names Group1, Group2 and so
        // on, while the array itself starts at 0: Group1 is Stages[0]. The name's bytes live only
        // until the call ends, so a visitor must not keep the pointer.
        for (quint32& stage : Stages) v(("Group" + QByteArray::number(++group)).constData(), stage);
    }
};

namespace Rebirth {
using namespace CONST_NETWORK;
inline constexpr Exchange<TNothing, TRebirthState> State{PACKETID_CS_RebirthRealm_AttributeInitili_Req,
                                                         PACKETID_SC_RebirthRealm_AttributeInitili_Ret};
inline constexpr Exchange<quint32, TRebirthFought> Combat{// a group
                                                          PACKETID_CS_RebirthRealm_Combat_Req,
                                                          PACKETID_SC_RebirthRealm_Combat_Ret};
inline constexpr Exchange<TNothing, TRebirthTurned> Turn{PACKETID_CS_RebirthRealm_turntable_Req,
                                                         PACKETID_SC_RebirthRealm_turntable_Ret};
// The answer is a bare number, so it needs no struct of its own.
inline constexpr Exchange<TNothing, quint32> Upgrade{PACKETID_CS_RebirthRealm_Upgrade_Req,
                                                     PACKETID_SC_RebirthRealm_Upgrade_Ret};
inline constexpr Exchange<quint32, TRebirthAutoFought> AutoFight{PACKETID_CS_RebirthMirror_AutoFightReq,
                                                                 PACKETID_SC_RebirthMirror_AutoFightRet};
inline constexpr Exchange<TNothing, TRebirthHistory, void> History{PACKETID_CS_RebirthMirror_HistoryInfo_Req,
                                                                   PACKETID_SC_RebirthMirror_HistoryInfo_Ret};
} // namespace Rebirth
