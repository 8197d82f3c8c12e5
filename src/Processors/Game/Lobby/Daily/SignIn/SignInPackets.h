#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// What the server keeps of the sign-in of this month: for each day until today whether he came.
struct TDailySignState {
    QList<quint8> Days;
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
inline constexpr Exchange<quint32> SignNewGet{CONST_NETWORK::PACKETID_CS_Reward_NewGet,
                                              CONST_NETWORK::PACKETID_SC_Reward_NewGet};
