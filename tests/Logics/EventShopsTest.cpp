/*
 * Checks the rules of events that sell, exchange or reward: prices, what is still lacking, which
 * step is the current one, and which boxes open. The tests set fields on the objects that
 * SLogicsCore hands out, let the object work out its statuses and read them back. The order
 * matters, because ChangeStatus, CheckStatus and their like often write the statuses that the next
 * line compares. Several tests ask first with nothing set, as an event must answer before the
 * server has sent its data.
 */
#include "Events.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Exercise/ActivityB/TActivityB.h"
#include "Logics/Exercise/AlchemyStudio/TAlchemyStudio.h"
#include "Logics/Exercise/BlackMarket/TBlackMarket.h"
#include "Logics/Exercise/BossTreasure/TBossTreasure.h"
#include "Logics/Exercise/ComeBack/TComeBack.h"
#include "Logics/Exercise/CreationAncestor/TCreationAncestor.h"
#include "Logics/Exercise/DailyRecharge/TDailyRecharge.h"
#include "Logics/Exercise/DessertHouse/TDessertHouse.h"
#include "Logics/Exercise/EverydaySale/TEverydaySale.h"
#include "Logics/Exercise/Exorcism/TExorcism.h"
#include "Logics/Exercise/GodWelfare/TGodWelfare.h"
#include "Logics/Exercise/GroupBuying/TGroupBuying.h"
#include "Logics/Exercise/Hallowmas/THallowmas.h"
#include "Logics/Exercise/IdolumFight/TIdolumFight.h"
#include "Logics/Exercise/InviteFriend/TInviteFriend.h"
#include "Logics/Exercise/Nov2016/TNov2016.h"
#include "Logics/Exercise/OneWorthThousand/TOneWorthThousand.h"
#include "Logics/Exercise/OrangeEquipment/TOrangeEquipment.h"
#include "Logics/Exercise/RechargeExchange/TRechargeExchange.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/Exercise/TreasureBox/TTreasureBox.h"
#include "Logics/Exercise/VipTreasure/TVipTreasure.h"
#include "Logics/Exercise/WitchProving/TWitchProving.h"
#include "Logics/TLogicsCore.h"

using testing::ElementsAre;

namespace {
// Adds boxes that were bought a number of times, and items with an id of their own, to what the
// common event fixture makes.
class EventShopsTest : public Events {
protected:
    // Status 1 unless told otherwise, so that a test which only varies the count shows what the
    // count does.
    static Ref<TBaseBox> Bought(qint32 count, qint32 status = 1, qint32 limit = 0) {
        const auto box = Box(0, status, limit);
        box->BuyCount = count;
        return box;
    }
    static Ref<TInventory> Item(quint32 id, quint32 quantity = 1) {
        const auto item = Create<TInventory>();
        item->IDTemplate = id;
        item->Quantity = quantity;
        return item;
    }
};

TEST_F(EventShopsTest, GiftsForRechargingAreTakenBackInOneYearOnly) {
    // The same four gifts for both events, with 300 recharged. Nov only opens what is at 0: the
    // gift for 500 keeps its 1 and the last its 2. Nov2016 works out all but the collected one
    // anew, so the gift for 500 closes and the last one, for 100, opens.
    const auto gifts = [](TNov& event) {
        event.TotalRechargeGold = 300;
        event.GiftList = {Box(300), Box(500, 1), Box(100, -1), Box(100, 2)};
        event.ChangeStatus();
        return Statuses(event.GiftList);
    };
    EXPECT_THAT(gifts(*SLogicsCore->Nov()), ElementsAre(1, 1, -1, 2));
    EXPECT_THAT(gifts(*SLogicsCore->Nov2016()), ElementsAre(1, 0, -1, 1));

    const auto event = SLogicsCore->Nov();
    EXPECT_EQ(event->GetGiftIndex(), 0);
    event->UpgradeGift = WithStatuses({-1, -1});
    // With all gifts collected the index is one past the last.
    EXPECT_EQ(event->GetGiftIndex(), 2);
    event->ConsumeBox = WithStatuses({-1, 2});
    // Here only a box with status 1 counts, and there is none until the third is added.
    EXPECT_EQ(event->GetConsumeGiftIndex(), -1);
    event->ConsumeBox += Box(0, 1);
    EXPECT_EQ(event->GetConsumeGiftIndex(), 2);
}

TEST_F(EventShopsTest, TheDaysOfferOpensOnceItWasBought) {
    const auto sale = SLogicsCore->EverydaySale();
    EXPECT_EQ(sale->GetLimitCount(), -1);
    // Enough was recharged, but the offer wasn't bought yet.
    sale->BaseBox->Price = sale->RechargeGold = 100;
    EXPECT_FALSE(sale->CheckStatus());
    sale->BaseBox->BuyCount = 1;
    EXPECT_TRUE(sale->CheckStatus());
    // The status is worked out at each call, so it also goes back.
    sale->BaseBox->BuyCount = 0;
    EXPECT_FALSE(sale->CheckStatus());

    // The rewards cost 10, 20 and 30, and the first one with status 0 decides: 20 - 15 = 5, or 10
    // - 15 = -5 when the first is still at 0. A count that reaches the last price gives -1, and no
    // reward at 0 gives 0.
    const struct {
        qint32 Count;
        QList<qint32> Statuses;
        qint32 Lacking;
    } cases[] = {{30, {0, 0, 0}, -1}, {15, {1, 0, 0}, 5}, {15, {0, 0, 0}, -5}, {25, {1, -1, 1}, 0}};
    for (const auto& [count, statuses, lacking] : cases) {
        sale->Rewards = WithStatuses(statuses);
        for (qint32 i = 0; i < 3; ++i) sale->Rewards[i]->Price = 10 * (i + 1);
        sale->Count = count;
        EXPECT_EQ(sale->GetLimitCount(), lacking) << count;
    }
}

TEST_F(EventShopsTest, AnOfferGetsCheaperWithEachFullGroup) {
    const auto offer = SLogicsCore->GroupBuying();
    offer->OrigPrice = 1000;
    offer->MinPrice = 700;
    // Only full groups lower the price: 25 people are two groups of 10, so 1000 - 2 * 50 = 900,
    // and 5 are missing for the third. Eight groups would make it 600, but it stops at the least
    // price, 700.
    const struct {
        qint32 Group, People, Drop, Price, Missing;
    } cases[] = {{10, 9, 50, 1000, 1},  {10, 10, 50, 950, 10}, {10, 25, 50, 900, 5},
                 {10, 80, 50, 700, 10}, {0, 25, 50, 1000, 0},  {1, 2'000'000'000, 50, 700, 1}};
    for (const auto& [group, people, drop, price, missing] : cases) {
        offer->MinPeople = group;
        offer->CurPeople = people;
        offer->DropGold = drop;
        EXPECT_EQ(offer->CurPrice(), price) << people;
        EXPECT_EQ(offer->GetNextLevelNeedPeople(), missing) << people;
    }
}

TEST_F(EventShopsTest, GoldStandsInForMissingChips) {
    const auto forge = SLogicsCore->OrangeEquipment();
    // Before the lists are filled no index is valid, and the answer is 0 instead of a read past
    // the end.
    EXPECT_EQ(forge->GetNeedGold(0, 0), 0);
    EXPECT_EQ(forge->GetBoxIDByIndex(-1, -1), 0u);
    // The three lists belong together by index: of chip 502 there are 10, at 15 gold each. A suit
    // names its chip by id, not by index.
    forge->ChipID = {501, 502};
    forge->ChipVect = {3, 10};
    forge->ChipPrice = {20, 15};
    forge->SuitBoxes = {{{Box(12), Box(8)}, 502}, {{Box(5)}, 503}};
    forge->SuitBoxes[0].SuitVect[1]->Inventories.Add(Item(77));
    forge->FreeInventory = Item(88);
    // 12 chips are needed and 10 are there: 2 * 15 = 30. The box for 8 leaves two over and gives
    // -30, so the result isn't held at 0.
    EXPECT_EQ(forge->GetNeedGold(0, 0), 30);
    EXPECT_EQ(forge->GetNeedGold(0, 1), -30);
    EXPECT_EQ(forge->GetNeedGold(1, 0), 0); // nobody sells that chip
    EXPECT_EQ(forge->GetEquipmentIDByIndex(0, 1), 77u);
    EXPECT_EQ(forge->GetEquipmentIDByIndex(0, 2), 0u);
    // The pair -1, -1 stands for the free item, and -1 with another index for nothing.
    EXPECT_EQ(forge->GetBoxIDByIndex(-1, -1), 88u);
    EXPECT_EQ(forge->GetBoxIDByIndex(-1, 0), 0u);
}

TEST_F(EventShopsTest, SweetsBuyWhatTheySufficeFor) {
    const auto event = SLogicsCore->Hallowmas();
    EXPECT_FALSE(event->CheckEffect()); // nothing is known yet
    event->SweetVect = {2, 2, 2};
    // All three kinds of sweets must suffice, so one price of 3 against 2 closes both boxes. After
    // 5 of 5 purchases the item is at -1, but the hero ignores the limit. The last case starts at
    // -1: the item is worked out anew and opens, while the hero stays collected.
    const struct {
        qint32 BuyCount;
        QList<qint32> Price;
        qint32 Before, Item, Hero;
    } cases[] = {{0, {2, 2, 2}, 0, 1, 1}, {0, {2, 2, 3}, 1, 0, 0}, {5, {2, 2, 2}, 1, -1, 1}, {0, {0, 0, 0}, -1, 1, -1}};
    for (const auto& [buyCount, price, before, item, hero] : cases) {
        // Items and heroes get the same input, so that the expected statuses differ by their rules
        // alone.
        for (TBoxes* boxes : {&event->ExchangeItemVect, &event->NinjiaVect}) {
            (*boxes)[1] = Bought(buyCount, before, 5);
            (*boxes)[1]->ExchangeVect = price;
        }
        // What the sweets can buy changes the statuses but doesn't light the event. The kills do,
        // below: 3 of the 3 needed.
        EXPECT_FALSE(event->CheckEffect());
        EXPECT_EQ(event->ExchangeItemVect[1]->Status, item);
        EXPECT_EQ(event->NinjiaVect[1]->Status, hero);
    }
    event->KillBox[2] = Box(3);
    event->KilledTimes = 3;
    EXPECT_TRUE(event->CheckEffect());
}

TEST_F(EventShopsTest, VipBoxesOpenOneAfterTheOther) {
    const auto treasure = SLogicsCore->VipTreasure();
    // A box opens once the one before it was collected and the VIP level reaches it. Level 3 still
    // opens only the first of three, and level 2 isn't enough for the third.
    const struct {
        quint32 Level;
        QList<qint32> Before, After;
    } cases[] = {{0, {0, 0, 0}, {0, 0, 0}},   {3, {0, 0, 0}, {1, 0, 0}},     {3, {1, 0, 0}, {1, 0, 0}},
                 {3, {-1, 0, 0}, {-1, 1, 0}}, {2, {-1, -1, 0}, {-1, -1, 0}}, {9, {-1, -1, -1}, {-1, -1, -1}}};
    for (const auto& [level, before, after] : cases) {
        SLogicsCore->Character()->VipData.VipLevel = level;
        treasure->BoxList = WithStatuses(before);
        // This call sets the statuses that the next line reads, and tells whether one of them is
        // 1.
        EXPECT_EQ(treasure->CheckStatus(), after.contains(1));
        EXPECT_EQ(Statuses(treasure->BoxList), after);
    }
}

TEST_F(EventShopsTest, TheStepWithSomethingToHaveIsShown) {
    const auto event = SLogicsCore->RechargeExchange();
    EXPECT_EQ(event->CurIndex(), -1);
    // Steps at 0, 100 and 500 but only two boxes: 10000 reaches the last step and still gives
    // index 1.
    event->RechargeVect = {0, 100, 500};
    event->GetBoxVect = WithStatuses({0, 0});
    // With both purchases used up the total decides: 99 stays at 0 and 100 moves on to 1. With one
    // of two purchases left, that box is shown even at a total of 0.
    const struct { qint32 Total, BuyCount, Index; } cases[] = {{99, 2, 0}, {100, 2, 1}, {10000, 2, 1}, {0, 1, 1}};
    for (const auto& [total, buyCount, index] : cases) {
        event->TotalRecharge = total;
        event->BuyBoxVect = {Box(0), Bought(buyCount, 1, 2)};
        EXPECT_EQ(event->CurIndex(), index) << total;
        EXPECT_EQ(event->CheckBoxStatus(), buyCount < 2);
        EXPECT_FALSE(event->CheckStatus());
    }
}

TEST_F(EventShopsTest, SomeBoxesWaitForAnother) {
    const auto daily = SLogicsCore->DailyRecharge();
    daily->ServerNum = daily->RechargeGold = 50;
    // Here the third number decides, 50 being reached and 51 not. The price of 99 is above the 50
    // recharged and doesn't hold the first box back.
    daily->BoxList = {Box(99, 0, 50), Box(0, 0, 51)};
    // The daily box comes first: while its price of 51 isn't reached, the others stay closed.
    for (const auto& [price, statuses] : {std::pair(51, QList{0, 0}), {50, {1, 0}}}) {
        daily->DailyBox = Box(price);
        daily->ChangeStatus();
        EXPECT_EQ(Statuses(daily->BoxList), statuses);
    }

    const auto groups = SLogicsCore->GodWelfare();
    groups->TotalConsumeGold = groups->ConsumeGold = 50;
    // A group opens at its own amount before its boxes are looked at. The second group's 51 isn't
    // reached, so even its box for 0 stays closed.
    groups->ReturnList = {{50, {Box(50), Box(51)}}, {51, {Box(0)}}};
    groups->ChangeStatus();
    EXPECT_THAT(Statuses(groups->ReturnList[0].Items), ElementsAre(1, 0));
    EXPECT_THAT(Statuses(groups->ReturnList[1].Items), ElementsAre(0));

    const auto treasure = SLogicsCore->TreasureBox();
    // Each big box governs BOX_COUNT small ones, which need it bought twice. The first was, the
    // second only once, and the third group of small boxes has no big box at all.
    treasure->BigBoxVect = {Bought(2, 0), Bought(1, 0)};
    for (qint32 i = 0; i < 3 * treasure->BOX_COUNT; ++i) treasure->SmallBoxVect += Box(2);
    treasure->ChangeBoxStatus();
    for (qint32 i = 0; i < treasure->SmallBoxVect.size(); ++i)
        EXPECT_EQ(treasure->SmallBoxVect[i]->Status, i < treasure->BOX_COUNT ? 1 : 0) << i;
}

// What lights the icons of events in the lobby.
TEST_F(EventShopsTest, AnIconLightsForWhatCanBeHad) {
    STimingCore->SetServerTime(1000);
    const auto market = SLogicsCore->BlackMarket();
    // One second ahead is still to come; equal to the server's time is due.
    market->FreshTime = 1001;
    EXPECT_FALSE(market->CheckStatus());
    market->FreshTime = 1000;
    EXPECT_TRUE(market->CheckStatus());

    const auto sale = SLogicsCore->OneWorthThousand();
    const auto event = SLogicsCore->ActivityB();
    // The status is 1 in both rounds, so it is the purchase count that lights these two icons.
    sale->BoxList = event->BoxList = {Bought(0)};
    EXPECT_FALSE(sale->CheckStatus() || event->CheckStatus());
    sale->BoxList = event->BoxList = {Bought(1)};
    EXPECT_TRUE(sale->CheckStatus() && event->CheckStatus());

    const auto friends = SLogicsCore->InviteFriend();
    EXPECT_TRUE(friends->CheckStatus());
    friends->FeedBoxStatus = -1;
    EXPECT_FALSE(friends->CheckStatus());

    const auto back = SLogicsCore->ComeBack();
    // This award doesn't light the icon even at status 1, while the lottery's does at 2.
    back->CDKAward = Box(0, 1);
    EXPECT_FALSE(back->CheckStatus());
    back->CDKLotteryAward = Box(0, 2);
    EXPECT_TRUE(back->CheckStatus());

    const auto fight = SLogicsCore->IdolumFight();
    const auto desserts = SLogicsCore->DessertHouse();
    // The big box alone leaves the icon dark. Both events follow the shared tasks, so one flag
    // lights the two of them.
    fight->BigBox = Box(0, 1);
    EXPECT_FALSE(fight->CheckStatus() || desserts->CheckStatus());
    SLogicsCore->ActivityTaskData()->NeedShine = 1;
    EXPECT_TRUE(fight->CheckStatus() && desserts->CheckStatus());
}

TEST_F(EventShopsTest, ABossThatWasBeatenStandsUpAgain) {
    const auto event = SLogicsCore->Exorcism();
    event->Reset(); // there is none yet
    event->BossList = {Box(0), Box(0)};
    for (const auto& boss : event->BossList) boss->Max = 9;
    // Reset fills the Min of the boss at BossIndex up to its Max, but only if he is beaten: the
    // first keeps his 5, the second gets 9.
    event->BossList[0]->Min = 5;
    // The event's own index is the loop's counter, as Reset takes no argument.
    for (event->BossIndex = 0; event->BossIndex < 2; ++event->BossIndex) event->Reset();
    EXPECT_EQ(event->BossList[0]->Min, 5);
    EXPECT_EQ(event->BossList[1]->Min, 9);

    // The first entry not at -1 is the current one. When all are collected it is the last, and
    // without entries -1.
    for (const auto& [statuses, index] : {std::pair(QList{-1, 1, 0}, 1), {{-1, -1}, 1}, {{}, -1}}) {
        event->RechargeList = WithStatuses(statuses);
        EXPECT_EQ(event->GetCurIndex(), index);
    }
}

TEST_F(EventShopsTest, StepsAreReached) {
    const auto shop = SLogicsCore->BossTreasure();
    EXPECT_EQ(shop->CurDiscount(), -1);
    shop->Discount = {100, 300, 600};
    // The index is the number of steps reached, held at the last one: 300 reaches two steps and
    // gives 2, and 600 would give 3 but stays at 2.
    for (const auto& [gold, discount] : {std::pair(0, 0), {100, 1}, {299, 1}, {300, 2}, {600, 2}, {900, 2}}) {
        shop->CurConsumeGold = gold;
        EXPECT_EQ(shop->CurDiscount(), discount) << gold;
    }

    const auto bar = SLogicsCore->WitchProving();
    bar->BarGift->ExchangeVect = {10, 20, 40};
    // The steps are 10, 20 and 40. A score of 20 stands on the second, index 1, and lacks 40 - 20
    // = 20 for the next. Below the first the level is -1, and past the last nothing is missing.
    const struct { qint32 Score, Missing, Level; } cases[] = {{0, 10, -1}, {20, 20, 1}, {45, 0, 2}};
    for (const auto& [score, missing, level] : cases) {
        bar->Score = score;
        EXPECT_EQ(bar->NextNeedNum(), missing);
        EXPECT_EQ(bar->CurLevel(), level);
    }
}

TEST_F(EventShopsTest, TheWayIsPaidFromWhereThePlayerStands) {
    const auto way = SLogicsCore->CreationAncestor();
    way->ServerBox->CurPrice = 1;
    way->BoxList = WithStatuses({-1, -1, 1, -1});
    way->ChangeStatus();
    EXPECT_EQ(way->ServerBox->Status, 0);
    EXPECT_EQ(way->MaxStep, 20);
    way->ServerBox->CurPrice = 0;
    // The boxes alone gave 20 before. A player who has come further keeps his 25, since
    // ChangeStatus doesn't lower it.
    way->MaxStep = 25;
    way->ChangeStatus();
    EXPECT_EQ(way->ServerBox->Status, 1);
    EXPECT_EQ(way->MaxStep, 25);

    way->PriceList = {5, 6, 7, 8, 9};
    // At step 25 the places before index 2 are behind him. Up to index 4 he pays 7 + 8 + 9 = 24,
    // up to index 1 nothing, and an index past the end counts as the last.
    for (const auto& [last, gold] : {std::pair(4, 24), {2, 7}, {1, 0}, {9, 24}}) EXPECT_EQ(way->OpenGold(last), gold);
    // A negative step must not lead to a negative index: the sum begins at 0, 5 + 6 = 11.
    way->MaxStep = -30;
    EXPECT_EQ(way->OpenGold(1), 11);
}

TEST_F(EventShopsTest, AnUntouchedBoardLightsItsIcon) {
    const auto board = SLogicsCore->AlchemyStudio();
    EXPECT_TRUE(board->CheckStatus());
    // A single point set is enough to darken the icon, and the gift with status 1 doesn't light it
    // again. Reset clears the points and with them the reason.
    board->PointList = {0, 0, board->TYPE_DOUBLE};
    board->Gift = {Box(0, 1)};
    EXPECT_FALSE(board->CheckStatus());
    board->Reset();
    EXPECT_THAT(board->PointList, ElementsAre(0, 0, 0));
    EXPECT_TRUE(board->CheckStatus());
}

TEST_F(EventShopsTest, TheScarcestIngredientLimitsTheDesserts) {
    const auto house = SLogicsCore->DessertHouse();
    house->MakeFoods = {Box(0)};
    // The recipe's amounts belong to these by position: 7 of the first and 10 of the second.
    house->MyFood.Add(Item(1, 7));
    house->MyFood.Add(Item(2, 10));
    // Each amount held is divided by the amount needed, rounded down, and the least counts: for
    // {2, 5} that is 7 / 2 = 3 and 10 / 5 = 2, so 2. An amount of 0, an empty recipe, or one with
    // more ingredients than there are foods gives 0.
    const struct {
        QList<qint32> Recipe;
        qint32 Count;
    } cases[] = {{{2, 3}, 3}, {{2, 5}, 2}, {{8}, 0}, {{2, 0}, 0}, {{}, 0}, {{1, 1, 1}, 0}};
    for (const auto& [recipe, count] : cases) {
        house->MakeFoods[0]->ExchangeVect = recipe;
        EXPECT_EQ(house->GetMaxMakeCount(0), count);
    }
    EXPECT_EQ(house->GetMaxMakeCount(1), 0);
}
} // namespace
