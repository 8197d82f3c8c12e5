/*
 * Pairs each request of the feast windows with the packet that answers it, and gives the types of
 * what is sent and what comes back. The windows pass these pairs to their questions instead of
 * handling the packet numbers themselves.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/NewActivity/TFeastEvents.h"
#include "Resources/Constants/CONST_NETWORK.h"

// What the player asks the server for on feast days.
inline constexpr Exchange<qint32, TDayRechargeAward> DayRechargeTurn{
    CONST_NETWORK::PACKETID_CS_DayRechargeGift_Award_Req, CONST_NETWORK::PACKETID_SC_DayRechargeGift_Award_Ret};
// One is opened: how many are left.
inline constexpr Exchange<TNothing, quint32> ChristmasSock{CONST_NETWORK::PACKETID_CS_ChristmasDay_BuySockReq,
                                                           CONST_NETWORK::PACKETID_SC_ChristmasDay_BuySockRet};
// Keeps the same type as ChristmasSock, because one method opens both kinds of present.
inline constexpr Exchange<TNothing, quint32> ChristmasBox{CONST_NETWORK::PACKETID_CS_ChristmasDay_BuyBoxReq,
                                                          CONST_NETWORK::PACKETID_SC_ChristmasDay_BuyBoxRet};
inline constexpr Exchange<TNothing, TChristmasRanking, void> ChristmasRanking{
    CONST_NETWORK::PACKETID_CS_ChristmasDay_LoadRankInfoReq, CONST_NETWORK::PACKETID_SC_ChristmasDay_LoadRankInfoRet};
// The answer carries no value, so the window itself marks the gift as received.
inline constexpr Exchange<TNothing> SantaClausGift{CONST_NETWORK::PACKETID_CS_SantaClaus_GetReward_Req,
                                                   CONST_NETWORK::PACKETID_SC_SantaClaus_GetReward_Ret};
