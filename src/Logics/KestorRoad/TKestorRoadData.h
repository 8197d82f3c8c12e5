#pragma once

#include "Platform/Fields.h"

// A task of the growth road, as the player stands with it. What it asks and gives is in its row.
struct TKestorRoadMission {
    enum : quint8 { TASK_Lock = 0, TASK_Going = 1, TASK_FINISH = 2 };
    quint32 Identifier = 0;
    quint8 MissionStatus = TASK_Lock;
    quint16 MissionCount = 0;
    bool RewardType = false, VipRewardType = false; // claimed: the reward, and that of VIP players
    template <class V> void Fields(V& v) {
        v("Identifier", Identifier)("MissionStatus", MissionStatus)("MissionCount", MissionCount);
        v("RewardType", RewardType)("VipRewardType", VipRewardType);
    }

    qint32 HasRewardCanGet(quint32 vipLevel) const; // how many wait
};

// A page of the road, and how many times each of its gift boxes was bought.
struct TKestorRoadGroup {
    quint16 Identifier = 0;
    QList<TKestorRoadMission> Missions;
    QList<quint8> BuyCount;
    quint16 Unused = 0;
    template <class V> void Fields(V& v) {
        v("Unused", Unused)("Identifier", Identifier)("Missions", As<Counted<quint16>>(Missions))(
            "BuyCount", As<Counted<quint16>>(BuyCount));
    }
};

// A course of the day.
struct TObligatoryCourses {
    quint32 KestorRoadDayId = 0, KestorRoadDayCount = 0; // its row, and how many times it is still to be done
    template <class V> void Fields(V& v) {
        v("KestorRoadDayId", KestorRoadDayId)("KestorRoadDayCount", KestorRoadDayCount);
    }
};

// The growth road: pages of tasks, of which the server names the one to be shown, and the courses of the day.
class TKestorRoadData : public Object {
public:
    static constexpr quint32 STARTPAGE_ID = 1001;

    QList<TKestorRoadGroup> Groups; // by their identifiers
    QList<TObligatoryCourses> Courses;
    quint32 CurrShowTaskId = 0; // 0: none

    TKestorRoadGroup* GetGroupByID(quint32 page);
    void SetGroup(const TKestorRoadGroup& group); // in place of the one before
    TKestorRoadMission* GetMissionById(quint32 mission);
    TKestorRoadMission& HoldMission(quint32 mission); // made when it isn't known yet
    // What the player should go on with: a reward to be claimed, else a task that he is at.
    TKestorRoadMission* GetPopMission(quint32 vipLevel);
    bool CheckEffect(quint32 vipLevel); // a reward waits somewhere

    void SortObligatoryCourses(quint32 level);       // first those that are open and still to be done
    quint32 GetObligatoryCoursesCount() const;       // those still to be done
    QString ObligatoryCoursesFormatToString() const; // the same, for the hosting page
};
