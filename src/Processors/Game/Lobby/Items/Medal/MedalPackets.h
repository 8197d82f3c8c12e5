#pragma once

#include "Processors/Game/Lobby/Items/Smithy/SmithyPackets.h"

// One attribute of a medal, by its place, or all of them.
struct TMedalRefineRequest : TInventoryKey {
    quint32 Kind = TRefineRequest::KIND_One, Place = 0;
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("Kind", Kind)("Place", Place);
    }
};

namespace Medal {
using namespace CONST_NETWORK;
inline constexpr Exchange<TInventoryKey> Upgrade{PACKETID_CS_Rune_UpgradeReq, PACKETID_SC_Rune_UpgradeRet};
inline constexpr Exchange<TMedalRefineRequest, TRefinedAttributes> Refine{PACKETID_CS_Rune_RefinedReq,
                                                                          PACKETID_SC_Rune_RefinedRet};
} // namespace Medal
