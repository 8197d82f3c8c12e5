#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The rewards of a platform's membership come in kinds. The first one's answer ends with the two flags the other way
// round.
struct TPrerogativeData {
    qint32 Key = 0; // of the kind, from 1
    quint32 YearStatus = 0, MemberLevel = 0, LastLoginMemberLevel = 0;
    quint32 YearPayIsGet = 0, CommonPayIsGet = 0;
    template <class V> void Fields(V& v) {
        Membership(v);
        v("YearPayIsGet", YearPayIsGet)("CommonPayIsGet", CommonPayIsGet);
    }

protected:
    template <class V> void Membership(V& v) {
        v("Key", Key)("YearStatus", YearStatus)("MemberLevel", MemberLevel);
        v("LastLoginMemberLevel", LastLoginMemberLevel);
    }
};
struct TPrerogativeData2 : TPrerogativeData {
    template <class V> void Fields(V& v) {
        Membership(v);
        v("CommonPayIsGet", CommonPayIsGet)("YearPayIsGet", YearPayIsGet);
    }
};
struct TPrerogativeReward {
    enum : quint32 { TYPE_Common = 1, TYPE_Year = 2 };
    quint32 MajorType = 0, MinorType = 0; // the kind, and which of the two
    template <class V> void Fields(V& v) { v("MajorType", MajorType)("MinorType", MinorType); }
};

inline constexpr Exchange<TNothing, TPrerogativeData> PrerogativeData{CONST_NETWORK::PACKETID_CS_Prerogative_Data_Req,
                                                                      CONST_NETWORK::PACKETID_SC_Prerogative_Data_Ret};
inline constexpr Exchange<TNothing, TPrerogativeData2> PrerogativeData2{
    CONST_NETWORK::PACKETID_CS_Prerogative_Data2_Req, CONST_NETWORK::PACKETID_SC_Prerogative_Data2_Ret};
// The question is one of TPrerogativeReward::TYPE_*.
inline constexpr Exchange<quint32, TPrerogativeReward> PrerogativeReward{
    CONST_NETWORK::PACKETID_CS_Prerogative_Reward_Req, CONST_NETWORK::PACKETID_SC_Prerogative_Reward_Ret};
inline constexpr Exchange<quint32, TPrerogativeReward> PrerogativeReward2{
    CONST_NETWORK::PACKETID_CS_Prerogative_Reward2_Req, CONST_NETWORK::PACKETID_SC_Prerogative_Reward2_Ret};

// The partner portal: is he a member, and what about the reward?
enum TOstrelReward : quint32 { OSTREL_Waits = 0, OSTREL_CanGet = 1, OSTREL_Taken = 2 };
inline constexpr Exchange<TNothing, quint32> OstrelMember{CONST_NETWORK::PACKETID_CS_OstrelMM_JIHUO_Req,
                                                          CONST_NETWORK::PACKETID_SC_OstrelMM_JIHUO_Ret};
inline constexpr Exchange<TNothing, quint32> OstrelReward{CONST_NETWORK::PACKETID_CS_OstrelMM_GetReward_Req,
                                                          CONST_NETWORK::PACKETID_SC_OstrelMM_GetReward_Ret};
inline constexpr Exchange<TNothing> OstrelGet{CONST_NETWORK::PACKETID_CS_OstrelMM_RealGetReward_Req,
                                              CONST_NETWORK::PACKETID_SC_OstrelMM_RealGetReward_Ret};
