/*
 * Pairs the request for a Morvath reward with its reply, for qint32 reward ids.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

inline constexpr Exchange<qint32> MorvathGetReward{CONST_NETWORK::PACKETID_CS_Morvath_GetRewardReq,
                                                   CONST_NETWORK::PACKETID_SC_Morvath_GetRewardRet};
