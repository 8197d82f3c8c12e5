/*
 * Moves one player through days, weeks and half months and checks what is reset, paid out or kept
 * at each change. The tests turn the clock themselves with Skip, SkipDays and SkipWeek, send
 * requests with Ask, and compare Ana's amounts, items and saved states before and after. Tests
 * that open an event skip to a new week first, so that its days are counted from a known point.
 * Handing All() back to Remember stands for a restart of the servers: what isn't in the saved
 * state is not there afterwards. Rewards that come by letter are looked up in the saved mail by
 * their subject.
 */
#include "Logics/Exercise/TTicketDraw.h"
#include "Logics/NewActivity/TVipEvents.h"
#include "Processors/Game/Lobby/Daily/DailyWelfare/DailyWelfarePackets.h"
#include "Processors/Game/Lobby/Events/ServerEvents/ServerEventPackets.h"
#include "Processors/Game/Lobby/Events/SeventhEvening/SeventhEveningPackets.h"
#include "Processors/Game/Lobby/Ladders/CrossServerWar/CrossServerWarPackets.h"
#include "Processors/Game/Lobby/Ladders/KingWar/KingWarPackets.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/WorldMatchPackets.h"
#include "Processors/Game/Lobby/Social/Married/MarriedPackets.h"
#include "Processors/Game/Lobby/Trials/Challenge/ChallengePackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "devserver/EventPlay.h"
#include "devserver/EventWeeks.h"
#include "devserver/Masters.h"
#include "devserver/Recharge.h"
#include "devserver/ServerEvents.h"
#include "devserver/TableCells.h"
#include "tests/Devserver/Online.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
// What begins anew with a week, a season or half a month.
struct SeasonsTest : Online {
    // Gold for hundreds of purchases and room for what they bring. The tests judge by differences
    // in amounts, so a request refused for want of gold or space would look like an event that
    // gives nothing.
    SeasonsTest() {
        Ana().Join(11100002, 120, 1);
        Ana().Character.VipLevel = 10;
        Ana().Set(BASEINFOINDEX_Gold, 1'000'000);
        Ana().Items.Capacity = 1000;
    }
    // Builds All() anew at each call, so it shows the state of that moment and not an earlier one.
    // Content is only the inner part of a feature's entry; the day it belongs to lies beside it.
    static Value Kept(const QString& feature) { return Ana().All()[u"States"][feature][u"Content"]; }
};

// Both boxes are bought and opened once, which empties the box of one day and leaves four openings
// in the other. A day later the empty one still can't be bought, so emptiness alone isn't enough.
// A week later it can, while the box of five days can't until it is empty too.
TEST_F(SeasonsTest, AnEmptyVipBoxCanBeBoughtAgainInTheNextWeek) {
    // Tells a purchase by the gold that is missing afterwards, whatever the server answers.
    const auto buys = [&](qint32 box) {
        const quint64 gold = Ana().Amount(BASEINFOINDEX_Gold);
        Ask(VipFreeBuy.Asks, box);
        return Ana().Amount(BASEINFOINDEX_Gold) < gold;
    };
    constexpr qint32 ofFiveDays = 1, ofOneDay = 2;
    World::Here().SkipWeek();
    for (const qint32 box : {ofFiveDays, ofOneDay}) {
        EXPECT_TRUE(buys(box));
        Ask(VipFreeTake.Asks, box);
    }
    World::Here().SkipDays(1);
    EXPECT_FALSE(buys(ofOneDay));
    World::Here().SkipWeek();
    EXPECT_TRUE(buys(ofOneDay));
    EXPECT_FALSE(buys(ofFiveDays)) << "it still has items";
    // One opening came before the change of week, so four more, each on a day of its own, make the
    // five that empty the box.
    for (int day = 0; day < 4; ++day) {
        Ask(VipFreeTake.Asks, ofFiveDays);
        World::Here().SkipDays(1);
    }
    EXPECT_TRUE(buys(ofFiveDays));
}

// A day can be signed for once that many midnights have passed since the opening: none on the day
// it opens, day 1 after one midnight, day 4 after four.
TEST_F(SeasonsTest, AnEventBeginsTheDayAlsoWhenTheServersWereOffOvernight) {
    constexpr quint32 type = CONST_SHORTCUTS::TYPE_ActiveListThird_JuneActive;
    World::Here().SkipWeek();
    ServerEvents::Here().SetOpen(type, true);
    // Compares the whole bag before and after, so it needn't know which item a day brings.
    const auto signs = [&](qint32 day) {
        const Value before = Ana().All();
        Ask(PACKETID_CS_AllActivity_Req, TEventDeed{.Type = type, .Box = day});
        return !(Ana().All()[u"Items"] == before[u"Items"]);
    };
    EXPECT_FALSE(signs(1));
    // The state is written and read back before midnight, so the day that follows has to be
    // counted from what was saved.
    Ana().Remember(Ana().All());
    World::Here().SkipDays(1);
    EXPECT_TRUE(signs(1));
    Ana().Remember(Ana().All());
    World::Here().SkipDays(3);
    EXPECT_TRUE(signs(4)) << "three days have begun";
}

// An event lasts a week: what it gives for seven days can be had.
TEST_F(SeasonsTest, WhoComesEachDayGetsWhatTheDaysBring) {
    // The day of the opening counts as the first. Five midnights lead to the sixth day, when the
    // box is still refused, and the sixth midnight leads to the seventh, when it is given.
    constexpr quint32 type = CONST_SHORTCUTS::TYPE_ActiveListThird_FebActive;
    constexpr qint32 allDays = 5;
    // Box 5 is recognised by the souls it brings. A refused request leaves them as they were, so
    // asking too early does no harm to the later check.
    const auto gets = [&](qint32 box) {
        const quint64 souls = Ana().Amount(BASEINFOINDEX_GoldSoul);
        Ask(PACKETID_CS_BaseActivity_GetRewardReq, TEventDeed{.Type = type, .Part = 2, .Box = box});
        return Ana().Amount(BASEINFOINDEX_GoldSoul) > souls;
    };
    World::Here().SkipWeek();
    ServerEvents::Here().SetOpen(type, true);
    EXPECT_FALSE(gets(allDays));
    for (int day = 1; day < 6; ++day) World::Here().SkipDays(1); // without a look at it
    EXPECT_FALSE(gets(allDays));
    World::Here().SkipDays(1);
    EXPECT_TRUE(gets(allDays));
}

// A play must raise the pot, and an hour later it must stand exactly where it began, without what
// the play had added.
TEST_F(SeasonsTest, ThePotOfNumbersBeginsAnewWithEachDraw) {
    constexpr quint32 type = CONST_SHORTCUTS::TYPE_NewActiveList_Cornucopia;
    World::Here().SkipWeek();
    ServerEvents::Here().SetOpen(type, true);
    // Asks PlayedEvent again each time, because a number held from before would show neither the
    // play nor the hour between two readings.
    const auto pot = [] { return PlayedEvent(Ana(), type).Content.Part(0, 0)->Tickets->PoolGold; };
    const qint32 first = pot();
    PlayEvent(Ana(), {.Type = type, .Box = 1});
    EXPECT_GT(pot(), first);
    World::Here().Skip(HOUR);
    EXPECT_EQ(pot(), first);
}

// Checks the balance of the bridge: three free balloons on each of four visits, twelve in all,
// must be enough for the reward on day 7 and must not be enough on days 1, 3 or 5.
TEST_F(SeasonsTest, FreeBalloonsFinishTheBridgeInAWeekSinceTheOthersBuildToo) {
    World::Here().SkipWeek();
    // The request is made on every visit, also when it is expected to fail, so a refusal on day 5
    // must not spoil the reward on day 7.
    const auto takes = [&] {
        const quint32 had = Ana().Items.Count(14100004);
        Ask(SeventhEveningTake.Asks);
        return Ana().Items.Count(14100004) > had;
    };
    for (int day = 1; day <= 7; day += 2) { // also for whoever misses a day
        for (int i = 0; i < 3; ++i) Ask(SeventhEveningBuy.Asks, 1);
        EXPECT_EQ(takes(), day == 7) << day;
        // No skip follows day 7, as two more days would lead out of the week that is being tested.
        if (day < 7) World::Here().SkipDays(2);
    }
}

// Two events list the same tasks. Whichever is asked first pays, and the other must then refuse
// until the next day. Restarts between the steps make sure that this is remembered in the saved
// state, and three rounds show that each day opens the tasks again.
TEST_F(SeasonsTest, TasksThatEventsShareAreHandedInOnceADay) {
    using namespace CONST_SHORTCUTS;
    constexpr qint32 come = 1, play = 2, spend = 3;
    // The deed is taken by value because its Box is overwritten with the task; the events in the
    // loops below stay as they are.
    const auto handsIn = [&](TEventDeed deed, qint32 task) {
        // A reward may land in the bag or among the souls of heroes, so both are compared.
        const auto has = [] { return std::pair(Ana().All()[u"Items"], Ana().All()[u"HeroSouls"]); };
        const auto had = has();
        deed.Box = task;
        Ask(PACKETID_CS_BaseActivity_GetRewardReq, deed);
        return !(has() == had);
    };
    const auto beginAnew = [] { Ana().Remember(Ana().All()); }; // the servers
    const TEventDeed november{.Type = TYPE_ActiveListThird_NovActive, .Part = 4},
        february{.Type = TYPE_ActiveListThird_FebActive, .Activity = 2, .Part = 1};
    World::Here().SkipWeek();
    const TEventDeed game{.Type = TYPE_ActiveListThird_JuneActive, .Activity = 1, .Count = TEventDeed::COUNT_All};
    for (const TEventDeed& event : {november, february, game}) ServerEvents::Here().SetOpen(event.Type, true);
    for (int day = 0; day < 3; ++day) {
        Ask(PACKETID_CS_HappyTreasure_LoadInfoReq, february);
        beginAnew();
        EXPECT_TRUE(handsIn(november, come));
        beginAnew();
        // November has paid for coming, so February must refuse as well, and November must not pay
        // twice.
        for (const TEventDeed& event : {february, november}) EXPECT_FALSE(handsIn(event, come));
        // Asking before anything is done must not use the tasks up: the same two are handed in
        // further down, at the other event.
        for (const qint32 task : {play, spend}) EXPECT_FALSE(handsIn(november, task)) << "not yet today";
        // The gold paid here and the round of the game after it are what turn the two refusals
        // above into rewards.
        Ana().Pay(BASEINFOINDEX_Gold, 500);
        Ask(PACKETID_CS_AllActivity_Req, game);
        beginAnew();
        for (const qint32 task : {play, spend}) EXPECT_TRUE(handsIn(february, task));
        World::Here().SkipDays(1);
    }
}

// A whole board at once costs 300, less than 32 cells at 10 each, which would be 320. A board
// already begun must be charged by the cell: three left cost 30.
TEST_F(SeasonsTest, TheRestOfABoardCostsNoMoreThanOneByOne) {
    constexpr quint32 type = CONST_SHORTCUTS::TYPE_ActiveListThird_AugustActive;
    constexpr qint32 cells = 32, price = 10;
    World::Here().SkipWeek();
    ServerEvents::Here().SetOpen(type, true);
    // Gives the gold that one request has cost, or 0 if it was refused. With COUNT_All the request
    // is for whatever is still closed, and the cell is passed as 0.
    const auto pays = [&](qint32 cell, qint32 count) {
        const quint64 gold = Ana().Amount(BASEINFOINDEX_Gold);
        Ask(PACKETID_CS_AllActivity_Req, TEventDeed{.Type = type, .Activity = 1, .Box = cell, .Count = count});
        return gold - Ana().Amount(BASEINFOINDEX_Gold);
    };
    // Opens cells 0 to 28 one at a time, which leaves the last three for the request that takes
    // all.
    for (qint32 cell = 0; cell < cells - 3; ++cell) pays(cell, 1);
    EXPECT_EQ(pays(0, TEventDeed::COUNT_All), 3 * price);
    EXPECT_EQ(pays(0, TEventDeed::COUNT_All), 300) << "a new board";
}

// Nobody collects the gift, so it has to arrive by itself when the event ends. Each case starts
// with a new week and its own event, and counts from what the bag holds at that time.
TEST_F(SeasonsTest, WhatWaitsInAnEventIsGivenAtItsEnd) {
    constexpr struct {
        quint32 Event, Gift, Quantity;
    } cases[] = {{CONST_SHORTCUTS::TYPE_NewActiveList_CapsuleToys, 14100102, 5},   // for 50 of gold
                 {CONST_SHORTCUTS::TYPE_NewActiveList_VipTreasure, 14100121, 10}}; // after two others
    for (const auto& [type, gift, quantity] : cases) {
        World::Here().SkipWeek();
        ServerEvents::Here().SetOpen(type, true);
        Ask(PACKETID_CS_HappyTreasure_LoadInfoReq, TEventDeed{.Type = type});
        // Spent is raised directly, without taking gold or sending a request. The 60 is above the
        // 50 that the first case needs.
        Ana().Spent += 60;
        const quint32 had = Ana().Items.Count(gift);
        // The first pass sees the gift arrive. The second, a week later, expects the same count
        // and so shows that it isn't given again.
        for (int week = 0; week < 2; ++week) {
            World::Here().SkipWeek();
            EXPECT_EQ(Ana().Items.Count(gift), had + quantity) << type;
        }
    }
}

// A reward earned by a recharge and not collected must come by letter after midnight, once for
// each recharge and also when midnight ends the event itself.
TEST_F(SeasonsTest, WhatADaysGoldHasBroughtInAnEventIsntLostAtMidnight) {
    constexpr quint32 type = CONST_SHORTCUTS::TYPE_NewActiveList_DailyFirstRecharge;
    // Counts letters by subject and only those with items, so a notice without a gift doesn't pass
    // for a reward.
    const auto letters = [] {
        return std::ranges::count_if(Kept(u"Mail"_s)[u"All"].AsList(), [](const Value& letter) {
            return letter[u"Subject"].ToText() == u"Eventos da semana" && letter[u"Items"].Count() > 0;
        });
    };
    World::Here().SkipWeek();
    ServerEvents::Here().SetOpen(type, true);
    Recharge(Ana(), 100);
    // One recharge, two nights. After the first there is one letter; after the second there must
    // still be one, since nothing new was earned that day.
    for (const char* night : {"the servers were off", "nothing more waits"}) {
        Ask(PACKETID_CS_HappyTreasure_LoadInfoReq, TEventDeed{.Type = type});
        Ana().Remember(Ana().All());
        World::Here().SkipDays(1);
        Ask(PACKETID_CS_HappyTreasure_LoadInfoReq, TEventDeed{.Type = type});
        EXPECT_EQ(letters(), 1) << night;
    }
    Recharge(Ana(), 100);
    Ask(PACKETID_CS_HappyTreasure_LoadInfoReq, TEventDeed{.Type = type});
    // Here the week changes with the reward still waiting, and no look at the event follows, so
    // the letter has to be sent by the change of week.
    World::Here().SkipWeek();
    EXPECT_EQ(letters(), 2) << "also on its last day";
}

// Six full rounds are meant to bring Ana among the first places; the prize is then one letter that
// carries the name of the event.
TEST_F(SeasonsTest, AnEventPaysTheFirstPlacesAtItsEnd) {
    constexpr quint32 type = CONST_SHORTCUTS::TYPE_ActiveListThird_JuneActive;
    World::Here().SkipWeek();
    ServerEvents::Here().SetOpen(type, true);
    for (int i = 0; i < 6; ++i)
        Ask(PACKETID_CS_AllActivity_Req, TEventDeed{.Type = type, .Activity = 1, .Count = TEventDeed::COUNT_All});
    World::Here().SkipWeek();
    const auto letters = Kept(u"Mail"_s)[u"All"].AsList();
    const auto isOfIt = [](const Value& letter) { return letter[u"Subject"].ToText() == u"Festa da fogueira"; };
    EXPECT_EQ(std::ranges::count_if(letters, isOfIt), 1);
}

// A title won in one week can be worn in the next and is gone after that. It can't be worn while
// the week is still running, however far ahead she is.
TEST_F(SeasonsTest, WhoWinsTheWeekIsCalledSoForTheNextOne) {
    constexpr quint32 mostMagpies = 121, champion = 3;
    // The request is sent in any case; whether it was granted shows in the title she has on
    // afterwards.
    const auto wears = [&](quint32 title) {
        Ask(PACKETID_CS_Title_EquipTitle_Req, title);
        return Ana().Character.TitleId == title;
    };
    World::Here().SkipWeek();
    for (int i = 0; i < 300; ++i) Ask(SeventhEveningBuy.Asks, 3);
    EXPECT_FALSE(wears(mostMagpies));
    World::Here().SkipWeek();
    EXPECT_TRUE(wears(champion));
    // This title is put on last, so it is the one she wears when its week runs out below.
    EXPECT_TRUE(wears(mostMagpies));
    World::Here().SkipWeek();
    // The exchange clears Ana's Connection before Greet gets the same object, so she is greeted as
    // someone who had left.
    Answers.Greet(*std::exchange(Ana().Connection, nullptr)); // she comes in again
    EXPECT_EQ(Ana().Character.TitleId, 0);
}

// Three plays bring thirty points and a purchase then spends some of them. The reward for thirty
// must still be given, so it has to go by what was reached and not by what is left.
TEST_F(SeasonsTest, WhatPointsHaveReachedStaysWhenTheyAreSpent) {
    constexpr quint32 type = CONST_SHORTCUTS::TYPE_NewActiveList_FateRoulette, bag = 14100001;
    World::Here().SkipWeek();
    ServerEvents::Here().SetOpen(type, true);
    for (int i = 0; i < 3; ++i) Ask(PACKETID_CS_AllActivity_Req, TEventDeed{.Type = type}); // ten points each
    Ask(PACKETID_CS_BaseActivity_BuyBoxReq, TEventDeed{.Type = type, .Part = 4, .Box = 1});
    const quint32 had = Ana().Items.Count(bag);
    Ask(PACKETID_CS_BaseActivity_GetRewardReq, TEventDeed{.Type = type, .Part = 1, .Box = 1}); // for thirty
    EXPECT_GT(Ana().Items.Count(bag), had);
}

// Goes that cost nothing are carried over midnight: three of the first day, one bought with goods
// and three of the second day make seven.
TEST_F(SeasonsTest, AGoThatWasBoughtWithGoodsIsThereTheNextDay) {
    constexpr quint32 type = CONST_SHORTCUTS::TYPE_NewActiveList_Double11Mall;
    constexpr int eachDay = 3;
    World::Here().SkipWeek();
    ServerEvents::Here().SetOpen(type, true);
    Ask(PACKETID_CS_BaseActivity_BuyBoxReq, TEventDeed{.Type = type, .Box = 1});
    World::Here().SkipDays(1);
    const quint64 gold = Ana().Amount(BASEINFOINDEX_Gold);
    // Begins at -1 because the loop stops only after a go that was paid with gold, and that one
    // mustn't count: eight requests, of which the last costs gold, leave 7.
    int goes = -1;
    for (; Ana().Amount(BASEINFOINDEX_Gold) == gold; ++goes)
        Ask(PACKETID_CS_AllActivity_Req, TEventDeed{.Type = type, .Part = 1});
    EXPECT_EQ(goes, eachDay + 1 + eachDay);
}

// Days 0 to 6 are the week with the pet. It must be gone on day 7 and stay away on day 8, though
// she comes in on each of them.
TEST_F(SeasonsTest, TheWelcomeFeastsPetStaysForAWeek) {
    for (int day = 0; day < 9; ++day) {
        Answers.Greet(*std::exchange(Ana().Connection, nullptr)); // she comes in
        EXPECT_EQ(Ana().Character.LittlePetId, day < 7 ? 401 : 0) << day;
        World::Here().SkipDays(1);
    }
}

// Plays two seasons to their end. The first may be entered when it is already under way, the
// second is met from its first day, so only the second must last exactly 30 days. Afterwards the
// score is back at 0, the tokens are kept and one letter has come.
TEST_F(SeasonsTest, TheWarOfTheServersPaysAtTheEndOfTheSeasonAndBeginsAnew) {
    const auto record = [](const QString& name) { return Kept(u"CrossServerWar"_s)[u"Record"][name].ToInt(); };
    const auto letters = [] { return Kept(u"Mail"_s)[u"All"].AsList(); };
    Ask(PACKETID_CS_Mail_InitDataReq);
    for (const bool whole : {false, true}) {
        // Applies once a day until the war accepts her, since no season takes applications during
        // the pause.
        for (Ask(EliteApply.Asks, 0u); !record(u"ApplyStatus"_s); Ask(EliteApply.Asks, 0u))
            World::Here().SkipDays(1); // it was the pause between two seasons
        for (quint32 rival = 11; rival <= 20; ++rival) Ask(EliteFight.Asks, TEliteFight{0, rival});
        EXPECT_GT(record(u"ScoreToday"_s), 0);
        const int tokens = record(u"TokenCount"_s);
        const qsizetype had = letters().size();
        int days = 0;
        // Reads the saved record only and sends no request, so the season has to end by the
        // passing of days. The limit of 40 stops the loop if it never does, and the check below
        // then fails.
        for (; record(u"ApplyStatus"_s) && days < 40; ++days) World::Here().SkipDays(1); // without a question
        EXPECT_TRUE(days == 30 || (!whole && days < 30)) << days;
        EXPECT_EQ(record(u"ScoreToday"_s), 0);
        EXPECT_EQ(record(u"TokenCount"_s), tokens);
        ASSERT_EQ(letters().size(), had + 1);
        EXPECT_GE(letters().last()[u"AccessoryNumList"][0].ToInt(), 50) << "gold";
    }
}

// A save without the start of its season, here written as 0, mustn't be taken for one whose season
// is long over: the next look has to leave her in the war.
TEST_F(SeasonsTest, AnOlderSaveKeepsItsWarUntilTheSeasonEnds) {
    const auto isIn = [] { return Kept(u"CrossServerWar"_s)[u"Record"][u"ApplyStatus"].Truth(); };
    for (Ask(EliteApply.Asks, 0u); !isIn(); Ask(EliteApply.Asks, 0u)) World::Here().SkipDays(1);
    // Each level is taken out, changed and set back into the one above it, from the innermost
    // outwards; a level left out would lose the change before Remember gets it.
    Value all = Ana().All(), states = all[u"States"], war = states[u"CrossServerWar"], content = war[u"Content"];
    content.Set(u"Began"_s, 0); // it didn't say so
    war.Set(u"Content"_s, content);
    states.Set(u"CrossServerWar"_s, war);
    all.Set(u"States"_s, states);
    Ana().Remember(all);
    // The look makes the server go through the restored record, which is where it could wrongly
    // end the season.
    Ask(PACKETID_CS_CrossServerWar_EliteRecReq);
    EXPECT_TRUE(isIn());
}

// What is counted for itself by now wasn't yet.
TEST_F(SeasonsTest, AnOlderSaveKeepsWhatItsDayHasBrought) {
    // Puts the content in place of whatever the feature had saved and dates it today, so that it
    // counts as belonging to the running day.
    const auto recall = [](const QString& feature, const Value& content) {
        Value all = Ana().All(), states = all[u"States"];
        const qint64 day = World::Here().Today().toJulianDay();
        states.Set(feature, Value::Entries{{u"Day"_s, day}, {u"Content"_s, content}});
        all.Set(u"States"_s, states);
        Ana().Remember(all);
    };
    // In the older form Bought holds the recharges made before this day. With 5,000 in all and
    // 4,000 before, 1,000 belong to today.
    Ana().Recharged = 5'000;
    recall(u"EventWeek"_s, Value::Entries{{u"Bought"_s, 4'000}});
    EXPECT_EQ(GoldOfDay(Ana()).Bought, 1'000);

    recall(u"Slave"_s, Value::Entries{{u"Bought"_s, 2}});
    // Called for its effect: the older count moves into Self under another name, where the next
    // line looks for it.
    CaughtToday(Ana(), u"Slave"_s);
    EXPECT_EQ(Kept(u"Slave"_s)[u"Self"][u"BoughtArrestCount"].ToInt(), 2);

    // The party was noted by its moment alone, a minute from now. After the look the chosen hour 3
    // stands as -3, and the sign marks the party as their own.
    const Value home = Value::Entries{{u"Status"_s, 1}, {u"SelectedTime"_s, Value::Items{2, 3}}};
    recall(u"Married"_s, Value::Entries{{u"Home"_s, home}, {u"PartyAt"_s, World::Here().Now() + 60}});
    Ask(MarriedInfo.Asks);
    EXPECT_EQ(Kept(u"Married"_s)[u"Home"][u"SelectedTime"][1].ToInt(), -3) << "their own party";

    // Made once, before the loop, so its moment stays the same. In the first pass the fight
    // belongs to the running round and the streak of 3 is kept; in the second it is 17 days old
    // and the streak falls to 0, though the entry itself is dated today.
    const Value fight = Value::Entries{{u"When"_s, World::Here().Now()}};
    const Value matches = Value::Entries{{u"BestStreak"_s, 3}, {u"Reports"_s, Value::Items{fight}}};
    for (const int streak : {3, 0}) {
        recall(u"WorldMatch"_s, matches);
        Ask(WorldMatchStreakInfo.Asks);
        EXPECT_EQ(Kept(u"WorldMatch"_s)[u"BestStreak"].ToInt(), streak);
        World::Here().SkipDays(17); // another round
    }
}

// What the points still owe is paid at the first midnight. The second midnight must add nothing,
// so the same sum is expected on both days.
TEST_F(SeasonsTest, WhatTheDaysTasksHaveBroughtIsHisAlsoTheNextDay) {
    Value all = Ana().All(), states = all[u"States"];
    // The first present is taken.
    const Value reached = Value::Entries{{u"Points"_s, 60}, {u"IsAward"_s, 1}, {u"IsDouble"_s, false}};
    const qint64 day = World::Here().Today().toJulianDay();
    states.Set(u"DailyTasks"_s, Value::Entries{{u"Day"_s, day}, {u"Content"_s, reached}});
    all.Set(u"States"_s, states);
    Ana().Remember(all);
    const quint64 souls = Ana().Amount(BASEINFOINDEX_Soul);
    for (const int days : {1, 2}) {
        World::Here().SkipDays(1);
        EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Soul), souls + 60) << days;
    }
}

// One fight and one recharge leave four kinds of prizes waiting. Each must come in exactly one
// letter after a week, and a further week mustn't send any of them again.
TEST_F(SeasonsTest, PrizesThatNobodyHasTakenComeByLetter) {
    World::Here().SkipWeek();
    Ask(ChallengeCommon.Asks, TChallengeWish{.Type = TChallengeWish::REQ_TYPE_FIGHT});
    Recharge(Ana(), 100);
    // Counts by the subject alone, with the projection turning each letter into its text before
    // the comparison.
    const auto sent = [](const QString& subject) {
        return std::ranges::count(Kept(u"Mail"_s)[u"All"].AsList(), subject,
                                  [](const Value& letter) { return letter[u"Subject"].ToText(); });
    };
    for (const int days : {7, 14}) {
        World::Here().SkipDays(7);
        for (const QString& prize :
             {u"Desafio ao chefe"_s, u"Desafio da semana"_s, u"Roda do dia"_s, u"Presentes do dia"_s})
            EXPECT_EQ(sent(prize), 1) << prize.toStdString() << " after " << days;
    }
}

// The war begins on the 16th. After applying, Ana asks for nothing for 20 days, and still the
// medals and the letter must be there. Looking at the results afterwards mustn't pay a second
// time.
TEST_F(SeasonsTest, TheKingsWarIsFoughtToItsEndWhoeverLooks) {
    while (World::Here().Today().day() != 16) World::Here().SkipDays(1); // its first day
    Ask(KingWarApply.Asks);
    EXPECT_GT(Kept(u"KingWar"_s)[u"MountPower"].ToReal(), 0) << "her pet goes with them";
    // The medal's number is taken from the configuration, so the test follows if another item is
    // set there.
    const quint32 medal = Config(CONST_CONFIGVALUE::KingBattleMall).ToUInt(), had = Ana().Items.Count(medal);
    World::Here().SkipDays(20);
    const quint32 has = Ana().Items.Count(medal);
    EXPECT_GE(has, had + 10);
    // The letter has to name the very number of medals that reached the bag, so text and payment
    // can't drift apart.
    EXPECT_TRUE(Kept(u"Mail"_s)[u"All"].AsList().last()[u"Detail"].ToText().contains(QString::number(has - had)));
    Ask(KingWarTop32.Asks);
    EXPECT_EQ(Ana().Items.Count(medal), has);
}

// Two rounds of half a month: in the first she leaves her rewards, which come by letter, and in
// the second she takes them herself, so the count of letters stays at 1.
TEST_F(SeasonsTest, WhatTheWorldMatchHasBroughtComesAtTheEndOfItsRound) {
    const auto letters = [] {
        const auto isOfIt = [](const Value& letter) { return letter[u"Subject"].ToText() == u"Liga mundial"_s; };
        return std::ranges::count_if(Kept(u"Mail"_s)[u"All"].AsList(), isOfIt);
    };
    while (World::Here().Today().day() != 17) World::Here().SkipDays(1);
    Ana().Heros[0].Hero.AwakeLevel = 1000; // nobody withstands her
    // The changed level has to be worked into her strength before the fights begin.
    Ana().WorkOut();
    for (const bool takes : {false, true}) { // it herself
        // Forty challenges, from 1040 down to 1001, all in the same round; the streak must reach 3
        // so that there is something to be given.
        for (quint32 rival = 1040; rival > 1000; --rival)
            Ask(WorldMatchBattle.Asks, TWorldMatchChallenge{.Identifier1 = rival});
        ASSERT_GE(Kept(u"WorldMatch"_s)[u"BestStreak"].ToInt(), 3);
        while (World::Here().Today().day() != (takes ? 12 : 28)) World::Here().SkipDays(1);
        if (takes) {
            Ask(WorldMatchReward.Asks);
            for (const qint32 kind : {TWorldMatchGift::GIFTS_NORMAL, TWorldMatchGift::GIFTS_TOPUP})
                for (const qint32 gift : {1, 2}) Ask(WorldMatchStreakReward.Asks, TWorldMatchGift{kind, gift});
        }
        // Four days lead over the end of the round either way: from the 28th into the next month,
        // or from the 12th to the 16th.
        World::Here().SkipDays(4);
        EXPECT_EQ(letters(), 1) << takes;
    }
}

// Days are paid for as absence only if she was away for the whole of them. Thirty midnights with
// her connection in place count for nothing, and neither does leaving one day and returning the
// next.
TEST_F(SeasonsTest, OnlyDaysWithoutHerAreAbsence) {
    // Gives the silver that the request has brought, 0 if there was no absence to pay for.
    const auto paid = [&] {
        const quint64 silver = Ana().Amount(BASEINFOINDEX_SilverCoin);
        Ask(PACKETID_CS_DailyGetBackBuyRewardReq, GETBACK_Offline);
        return Ana().Amount(BASEINFOINDEX_SilverCoin) - silver;
    };
    // Her connection is taken away while the days pass and put back after LiveOn, so the catching
    // up happens while she still counts as away.
    const auto comeBackAfter = [](int days) {
        GamePlayer* const connection = std::exchange(Ana().Connection, nullptr);
        World::Here().SkipDays(days);
        Ana().LiveOn();
        Ana().Connection = connection;
    };
    for (int day = 0; day < 30; ++day) World::Here().SkipDays(1);
    comeBackAfter(1);
    EXPECT_EQ(paid(), 0);
    // Of the two midnights only the one day between them is missed, and it gives the price of a
    // single day. Four midnights further down enclose three such days, hence three times the sum.
    comeBackAfter(2);
    const quint64 day = paid();
    EXPECT_GT(day, 0);
    EXPECT_EQ(paid(), 0);
    comeBackAfter(4);
    EXPECT_EQ(paid(), 3 * day);
}
} // namespace
