/*
 * Checks the record of campaigns: the stars and furthest places reached for each stage, and the
 * current place inside an open campaign. Going forward changes both the current place and the
 * furthest one, while a reset touches only the current. The fixture opens one campaign, which the
 * tests move by its identifier.
 */
#include "Logics/Campaign/TNodal.h"

#include "Game.h"
#include "Logics/TLogicsCore.h"

namespace {
struct TNodalTest : Game {
    TNodal& Nodal = *SLogicsCore->Nodal();
    Ptr<TCampaign> Camp = SLogicsCore->PoolCampaign()->AcquireCampaign(15110003);
    TNodalTest() { Nodal.AddCampaign(Camp); }
    std::pair<qint32, qint32> Place() const { return {Camp->LayerIndex, Camp->EnemyIndex}; }
    std::pair<qint32, qint32> Furthest(quint32 stage) const {
        return {Nodal.GetCampMaxLayerIndex(stage), Nodal.GetCampMaxEnemyIndex(stage)};
    }
};
using Pair = std::pair<qint32, qint32>;

TEST_F(TNodalTest, KeepsTheBestResults) {
    Nodal.SetMissionStarByID(7, 3);
    Nodal.SetMissionStarByID(7, 1);
    Nodal.SetCampStarByID(7, 2);
    Nodal.SetCampFarDataByID(7, 2, 0);
    // Layer and enemy keep their maxima separately, so (2, 0) and (1, 4) give (2, 4), a place
    // neither call named.
    Nodal.SetCampFarDataByID(7, 1, 4);
    SLogicsCore->Update(); // nothing that is kept goes back to the pool
    EXPECT_EQ(Nodal.GetMissionStarByID(7), 3);
    EXPECT_EQ(Nodal.GetCampStarByID(7), 2);
    EXPECT_EQ(Furthest(7), Pair(2, 4));
    EXPECT_EQ(Nodal.GetMissionStarByID(8), 0);
}

TEST_F(TNodalTest, GoesThroughACamp) {
    Nodal.AddCampaignEnemyIndex(15110003, 5);
    Nodal.AddCampaignEnemyIndex(15110003, 5);
    EXPECT_EQ(Place(), Pair(0, 2));
    // A new layer starts again at enemy 0, yet the furthest enemy stays at the 2 reached on the
    // layer before.
    Nodal.AddCampaignLayerIndex(15110003, 5);
    EXPECT_EQ(Place(), Pair(1, 0));
    EXPECT_EQ(Furthest(5), Pair(1, 2));
    Nodal.AddCampaignLayerIndex(15110004, 5); // not open
    EXPECT_EQ(Furthest(5), Pair(1, 2));

    Camp->Diffculty = TCampaign::Type_Hard;
    // Place and difficulty are cleared, but what was reached in stage 5 remains.
    Nodal.ResetCampaign(15110003);
    EXPECT_EQ(Place(), Pair(0, 0));
    EXPECT_EQ(Camp->ResetCount, 2);
    EXPECT_EQ(Camp->Diffculty, -1);
    EXPECT_EQ(Furthest(5), Pair(1, 2));
}

TEST_F(TNodalTest, ASweepGoesOnToTheNextLayer) {
    // Two layers with two enemies and one. The sweep goes from (0, 0) to (0, 1), then (1, 0), and
    // stops at (2, 0), one past the last layer.
    Camp->HardEnemy = {{1, 2}, {3}};
    Nodal.AutoAddCampaignIndex(15110003); // no difficulty is chosen
    EXPECT_EQ(Place(), Pair(0, 0));
    Camp->Diffculty = TCampaign::Type_Hard;
    for (const Pair& place : {Pair(0, 1), Pair(1, 0), Pair(2, 0), Pair(2, 0)}) {
        Nodal.AutoAddCampaignIndex(15110003);
        EXPECT_EQ(Place(), place);
    }
}

TEST_F(TNodalTest, FindsCamps) {
    EXPECT_EQ(Nodal.GetCampaignByIndex(0), Camp);
    EXPECT_FALSE(Nodal.GetCampaignByIndex(1));
    EXPECT_EQ(Nodal.GetCampaignMaxId(), 15110003u);
    // Without any campaign the result is 15110000, not 0.
    EXPECT_EQ(TNodal().GetCampaignMaxId(), 15110000u);

    const QList<quint32> armies{1, 2}, same{1, 2};
    Camp->NormalEnemy = {armies};
    EXPECT_EQ(Camp->GetEnemyByIndex(TCampaign::Type_Noraml, armies), 1);
    // Equal contents aren't enough: the list must be the one stored, which shares its data with
    // armies.
    EXPECT_EQ(Camp->GetEnemyByIndex(TCampaign::Type_Noraml, same), 0);
}

TEST_F(TNodalTest, ARecycledRecordStartsAfresh) {
    Ptr<TStar> star = SLogicsCore->PoolCampaign()->AcquireStar(1);
    star->StarCount = 3;
    SLogicsCore->Update();
    // The Ptr doesn't keep the record from the pool, so the same object returns under the new
    // number with its stars cleared.
    EXPECT_EQ(SLogicsCore->PoolCampaign()->AcquireStar(2), star);
    EXPECT_EQ(star->StarCount, 0);
    EXPECT_EQ(star->Identifier(), 2u);
}
} // namespace
