#pragma once

#include "Processors/Game/Lobby/Items/Smithy/SmithyPackets.h"

// Gold takes the place of materials, and gets a better bead.
namespace CONST_ACCESSORY {
inline constexpr quint32 GOLD_PerMaterial = 5;
inline constexpr quint32 SILVER_Change = 1000, SILVER_Bead = 2000, GOLD_Bead = 20;
} // namespace CONST_ACCESSORY

struct TAccessoryRequest : TInventoryKey {
    quint8 Option = 0; // 1: with gold
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("Option", Option);
    }
};

namespace Accessory {
using namespace CONST_NETWORK;
inline constexpr Exchange<TAccessoryRequest, quint32> Intensify{PACKETID_CS_Accessory_Intensity_Req, // the new level
                                                                PACKETID_SC_Accessory_Intensity_Req};
inline constexpr Exchange<TAccessoryRequest, quint32> SetBead{PACKETID_CS_Accessory_LingZhu_Req, // its strength
                                                              PACKETID_SC_Accessory_LingZhu_Req};
inline constexpr Exchange<TInventoryKey, TRefinedAttributes> Change{PACKETID_CS_Accessory_Change_Req,
                                                                    PACKETID_SC_Accessory_Change_Req};
} // namespace Accessory
