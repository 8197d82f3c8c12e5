#pragma once

#include "Logics/Exercise/FrogWallet/TWalletActivity.h"

// The wallet event: up to four parts, in the order in which they came.
class TActivitiesData {
public:
    // The pots, the gold of some days, the practice of the Morvath, and the shadow.
    enum TActivity : qint32 { ACTIVITY_1_ID = 1, ACTIVITY_2_ID, ACTIVITY_3_ID, ACTIVITY_4_ID };

    QList<Ref<TWalletActivity>> Activities;
    qint32 EndTime = 0; // server time

    qint32 ActivitiesCount() const { return qint32(Activities.size()); }
    Ptr<TWalletActivity> GetActivityByIdentify(qint32 identify) const; // or none
    Ptr<TWalletActivity> GetActivityByIndex(qint32 index) const;
    qint32 GetActivityIndexByIdentify(qint32 identify) const; // or -1
    void RemoveActivityByIdentify(qint32 identify);
    // Its record begins with its number. It takes the place of the one that is there.
    void Read(ByteBuffer& from);
};
