/*
 * Pairs the request that puts a hero into a talent slot with its answer, a single number; both
 * request fields count from 1.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Platform/Fields.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TTalentUse {
    qint32 Slot = 0, Hero = 0; // from 1 on
    template <class V> void Fields(V& v) { v("Slot", Slot)("Hero", Hero); }
};
inline constexpr Exchange<TTalentUse, qint32> TalentUse{CONST_NETWORK::PACKETID_CS_NinjaTalent_Set_Req, // the hero
                                                        CONST_NETWORK::PACKETID_SC_NinjaTalent_Set_Ret};
