/*
 * Defines what is sent and answered for each work on a talisman. A request about an owned talisman
 * starts with its inventory key, and some add a field of their own. Each Exchange ties a request
 * to its answer's packet and type, which decides what the callback in TProcessorTalisman receives.
 */
#pragma once

#include "Processors/Game/Lobby/Items/Smithy/SmithyPackets.h"

struct TTalismanUpgradeRequest : TInventoryKey {
    // The window fills in only the key, so one request asks for one upgrade.
    quint32 Times = 1;
    template <class V> void Fields(V& v) {
        // The key's fields are visited first and Times after them. This order is part of the
        // packet's form.
        TInventoryKey::Fields(v);
        v("Times", Times);
    }
};
struct TTalismanTransitionRequest : TInventoryKey {
    quint32 IDTemplate = 0; // what it becomes
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("IDTemplate", IDTemplate);
    }
};

// What has become of the talisman comes with the bag's own messages.
namespace Talisman {
using namespace CONST_NETWORK;
// TNothing as the answer means that the callback takes no argument; those of Resolve and Combine
// take a quint32.
inline constexpr Exchange<TTalismanUpgradeRequest, TNothing, quint8> Upgrade{PACKETID_CS_TalismanUpgradeRequest,
                                                                             PACKETID_SC_TalismanUpgradeResponse};
inline constexpr Exchange<TTalismanTransitionRequest, TNothing, quint8> Transition{
    PACKETID_CS_TalismanTransitionRequest, PACKETID_SC_TalismanTransitionResponse};
inline constexpr Exchange<TInventoryKey, TNothing, quint8> LevelUp{PACKETID_CS_TalismanLevelUpRequest,
                                                                   PACKETID_SC_TalismanLevelUpResponse};
inline constexpr Exchange<TInventoryKey, quint32> Resolve{PACKETID_CS_TalismanResolveRequest, // how much dust
                                                          PACKETID_SC_TalismanResolveResponse};
inline constexpr Exchange<quint32, quint32> Combine{PACKETID_CS_TalismanCombinRequest, // an article
                                                    PACKETID_SC_TalismanCombinResponse};
} // namespace Talisman
