/*
 * Checks the models behind the timed events: how scores, prices, clocks and box states turn into
 * rounds, unlocked rewards, lit tabs and texts. Each test fills a model's fields by hand, calls
 * the method that derives its state and compares the outcome. Some models are created for one
 * test; others are taken from SLogicsCore, so that what one model reads from another, such as the
 * shared task data, takes part too. Many tests also call a method before its data is there, since
 * a model has to survive that.
 */
#include "Events.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Logics/Exercise/AncientTreasure/TAncientTreasure.h"
#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/CapsuleToys/TCapsuleToys.h"
#include "Logics/Exercise/Christmas2016/TChristmasDatas_2016.h"
#include "Logics/Exercise/Cornucopia/TCornucopia.h"
#include "Logics/Exercise/DecActive/TDecActiveDatas.h"
#include "Logics/Exercise/FirstRecharge/TFirstRechange_new_Model.h"
#include "Logics/Exercise/GuaGuaLe/TGuaGuaLe.h"
#include "Logics/Exercise/HappyTreasure/THappyTreasure.h"
#include "Logics/Exercise/MoonFestival/TMoonFestivalDatas.h"
#include "Logics/Exercise/NewLottery/TNewLottery.h"
#include "Logics/Exercise/Pool/TPoolUINews.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/Exercise/TEventContent.h"
#include "Logics/Exercise/ThanksgivingDay/TThanksgivingDayDatas.h"
#include "Logics/Exercise/TowerLottery/TTowerLottery.h"
#include "Logics/TLogicsCore.h"

#include <set>

using testing::ElementsAre;

namespace {
class EventsTest : public Events {
protected:
    // Builds a bag with one item per name, in the order given. Only Name is set, so a test that
    // needs a quantity sets it on the item afterwards.
    static TInventories Items(const QStringList& names) {
        TInventories items;
        for (const QString& name : names) {
            const auto item = Create<TInventory>();
            item->Name = name;
            items.Add(item);
        }
        return items;
    }
};

TEST_F(EventsTest, AStepIsReachedFromItsOwnValueOn) {
    // Reached gives the index of the last step not above the total, or -1. The scan can't stop at
    // the first step that is too high: with {60, 10} and 20, step 0 is missed and yet step 1
    // counts.
    const struct {
        QList<qint32> Steps;
        qint32 Total, Reached;
    } cases[] = {{{10, 30, 60}, 9, -1}, {{10, 30, 60}, 10, 0}, {{10, 30, 60}, 99, 2}, {{60, 10}, 20, 1}, {{}, 5, -1}};
    for (const auto& [steps, total, reached] : cases) EXPECT_EQ(Boxes::Reached(steps, total), reached);

    const auto lottery = SLogicsCore->NewLottery();
    lottery->FreeBar = {10, 30};
    lottery->FreeExp = 10;
    // The round is one more than the index of the reached step: 10 points reach FreeBar[0], so the
    // round is 1. The gold tab, for which nothing was set, stays at 0.
    EXPECT_EQ(lottery->GetCurRound(TNewLottery::TAB_FREE), 1);
    EXPECT_EQ(lottery->GetCurRound(TNewLottery::TAB_GOLD), 0);
}

TEST_F(EventsTest, EachTabHasANameOfItsOwn) {
    for (const TServerEvent& event : TServerEvent::All()) {
        const TEventContent content(event.Make(), *SLogicsCore->ActivityTaskData());
        // The set lives as long as one event, so a caption may come back in another event but not
        // in another activity of the same one. The inner loop ends at the first index for which
        // Part gives nothing.
        std::set<QString> names;
        for (qint32 i = 0; i < qint32(content.Activities.size()); ++i)
            for (qint32 j = 0; content.Part(i, j); ++j)
                EXPECT_TRUE(names.insert(content.Caption(i, j)).second)
                    << event.Type << ": " << qPrintable(content.Caption(i, j));
    }
}

TEST_F(EventsTest, SomePrizesOpenFromAnyStatusButClaimed) {
    const auto december = Create<TDecActive4>();
    december->ScoreB = 10;
    december->ChangeStatus(); // there is no hero yet
    // ScoreB is 10, so a price of 10 is just met and 11 is not. A met price turns both 0 and 2
    // into 1, while -1 stays as it is; an unmet price leaves the status alone.
    const struct {
        qint32 Price, Before, After;
    } cases[] = {{10, 0, 1}, {10, 2, 1}, {10, -1, -1}, {11, 0, 0}, {11, 2, 2}};
    for (const auto& [price, before, after] : cases) {
        december->Hero = Box(price, before);
        december->ChangeStatus();
        EXPECT_EQ(december->Hero->Status, after) << price << ", " << before;
    }
}

TEST_F(EventsTest, OneMoreTicketOfANumberCountsOnce) {
    const auto draw = SLogicsCore->Cornucopia();
    // The first ticket of a number brings its whole count, a repeated one adds a single unit: 7
    // comes with 5 and goes to 6, not 10. Number 8 then gets an entry of its own.
    for (const auto& [number, count] : {std::pair(7, 5), {7, 5}, {8, 1}}) draw->AddTicket(number, count);
    ASSERT_EQ(draw->MyTickets.size(), 2);
    EXPECT_EQ(draw->MyTickets[0].Count, 6);
    EXPECT_EQ(draw->MyTickets[1].Num, 8);
}

TEST_F(EventsTest, AThrownBallsScoreTurnsIntoGifts) {
    const auto balls = Create<TDecActive3>();
    balls->CheckStatus(); // nothing is known yet
    // The bonus is read from the NeedScore entry and the ExchangeVect place that the two indexes
    // choose. Here it is 30, so the first check has 190 + 30 = 220 points; at a gift price of 100
    // that makes 2 gifts and leaves 20.
    balls->NeedScore = {Box(0), Box(0)};
    balls->NeedScore[1]->ExchangeVect = {0, 30};
    balls->BallIndex = balls->BossIndex = 1;
    balls->ConsumeScore = 190;
    balls->Gift = Box(100);
    balls->CheckStatus();
    EXPECT_EQ(balls->Gift->Count, 2);
    EXPECT_EQ(balls->ConsumeScore, 20);
    // A price of 0 can't be divided by, so no gifts are made: the count stays at 2 and the bonus
    // is merely added, 20 + 30 = 50.
    balls->Gift->Price = 0;
    balls->CheckStatus();
    EXPECT_EQ(balls->Gift->Count, 2);
    EXPECT_EQ(balls->ConsumeScore, 50);
}

TEST_F(EventsTest, ASignTrackKnowsWhatWasMissed) {
    const auto track = Create<TMayActive1>();
    EXPECT_TRUE(track->CanCollect());
    // Up to CurIndex 5, boxes 1, 3 and 4 hold 0 and are the three missed ones; boxes 0, 2 and 5
    // hold 1 and are the three signed ones. The first missed box, number 1, is the one
    // GetResidueBaseBox hands out.
    const QList<qint32> statuses{1, 0, 1, 0, 0, 1};
    for (qint32 i = 0; i < statuses.size(); ++i) track->BoxList[i]->Status = statuses[i];
    track->CurIndex = 5;
    track->ChangeSignStatus();
    EXPECT_FALSE(track->CanCollect());
    EXPECT_EQ(track->GetResidue(), 3);
    EXPECT_EQ(track->GetResidueBaseBox(), track->BoxList[1].Get());
    EXPECT_EQ(track->GetSignedNum(), 3);

    EXPECT_EQ(track->GetNextBoxIndex(), -1);
    // Only a box after the current one counts as the next: box 5 has Type 2 as well but is where
    // the track stands, so the answer is 14. Without such a box it was -1.
    track->BoxList[5]->Type = track->BoxList[14]->Type = 2;
    EXPECT_EQ(track->GetNextBoxIndex(), 14);
    // The track has boxes 0 to 49, so -1 and 50 lie just outside it. The last two calls have no
    // expected result; they are there to show that such an index doesn't break them.
    for (const qint32 outside : {-1, 50, 1000}) {
        track->CurIndex = outside;
        track->ChangeSignStatus();
        EXPECT_EQ(track->SignStatus, 0);
        track->GetResidue();
        track->GetNextBoxIndex();
    }
    // On the last box the answer is that box itself rather than -1.
    track->CurIndex = 49;
    EXPECT_EQ(track->GetNextBoxIndex(), 49);
}

// What lights the tabs of events, one thing after the other.
TEST_F(EventsTest, ATabLightsForWhatItsPartHolds) {
    const auto may = SLogicsCore->MayActiveDatas();
    const auto fight = may->GetActivityByIdentify<TMayActive3>(3);
    // Asks anew on each call, so every change below is seen at once. A list that has lit the tab
    // is cleared before the next one is tried, otherwise it would hide whether the new one works.
    const auto lit = [&] { return may->ChangeSingleActivityStatus(3); };
    EXPECT_FALSE(lit());
    // The status 1 of the second reward doesn't light the tab here. It lights once RankPoint has
    // met the price of 10 and ChangeStatus has run.
    fight->SpecialReward = {Box(10), Box(0, 1)};
    EXPECT_FALSE(lit());
    fight->RankPoint = 10;
    fight->ChangeStatus();
    EXPECT_TRUE(lit());
    fight->SpecialReward.clear();
    fight->GiftList = {Box(0, 0, 0), Box(0, 0, 1)};
    EXPECT_TRUE(lit());
    fight->GiftList.clear();
    // What counts here is Count against Price: 4 of 5 leaves the tab dark, 5 of 5 lights it,
    // although the status is -1.
    fight->KillReward = {Box(5, -1, 4)};
    EXPECT_FALSE(lit());
    fight->KillReward[0]->Count = 5;
    EXPECT_TRUE(lit());

    const auto december = SLogicsCore->DecActiveDatas();
    EXPECT_FALSE(december->ChangeSingleActivityStatus(2));
    december->GetActivityByIdentify<TDecActive2>(2)->LuckyBox = Box(0, 0, 1);
    EXPECT_TRUE(december->ChangeSingleActivityStatus(2));
}

TEST_F(EventsTest, SharedTasksLightTheDartsOfEveryEvent) {
    const auto august = SLogicsCore->AugustActiveDatas();
    const auto thanksgiving = SLogicsCore->ThanksgivingDayDatas();
    // The same type serves as activity 1 of one event and activity 3 of the other. Both get an
    // equal box, yet the second stays dark until the task data they share holds a box of status 1.
    august->GetActivityByIdentify<TAugustActive1>(1)->BigBox = Box(0);
    thanksgiving->GetActivityByIdentify<TAugustActive1>(3)->BigBox = Box(0);
    EXPECT_TRUE(august->ChangeSingleActivityStatus(1)); // which has unlocked the box first
    EXPECT_FALSE(thanksgiving->ChangeSingleActivityStatus(3));
    SLogicsCore->ActivityTaskData()->BoxList = {Box(0, 1)};
    EXPECT_TRUE(thanksgiving->ChangeSingleActivityStatus(3));
}

TEST_F(EventsTest, CardsAreCounted) {
    const auto cards = Create<TAugustActive2>();
    // Three cards are still 0 and one opening is free, which leaves 2 for OpenAllCount.
    cards->CardList = {0, 4, 0, 0};
    cards->FreeCount = 1;
    EXPECT_EQ(cards->OpenAllCount(), 2);
    cards->BoxList = {Box(10), Box(30)};
    cards->BoxScore = 10;
    // Until ChangeStatus runs, the first box is still the next award, and 10 - 10 gives 0.
    // Afterwards the box of 30 is next, 20 points away.
    EXPECT_EQ(cards->NextAwardDiff(), 0);
    cards->ChangeStatus();
    EXPECT_EQ(cards->NextAwardDiff(), 20);
    EXPECT_FALSE(cards->IsBoxAllGet());
}

TEST_F(EventsTest, FruitsRipenInTime) {
    STimingCore->SetServerTime(1000);
    const auto tree = Create<TMoonFestival1>();
    // The time is compared inclusively: at 1000 a NextTime of 1001 changes nothing and 1000 does.
    // Only the 0 ripens to 1; the 1 and the -1 keep their values.
    tree->FruitStatus = {0, 1, -1};
    tree->NextTime = 1001;
    tree->ChangeStatus();
    EXPECT_THAT(tree->FruitStatus, ElementsAre(0, 1, -1));
    tree->NextTime = 1000;
    tree->ChangeStatus();
    EXPECT_THAT(tree->FruitStatus, ElementsAre(1, 1, -1));
}

TEST_F(EventsTest, AThrowOfTheDiceIsTold) {
    const auto board = Create<TNationalDay2_2015>();
    // Four empty entries come first, so the texts start at index 4. The ones in capitals, from
    // index 8 on, are for a doubled throw. In the doubling text %n becomes a line break and %% a
    // single percent sign.
    board->DescList = QStringList(4) + QStringList{u"dano %0/%1"_s, u"item %0"_s, u"dobro%n%%0"_s, u"casa %0"_s,
                                                   u"DANO %0/%1"_s, u"ITEM %0"_s, u"CASA %0"_s};
    const auto cell = Box(0, 0, 250);
    // The item's name looks like a placeholder on purpose. Filling in one value after the other
    // would replace the %1 inside the name too; the expected "item %1*3" shows that inserted text
    // is left alone.
    cell->Inventories = Items({u"%1"_s});
    cell->Inventories.At(0)->Quantity = 3;
    EXPECT_EQ(board->GameFlowText(), QString());
    board->ItemList = {cell};
    const struct {
        qint32 Type, Double;
        QString Text;
    } cases[] = {{board->TYPE_ITEM, 0, u"item %1*3"_s},    {board->TYPE_ITEM, 1, u"ITEM %1*6"_s},
                 {board->TYPE_HOME, 0, u"casa %1*3"_s},    {board->TYPE_HOME, 1, u"CASA %1*6"_s},
                 {board->TYPE_HURT, 0, u"dano 250/250"_s}, {board->TYPE_HURT, 1, u"DANO 500/500"_s},
                 {board->TYPE_DOUBLE, 0, u"dobro\n%0"_s}};
    for (const auto& [type, twice, text] : cases) {
        cell->Type = type;
        board->DoubleStatus = twice;
        EXPECT_EQ(board->GameFlowText(), text);
    }
}

TEST_F(EventsTest, PricesFallWithWhatWasRecharged) {
    const auto sweets = Create<TChristmas3_2016>();
    EXPECT_EQ(sweets->GetCurPetPrice(), 0);
    sweets->Hero = sweets->Pet = Box(200);
    sweets->ItemList = {Box(20)};
    sweets->HeroGold = {100, 500};
    sweets->HeroScore = {10, 30};
    sweets->ItemGold = {400};
    sweets->ItemScore = {30};
    // Only the highest level reached takes something off, not the sum of all: at 500 the hero
    // costs 200 - 30 = 170, not 160. The item has no lower bound and goes to 20 - 30 = -10. Hero
    // and pet are the same box, so the pet's steady 200 also shows that the reduced price isn't
    // written back.
    const struct {
        qint32 Total, Level, Hero, Item;
    } cases[] = {{99, -1, 200, 20}, {100, 0, 190, 20}, {500, 1, 170, -10}};
    for (const auto& [total, level, hero, item] : cases) {
        sweets->TotalRechargeGold = total;
        EXPECT_EQ(sweets->GetCurHeroLevel(), level);
        EXPECT_EQ(sweets->GetCurHeroPrice(), hero);
        EXPECT_EQ(sweets->GetCurItemPriceByIndex(0), item);
        EXPECT_EQ(sweets->GetCurPetPrice(), 200);
    }
}

TEST_F(EventsTest, AllBoxesCanBeOpenedAtOnceWhileAllAreClosed) {
    const auto game = Create<TChristmas2_2016>();
    EXPECT_FALSE(game->CanOpenAll());
    game->RewardsIndex = {0, 3};
    EXPECT_FALSE(game->CanOpenAll());
    // The fresh model refuses as well, so it is ResetPoint that makes opening everything possible.
    game->ResetPoint();
    EXPECT_TRUE(game->CanOpenAll());
}

TEST_F(EventsTest, TheTowersCellsAreNumberedFromTheBottom) {
    const auto tower = SLogicsCore->TowerLottery();
    // Cells count on from layer to layer. Layer 1 holds 10, and layer 3 starts at 19, so layer 2
    // holds 9. Layer 9 has one cell, index 52. A cell or layer beyond these gives -1.
    const struct {
        qint32 Layer, Cell, Index;
    } cases[] = {{1, 1, 0}, {1, 10, 9}, {1, 11, -1}, {3, 1, 19}, {9, 1, 52}, {9, 2, -1}, {10, 1, -1}, {0, 1, -1}};
    for (const auto& [layer, cell, index] : cases) {
        tower->CurLayer = layer;
        EXPECT_EQ(tower->GetTotalIndexByCurIndex(cell), index) << layer << ", " << cell;
        tower->SetLotteryStatusByCurIndex(cell); // there are no cells yet
    }
}

TEST_F(EventsTest, ScratchedCellShowsWhatWasWon) {
    const auto cards = SLogicsCore->GuaGuaLe();
    EXPECT_EQ(cards->GetShowInventories(0, 4, 0).Count(), 0);
    cards->BoxVect[2] = Box(0);
    cards->BoxVect[2]->Inventories = Items({u"0"_s, u"1"_s, u"2"_s, u"3"_s, u"4"_s, u"5"_s, u"6"_s, u"7"_s, u"8"_s});
    // Position 7 always shows the won item, number 4, while the rest is shuffled anew on each
    // call. Over 100 draws each of the other eight should turn up at position 0; with an even
    // shuffle one is missing only about once in 80,000 runs.
    std::set<QString> elsewhere;
    for (int i = 0; i < 100; ++i) {
        const auto shown = cards->GetShowInventories(2, 4, 7);
        std::set<QString> names;
        for (const auto& item : shown) names.insert(item->Name);
        EXPECT_EQ(names.size(), 9u);
        EXPECT_EQ(shown.At(7)->Name, u"4"_s);
        elsewhere.insert(shown.At(0)->Name);
    }
    EXPECT_EQ(elsewhere.size(), 8u);
    EXPECT_EQ(cards->GetShowInventories(3, 4, 7).Count(), 0);
    EXPECT_EQ(cards->GetShowInventories(2, 9, 7).Count(), 0);

    // 20 gold reaches the second region, so its point goes from 0 to 1. The -1 before it stays,
    // and 30 isn't reached. CheckEffect turns true once a point holds 1.
    cards->CreditRegion = {10, 20, 30};
    cards->PointStatus = {-1, 0, 0};
    cards->CurGold = 20;
    EXPECT_EQ(cards->GetCurIndex(), 1);
    EXPECT_FALSE(cards->CheckEffect());
    cards->ChangeStatus();
    EXPECT_THAT(cards->PointStatus, ElementsAre(-1, 1, 0));
    EXPECT_TRUE(cards->CheckEffect());
}

TEST_F(EventsTest, TheNextGiftOfTheCapsulesIsShown) {
    const auto capsules = SLogicsCore->CapsuleToys();
    // A gift of status 1 goes first, even behind a 0; then comes the first 0, then the last gift
    // of all. An empty list gives -1.
    const struct {
        QList<qint32> Statuses;
        qint32 Shown;
    } cases[] = {{{-1, 0, 1}, 2}, {{-1, 0, 0}, 1}, {{-1, -1}, 1}, {{}, -1}};
    for (const auto& [statuses, shown] : cases) {
        capsules->ConsumeGift = WithStatuses(statuses);
        EXPECT_EQ(capsules->CurBoxIndex(), shown);
    }
}

TEST_F(EventsTest, ABoardKnowsItsOpenedBoxes) {
    const auto board = SLogicsCore->HappyTreasure();
    // The second index equals -1 once it is made unsigned, so IsPointOpen has to turn down
    // negative points before it searches. It also has no level to go with it, as RewardsLevel is
    // shorter.
    board->RewardsIndex = {5, 0xFFFFFFFF};
    board->RewardsLevel = {3};
    EXPECT_EQ(board->GetBoxLevel(5), 3);
    EXPECT_EQ(board->GetBoxLevel(6), -1);
    EXPECT_FALSE(board->IsPointOpen(-1));
    board->BarItems = {Box(100), Box(101)};
    board->SetCurBarValue(100);
    // A lower value doesn't take back what 100 has unlocked.
    board->SetCurBarValue(50);
    EXPECT_EQ(board->BarItems[0]->Status, 1);
    EXPECT_EQ(board->BarItems[1]->Status, 0);
}

TEST_F(EventsTest, RewardsForRechargingAreLeftUntilAllAreClaimed) {
    const auto recharge = SLogicsCore->FirstRechangeNewModel();
    // A sum of 0 counts as left just like a 1; only -1 is done with. Without sums the first value
    // alone decides.
    const struct {
        qint32 First;
        QList<qint32> Sums;
        bool Left;
    } cases[] = {{-1, {-1, -1}, false}, {-1, {-1, 0}, true}, {1, {}, true}, {-1, {}, false}};
    for (const auto& [first, sums, left] : cases) {
        recharge->firstRechangeResInfo = {first, sums};
        EXPECT_EQ(recharge->haveAddupReward(), left);
    }
}

TEST_F(EventsTest, ALineOfNewsNamesThePlayerAndTheItem) {
    const auto core = Create<TUICore>(&TheStage());
    const auto root = Create<TUIRoot>(core.Get());
    TheStage().AddChild(root);
    const auto news = Create<TLotteryNews>();
    news->Identifier1 = 7;
    news->PlayerNick = u"Ana"_s;
    news->Inventories = Items({u"Kunai"_s});
    // Holding the line is what keeps it out of the pool's hands, as the end of the test shows.
    Held<TUIBaseNews> line = SLogicsCore->PoolUINews()->AcquireUITaskItem(root);
    line->Update(); // nothing yet
    line->NewsData = news;
    line->Update();
    quint32 asked = 0;
    QString shown;
    line->OnNameUp = [&](quint32, quint32 identifier1) { asked = identifier1; };
    line->OnItemOver = [&](TUIBaseNews*, TInventory* item) { shown = item->Name; };
    // The item sits at the right end of the line and the player's name at the left, so the pointer
    // goes 5 units inside either edge. Hovering reports the item; the name needs a press and a
    // release.
    const QRectF bounds = line->BoundsIn(&TheStage());
    TheStage().PointerMove({bounds.right() - 5, bounds.center().y()});
    EXPECT_EQ(shown, u"Kunai"_s);
    TheStage().PointerMove({bounds.left() + 5, bounds.center().y()});
    TheStage().PointerDown({bounds.left() + 5, bounds.center().y()});
    TheStage().PointerUp({bounds.left() + 5, bounds.center().y()});
    EXPECT_EQ(asked, 7u);

    line->NewsData = Create<TLotteryNews>();
    line->Update();
    EXPECT_FALSE(line->Visible()) << "nothing of the former news stays";

    // Only a plain pointer, so it doesn't count as a user of the line. While the line is held, an
    // update leaves it on display; once it is let go, the next update takes it off and the pool
    // hands out the same object again.
    const TUIBaseNews* before = line;
    SLogicsCore->Update();
    EXPECT_TRUE(line->DisplayParent());
    line = nullptr;
    SLogicsCore->Update();
    EXPECT_FALSE(before->DisplayParent());
    EXPECT_EQ(SLogicsCore->PoolUINews()->AcquireUITaskItem(root), before);
    TheStage().RemoveChild(root);
}
} // namespace
