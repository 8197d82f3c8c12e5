/*
 * Checks when the data of events say that there is something to collect, which lights a tab, and
 * how they derive the statuses of their boxes. Some tests make a part on its own and ask it
 * directly; others change the part that a container of SLogicsCore holds and ask the container,
 * which must then see the change. Several events also depend on the one shared ActivityTaskData.
 * In most lists here 1 marks what can be collected now, 0 what can't be yet and -1 what is done
 * with.
 */
#include "Events.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Exercise/AprilActive/TAprilActiveDatas.h"
#include "Logics/Exercise/BrazilCarnival/TBrazilCarnivalDatas.h"
#include "Logics/Exercise/Christmas2015/TChristmasDatas_2015.h"
#include "Logics/Exercise/FebActive/TFebActiveDatas.h"
#include "Logics/Exercise/FightBoss/TFightBossDatas.h"
#include "Logics/Exercise/HallowmasActive/THallowmasActiveDatas.h"
#include "Logics/Exercise/JulyActive/TJulyActiveDatas.h"
#include "Logics/Exercise/JuneActive/TJuneActiveDatas.h"
#include "Logics/Exercise/MarchActive/TMarchActiveDatas.h"
#include "Logics/Exercise/MidAutumn/TMidAutumn.h"
#include "Logics/Exercise/NationalDay/TNationalDay.h"
#include "Logics/Exercise/NewYear/TNewYear.h"
#include "Logics/Exercise/NinjaBank/TNinjaBank.h"
#include "Logics/Exercise/NinjaFund/TNinjaFund.h"
#include "Logics/Exercise/NinjaTreasure/TNinjaTreasureDatas.h"
#include "Logics/Exercise/NovActive/TNovActiveDatas.h"
#include "Logics/Exercise/OctActive/TOctActiveDatas.h"
#include "Logics/Exercise/SeptemberActive/TSeptemberActiveDatas.h"
#include "Logics/Exercise/SpringFestival/TSpringFestivalDatas.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/Exercise/ValentineDay/TValentineDayDatas.h"
#include "Logics/TLogicsCore.h"

using testing::ElementsAre;

namespace {
// Adds to the common event fixture the makers of boxes and items that these tests need.
class EventContainersTest : public Events {
protected:
    // Would the tab of such a part light?
    template <class T> static bool Lit(const std::function<void(T&)>& fill) {
        // A new part for each question, outside any container, so that nothing but what fill sets
        // can light it.
        const auto part = Create<T>();
        fill(*part);
        return part->CanCollect();
    }
    // A box for progress: Min is how far it has come, Max where it is full.
    static Ref<TBaseBox> Band(qint32 min, qint32 max) {
        const auto box = Box(0);
        box->Min = min;
        box->Max = max;
        return box;
    }
    // Each quantity becomes a stack of its own, all of the same item 7, so that a test can tell
    // one stack of 10 from stacks of 4 and 6.
    static TInventories Material(const QList<quint32>& quantities) {
        TInventories items;
        for (const quint32 quantity : quantities) {
            const auto item = Create<TInventory>();
            item->IDTemplate = 7;
            item->Quantity = quantity;
            items.Add(item);
        }
        return items;
    }
};

TEST_F(EventContainersTest, ATabLightsForEachOfItsRewards) {
    EXPECT_TRUE(Lit<TJulyActive1>([](auto& part) { part.DailyStatus = 1; }));
    // One open box is enough, whatever the status of those beside it.
    EXPECT_TRUE(Lit<TJulyActive1>([](auto& part) { part.BuyCountAwards = WithStatuses({-1, 1}); }));
    EXPECT_TRUE(Lit<TJulyActive2>([](auto& part) { part.AllKillStatus = 1; }));
    EXPECT_TRUE(Lit<TSpringFestivalFireworks>([](auto& part) { part.FishList = WithStatuses({1}); }));
    EXPECT_TRUE(Lit<TSpringFestivalFireworks>([](auto& part) { part.FireworkStatus = 1; }));
    EXPECT_TRUE(Lit<TSpringFestivalTaiko>([](auto& part) { part.BoxList = WithStatuses({1}); }));
    EXPECT_TRUE(Lit<TSpringFestivalTaiko>([](auto& part) { part.HeroList = WithStatuses({1}); }));
    EXPECT_TRUE(Lit<TSpringFestivalTaiko>([](auto& part) { part.Count = 1; }));
    EXPECT_TRUE(Lit<TBrazilCarnivalColorEgg>([](auto& part) { part.Status = 1; }));
    EXPECT_TRUE(Lit<TBrazilCarnivalRank>([](auto& part) { part.HeroList = WithStatuses({0, 1}); }));
    EXPECT_TRUE(Lit<TValentineDay1>([](auto& part) { part.FreeCount = 1; }));
    EXPECT_TRUE(Lit<THallowmasActive3>([](auto& part) { part.Gift = Box(0, 0, 1); }));
    EXPECT_TRUE(Lit<THallowmasActive4>([](auto& part) { part.ScoreA = 3; }));
    EXPECT_TRUE(Lit<THallowmasActive4>([](auto& part) { part.Gift = {Box(0, 0, 1)}; }));
    EXPECT_TRUE(Lit<THallowmasActive4>([](auto& part) { part.RechargeList = WithStatuses({1}); }));
    // The box is full when Min has reached Max: 5 of 5 lights, while 4 of 5 further down doesn't.
    EXPECT_TRUE(Lit<TNinjaTreasure3>([](auto& part) { part.OpenBoxReward = {Band(5, 5)}; }));
    EXPECT_TRUE(Lit<TFightPoint>([](auto& part) { part.CannonList = {Box(0), Box(0, 0, 1)}; }));
    EXPECT_TRUE(Lit<TSeptemberActive2>([](auto& part) { part.FruitStatus = {0, -1, 1}; }));
    EXPECT_TRUE(Lit<TOctActive1>([](auto& part) { part.BigBox = Box(0, 1); }));
    // 0 of 0 counts as full.
    EXPECT_TRUE(Lit<TOctActive2>([](auto& part) { part.BigCannon = Band(0, 0); }));
    // Returns a filler that sets the time of the second of two boxes. The first one's time is left
    // alone, so the second decides.
    const auto water = [](qint32 second) {
        return [second](TChristmas2_2015& part) {
            part.WaterList = {Box(0), Box(0)};
            part.WaterList[1]->Time = second;
        };
    };
    EXPECT_TRUE(Lit<TChristmas2_2015>(water(5)));
    EXPECT_FALSE(Lit<TChristmas2_2015>(water(0)));
    // With a single box there is no second one to read, and the tab stays dark.
    EXPECT_FALSE(Lit<TChristmas2_2015>([](auto& part) { part.WaterList = {Box(0)}; }));

    // What was collected, or is still to come, doesn't count.
    EXPECT_FALSE(Lit<TJulyActive1>([](auto& part) { part.DailyStatus = 2; }));
    EXPECT_FALSE(Lit<TJuneActive1>([](auto& part) { part.SignStatus = -1; }));
    EXPECT_FALSE(Lit<TChristmasSign>([](auto& part) { part.CurStatus = 2; }));
    EXPECT_FALSE(Lit<TNinjaTreasure3>([](auto& part) { part.OpenBoxReward = {Band(4, 5)}; }));
    EXPECT_FALSE(Lit<TOctActive2>([](auto& part) { part.BigCannon = Band(2, 3); }));
    // A part to which nothing was given must bear the question too.
    EXPECT_FALSE(Lit<TOctActive2>([](auto&) {}));
    // The same list as above but for its last status: 2 doesn't light where 1 did.
    EXPECT_FALSE(Lit<TSeptemberActive2>([](auto& part) { part.FruitStatus = {0, -1, 2}; }));
}

TEST_F(EventContainersTest, ABossCanBeFoughtFreelyWithinTheLimit) {
    struct {
        qint32 Free, Limit;
        QList<qint32> Heroes;
        bool Lit;
    } const cases[] = {{3, 1, {}, true}, {3, 0, {}, false}, {0, 1, {0, 1}, false}, {0, 0, {1, 0}, true}};
    for (const auto& [free, limit, heroes, lit] : cases) {
        // This is the container's own part, which the next case finds again. So each case sets all
        // three fields anew.
        const auto boss = SLogicsCore->FightBossDatas()->GetActivityByIdentify<TFightBoss>(1);
        boss->FreeCount = free;
        boss->LimitCount = limit;
        boss->HeroList = WithStatuses(heroes);
        EXPECT_EQ(SLogicsCore->FightBossDatas()->ChangeSingleActivityStatus(1), lit);
    }
}

TEST_F(EventContainersTest, SharedTasksLightTheTabsOfSomeEvents) {
    // The firecracker's time is compared with this: 999 has passed and lights the tab, 1000 has
    // not.
    STimingCore->SetServerTime(1000);
    const auto firecrackers = SLogicsCore->FebActiveDatas()->GetActivityByIdentify<TFebActive3>(3);
    EXPECT_TRUE(firecrackers->CanCollect()); // none was ever lit
    firecrackers->FirecrackerTime = 999;
    EXPECT_TRUE(firecrackers->CanCollect());
    // From here on the firecrackers have no reason of their own to light, so that "fev" below can
    // come from the shared tasks only.
    firecrackers->FirecrackerTime = 1000;

    const auto tasks = SLogicsCore->ActivityTaskData();
    // Asks all six events afresh at each call and lists those that light, in this fixed order.
    const auto lit = [&] {
        QStringList events;
        if (firecrackers->CanCollect()) events += u"fev"_s;
        if (SLogicsCore->MarchActiveDatas()->ChangeSingleActivityStatus(1)) events += u"mar"_s;
        if (SLogicsCore->AprilActiveDatas()->ChangeSingleActivityStatus(1)) events += u"abr"_s;
        if (SLogicsCore->SeptemberActiveDatas()->ChangeSingleActivityStatus(3)) events += u"set"_s;
        if (SLogicsCore->OctActiveDatas()->ChangeSingleActivityStatus(1)) events += u"out"_s;
        if (SLogicsCore->NovActiveDatas()->ChangeSingleActivityStatus(1)) events += u"nov"_s;
        return events;
    };
    EXPECT_THAT(lit(), ElementsAre());
    tasks->NeedShine = 1;
    EXPECT_THAT(lit(), ElementsAre(u"fev"_s));
    // Each source is taken back before the next is tried, or its events would still be in the
    // list.
    tasks->NeedShine = 0;
    tasks->BoxList = WithStatuses({1});
    EXPECT_THAT(lit(), ElementsAre(u"set"_s, u"out"_s, u"nov"_s));
    tasks->BoxList.clear();
    // A task with status 1 whose progress of 10 meets the 10 required. It lights other events than
    // the boxes did; only "fev" also follows NeedShine.
    const auto task = Create<TDessertHouseTask>(1);
    task->Status = 1;
    task->Process = 10;
    task->ClientTaskReq = {10};
    tasks->TaskList = {task};
    EXPECT_THAT(lit(), ElementsAre(u"fev"_s, u"mar"_s, u"abr"_s));
}

TEST_F(EventContainersTest, DescriptionsOfFebruaryAreResolvedOnce) {
    const auto february = SLogicsCore->FebActiveDatas();
    // A call without descriptions must not use up the one time that they are resolved: "antes" is
    // still taken afterwards.
    february->InitDescListNew(); // the server has sent none
    for (const QString& text : {u"antes"_s, u"depois"_s}) {
        february->DescList = {text};
        february->InitDescListNew();
        // The second round brings "depois", but the list made in the first round stays.
        EXPECT_THAT(february->DescListNew, ElementsAre(u"antes"_s));
    }
}

TEST_F(EventContainersTest, TheTreeOfAprilOpensABoxWithEachLevelFromTheSecondOn) {
    const auto tree = Create<TAprilActive1>();
    // The box at index i opens at level i + 2. Level 4 therefore opens the indexes 0 and 2, leaves
    // 1 alone because it is already at -1, and doesn't reach 3, which would take level 5.
    tree->BoxList = WithStatuses({0, -1, 0, 0});
    tree->TreeLevel = 4;
    EXPECT_FALSE(tree->IsBtnShine());
    tree->ChangeStatus();
    EXPECT_THAT(Statuses(tree->BoxList), ElementsAre(1, -1, 1, 0));
    EXPECT_TRUE(tree->IsBtnShine());
    tree->BoxList.clear();
    // The daily gift lights the tab but not the button, which looks at the boxes of the tree.
    tree->DailyGift = {Box(0, 0, 1)};
    EXPECT_FALSE(tree->IsBtnShine());
    EXPECT_TRUE(tree->CanCollect());

    const auto shop = Create<TAprilActive2>();
    shop->AllItems = {Box(0), Box(0)};
    shop->AllItems[1]->Level = 1;
    shop->SaleItems = {Box(0)};
    // Type counts the entries of AllItems from 1: type 2 is the entry with Level 1 and so
    // expensive. Types 0 and 3 lie outside the two entries and must give false.
    for (const auto& [kind, expensive] : {std::pair(0, false), {1, false}, {2, true}, {3, false}}) {
        shop->SaleItems[0]->Type = kind;
        EXPECT_EQ(shop->HaveExpensive(), expensive) << kind;
    }
}

TEST_F(EventContainersTest, RewardsOfNovembersShopDontLightItsTab) {
    const auto november = SLogicsCore->NovActiveDatas();
    const auto game = november->GetActivityByIdentify<TNovActive1>(1);
    game->ShopRewardItems = {Box(10), Box(11)};
    // 10 points suffice for the price of 10 and not for 11.
    game->ShopExchangePoint = 10;
    game->ChangeStatus();
    EXPECT_THAT(Statuses(game->ShopRewardItems), ElementsAre(1, 0));
    // The shop has a reward with status 1 by now, yet the tab stays dark until an exchange item
    // has one.
    EXPECT_FALSE(november->ChangeSingleActivityStatus(1));
    game->ShopExchangeItems = WithStatuses({1});
    EXPECT_TRUE(november->ChangeSingleActivityStatus(1));

    const auto task = Create<TDessertHouseTask>(1);
    // The task's status is read from the shared list, so the later change of Step is seen without
    // another assignment.
    SLogicsCore->ActivityTaskData()->TaskList = {task};
    EXPECT_EQ(game->TaskStatus(), 0);
    task->Step = 1;
    EXPECT_EQ(game->TaskStatus(), 1);
}

TEST_F(EventContainersTest, StonesAreClimbedOneByOne) {
    const auto day = SLogicsCore->NationalDay();
    day->ChangeStoneStatus(0, TNationalDay::RESULT_SUCCESS); // nothing is known yet
    // Stone is the index that was tried, and After what the row {1, 0, 1, 0, 0} has become.
    // Success at 2 closes it and opens 3; failure closes it only. The stone at 0 stays open in
    // either case. The last stone has none after it to open, and -1 and 5 change nothing.
    struct {
        qint32 Stone, Result;
        QList<qint32> After;
    } const cases[] = {{0, 1, {1, 1, 1, 0, 0}}, {0, 0, {1, 0, 1, 0, 0}}, {2, 1, {1, 0, 0, 1, 0}},
                       {2, 0, {1, 0, 0, 0, 0}}, {4, 1, {1, 0, 1, 0, 0}}, {-1, 1, {1, 0, 1, 0, 0}},
                       {5, 1, {1, 0, 1, 0, 0}}};
    for (const auto& [stone, result, after] : cases) {
        // The boxes are changed in place, so each case begins with new ones.
        day->StoneVect = WithStatuses({1, 0, 1, 0, 0});
        day->ChangeStoneStatus(stone, result);
        EXPECT_EQ(Statuses(day->StoneVect), after) << stone << ", " << result;
    }
    // Stones with status 1 don't light this event, but a free attempt does.
    EXPECT_FALSE(day->CanCollect());
    day->FreeTimes = 1;
    EXPECT_TRUE(day->CanCollect());
}

TEST_F(EventContainersTest, GoldMakesUpForTheScore) {
    // The 60 gold are added to the score: 40 + 60 pays 100 and 39 + 60 doesn't. A negative score
    // eats into the gold, so at -61 not even a price of 0 is met.
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 60);
    const auto event = SLogicsCore->NewYear();
    for (const auto& [score, price, enough] :
         {std::tuple(40, 100, true), {39, 100, false}, {-60, 0, true}, {-61, 0, false}}) {
        event->Score = score;
        EXPECT_EQ(event->IsMoneyEnough(price), enough) << score;
    }
}

TEST_F(EventContainersTest, FundsStandInRows) {
    const auto funds = SLogicsCore->NinjaFund();
    // Each price equals its index, so that the price found tells which entry was taken. Five funds
    // make a row, counted from 1: fund 3 in row 2 is 2 * 5 + 3 - 1 = 12.
    for (qint32 i = 0; i < 15; ++i) funds->TotalFundDatas += Box(i);
    for (const auto& [fund, row, place] : {std::tuple(1, 0, 0), {5, 0, 4}, {1, 1, 5}, {3, 2, 12}})
        EXPECT_EQ(funds->GetFundDataByIndex(fund, row)->Price, place);
    // Fund 0 in row 1 and fund 6 in row 0 would come out at the indexes 4 and 5, which exist. They
    // are refused all the same, since a fund must be from 1 to 5. Row 3 begins at 15, past the
    // end.
    for (const auto& [fund, row] : {std::pair(0, 1), {6, 0}, {1, 3}, {1, -1}})
        EXPECT_FALSE(funds->GetFundDataByIndex(fund, row));

    funds->FoodList = {1, 1, 1};
    funds->SaleItems = {Box(0, 0, 5), Box(0, 0, 5), Box(0, 0, 5)};
    // Type counts the foods from 1: type 2 adds its 5 to the second food, 1 + 5 = 6. Type 4 names
    // none of the three, the first item has no type set, and the indexes -1 and 3 have no item.
    // None of these changes the list.
    funds->SaleItems[1]->Type = 2;
    funds->SaleItems[2]->Type = 4;
    for (const qint32 index : {-1, 0, 1, 2, 3}) funds->AddItem(index);
    EXPECT_THAT(funds->FoodList, ElementsAre(1, 6, 1));
}

TEST_F(EventContainersTest, TheBankCountsPurchasesThatAreNotUsedUp) {
    const auto bank = SLogicsCore->NinjaBank();
    bank->OpenBoxList = {Box(0), Box(3), Box(4)};
    bank->OpenBoxCount = 6;
    // 5 bought less 6 opened leaves -1, which isn't enough even for the box at 0. With 2 opened
    // there are 3 left, which reach the boxes at 0 and 3 but not the one at 4.
    bank->BoughtCount = 5;
    bank->ChangeStatus();
    EXPECT_THAT(Statuses(bank->OpenBoxList), ElementsAre(0, 0, 0));
    bank->OpenBoxCount = 2;
    bank->ChangeStatus();
    EXPECT_THAT(Statuses(bank->OpenBoxList), ElementsAre(1, 1, 0));
}

TEST_F(EventContainersTest, PetsAreExchangedInTheirOrder) {
    const auto event = SLogicsCore->MidAutumn();
    event->CheckChipIsEnough(); // nothing is known yet
    struct {
        QList<quint32> Held;
        QList<qint32> Before, After;
    } const cases[] = {{{10}, {0, 0, 0}, {1, 0, 0}}, {{10}, {-1, 0, 0}, {-1, 1, 0}}, {{10}, {-1, 1, 0}, {-1, 1, 0}},
                       {{9}, {0, 0, 0}, {0, 0, 0}},  {{4, 6}, {0, 0, 0}, {0, 0, 0}}, {{}, {0, 0, 0}, {0, 0, 0}}};
    for (const auto& [held, before, after] : cases) {
        event->ExchangeInventories = Material(held);
        event->PetVect = WithStatuses(before);
        // Each pet asks for 10 of the item that the event holds.
        for (const auto& pet : event->PetVect) pet->ExchangeInventories = Material({10});
        event->CheckChipIsEnough();
        EXPECT_EQ(Statuses(event->PetVect), after);
    }
    // What the first one lacks keeps the last one closed.
    event->PetVect = WithStatuses({0, -1, 0});
    // The event still holds nothing from the last case, so that a single item is already too much
    // to ask.
    event->PetVect[0]->ExchangeInventories = Material({1});
    event->CheckChipIsEnough();
    EXPECT_THAT(Statuses(event->PetVect), ElementsAre(0, -1, 0));
}
} // namespace
