/*
 * Pairs the requests of the accessory trial with the packets that answer them, and fixes the types
 * that both carry. Campaigns asks with nothing and brings a list; Challenge, Reset and AutoFight
 * name a stage or a campaign; the rest declare only what they ask with. Holding both ids in one
 * constant keeps a question and its answer together wherever it is used.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Items/RewardPacket.h"
#include "Logics/TransmigrationAccessory/TTransmigrationAccessoryData.h"
#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Fields hands the members to a visitor by name in the order written, the two ids before the
// rewards.
struct TAccessorySwept {
    quint32 CampaignId = 0, StageId = 0;
    QList<TRewardPacket> Rewards;
    template <class V> void Fields(V& v) {
        v("CampaignId", CampaignId)("StageId", StageId)("Rewards", As<Counted<quint16>>(Rewards));
    }
};

namespace AccessoryTrial {
using namespace CONST_NETWORK;
inline constexpr Exchange<TNothing, QList<TAccessoryCampaign>> Campaigns{
    PACKETID_CS_TransmigrationAccessory_BaseInfo_Req, PACKETID_SC_TransmigrationAccessory_BaseInfo_Ret};
// Each with the stage or the campaign that it is about, which the answer names as well.
inline constexpr Exchange<quint32, quint32> Challenge{PACKETID_CS_TransmigrationAccessory_Challenge_Req,
                                                      PACKETID_SC_TransmigrationAccessory_Challenge_Ret};
inline constexpr Exchange<quint32, quint32> Reset{PACKETID_CS_TransmigrationAccessory_ResetCampaign_Req,
                                                  PACKETID_SC_TransmigrationAccessory_ResetCampaign_Ret};
inline constexpr Exchange<quint32, TAccessorySwept> AutoFight{PACKETID_CS_TransmigrationAccessory_AutoFight_Req,
                                                              PACKETID_SC_TransmigrationAccessory_AutoFight_Ret};
// What is made, and what a level is added to.
inline constexpr Exchange<quint32> Make{PACKETID_CS_TransmigrationAccessory_MakeAccessory_Req,
                                        PACKETID_SC_TransmigrationAccessory_MakeAccessory_Ret};
inline constexpr Exchange<TInventoryKey> Levelup{PACKETID_CS_TransmigrationAccessory_AccessoryLevelup_Req,
                                                 PACKETID_SC_TransmigrationAccessory_AccessoryLevelup_Ret};
// Asks with an article, as Make does, though its packets are named for an upgrade. A level for a
// piece in the bag goes through Levelup, which takes an inventory key.
inline constexpr Exchange<quint32> MakeAdvanced{PACKETID_CS_TransmigrationAccessory_AccessoryUpgrade_Req,
                                                PACKETID_SC_TransmigrationAccessory_AccessoryUpgrade_Ret};
} // namespace AccessoryTrial
