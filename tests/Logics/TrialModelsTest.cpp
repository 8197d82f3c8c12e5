/*
 * Checks the progress models of the undertown, the rebirth realm, the maze and the boss challenge
 * against rows that each test adds. The models hold a few numbers set from outside, such as the
 * last cleared stage or the runs already used, and work out the rest with the help of the tables.
 * Several tests change one input after another on the same model, so the order of their steps
 * matters.
 */
#include "Game.h"
#include "Logics/Challenge/TChallenge.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/DatebaseVO/VO/MasterRoadRows.h"
#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/LostShenQi/TLostShenQiLogicData.h"
#include "Logics/RebirthRealm/TRebirthRealmBaseData.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Undertown/TUndertownLogicData.h"
#include "Rows.h"

using testing::ElementsAre;

namespace {
using TrialModelsTest = Game;

void Configure(quint32 key, const Value& value) { AddRow<TConfigValue>(key)->Value = value; }
// A missing row counts as 0, which lets the tables of cases write 0 for "no stage".
quint32 Identifier(const TDatebaseVO* row) { return row ? quint32(row->Identifier()) : 0; }

TEST_F(TrialModelsTest, StagesOfTheUndertown) {
    for (const quint32 stage : {101, 102, 103}) AddRow<TDungeonsBattle>(stage);
    TUndertownLogicData data;
    EXPECT_EQ(data.TheHighestCustomsClearanceRecord(), u"0/3"_s);
    struct {
        // The current stage is the one after the last cleared: the first, 101, when nothing is
        // cleared, and none after 103.
        quint32 Set, Last, Current;
    } const cases[] = {{0, 0, 101}, {102, 102, 103}, {103, 103, 0}};
    for (const auto& [set, last, current] : cases) {
        data.SetLastCustomsId(set);
        EXPECT_EQ(Identifier(data.LastCustomsData()), last);
        EXPECT_EQ(Identifier(data.CurCustomsData()), current);
    }
    data.SetHistoricHighsCustomsId(102);
    // The record counts the stages up to and including 102, so 101 and 102 make 2 of 3.
    EXPECT_EQ(data.TheHighestCustomsClearanceRecord(), u"2/3"_s);
}

TEST_F(TrialModelsTest, ChallengesAndResetsOfTheUndertown) {
    TUndertownLogicData data;
    data.BuyCount = 2;
    EXPECT_TRUE(data.CheckLimitTimes()); // before the table is there
    Configure(90900012, 5);
    // The limit is the configured 5 plus the 2 bought. A cost count of 6 is still below 7 and
    // passes; 7 is not.
    data.CostCount = 6;
    EXPECT_TRUE(data.CheckLimitTimes());
    data.CostCount = 7;
    EXPECT_FALSE(data.CheckLimitTimes());

    // Only level 2 has resets, so it is the level at which they open.
    for (const quint32 level : {0, 1, 2}) AddRow<TVipConfig>(level)->DungeonsRefresh = level == 2 ? 3 : 0;
    EXPECT_EQ(data.OpenVipLevel(), 2u);
    SLogicsCore->Character()->VipData.VipLevel = 2;
    data.RestCount = 1;
    EXPECT_EQ(data.GetRestCount(), 2u);
    // Level 2 allows 3 resets, so one used left 2. Four used exceed the 3, and the result must
    // stop at 0 instead of wrapping around.
    data.RestCount = 4; // the VIP level has gone down since
    EXPECT_EQ(data.GetRestCount(), 0u);
    // The second number of each pair is the cost, so only 10 and 25 remain.
    Configure(90900002, Value::FromJson(u"[[1,10],[2,25]]"_s));
    EXPECT_THAT(data.Dungeons_Reset_Cost(), ElementsAre(10, 25));
}

TEST_F(TrialModelsTest, LayersAndDropsOfTheUndertown) {
    for (const quint32 layer : {1, 2}) AddRow<TDungeonsPractise>(layer);
    TUndertownLogicData data;
    data.GetTUndertownPracticeListDataByLayer(2)->Identifier1 = 9;
    // The identifier is given in two halves, 0 and 9, and must lead back to the entry of layer 2.
    EXPECT_EQ(Identifier(data.GetTUndertownPracticeListDataById64(0, 9)->DungeonsPractiseData), 2u);
    EXPECT_FALSE(data.GetTUndertownPracticeListDataByLayer(3));

    for (const quint32 time : {5, 6, 6}) data.UndertownRewardListDataVector.emplaceBack().DiaoLuoTime = time;
    // Deleting removes just the first entry with this time. One of the two sixes goes, time 7
    // matches nothing, and two entries stay.
    data.UndertownRewardListDeleteDataByTime(6);
    data.UndertownRewardListDeleteDataByTime(7);
    EXPECT_EQ(data.UndertownRewardListDataVector.size(), 2);
}

TEST_F(TrialModelsTest, TracksOfTheRebirthRealm) {
    for (qint32 stage = 1; stage <= 6; ++stage) {
        auto* row = AddRow<TRebirth_battle>(quint32(stage));
        // Six stages make two tracks of three. Stage 4, for example, gets Location 6 / 3 = 2 and
        // SStage 6 % 3 + 1 = 1.
        row->Location = (stage + 2) / 3;
        row->SStage = (stage + 2) % 3 + 1;
        row->Image = row->RecommendPower = stage * 10;
    }
    TRebirthRealmBaseData data;
    data.SetCurCustomId(3); // kept until the tables are there
    EXPECT_EQ(data.CurCustomId(), 3);
    data.initilizationData();
    data.initilizationData(); // a second reply doubles nothing
    // Track 2 takes its power from stage 6, its last.
    EXPECT_EQ(data.CustomRecommendPower(2), 60);
    EXPECT_THAT(*data.CustomImageVec(), ElementsAre(10, 20, 30));
    data.AssisttodayChallengeType = 2;
    EXPECT_THAT(*data.CustomImageVec(), ElementsAre(40, 50, 60));
    // There is no track 10, which gives null and not an empty list.
    data.AssisttodayChallengeType = 10;
    EXPECT_FALSE(data.CustomImageVec());

    const auto stages = [&] {
        return QList{data.CurCustomBig(), data.CurCustomLittle(), data.NextCustomBig(), data.NextCustomLittle()};
    };
    data.SetCurCustomId(0);
    EXPECT_THAT(stages(), ElementsAre(0, 0, 1, 1));
    // Stage 3 ends track 1, so the next one is the first of track 2. With the tables loaded, the
    // setter takes the cleared stage and CurCustomId() gives the following one, 4.
    data.SetCurCustomId(3);
    EXPECT_THAT(stages(), ElementsAre(1, 3, 2, 1));
    EXPECT_EQ(data.CurCustomId(), 4);
    EXPECT_FALSE(data.IsPassCustom());
    // Nothing follows stage 6, so the next stage is 0, 0 and the realm counts as passed until the
    // stage is set back.
    data.SetCurCustomId(6);
    EXPECT_THAT(stages(), ElementsAre(2, 3, 0, 0));
    EXPECT_TRUE(data.IsPassCustom());
    data.SetCurCustomId(0);
    EXPECT_FALSE(data.IsPassCustom()) << "on the next day";
}

TEST_F(TrialModelsTest, LevelsOfTheSixSamsara) {
    AddRow<TRebirth>(1, R"({"Name":"Um","Nextid":2,"Num":5,"Property":"[[16,50]]","Level":1})");
    AddRow<TRebirth>(2, R"({"Name":"Dois","Nextid":0,"Num":10,"Property":"[[16,90]]","Level":2})");
    TRebirthRealmBaseData data;
    // Level 0 has no row. Its name is a fallback text, while the next attributes and the number
    // needed come from row 1.
    data.SetSixSamsaraId(0);
    EXPECT_EQ(data.SixSamsaraName(), u"Caminho Preta 0 Estrela"_s);
    EXPECT_EQ(data.SixSamsaraNextAttribute().value(0)[1].ToInt(), 50);
    EXPECT_EQ(data.SixSamsaraStuffNum(), 5);
    data.SetSixSamsaraId(1);
    // The setter took 1, but the getter gives the level that follows by Nextid, and the number
    // needed is that level's 10.
    EXPECT_EQ(data.SixSamsaraId(), 2);
    EXPECT_EQ(data.SixSamsaraStuffNum(), 10);
    EXPECT_FALSE(data.SixSamsaraIsOver());
    // Nextid 0 ends the chain: no next attributes, nothing needed, and the way is over.
    data.SetSixSamsaraId(2);
    EXPECT_EQ(data.SixSamsaraName(), u"Dois"_s);
    EXPECT_EQ(data.SixSamsaraAttribute().value(0)[1].ToInt(), 90);
    EXPECT_TRUE(data.SixSamsaraNextAttribute().isEmpty());
    EXPECT_EQ(data.SixSamsaraStuffNum(), 0);
    EXPECT_TRUE(data.SixSamsaraIsOver());
}

TEST_F(TrialModelsTest, RunsThroughTheMaze) {
    TLostShenQiLogicData data;
    EXPECT_EQ(data.MiGongShenYuCiShu(), 0u);
    Configure(91200003, 1);
    EXPECT_EQ(data.MiGongShenYuCiShu(), 1u);
    data.BeginMiGongCishu = 1;
    EXPECT_EQ(data.MiGongShenYuCiShu(), 0u);
    // Runs left are the configured ones plus the resets less those begun, here 1 + 1 - 1 = 1.
    data.YiJingChongZhiCishu = 1;
    EXPECT_EQ(data.MiGongShenYuCiShu(), 1u);

    Configure(91200008, 2);
    // With 2 configured and 1 bought there are 3 skips. One used leaves 2, three leave 0, and four
    // must not wrap below 0.
    data.BuyTiaoGuoShiJianCiShu = 1;
    for (const auto& [used, left] : {std::pair(1u, 2u), {3u, 0u}, {4u, 0u}}) {
        data.ShiYongTiaoGuoShiJianCiShu = used;
        EXPECT_EQ(data.ShengYuTiaoGuoCiShu(), left);
    }

    quint32 id = 0;
    EXPECT_FALSE(data.GetXiaDangJiFen());
    for (const auto& [points, pieces] : {std::pair(100u, 1u), {300u, 2u}, {600u, 4u}}) {
        auto* step = AddRow<TMazeaward>(++id);
        step->EventPoint = points;
        step->AwardLostpiece = pieces;
    }
    struct {
        quint32 Points, Pieces, Next;
    } const cases[] = {{50, 0, 100}, {300, 2, 600}, {700, 4, 600}};
    for (const auto& [points, pieces, next] : cases) {
        data.MiGongJiFen = points;
        EXPECT_EQ(data.DangQianMiGongKeHuoDeiJadeNum(), pieces);
        EXPECT_EQ(data.GetXiaDangJiFen()->EventPoint, next);
    }
}

TEST_F(TrialModelsTest, MasterStones) {
    AddRow<TMasterStone>(14110001);
    AddRow<TMasterStoneUpgrade>(14110001)->NormalDevour = 30;
    EXPECT_TRUE(TLostShenQiLogicData::GetBooJade(14110001));
    EXPECT_FALSE(TLostShenQiLogicData::GetBooJade(14110002));
    // The experience comes from the upgrade table, and a stone without a row there gives 0.
    EXPECT_EQ(TLostShenQiLogicData::GetTunShiExpById(14110001), 30u);
    EXPECT_EQ(TLostShenQiLogicData::GetTunShiExpById(14110002), 0u);
}
TEST_F(TrialModelsTest, RewardsOfTheBossChallenge) {
    TChallenge challenge;
    struct {
        qint32 Count, Status, Then;
    } const cases[] = {{3, 0, 1}, {4, 0, 0}, {1, -1, -1}};
    for (const auto& [count, status, then] : cases) {
        const auto box = Create<TBaseBox>();
        box->Identify = count;
        box->Count = count;
        box->Status = status;
        challenge.DailyReward.append(box);
    }
    challenge.TotalCount = 3;
    challenge.ChangeStatus();
    for (int i = 0; i < 3; ++i) EXPECT_EQ(challenge.DailyReward[i]->Status, cases[i].Then);
    // The argument is the box's Identify, not its index: 3 is the box at index 0.
    challenge.ChangeRewardById(3);
    EXPECT_EQ(challenge.DailyReward[0]->Status, TBaseActivity::STATUS_GETED);

    quint32 id = 0;
    for (const auto& ranks : {QList{1, 1}, {2, 10}, {11, 100}}) AddRow<TChallengeWeekReward>(++id)->Rank = ranks;
    // Rank 5 lies in 2 to 10, index 1. Rank 500 is beyond the last range and still gets the last
    // index, whereas rank 0 gives -1.
    for (const auto& [rank, index] : {std::pair(0, -1), {5, 1}, {500, 2}}) {
        challenge.CurRank = rank;
        EXPECT_EQ(challenge.CurRankIndex(), index);
    }
}
} // namespace
