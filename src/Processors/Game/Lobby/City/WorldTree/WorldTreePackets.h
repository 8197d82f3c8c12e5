/*
 * Pairs requests about the tree with their replies, so that the window can ask a question and get
 * the matching answer back. The first type is what a request carries: Info carries nothing and
 * brings a whole TWorldTreeInfo, the others send one number.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/WorldTree/TTheWorldTreeLogicData.h"
#include "Resources/Constants/CONST_NETWORK.h"

namespace WorldTree {
using namespace CONST_NETWORK;
inline constexpr Exchange<TNothing, TWorldTreeInfo, void> Info{PACKETID_C2S_World_Tree_Get_Info,
                                                               PACKETID_S2C_World_Tree_Get_Info};
inline constexpr Exchange<quint32> Water{PACKETID_C2S_World_Tree_Wartering, // 1, or 2 for rain
                                         PACKETID_S2C_World_Tree_Wartering};
inline constexpr Exchange<quint32> BuyExp{PACKETID_C2S_World_Tree_Buy_Exp_Cost, // hours
                                          PACKETID_S2C_World_Tree_Buy_Exp_Cost};
// Also hours. The window chooses between this and BuyExp by what the player is buying.
inline constexpr Exchange<quint32> BuyDrop{PACKETID_C2S_World_Tree_Buy_Item_Cost,
                                           PACKETID_S2C_World_Tree_Buy_Item_Cost};
inline constexpr Exchange<quint32> TakeGift{PACKETID_C2S_World_Tree_Get_Gift, // of a level of the tree
                                            PACKETID_S2C_World_Tree_Get_Gift};
} // namespace WorldTree
