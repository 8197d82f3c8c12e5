/*
 * Reads a packet whole and then applies it to the player's progress: missions, then camp stages,
 * then the place in each camp. Stars and furthest points pass through setters that keep the better
 * value, whereas the place in a camp is overwritten.
 */
#include "Logics/Campaign/TUnstreamizerNodal.h"

#include "Logics/Campaign/NodalPackets.h"

namespace {
void Update(TNodal& nodal, const TCampaignPacket& packet) {
    // Opens the camp if need be; an identifier that the tables don't know is dropped.
    const auto camp = nodal.MakeCampData(packet.Identifier);
    if (!camp) return;
    camp->Diffculty = packet.Diffculty;
    camp->LayerIndex = packet.LayerIndex;
    camp->EnemyIndex = packet.EnemyIndex;
    camp->EnterCount = packet.EnterCount;
    camp->ResetCount = packet.ResetCount;
}
} // namespace

void TUnstreamizerNodal::UnstreamizationPerform(ByteBuffer& stream, TNodal& nodal, void*) {
    const auto packet = ReadRecord<TNodalPacket>(stream);
    nodal.CurMissionID = packet.CurMissionID;
    for (const TStarPacket& mission : packet.Missions) nodal.SetMissionStarByID(mission.Identifier, mission.Stars);
    for (const TStarPacket& camp : packet.Camps) {
        nodal.SetCampStarByID(camp.Identifier, camp.Stars);
        nodal.SetCampFarDataByID(camp.Identifier, camp.MaxLayerIndex, camp.MaxEnemyIndex);
    }
    for (const TCampaignPacket& camp : packet.Campaigns) Update(nodal, camp);
}

void TUnstreamizerNodal::UnstreamizationCampaign(ByteBuffer& stream, TNodal& nodal) {
    Update(nodal, ReadRecord<TCampaignPacket>(stream));
}
