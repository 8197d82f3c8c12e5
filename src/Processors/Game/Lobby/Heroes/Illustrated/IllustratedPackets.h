/*
 * Pairs each request of the album with its reply: loading it, raising its level, and turning an
 * article into chapters. Only loading brings data back, so the other two need a reload to show
 * their result.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Illustrated/TIllustrated.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The body of IllustratedUpgrade, naming what pays: 1 for chapters, 2 for gold.
enum : quint32 { UPGRADE_Chapter = 1, UPGRADE_Gold };

inline constexpr Exchange<TNothing, TIllustratedData> IllustratedInfo{
    CONST_NETWORK::PACKETID_CS_Illustrated_LoadInfoReq, CONST_NETWORK::PACKETID_SC_Illustrated_LoadInfoRet};
inline constexpr Exchange<quint32> IllustratedUpgrade{CONST_NETWORK::PACKETID_CS_Illustrated_UpgradeReq,
                                                      CONST_NETWORK::PACKETID_SC_Illustrated_UpgradeRet};
// An article that belongs to a page becomes chapters.
inline constexpr Exchange<quint32> IllustratedExchange{CONST_NETWORK::PACKETID_CS_Illustrated_ExchangeReq,
                                                       CONST_NETWORK::PACKETID_SC_Illustrated_ExchangeRet};
