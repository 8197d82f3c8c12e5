/*
 * The requests for a battle and for coming back to life, and structures for the traitors' health
 * and the ranking. Each structure gives its fields to a visitor by name, and lists go with their
 * number of entries as qint16.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Asked with the traitor's id, as TProcessorTraitorAttack makes it from wave and slot.
inline constexpr Exchange<quint32> TraitorAttackBattle{CONST_NETWORK::PACKETID_CS_TraitorAttack_BattleReq,
                                                       CONST_NETWORK::PACKETID_SC_TraitorAttack_BattleRet};
inline constexpr Exchange<TNothing> TraitorAttackRevive{CONST_NETWORK::PACKETID_CS_TraitorAttack_ReviveReq,
                                                        CONST_NETWORK::PACKETID_SC_TraitorAttack_ReviveRet};

// What the server tells.
struct TTraitorHealth {
    quint32 Monster = 0; // an enemy
    float Health = 0;
    template <class V> void Fields(V& v) { v("Monster", Monster)("Health", Health); }
};
struct TTraitorHealths {
    QList<TTraitorHealth> Monsters;
    template <class V> void Fields(V& v) { v("Monsters", As<Counted<qint16>>(Monsters)); }
};
struct TTraitorRank {
    QString Name;
    UInt64 Damage;
    template <class V> void Fields(V& v) { v("Name", Name)("Damage", Damage); }
};
struct TTraitorRanking {
    UInt64 Own, Total;
    QList<TTraitorRank> Ranks;
    template <class V> void Fields(V& v) { v("Own", Own)("Total", Total)("Ranks", As<Counted<qint16>>(Ranks)); }
};
