/*
 * Describes what the service windows exchange with the server, as plain structs. Fields hands the
 * members to a visitor in a fixed order, so the description of a packet stands in one place and
 * its users name just the struct.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Platform/Fields.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Someone whom the player has invited, and what he has spent since.
struct InviteCodeVO {
    QString InviteCode, UserName;
    quint32 Recharge_gold = 0;
    template <class V> void Fields(V& v) {
        v("InviteCode", InviteCode)("UserName", UserName)("Recharge_gold", Recharge_gold);
    }
};
struct TInviteCodes {
    QList<InviteCodeVO> Entries;
    qint32 TotalGold = 0;
    template <class V> void Fields(V& v) { v("Entries", As<Counted<qint16>>(Entries))("TotalGold", TotalGold); }
};

struct TBindEmail {
    qint32 Kind = 0;
    QString Address;
    template <class V> void Fields(V& v) { v("Kind", Kind)("Address", Address); }
};
struct TBoundEmail {
    qint32 Unused = 0, Offered = 0;
    QString Address;
    // Address is wrapped as CountedText here, while TBindEmail passes its own plainly, so the two
    // structs can't stand in for each other.
    template <class V> void Fields(V& v) {
        v("Unused", Unused)("Offered", Offered)("Address", As<CountedText<quint16>>(Address));
    }
};

struct TUpdateNotes {
    QStringList Texts; // a title, a text
    // The cast is to a reference, so whoever reads the packet fills Texts itself and not a copy.
    template <class V> void Fields(V& v) { v("Texts", As<Counted<qint16>>(static_cast<QList<QString>&>(Texts))); }
};

struct TBugReport {
    quint32 Category = 0; // from 1
    QString Text;
    template <class V> void Fields(V& v) { v("Category", Category)("Text", Text); }
};
inline constexpr Exchange<TBugReport> BugListSend{CONST_NETWORK::PACKETID_CS_BugList_SendInfo_Req,
                                                  CONST_NETWORK::PACKETID_SC_BugList_SendInfo_Ret};
