/*
 * Numbers the places that signals are sent to, and picks out the requests that fall to one
 * service. A request's number ends in the hex digit 0 and its answer's number is one higher, so
 * the two travel under separate destinations. The list at the end holds 17 of the requests. Its
 * Contains and IndexOf compare a number with the entries in turn, so a place in that list, not the
 * name or the range of the number, marks a request as the counter service's.
 */
#pragma once

#include "Resources/FixedList.h"

// Destinations of signals: one retriever each. A request (_Req) is answered at its return (_Ret).
namespace CONST_SIGNAL {
// Has no _Req and _Ret pair, like the sound destination below. Its top byte is 00, while the other
// destinations here begin with FF.
inline constexpr quint32 SIGNALDESTINATION_LobbyTutorial = 0x00FF0000;
// From here on the numbers lie above 0x7FFFFFFF. They fit a quint32 but not a signed 32-bit
// integer, so keep them unsigned wherever they are stored or compared.
inline constexpr quint32 SIGNALDESTINATION_SOUND = 0xFF000000;

// The pair differs in its last hex digit alone: 0xFFF000A0 asks and 0xFFF000A1 answers. With one
// retriever to a destination, a new pair needs two numbers that aren't taken yet.
inline constexpr quint32 SIGNALDESTINATION_COUNTER_CopyClassRoom_Req = 0xFFF000A0;
inline constexpr quint32 SIGNALDESTINATION_COUNTER_CopyClassRoom_Ret = 0xFFF000A1;
inline constexpr quint32 SIGNALDESTINATION_COUNTER_VIP_Req = 0xFFF000B0;
inline constexpr quint32 SIGNALDESTINATION_COUNTER_VIP_Ret = 0xFFF000B1;
inline constexpr quint32 SIGNALDESTINATION_COUNTER_MilitaryOrdersLimit_Req = 0xFFF000C0;
inline constexpr quint32 SIGNALDESTINATION_COUNTER_MilitaryOrdersLimit_Ret = 0xFFF000C1;
inline constexpr quint32 SIGNALDESTINATION_COUNTER_MakeRamen_Req = 0xFFF000D0;
inline constexpr quint32 SIGNALDESTINATION_COUNTER_MakeRamen_Ret = 0xFFF000D1;
// The numbers have gaps: 0xFFF000D0 is followed by 0xFFF00100. None can be worked out from its
// position here.
inline constexpr quint32 SIGNALDESTINATION_COUNTER_OrgDailyDonate_Req = 0xFFF00100;
inline constexpr quint32 SIGNALDESTINATION_COUNTER_OrgDailyDonate_Ret = 0xFFF00101;
// Not in SIGNALDESTINATIONS_COUNTER, and neither are the requests of ACTIVE_Inner, ACTIVE_Recharge
// and ACTIVE_CDK: Contains gives false for these four. The other requests of the ACTIVE group are
// listed there.
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_GiftBag_Req = 0xFFFA0000;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_GiftBag_Ret = 0xFFFA0001;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_Inner_Req = 0xFFFA0010;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_Inner_Ret = 0xFFFA0011;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_Recharge_Req = 0xFFFA0020;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_Recharge_Ret = 0xFFFA0021;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_FirstRecharge_Req = 0xFFFA0030;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_FirstRecharge_Ret = 0xFFFA0031;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_PurpleNinja_Req = 0xFFFA0070;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_PurpleNinja_Ret = 0xFFFA0071;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_GoldNinja_Req = 0xFFFA0080;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_GoldNinja_Ret = 0xFFFA0081;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_DizozNinja_Req = 0xFFFA0090;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_DizozNinja_Ret = 0xFFFA0091;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_Equipment_Req = 0xFFFA00A0;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_Equipment_Ret = 0xFFFA00A1;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_Talisman_Req = 0xFFFA00B0;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_Talisman_Ret = 0xFFFA00B1;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_Jade_Req = 0xFFFA00C0;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_Jade_Ret = 0xFFFA00C1;
// Separate from ACTIVE_Recharge: this request is in the counter service's list, that one isn't.
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_RechargeDetail_Req = 0xFFFA00D0;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_RechargeDetail_Ret = 0xFFFA00D1;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_AddConsume_Req = 0xFFFA00E0;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_AddConsume_Ret = 0xFFFA00E1;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_CDK_Req = 0xFFFA00F0;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_CDK_Ret = 0xFFFA00F1;
// A destination of its own beside ACTIVE_Jade. Both requests are listed for the counter service,
// so a change to one doesn't reach the other.
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_JadeHF_Req = 0xFFFA0110;
inline constexpr quint32 SIGNALDESTINATION_ACTIVE_JadeHF_Ret = 0xFFFA0111;
// The COMMON pairs share the upper half 0xFFFA with the ACTIVE ones, so those 16 bits can't tell
// the two groups apart.
inline constexpr quint32 SIGNALDESTINATION_COMMON_GodEquip_Req = 0xFFFA0120;
inline constexpr quint32 SIGNALDESTINATION_COMMON_GodEquip_Ret = 0xFFFA0121;
inline constexpr quint32 SIGNALDESTINATION_COMMON_FriendFightTimes_Req = 0xFFFA0130;
inline constexpr quint32 SIGNALDESTINATION_COMMON_FriendFightTimes_Ret = 0xFFFA0131;

// The requests that the counter service serves. The answer to ACTIVE_FirstRecharge comes from the activity data.
inline constexpr FixedList SIGNALDESTINATIONS_COUNTER{SIGNALDESTINATION_COUNTER_CopyClassRoom_Req,
                                                      SIGNALDESTINATION_COUNTER_VIP_Req,
                                                      SIGNALDESTINATION_COUNTER_MilitaryOrdersLimit_Req,
                                                      SIGNALDESTINATION_COUNTER_MakeRamen_Req,
                                                      SIGNALDESTINATION_ACTIVE_PurpleNinja_Req,
                                                      SIGNALDESTINATION_ACTIVE_GoldNinja_Req,
                                                      SIGNALDESTINATION_ACTIVE_DizozNinja_Req,
                                                      SIGNALDESTINATION_ACTIVE_Equipment_Req,
                                                      SIGNALDESTINATION_ACTIVE_Talisman_Req,
                                                      SIGNALDESTINATION_ACTIVE_Jade_Req,
                                                      SIGNALDESTINATION_ACTIVE_RechargeDetail_Req,
                                                      SIGNALDESTINATION_ACTIVE_AddConsume_Req,
                                                      SIGNALDESTINATION_ACTIVE_FirstRecharge_Req,
                                                      SIGNALDESTINATION_COUNTER_OrgDailyDonate_Req,
                                                      SIGNALDESTINATION_ACTIVE_JadeHF_Req,
                                                      SIGNALDESTINATION_COMMON_GodEquip_Req,
                                                      SIGNALDESTINATION_COMMON_FriendFightTimes_Req};
} // namespace CONST_SIGNAL
