/*
 * Plain data for the guild contests, described to a visitor by a Fields template in each type. A
 * visit starts at the list of contests, goes into each contest and from there into its results.
 */
#pragma once

#include "Platform/Fields.h"

// Contests between the guilds, which the server runs on its own schedule.
struct TSystemActivity {
    struct TResult {
        QString OrganzationName;
        quint32 OrganzationLevel = 0;
        QString OrganzationLeader;
        quint32 FamilyType = 0, ActivityDate = 0, HurtScore = 0, FightResult = 0;
        template <class V> void Fields(V& v) {
            v("OrganzationName", OrganzationName)("OrganzationLevel", OrganzationLevel);
            v("OrganzationLeader", OrganzationLeader)("FamilyType", FamilyType)("ActivityDate", ActivityDate);
            v("HurtScore", HurtScore)("FightResult", FightResult);
        }
    };

    quint32 Identify = 0;
    QString ActivityName, ActivityTabName, ActivityDesc;
    quint32 BeginTime = 0, EndTime = 0; // server time
    // The two go by index: Count[2] is the amount of Inventories[2]. Each is visited as a list of
    // its own, so nothing in the format makes their lengths equal.
    QList<quint32> Inventories, Count;  // the rewards, and how many of each
    QList<TResult> ActivityData;
    // For a visitor that reads or writes in sequence, the order of these calls is the layout, so a
    // moved call changes it.
    template <class V> void Fields(V& v) {
        v("Identify", Identify)("ActivityName", ActivityName)("ActivityTabName", ActivityTabName);
        v("ActivityDesc", ActivityDesc)("BeginTime", BeginTime)("EndTime", EndTime);
        v("Inventories", As<Counted<quint16>>(Inventories))("Count", As<Counted<quint16>>(Count));
        v("ActivityData", As<Counted<quint16>>(ActivityData));
    }
};

class TSystemActivities {
public:
    QList<TSystemActivity> SystemActivity;

    template <class V> void Fields(V& v) { v("SystemActivity", As<Counted<quint16>>(SystemActivity)); }
};
