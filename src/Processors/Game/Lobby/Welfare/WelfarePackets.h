/*
 * Holds the welfare records that travel in packets. Each has a Fields method that hands its
 * members by name to a visitor, so one description serves whatever the visitor does with them. The
 * order of the calls there is what the visitor sees, not the order of declaration, so reordering
 * them changes the record.
 */
#pragma once

#include "Platform/Fields.h"

// What the server keeps of the sign-in of this month: for each day until today whether he came.
struct TDailySignState {
    QList<quint8> Days;
    // May is 4, for example, so add 1 before showing it.
    qint32 Month = 0; // from 0
    qint32 SignTotalDays = 0;
    quint32 RewardID = 0; // the next one
    template <class V> void Fields(V& v) {
        v("Days", Days)("Month", Month)("SignTotalDays", SignTotalDays)("RewardID", RewardID);
    }
};
struct TCircleState {
    quint32 CircleRewardID = 0, CircleSignTotalDays = 0, IsCanGetReward = 0;
    template <class V> void Fields(V& v) {
        v("CircleRewardID", CircleRewardID)("CircleSignTotalDays", CircleSignTotalDays);
        v("IsCanGetReward", IsCanGetReward);
    }
};
// A day of the continuous sign-in.
struct TSignNewReward {
    enum : quint8 { STATE_Waits = 0, STATE_CanGet = 1, STATE_Taken = 2 };
    quint32 Id = 0;
    quint8 State = STATE_Waits;
    template <class V> void Fields(V& v) { v("Id", Id)("State", State); }
};

struct TActivityAtomEntry {
    quint32 Atom = 0, Group = 0, Start = 0, End = 0;
    bool IsOn = false;
    template <class V> void Fields(V& v) { v("Atom", Atom)("Group", Group)("Start", Start)("End", End)("IsOn", IsOn); }
};
struct TActivityInfo {
    QList<TActivityAtomEntry> Atoms;
    // The count is a quint16, so a list can have at most 65535 entries; the two lists below are
    // marked the same way.
    template <class V> void Fields(V& v) { v("Atoms", As<Counted<quint16>>(Atoms)); }
};
struct TActivityStatusRequest {
    QList<quint32> Atoms;
    template <class V> void Fields(V& v) { v("Atoms", As<Counted<quint16>>(Atoms)); }
};
struct TActivityStatus {
    quint32 Atom = 0, Group = 0;
    // Signed, unlike the two identifiers, so a status below 0 can arrive as well.
    qint8 Status = 0;
    template <class V> void Fields(V& v) { v("Atom", Atom)("Group", Group)("Status", Status); }
};
struct TActivityStatuses {
    QList<TActivityStatus> Atoms;
    template <class V> void Fields(V& v) { v("Atoms", As<Counted<quint16>>(Atoms)); }
};

struct TActivityRank {
    QString Name;
    quint32 Value = 0;
    template <class V> void Fields(V& v) { v("Name", Name)("Value", Value); }
};
