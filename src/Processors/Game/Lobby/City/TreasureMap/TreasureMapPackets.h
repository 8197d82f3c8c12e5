#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

inline constexpr Exchange<TNothing, quint32> TreasureMapRefresh{// the map that he has now, a TDigging
                                                                CONST_NETWORK::PACKETID_CS_TreasureMap_RefreshReq,
                                                                CONST_NETWORK::PACKETID_SC_TreasureMap_RefreshRet};
