/*
 * Checks the models that keep a hero's belongings and growth: bags, attributes, privilege levels
 * and settings on the device. Most models are built on the spot and fed directly, but they look up
 * config rows by id, so the rows are added before the model needs them. The clock and the
 * character's bag are shared ones, reached through STimingCore and SLogicsCore.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/AntiAddiction/TAntiAddiction.h"
#include "Logics/Awaken/AwakenLogicDate.h"
#include "Logics/BloodFete/TBloodFeteData.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/BloodRows.h"
#include "Logics/DatebaseVO/VO/NightPowerRows.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Logics/TongLing/TTongLingDatas.h"
#include "Rows.h"

#include <QTemporaryDir>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
using HeroModelsTest = Game;

// Flattens the cells to pairs of id and count, so that one comparison covers their order and how
// the stacks were split.
QList<std::pair<quint32, qint32>> Counts(const AwakenLogicDate::TCells& cells) {
    QList<std::pair<quint32, qint32>> counts;
    for (const auto& cell : cells) counts.append({cell->Identifier(), cell->Count});
    return counts;
}
using Pair = std::pair<quint32, qint32>;

TEST_F(HeroModelsTest, TheAwakeningBag) {
    struct {
        quint32 Id;
        qint32 Type, Order, StackNum;
    } const items[] = {{1, 1, 5, 10}, {2, 1, 3, 0}, {3, 3, 9, 7}, {4, 4, 8, 7}};
    for (const auto& [id, type, order, stack] : items) {
        auto* item = AddRow<TAwakenConfig>(id);
        item->Type = type;
        item->Order = order;
        item->StackNum = stack;
    }
    AwakenLogicDate data;
    // Neither a count of 0 nor an id without a config row leaves a cell in the list.
    data.AddBackPackageById(1, 0);
    data.AddBackPackageById(99, 5);
    EXPECT_THAT(Counts(data.GetVectorByType(1)), IsEmpty());
    // Cells are sorted by Order and split by StackNum: item 1 turns 25 into 10, 10 and 5, and
    // follows item 2, whose Order is lower. A StackNum of 0 means no splitting, so the 12 stay
    // together. Passing false asks for all the other types, here 3 and 4.
    for (const auto& [id, count] : {Pair(1, 5), {1, 25}, {2, 12}, {3, 21}, {4, 1}}) data.AddBackPackageById(id, count);
    EXPECT_THAT(Counts(data.GetVectorByType(1)), ElementsAre(Pair(2, 12), Pair(1, 10), Pair(1, 10), Pair(1, 5)));
    EXPECT_THAT(Counts(data.GetVectorByType(1, false)), ElementsAre(Pair(4, 1), Pair(3, 7), Pair(3, 7), Pair(3, 7)));
    EXPECT_EQ(data.GetCountById(3), 21);
    // The call sets the count instead of adding to it, so 0 empties the 25 that were there.
    data.AddBackPackageById(1, 0);
    EXPECT_EQ(data.GetCountById(1), 0);

    // No more than BarCount notes are kept and the oldest goes first: of 1, 2 and 3 the last two
    // remain.
    data.BarCount = 2;
    for (const quint32 id : {1, 2, 3}) data.addGetRewardTakeNotesById(id);
    EXPECT_THAT(Counts(data.GetRewardTakeNotes()), ElementsAre(Pair(2, 1), Pair(3, 1)));
}

TEST_F(HeroModelsTest, SearchesForAwakeningItems) {
    AwakenLogicDate data;
    STimingCore->SetServerTime(5000);
    data.NextTimesVec = {5001, 5001, 5001};
    EXPECT_FALSE(data.CheckStatus());
    // One search that is due is enough, and the moment itself counts as due.
    data.NextTimesVec[2] = 5000;
    EXPECT_TRUE(data.CheckStatus());

    const auto ticket = Create<TInventory>();
    ticket->IDTemplate = 800;
    ticket->Quantity = 4;
    SLogicsCore->Character()->Appliances().Add(ticket);
    // The search of type 1 uses item 800, so its count is the 4 tickets in the character's bag.
    // Type 0 has no item set and gives 0, as does a type past the end of DanCiMastCount.
    data.TanSuoCount[1] = {800, 1};
    data.DanCiMastCount = {5, 6, 7};
    EXPECT_EQ(data.GetDaoJuCountAtBeiBaoByType(1), 4u);
    EXPECT_EQ(data.GetDaoJuCountAtBeiBaoByType(0), 0u);
    EXPECT_EQ(data.GetDanCiMastCountByType(2), 7);
    EXPECT_EQ(data.GetDanCiMastCountByType(3), 0);
}

TEST_F(HeroModelsTest, BagsOfBloodFeteItems) {
    AddRow<TFollowBloodBound>(70)->Price = 30;
    TBloodFeteData data;
    const auto item = [](quint32 low) {
        const auto item = Create<TBloodFeteSingle>();
        item->Identifier = 70;
        // The constructor takes the low half first, while the lookups below take the high half
        // first: (1, 2) finds the item made with low 2.
        item->IdentifierUInt64 = UInt64(low, 1);
        return item;
    };
    data.addNumenBagBloodFete(item(1));
    data.addNumenBagBloodFete(item(2));
    EXPECT_EQ(data.GetBloodFeteById64Numen(1, 2)->Price, 30);
    EXPECT_EQ(data.GetIndexByNumenBloodFete(1, 2), 1);
    EXPECT_EQ(data.deleteNumenBagBloodFete(1, 1)->IdentifierUInt64, UInt64(1, 1));
    EXPECT_FALSE(data.deleteNumenBagBloodFete(1, 1));
    EXPECT_FALSE(data.GetBloodFeteById64Numen(1, 1));

    for (quint32 count = 1; count <= 21; ++count) {
        data.addRealBagBloodFete(item(count));
        // The flag is false at exactly 20 items and true again at 21.
        EXPECT_EQ(data.IsOneKeyBloodState, count != 20);
    }
    // The result is the position the item had: low 3 was the third one in, at index 2. The second
    // call finds nothing, gives 0 and leaves the 20 others in place.
    EXPECT_EQ(data.deleteRealBagBloodFete(1, 3), 2);
    EXPECT_EQ(data.deleteRealBagBloodFete(1, 3), 0);
    EXPECT_EQ(data.RealBagBloodFete().size(), 20);
    EXPECT_EQ(data.BagFieldLocked(), 20u);
    // The getter gives 20 less the number set, so 14 reads back as 6.
    data.SetBagFieldLocked(14);
    EXPECT_EQ(data.BagFieldLocked(), 6u);
}

TEST_F(HeroModelsTest, AttributesOfSummonedBeasts) {
    TTongLingDatas data;
    ::TTongLingData beast;
    beast.Id1 = 7;
    data.AddTongLingData(beast);
    const auto found = data.GetTongLingDataById64(0, 7);
    found->AddWashAttribute(1, 10);
    found->AddWashingAttribute(2, 20);
    // The new attributes replace the old ones rather than join them, and the list they came from
    // is emptied.
    found->UpdateWashingDateToWashData();
    ASSERT_EQ(found->WashAttribute.size(), 1);
    EXPECT_EQ(found->WashAttribute[0].value, 20u);
    EXPECT_TRUE(found->WashingAttribute.isEmpty());
    EXPECT_FALSE(data.GetTongLingDataById64(7, 0));
}

// Adds its rows on construction, so it has to stand before the model in a test. Privilege ids
// count from 1 in the order listed; row 1 is thus level 2, type 5, which a test below rewrites.
struct PrivilegeRows {
    PrivilegeRows() {
        for (const auto& [level, exp] : {std::pair(1, 0), {2, 100}, {3, 400}}) {
            auto* row = AddRow<TNightPowerConfig>(quint32(level));
            row->AllExp = exp;
            row->Deduction = level * 5;
        }
        struct {
            qint32 Level, Type, Value;
        } const privileges[] = {{2, 5, 10}, {2, 5, 99}, {1, 10, 3}, {2, 10, 1}, {3, 5, 20}};
        quint32 id = 0;
        for (const auto& [level, type, value] : privileges) {
            auto* row = AddRow<TNightPowerPrivilege>(++id);
            row->Needlevel = level;
            row->TypeValueArr = {type, value};
            row->AddAttr = QString::number(value);
        }
    }
};

TEST_F(HeroModelsTest, LevelsOfThePrivilege) {
    const PrivilegeRows rows;
    QuandrisSevrinData data;
    struct {
        qint32 Level;
        quint32 Before, Now, Next;
        qint32 NextLevel;
        bool Highest;
    } const cases[] = {{1, 0, 0, 100, 2, false}, {2, 0, 100, 400, 3, true}, {3, 100, 400, 400, 3, true}};
    // The levels need 0, 100 and 400 in all. At level 3 there is no further row, so the next level
    // and its total stay at 3 and 400.
    for (const auto& [level, before, now, next, nextLevel, highest] : cases) {
        data.SetCurLevel(level);
        EXPECT_EQ(data.PerLevelAllExp, before);
        EXPECT_EQ(data.CurLevelAllExp, now);
        EXPECT_EQ(data.NextLevelAllExp, next);
        EXPECT_EQ(data.NextLevel, nextLevel);
        EXPECT_EQ(data.IsHighestLevel, highest);
    }
    // No row exists for level 9, so the total of level 3 remains.
    data.SetCurLevel(9);
    EXPECT_EQ(data.CurPoint, 5);
    EXPECT_EQ(data.CurLevelAllExp, 400u);
}

TEST_F(HeroModelsTest, WhatThePrivilegeGrants) {
    const PrivilegeRows rows;
    QuandrisSevrinData data;
    data.SetCurLevel(1);
    EXPECT_EQ(data.GetExpByExp(1000), 0);
    data.SetCurLevel(2);
    // Two rows match level 2 and type 5: this call takes the first, the Copy variant the last.
    // GetMaxValueByType also looks at lower levels, hence 3 from level 1 over 1 from level 2, but
    // only while OpenState is 1.
    EXPECT_EQ(data.GetValueByType(5), 10);
    EXPECT_EQ(data.GetValueByTypeCopy(5), 99);
    EXPECT_EQ(data.GetMaxValueByType(10), 0); // it doesn't run
    data.OpenState = 1;
    EXPECT_EQ(data.GetMaxValueByType(10), 3);
    EXPECT_EQ(data.getArrByType(10), u"1"_s);
    EXPECT_EQ(data.GetValueByType(7), 0);

    // The share is the part of a total that already includes it: 1000 at 20 percent is 833.3 plus
    // 166.7, rounded up to 167. For 11 and 105 the exact parts are 1 and 5, yet 2 and 6 are
    // expected, so plain integer arithmetic would not pass. Even 0 gives 1.
    struct {
        qint32 Percent, Exp, Share;
    } const shares[] = {{10, 11, 2}, {5, 105, 6}, {25, 500, 100}, {20, 1000, 167}, {0, 0, 1}};
    for (const auto& [percent, exp, share] : shares) {
        FindRow<TNightPowerPrivilege>(1)->TypeValueArr = {5, percent};
        EXPECT_EQ(data.GetExpByExp(exp), share);
    }
}

TEST_F(HeroModelsTest, WhatTheDeviceKeepsOfThePlayer) {
    QTemporaryDir folder;
    Store::UseFolder(folder.path());
    TAntiAddiction data;
    // Without a store the change isn't kept and the sound stays muted.
    data.SetSoundMute(false);
    EXPECT_TRUE(data.SoundMute());
    Store& store = Store::Named(u"KestorGame.1"_s);
    data.Coerce(&store);
    // Passing null leaves the earlier store in use, since the online time set below still reaches
    // it.
    data.Coerce(nullptr);
    data.SetSoundMute(false);
    data.SetOnlineTime(500);
    EXPECT_FALSE(data.SoundMute());
    EXPECT_EQ(store[u"OnlineTime"].ToInt(), 500);
}
} // namespace
