/*
 * Defines the two exchanges between bag and warehouse: each sends an item's key and gets a key
 * back, which the window uses to find what to move.
 */
#pragma once

#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"

// Both answer with the item.
inline constexpr Exchange<TInventoryKey, TInventoryKey> WarehouseSave{CONST_NETWORK::PACKETID_CS_Warehouse_Save_Req,
                                                                      CONST_NETWORK::PACKETID_SC_Warehouse_Save_Ret};
inline constexpr Exchange<TInventoryKey, TInventoryKey> WarehouseTake{CONST_NETWORK::PACKETID_CS_Warehouse_Take_Req,
                                                                      CONST_NETWORK::PACKETID_SC_Warehouse_Take_Ret};
