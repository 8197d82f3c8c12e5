/*
 * Fixes what the epic equipment trial sends and receives, and pairs its requests with their
 * answers. Fields names a struct's members to a visitor in the order written, so changing that
 * order changes what the visitor meets. The Exchange constants tie the type and packet id of a
 * question to those of its answer, and the window asks and listens through them.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Items/RewardPacket.h"
#include "Logics/TransmigrationTrial/TTransmigrationTrialData.h"
#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Score means different things by answer: in BaseInfo and Change it is the total for the key and
// the window assigns it, in Challenge it is the gain and is added.
struct TTrialScore {
    quint32 Key = 0, Score = 0;
    template <class V> void Fields(V& v) { v("Key", Key)("Score", Score); }
};
struct TTrialInfo {
    QList<TTrialCampaign> Campaigns;
    QList<TTrialScore> Scores;
    template <class V> void Fields(V& v) { v("Campaigns", Campaigns)("Scores", Scores); }
};
struct TTrialFought {
    quint32 Stage = 0;
    TTrialScore Gained;
    template <class V> void Fields(V& v) { v("Stage", Stage)("Gained", Gained); }
};
// The window doesn't read Unused, but it is visited before Stage and keeps its place there.
struct TTrialSwept {
    quint32 Unused = 0, Stage = 0;
    QList<TRewardPacket> Rewards;
    template <class V> void Fields(V& v) {
        v("Unused", Unused)("Stage", Stage)("Rewards", As<Counted<quint16>>(Rewards));
    }
};
struct TTrialChange {
    quint32 Offer = 0, Count = 0; // a TEpicExchange
    template <class V> void Fields(V& v) { v("Offer", Offer)("Count", Count); }
};
struct TTrialChanged {
    quint32 Unused0 = 0, Unused1 = 0;
    TTrialScore Score; // what is left
    template <class V> void Fields(V& v) { v("Unused0", Unused0)("Unused1", Unused1)("Score", Score); }
};

namespace TransmigrationTrial {
using namespace CONST_NETWORK;
inline constexpr Exchange<TNothing, TTrialInfo> BaseInfo{PACKETID_CS_TransmigrationTrial_BaseInfo_Req,
                                                         PACKETID_SC_TransmigrationTrial_BaseInfo_Ret};
// Of a stage.
inline constexpr Exchange<quint32, TTrialFought> Challenge{PACKETID_CS_TransmigrationTrial_Challenge_Req,
                                                           PACKETID_SC_TransmigrationTrial_Challenge_Ret};
inline constexpr Exchange<quint32, TTrialSwept> Sweep{PACKETID_CS_TransmigrationTrial_AutoFight_Req,
                                                      PACKETID_SC_TransmigrationTrial_AutoFight_Ret};
inline constexpr Exchange<quint32, quint32> Reset{// a chapter
                                                  PACKETID_CS_TransmigrationTrial_ResetCampaign_Req,
                                                  PACKETID_SC_TransmigrationTrial_ResetCampaign_Ret};
inline constexpr Exchange<TTrialChange, TTrialChanged> Change{PACKETID_CS_TransmigrationTrial_ChangeFragment_Req,
                                                              PACKETID_SC_TransmigrationTrial_ChangeFragment_Ret};
// No type is given for the answer, so its handler takes no argument: that it came is all there is
// to know.
inline constexpr Exchange<quint32> Make{// an article
                                        PACKETID_CS_TransmigrationTrial_MakeEquip_Req,
                                        PACKETID_SC_TransmigrationTrial_MakeEquip_Ret};
inline constexpr Exchange<TInventoryKey> Cast{PACKETID_CS_TransmigrationTrial_EquipGodCast_Req,
                                              PACKETID_SC_TransmigrationTrial_EquipGodCast_Ret};
} // namespace TransmigrationTrial
