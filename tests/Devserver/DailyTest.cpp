/*
 * Plays one prepared player, Ana, against a simulated world and checks what daily and weekly
 * features pay, refuse and carry over midnight. The tests send client requests through Ask, move
 * the clock with World::Here() and compare her currencies, items or saved state before and after.
 * The fixture gives her a hero, a high VIP level, plenty of silver and gold and a large bag before
 * a test body runs. Order matters throughout: a balance is read right before the request it
 * measures, and levels or progress must be set before the request that depends on them.
 */
#include "Logics/Characters/FriendPackets.h"
#include "Logics/DailyTask/TDailytask.h"
#include "Logics/Mails/MailPackets.h"
#include "Logics/NewActivity/TVipEvents.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"
#include "Processors/Game/Lobby/City/WorldMap/WorldMapPackets.h"
#include "Processors/Game/Lobby/Daily/DailyWelfare/DailyWelfarePackets.h"
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"
#include "Processors/Game/Lobby/Events/SeventhEvening/SeventhEveningPackets.h"
#include "Processors/Game/Lobby/Growth/Talent/GiftPackets.h"
#include "Processors/Game/Lobby/Heroes/Tavern/TavernRequests.h"
#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"
#include "Processors/Game/Lobby/Items/LostShenQi/MazeExchanges.h"
#include "Processors/Game/Lobby/Ladders/CrossServerWar/CrossServerWarPackets.h"
#include "Processors/Game/Lobby/Ladders/SummonBattle/SummonBattlePackets.h"
#include "Processors/Game/Lobby/Shops/Lottery/LotteryExchanges.h"
#include "Processors/Game/Lobby/Shops/QuandrisSevrin/QuandrisSevrinPackets.h"
#include "Processors/Game/Lobby/Trials/Alien/AlienPackets.h"
#include "Processors/Game/Lobby/Trials/ChallengeCamp/ChallengeCampPackets.h"
#include "Processors/Game/Lobby/Trials/MasterRoad/MasterRoadPackets.h"
#include "Processors/Game/Lobby/Trials/RebirthRealm/RebirthRealmPackets.h"
#include "Processors/Game/Lobby/Trials/SixFairy/SixFairyPackets.h"
#include "Processors/Game/Lobby/Trials/Undertown/UndertownExchanges.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "devserver/Counts.h"
#include "devserver/Deeds.h"
#include "devserver/Guilds.h"
#include "devserver/Recharge.h"
#include "devserver/TableCells.h"
#include "devserver/scenes/Crowd.h"
#include "devserver/scenes/Schedule.h"
#include "tests/Devserver/Online.h"
#include "tests/Wait.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
struct DailyTest : Online {
    DailyTest() {
        Ana().Join(11100002, 120, 1);
        Ana().Character.VipLevel = 10;
        Ana().Spent = 1'000'000;
        Ana().Set(BASEINFOINDEX_SilverCoin, 1'000'000'000);
        Ana().Set(BASEINFOINDEX_Gold, 1'000'000);
        Ana().Items.Capacity = 1000;
    }
    // Lowers her first hero to level 20 as well as adding three of level 120, so a test that needs
    // another level for that hero has to set it after this call, as the camp, fairy and alien
    // tests do.
    static void BringFriends() { // of another kind than she is
        Ana().Heros[0].Hero.Level = 20;
        for (const auto& [hero, place] : {std::pair(12100001u, 2), {12100002u, 6}, {11100102u, 7}})
            Ana().Join(hero, 120, place);
    }
    // Turns what she owns into text, so that two snapshots differ exactly when something outside
    // the features' own records has changed. Without blanking States, a counter that a feature
    // writes there would look like a gain.
    static QByteArray Has() {
        Value all = Ana().All();
        all.Set(u"States"_s, {}); // what the features keep for themselves
        return all.ToJson();
    }
};

// Whichever doll he picks, a game pays more silver than the shop has for its price.
TEST_F(DailyTest, TheWorldTreesDollsAreWorthTheirPrice) {
    constexpr quint32 mode = 3, last = 8, shop = 10'000;
    // A set keeps equal payouts once, so its size tells how many different amounts the ten days
    // have brought.
    QSet<quint64> paid;
    for (int day = 0; day < 10; ++day) {
        const quint64 silver = Ana().Amount(BASEINFOINDEX_SilverCoin);
        Ask(PACKETID_C2S_RISK_TOY_Select_Game_Model, mode);
        Ask(PACKETID_C2S_RISK_TOY_Accept_Game_Star);
        Ask(PACKETID_C2S_RISK_TOY_Select_Game_Toy, last);
        Ask(PACKETID_C2S_RISK_TOY_Accept_Game_Resul);
        paid += Ana().Amount(BASEINFOINDEX_SilverCoin) - silver;
        World::Here().SkipDays(1);
    }
    // The loop has put at least one amount into the set, so there is a smallest element to
    // dereference.
    EXPECT_GT(*std::ranges::min_element(paid), shop);
    EXPECT_GT(paid.size(), 1) << "the last one isn't always the best";
}

TEST_F(DailyTest, GiftsForTheHeroesLevelsCanBeTakenEachWeek) {
    // Tells whether a claim has brought her something, by comparing snapshots around the request
    // rather than reading an answer.
    const auto take = [&](qint32 kind) {
        const QByteArray before = Has();
        Ask(PACKETID_CS_LevelGifts_HeroReward, TGiftClaim{1, kind});
        return Has() != before;
    };
    Ana().Join(12100001, 120, 2);
    Ana().LiveOn();
    // Added once, outside the loop, so the top-up gift is due in the first pass and refused in the
    // second, after the week has changed.
    Ana().Recharged += 100;
    for (const bool topped : {true, false}) {
        EXPECT_TRUE(take(TGiftClaim::GIFTS_NORMAL));
        EXPECT_FALSE(take(TGiftClaim::GIFTS_NORMAL));
        EXPECT_EQ(take(TGiftClaim::GIFTS_TOPUP), topped) << "his gold was for the first week";
        World::Here().SkipWeek();
        Ana().LiveOn();
    }
    EXPECT_TRUE(Ana().All().ToJson().contains("Nível dos heróis")) << "what waited at the week's end is hers";
}

// What he can take so many times a day: then he is refused, and keeps what he has.
TEST_F(DailyTest, RunsOutAndIsThereAgainTheNextDay) {
    // One row names a feature, how often a day it may pay, and the requests that make up one
    // taking. A row with two requests, such as the arena's box after entering the arena, counts as
    // one taking, because the snapshots are compared around the whole function.
    struct {
        const char* Feature;
        int Times;
        std::function<void()> Take;
    } const features[] = {
        {"privilege's reward", 1, [&] { Ask(SevrinReward.Asks); }},
        {"VIP's reward", 1, [&] { Ask(PACKETID_CS_Vip_ReceiveReq); }},
        {"welfare", 1, [&] { Ask(PACKETID_CS_DailyWelfare_GetReward_Req, WELFARE_Silver); }},
        {"what was missed", 1, [&] { Ask(PACKETID_CS_DailyWelfare_DailyGetBackGroupRewardReq); }},
        {"salary", 1, [&] { Ask(PACKETID_CS_MilitaryRank_ReceiveSalary); }},
        {"friends' vitality", 1, [&] { Ask(FriendTake.Asks, TFriendShare{}); }},
        {"sign-in", 1, [&] { Ask(PACKETID_CS_Sign_Commit, quint32(World::Here().Today().day())); }},
        {"spender's reward", 1, [&] { Ask(PACKETID_CS_ConsumeVip_AwardReq, 1u, 0u); }},
        {"arena's box", 1,
         [&] {
             Ask(PACKETID_CS_Enter_Arena);
             Ask(PACKETID_CS_Arena_GetReward_Req);
         }},
        {"bought once, brought each day", 1,
         [&] {
             // The purchase is repeated with the taking. On the second try of a day neither
             // request may change what she has, or the row would count two.
             Ask(VipFreeBuy.Asks, 1);
             Ask(VipFreeTake.Asks, 1);
         }},
        {"toast", 1, [&] { Ask(EliteToast.Asks, 1u); }},
        {"an event's prize", 1,
         [] {
             // This prize is handed out by a direct call instead of a request, so a second call on
             // the same day has to leave her possessions as they were.
             EndEvent(Ana(), u"Guerra"_s, u"Ana"_s, {{Ana().Character.NickName, 1}}, {{0, 0, 500}});
         }},
        {"spender's offer", 1, [&] { Ask(PACKETID_CS_ConsumeVip_BuyReq, 0u, 1u); }},
        {"VIP's offer", 3, [&] { Ask(VipShopBuy.Asks, 1); }},
        {"balloon", 3, [&] { Ask(SeventhEveningBuy.Asks, 1); }},
        {"free draw", 10, [&] { Ask(LotteryFreeDraw.Asks, 1u); }},
        {"chests behind the gates", 2,
         [&] {
             Ask(PACKETID_C2S_Jorvane_Blast_Cliffs, 1u);
             Ask(PACKETID_C2S_Jorvane_Blast_Double, 1u);
         }},
        {"special jade for silver", 20, [&] { Ask(Jade_C2S_Level_Up_Req, 0); }},
        {"arena's fights for gold", 5, [&] { Ask(PACKETID_CS_Arena_AddOrder_Req); }},
    };
    // Sent before the first snapshot, so what the purchase itself changes isn't counted as a
    // taking.
    Ask(SevrinBuy.Asks, 1u); // for a month
    for (const auto& [feature, times, take] : features)
        for (const char* day : {"today", "tomorrow"}) {
            int taken = 0;
            // Tries once more than is allowed. With three times, the fourth try has to change
            // nothing, which ends the loop with taken at 3; if it pays, taken becomes 4 and the
            // check fails. A feature that stops early leaves a smaller number, and one without a
            // limit can't loop forever.
            for (; taken <= times; ++taken) {
                const QByteArray before = Has();
                take();
                if (Has() == before) break;
            }
            EXPECT_EQ(taken, times) << feature << ", " << day;
            // The clock isn't turned back between features. Nineteen rows of two days each move it
            // 38 days, and what earlier rows have brought stays with her.
            World::Here().SkipDays(1);
        }
}

TEST_F(DailyTest, ABrokenStreakPaysWhatItHasBrought) {
    // Signs for the day that the simulated clock shows at the moment of the call, and returns the
    // silver it has brought.
    const auto sign = [&] {
        const quint64 silver = Ana().Amount(BASEINFOINDEX_SilverCoin);
        Ask(PACKETID_CS_Sign_Commit, quint32(World::Here().Today().day()));
        return Ana().Amount(BASEINFOINDEX_SilverCoin) - silver;
    };
    const quint64 usual = sign();
    World::Here().SkipDays(1);
    EXPECT_EQ(sign(), usual);
    World::Here().SkipDays(2);
    // She signed on two days in a row and then missed one, so the broken streak pays 500 for its
    // first day and 1000 for its second, doubled to 3000, on top of the usual silver.
    EXPECT_EQ(sign(), usual + 2 * (500 + 1000)); // VIPs get it twice
    World::Here().SkipDays(2);
    // The signature after the gap began a new streak of one day. Missing another day pays for that
    // one alone: 2 * 500 = 1000.
    EXPECT_EQ(sign(), usual + 2 * 500);
}

TEST_F(DailyTest, TurnsOfTheWheelThatSheHasWonWaitForHer) {
    Ask(SevrinBuy.Asks, 1u); // with it her heroes fight alone
    Ask(Rebirth::AutoFight.Asks, 1u);
    World::Here().SkipDays(1);
    // Reads the saved state afresh at each call, so the same function serves before and after the
    // turn.
    const auto turns = [] { return Ana().All()[u"States"][u"RebirthRealm"][u"Content"][u"Day"][u"Turns"].ToInt(); };
    // Read after midnight and before the wheel is turned, so it shows what the heroes' fights of
    // the day before have left her.
    const int won = turns();
    Ask(Rebirth::Turn.Asks);
    EXPECT_GT(won, 0);
    EXPECT_EQ(turns(), won - 1);
}

TEST_F(DailyTest, TheGrowthRoadWaitsForTheLevel) {
    constexpr quint32 LightAStar = 10; // from level 20 on
    Ana().Heros[0].Hero.Level = 7;
    // The deed is recorded while she is still at level 7. The later claim at level 20 succeeds
    // without repeating it, so the level holds back the reward and not the progress.
    Did(Ana(), DEED_Stars);
    const quint64 silver = Ana().Amount(BASEINFOINDEX_SilverCoin);
    Ask(PACKETID_CS_KestorRoad_GetRewardReq, LightAStar, 0u);
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_SilverCoin), silver);
    Ana().Heros[0].Hero.Level = 20;
    Ask(PACKETID_CS_KestorRoad_GetRewardReq, LightAStar, 0u);
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_SilverCoin), silver + 2000);
}

TEST_F(DailyTest, TheGrowthRoadHasNoBeginnersTasksAndBoxesForAVeteran) {
    Ana().Heros[0].Hero.Level = 120;
    Did(Ana(), DEED_Stage, 40);
    const quint64 silver = Ana().Amount(BASEINFOINDEX_SilverCoin), gold = Ana().Amount(BASEINFOINDEX_Gold);
    Ask(PACKETID_CS_KestorRoad_GetRewardReq, 1u, 0u);
    Ask(PACKETID_CS_KestorRoad_BuyReq, 1001u, qint8(0));
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_SilverCoin), silver);
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Gold), gold);
    // Shows that the road isn't closed to her as a whole: with the same 40 stages behind her, task
    // 13 still pays where task 1 and the box did nothing.
    Ask(PACKETID_CS_KestorRoad_GetRewardReq, 13u, 0u);
    EXPECT_GT(Ana().Amount(BASEINFOINDEX_SilverCoin), silver);
}

TEST_F(DailyTest, PartOfTheGoldComesBackByMail) {
    const quint64 gold = Ana().Amount(BASEINFOINDEX_Gold);
    Recharge(Ana(), 1000);
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Gold), gold + 1000);
    // The first two letters bring no gold, so taking the three together adds just the returned
    // tenth: 1000 bought gives 100 by mail, 1100 in sum.
    Ask(MailTake.Asks, TMailKeys{{UInt64(1), UInt64(2), UInt64(3)}}); // two letters are there from the beginning
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Gold), gold + 1100);
}

TEST_F(DailyTest, TheTavernsGamesAreWonByChance) {
    QSet<quint64> won;
    // A fixed seed makes the five games come out the same in each run, so the check on their
    // variety can't fail by bad luck.
    Random::Seed(1);
    for (int i = 0; i < 5; ++i) {
        const quint64 before = Ana().Amount(BASEINFOINDEX_BlueSoul);
        Ask(PACKETID_CS_TavernMoraReq, TTavernGameRequest{.Mode = 2, .Room = 1});
        won += Ana().Amount(BASEINFOINDEX_BlueSoul) - before;
    }
    // More than two different gains in five games means at least three outcomes.
    EXPECT_GT(won.size(), 2);
}

TEST_F(DailyTest, AGuestOfTheTavernPlaysOnceForEachPayment) {
    const auto play = [&](quint32 guest) {
        // Adds both currencies, so a win counts whichever of the two it is paid in.
        const auto has = [] { return Ana().Amount(BASEINFOINDEX_SilverCoin) + Ana().Amount(BASEINFOINDEX_BlueSoul); };
        const quint64 before = has();
        Ask(PACKETID_CS_TavernNormalMoraReq, guest);
        return has() > before;
    };
    EXPECT_FALSE(play(1)) << "for nothing";
    // This is the payment: it gives one game with each guest, so guest 1 plays now and guest 3 is
    // still owed a game at the end.
    Ask(PACKETID_CS_TavernMoraReq, TTavernGameRequest{.Mode = 0, .Room = 1});
    EXPECT_TRUE(play(1));
    // Her state is taken before the world begins again and given back afterwards. Who has already
    // played must therefore be part of that state, or guest 1 would play twice for one payment.
    const Value kept = Ana().All();
    World::Here().Begin();
    Ana().Remember(kept);
    EXPECT_FALSE(play(1));
    EXPECT_TRUE(play(3)) << "who hadn't played yet";
}

TEST_F(DailyTest, NobodyComesForAContractThatSheHasnt) {
    const auto had = Ana().Heros.size();
    // Besides the ordinary quantity, zero and a negative one are asked for, so that neither slips
    // past the check of what the bag holds.
    for (const qint16 quantity : {0, 1, -1}) Ask(BagUse.Asks, TUseApplianceRequest{1, 14100044, quantity});
    EXPECT_EQ(Ana().Heros.size(), had);
}

TEST_F(DailyTest, SheIsThereAgainInTheTownThatSheLeft) {
    for (const quint32 town : {CONST_MainScene::TOWNID_Second, 5u}) Ask(PACKETID_CS_LOBBY_Enter_Town, town);
    // The request for town 5 came last, yet the town before it is the one that is kept.
    EXPECT_EQ(Ana().Character.TownID, CONST_MainScene::TOWNID_Second);
}

TEST_F(DailyTest, OnlyTimeOnlineCountsAndNoneIsLost) {
    // Kept before she leaves, because Enter needs the connection again to bring her back.
    GamePlayer* const connection = Ana().Connection;
    const auto gifts = [&] {
        Ask(OnLineLiBaoGet.Asks);
        // Next is the number of the gift that comes next and starts at 1, so one less is how many
        // she has taken.
        return Ana().All()[u"States"][u"OnlineGift"][u"Content"][u"Next"].ToInt() - 1;
    };
    Ana().CountTime();
    World::Here().Skip(40); // of a minute
    World::Here().Leave(Ana());
    // An hour away must add nothing. The 40 seconds before it are still short of the first gift,
    // and the 20 after it complete a minute; had the hour counted, the first check would fail, and
    // had the 40 been lost, the second would.
    World::Here().Skip(HOUR);
    World::Here().Enter(Ana(), *connection);
    EXPECT_EQ(gifts(), 0);
    World::Here().Skip(20);
    EXPECT_EQ(gifts(), 1);
}

TEST_F(DailyTest, WhoCantTrainYetGetsOtherTasks) {
    constexpr quint32 TRAIN = 2;
    const auto earns = [&](quint32 level) {
        Ana().Heros[0].Hero.Level = level;
        // Drops the tasks she was given before, so that they are chosen anew for the level set
        // just above. In the other order the old level would still decide.
        Ana().Forget(u"DailyTasks"_s);
        const quint64 before = Ana().Amount(BASEINFOINDEX_Soul);
        for (const quint8 action : {TDailytask::ACTION_Accept, TDailytask::ACTION_Instant})
            Ask(PACKETID_CS_DailyTask_TaskReq, TDailyTaskRequest{.Task = TRAIN, .Action = action});
        return Ana().Amount(BASEINFOINDEX_Soul) > before;
    };
    // The boundary lies between these two levels: at 22 the training task isn't there to accept
    // and pays nothing, at 23 it does.
    EXPECT_FALSE(earns(22));
    EXPECT_TRUE(earns(23));
}

TEST_F(DailyTest, ATaskThatIsDoneWaitsOvernight) {
    constexpr quint32 ROUND = 1; // three stages
    const auto ask = [](quint8 action) { return TDailyTaskRequest{.Task = ROUND, .Action = action}; };
    Ask(PACKETID_CS_DailyTask_TaskReq, ask(TDailytask::ACTION_Accept));
    Did(Ana(), DEED_Stage, 3);
    World::Here().SkipDays(1);
    Ana().LiveOn();
    // Read after the night has passed, so that the certificates counted come from finishing the
    // task and not from the change of day.
    const quint64 before = Ana().Amount(BASEINFOINDEX_GiftCertificate);
    Ask(PACKETID_CS_DailyTask_TaskReq, ask(TDailytask::ACTION_Finish));
    EXPECT_GT(Ana().Amount(BASEINFOINDEX_GiftCertificate), before);
}

TEST_F(DailyTest, ASweptCampGivesWhatItHasAndCountsForItsQuest) {
    constexpr quint32 CAVE = 15130001, QUEST = 16100027, DROP = 14100101;
    // Marks the quest as accepted directly, without the requests that lead to it, so the sweep
    // alone has to complete it.
    Ana().Progress.Accepted += QUEST;
    const quint32 before = Ana().Items.Count(DROP);
    Ask(PACKETID_CS_LOBBY_WorldMap_AutoBattleFB, CAVE);
    EXPECT_GT(Ana().Items.Count(DROP), before);
    EXPECT_TRUE(Ana().Progress.IsDone(QUEST));
}

TEST_F(DailyTest, WhatWasWonInTheCampWaitsOvernight) {
    const auto silver = [] { return Ana().Amount(BASEINFOINDEX_SilverCoin); };
    BringFriends();
    Ana().Heros[0].Hero.Level = 120;
    for (const char* round : {"won the day before", "fought anew"}) {
        Ask(ChallengeCampFight.Asks, 1u);
        // Compares the text and not the pointers, thanks to the Latin-1 literal. The night passes
        // in the first round only, between fight and reward; the second round claims on the day of
        // its fight.
        if (round == "won the day before"_L1) World::Here().SkipDays(1);
        Ana().LiveOn();
        const quint64 before = silver(); // also with what a week's end has brought
        Ask(ChallengeCampReward.Asks, 1u);
        EXPECT_EQ(silver(), before + 3000) << round;
        // A second claim for the same fight must add nothing, so the sum stays at 3000.
        Ask(ChallengeCampReward.Asks, 1u);
        EXPECT_EQ(silver(), before + 3000) << round;
    }
}

TEST_F(DailyTest, WhoIsStrandedInTheMazeGoesOnWithTheStepsOfTheNextDay) {
    const auto steps = [] {
        return Ana().All()[u"States"_s][u"LostShenQi"_s][u"Content"_s][u"XingDongDianShu"_s].ToUInt();
    };
    // Lives outside walk, so that the next walk goes on from the cell where the last one ended.
    quint32 x = 0;
    // Walks to and fro between two neighbouring cells until no more than the given steps are left,
    // dealing with what she meets after each move. A hundred rounds at most keep a refused move
    // from looping forever. The closing Info request is what gives her the new day's steps once
    // the old ones are used up.
    const auto walk = [&](quint32 left) {
        for (int i = 0; steps() > left && i < 100; ++i) {
            Ask(Maze::Move.Asks, TMazeCell{x = 1 - x, 0});
            Ask(Maze::Deal.Asks, quint32(CHOICE_Take));
        }
        Ask(Maze::Info.Asks);
    };
    Random::Seed(1);
    Ask(Maze::Start.Asks);
    const quint32 first = steps();
    // With 3 steps left at midnight she first uses those up and then gets a full day's worth; with
    // 0 she gets it at once. Walking that down to 0 a second time brings no more on the same day.
    for (const quint32 atMidnight : {3, 0}) {
        walk(atMidnight);
        ASSERT_EQ(steps(), atMidnight);
        World::Here().SkipDays(1);
        walk(0);
        EXPECT_EQ(steps(), first) << atMidnight;
        walk(0);
        EXPECT_EQ(steps(), 0) << "once a day";
    }
}

TEST_F(DailyTest, TheFairiesWaitAnewEachDayAlsoForWhoIsntGrownEnoughForTheLastOne) {
    BringFriends();
    Ana().Heros[0].Hero.Level = 34; // enough for the first
    for (const char* day : {"today", "tomorrow"}) {
        const quint32 before = Ana().Items.Count(14110004);
        Ask(SixFairy::Combat.Asks);
        Ask(SixFairy::Collect.Asks);
        EXPECT_GT(Ana().Items.Count(14110004), before) << day;
        World::Here().SkipDays(1);
    }
}

TEST_F(DailyTest, TheGuildThatWinsTheWarHasAPrizeInItsDepotOnceADay) {
    // She has to be out of her present guild before she can found one.
    Ask(PACKETID_CS_Organization_QuitGuildReq);
    Ask(PACKETID_CS_Organization_CreateGulidReq, u"Alta"_s);
    const quint32 guild = TGuildMember::Of(Ana()).Guild;
    // Refers to the depot's own list, so the sizes and quantities below show what PrizeInDepot has
    // just put there.
    const auto& entries = Guilds()[guild].Depot.Entries;
    for (const quint32 day : {1, 2}) {
        EXPECT_FALSE(PrizeInDepot(guild, Now()).isEmpty());
        // One second later is still the same day, so nothing more is given.
        EXPECT_TRUE(PrizeInDepot(guild, Now() + 1).isEmpty());
        ASSERT_EQ(entries.size(), 2);
        // The prize is added to the entry that is there: 5 on the first day, 10 on the second,
        // while the depot keeps its two entries.
        EXPECT_EQ(entries[0].Quantity, 5 * day);
        World::Here().SkipDays(1);
    }
    Ask(PACKETID_CS_Organization_DismissGuildReq);
    Ask(PACKETID_CS_Organization_CreateGulidReq, u"Alta"_s);
    EXPECT_NE(TGuildMember::Of(Ana()).Guild, guild) << "what it has won isn't the next one's";
}

TEST_F(DailyTest, WhoAsksOrJoinsAGuildAsksNoOther) {
    Hurry(u"Guild"_s);
    TGuild &own = Guilds()[TGuildMember::Of(Ana()).Guild], &other = Guilds()[1];
    const quint32 strongest = InventedNumber(u"Mestra Kiyo"_s);
    // Already waiting at another guild, she mustn't turn up among the three who ask to join Ana's.
    other.Applicants = {Member(Acquaintance(Ana(), strongest))};
    EXPECT_TRUE(WaitUntil([&] { return own.Applicants.size() == 3; }));
    EXPECT_FALSE(std::ranges::count(own.Applicants, strongest, &TBaseOrganizationMember::Identifier1));
    // The same three now wait at both guilds. Accepting one of them here must take him off the
    // other list as well, which leaves two there.
    other.Applicants = own.Applicants; // as older saves have it
    TOrgConfirm accepts;
    accepts.Accept = true;
    accepts.Keys.emplaceBack().Identifier1 = own.Applicants[0].Identifier1;
    Ask(PACKETID_CS_Organization_ConfirmApplyJoinGuildReq, accepts);
    EXPECT_EQ(other.Applicants.size(), 2);
    EXPECT_EQ(own.Members.last().TotalContribution, 0) << "he has given nothing yet";
}

TEST_F(DailyTest, WhomAGuildRefusesLeavesItAloneForADay) {
    Hurry(u"Guild"_s);
    // Waits for three applicants, refuses them together and returns their numbers. The numbers are
    // collected before the request, because applicants refers to the guild's own list, which the
    // answer empties.
    const auto refuse = [&] { // all who have come
        const auto& applicants = Guilds()[TGuildMember::Of(Ana()).Guild].Applicants;
        EXPECT_TRUE(WaitUntil([&] { return applicants.size() == 3; }));
        TOrgConfirm refusal;
        QSet<quint32> refused;
        for (const auto& one : applicants) {
            refusal.Keys.emplaceBack().Identifier1 = one.Identifier1;
            refused += one.Identifier1;
        }
        Ask(PACKETID_CS_Organization_ConfirmApplyJoinGuildReq, refusal);
        return refused;
    };
    refuse(); // who waited before
    // These come after the first refusal. The next three must all be others, and once two days
    // have passed some of these may ask again.
    const auto first = refuse();
    EXPECT_FALSE(refuse().intersects(first));
    World::Here().SkipDays(2);
    EXPECT_TRUE(refuse().intersects(first));
}

TEST_F(DailyTest, AnEventOpensAgainAlsoForWhoHasLeft) {
    constexpr quint32 WAR = CONST_ORGANIZATION::TYPE_ORGACTIVITY_BRINDELBATTLE;
    Schedule::Of(Ana()).End(Ana(), WAR);
    EXPECT_EQ(Schedule::Of(Ana()).Status(WAR), CONST_ORGANIZATION::STATUS_ORGACTIVITY_End);
    // Without a connection she counts as away, so the event has to open again through the passing
    // of time alone, not through a request of hers.
    Ana().Connection = nullptr;
    World::Here().Skip(MINUTE);
    EXPECT_EQ(Schedule::Of(Ana()).Status(WAR), CONST_ORGANIZATION::STATUS_ORGACTIVITY_SignUp);
}

TEST_F(DailyTest, TheArenasRivalsComeBackOvernight) {
    const quint32 last = ArenaPlace(Ana());
    for (int days = 0; days < 3; ++days) World::Here().SkipDays(1);
    EXPECT_EQ(ArenaPlace(Ana()), last) << "nobody falls behind where he began";
    BringFriends();
    for (int fights = 0; fights < 9; ++fights) {
        World::Here().Skip(2 * MINUTE);
        Ask(PACKETID_CS_Arena_Fight_Req, 0u, 0u, ArenaPlace(Ana()) - 1);
    }
    const quint32 place = ArenaPlace(Ana());
    // She must have climbed at least five places. Otherwise the rule that nobody falls behind
    // where he began could by itself explain the small fall that is checked below.
    ASSERT_LT(place, last - 4);
    World::Here().SkipDays(9);
    Ana().LiveOn();
    EXPECT_GT(ArenaPlace(Ana()), place);
    // Nine days away cost her between one and four places, not a share for each day.
    EXPECT_LT(ArenaPlace(Ana()), place + 5) << "however long she was away";
}

TEST_F(DailyTest, WhoIsFarAheadFindsAMatchInTheArenaTheNextDay) {
    BringFriends();
    int fights = 0;
    const auto climb = [&] {
        for (fights = 0; ArenaPlace(Ana()) > 1 && fights < 10; ++fights) {
            World::Here().Skip(2 * MINUTE);
            // Challenges the rival five places ahead: from 20 that is 15. The lower limit of 6
            // makes the target 1 for places up to 6 and keeps the unsigned subtraction from going
            // below zero.
            Ask(PACKETID_CS_Arena_Fight_Req, 0u, 0u, std::max(6u, ArenaPlace(Ana())) - 5);
        }
    };
    climb();
    World::Here().SkipDays(1);
    bool comesThrough = false, isStopped = false;
    for (int day = 0; day < 30; ++day) {
        climb();
        comesThrough |= ArenaPlace(Ana()) == 1;
        // From place 21, four won fights lead to the top: 21, 16, 11, 6, 1. More than four are
        // taken as a sign that somebody stopped her. Over thirty days both outcomes have to occur.
        isStopped |= fights > 4;
        // Remembered before midnight, because the night moves her back to 21 or further while the
        // reward is still reckoned from this place.
        const quint32 place = ArenaPlace(Ana());
        World::Here().SkipDays(1);
        EXPECT_GE(ArenaPlace(Ana()), 21u);
        const quint64 prestige = Ana().Amount(BASEINFOINDEX_Prestige);
        Ask(PACKETID_CS_Arena_GetReward_Req);
        EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Prestige), prestige + ArenaPrestige(place)) << "of the evening before";
    }
    EXPECT_TRUE(comesThrough && isStopped);
}

TEST_F(DailyTest, TheBossesOfTheLowCityGiveSoulsForTheStarsEachDay) {
    for (const auto& [hero, place] : {std::pair(12100001u, 2), {12100002u, 6}}) Ana().Join(hero, 120, place);
    const auto souls = [] { return Ana().Character.AwakenGeneralsSoul; };
    // A fight may be lost, so she tries up to twenty times and stops at the first win, which
    // brings five souls.
    for (int i = 0; i < 20 && souls() == 0; ++i) Ask(Undertown::FightBoss.Asks);
    EXPECT_EQ(souls(), 5);
    Ask(Undertown::Sweep.Asks);
    World::Here().SkipDays(1);
    Ask(Undertown::SweepRecord.Asks);
    EXPECT_EQ(souls(), 5) << "there was nobody left to sweep";
    // Each pass starts a sweep on one day and collects it on the next: 5 becomes 10, then 10
    // becomes 15. The second sweep begins on the day the first one was collected, so that day's
    // bosses must still be there.
    for (const quint32 had : {5, 10}) {
        Ask(Undertown::Sweep.Asks);
        World::Here().SkipDays(1); // it ends after midnight, and takes nothing from the new day
        Ask(Undertown::SweepRecord.Asks);
        EXPECT_EQ(souls(), had + 5);
    }
}

TEST_F(DailyTest, ASweepEndsWithTheVitality) {
    const TAutoBattleRequest request{15120001, 5};
    Ana().Set(BASEINFOINDEX_MilitaryOrders, 17); // enough for three
    Ask(PACKETID_CS_LOBBY_WorldMap_AutoBattle, request);
    // The vitality sinks after the sweep has begun. At 5 a round, 7 pays for one and leaves 2, so
    // the hurried sweep must end there although more rounds were planned.
    Ana().Set(BASEINFOINDEX_MilitaryOrders, 7);
    constexpr quint32 ORE = 14100101;
    const quint32 before = Ana().Items.Count(ORE);
    Ask(PACKETID_CS_LOBBY_WorldMap_GoldFastAutoBattle);
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_MilitaryOrders), 2);
    EXPECT_EQ(Ana().Items.Count(ORE), before + 2) << "as from its two groups";
    // Read after the first hurrying, so its price isn't part of the comparison. The 2 left can't
    // pay for a round, so neither request below may cost gold.
    const quint64 gold = Ana().Amount(BASEINFOINDEX_Gold);
    Ask(PACKETID_CS_LOBBY_WorldMap_AutoBattle, request);
    Ask(PACKETID_CS_LOBBY_WorldMap_GoldFastAutoBattle);
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Gold), gold) << "there is nothing to hurry";
}

TEST_F(DailyTest, ACampIsResetOnceItHasBegun) {
    const auto gold = [&] { return Ana().Amount(BASEINFOINDEX_Gold); };
    const quint64 had = gold();
    const quint32 city = 15110001;
    Ask(PACKETID_CS_LOBBY_WorldMap_ResetFB, city);
    EXPECT_EQ(gold(), had);
    Ask(PACKETID_CS_Enter_Hurdle, TEnterHurdleRequest{CONST_BATTLE::BattleType_Camp, 15130001});
    // The first reset costs 20 and leaves the camp as if it hadn't begun, so the second finds
    // nothing to reset and is free.
    for (int i = 0; i < 2; ++i) Ask(PACKETID_CS_LOBBY_WorldMap_ResetFB, city);
    EXPECT_EQ(gold(), had - 20);
}

TEST_F(DailyTest, AFieldPaysOnlyUntilSomebodyTakesIt) {
    // The bound comes to 2160 points, and a holding of a whole week has to stay below it.
    constexpr qint32 free = 2, most = 6 * 6 * 60; // points in six hours
    const auto kept = [](Player& player, const QString& what) {
        return qint32(player.All()[u"States"_s][u"SummonBattle"_s][u"Content"_s][what].ToInt());
    };
    const auto look = [&] { Ask(SummonBattleField.Asks, 1); };
    Ask(SummonBattleOccupy.Asks, TSummonBattleOccupy{0, 1, free});
    const qint32 field = kept(Ana(), u"Mine"_s), points = kept(Ana(), u"Points"_s);
    // The request counts fields from 1 and the state from 0, so field 2 is kept as 1. No field is
    // -1, since 0 is a real one.
    ASSERT_EQ(field, free - 1);
    Ana().Remember(Ana().All()); // the servers are off meanwhile
    World::Here().SkipWeek();
    look();
    EXPECT_EQ(kept(Ana(), u"Mine"_s), -1);
    const qint32 gained = kept(Ana(), u"Points"_s) - points;
    EXPECT_GT(gained, 0);
    EXPECT_LT(gained, most);

    Player& rui = World::Here().Named(u"rui"_s);
    rui.Join(11100001, 20, 1);
    rui.Character.Identifier1 = World::Here().NewNumber();
    // Writes a holding that began at the given time into rui's saved state, in place of everything
    // in States. Points are left out, so what is read there afterwards was earned from this
    // holding alone.
    const auto holds = [&](quint32 since) {
        const Value state = Value::Entries{{u"Mine"_s, field}, {u"Since"_s, since}, {u"Attacked"_s, since}};
        Value all = rui.All();
        all.Set(u"States"_s, Value::Entries{{u"SummonBattle"_s, Value::Entries{{u"Content"_s, state}}}});
        rui.Remember(all);
    };
    holds(Now() - WEEK);
    look(); // she sees whether he still has it
    EXPECT_EQ(kept(rui, u"Mine"_s), -1);
    EXPECT_LT(kept(rui, u"Points"_s), most);
    // Five minutes is recent enough for him to hold the field still, so she has to take it from
    // him by his number. He loses it and is paid for those minutes.
    holds(Now() - 5 * MINUTE);
    Ask(SummonBattleOccupy.Asks, TSummonBattleOccupy{qint32(rui.Character.Identifier1), 1, free});
    EXPECT_EQ(std::pair(kept(Ana(), u"Mine"_s), kept(rui, u"Mine"_s)), std::pair(field, -1));
    EXPECT_GT(kept(rui, u"Points"_s), 0);
}

TEST_F(DailyTest, AMasterPaysOnlyWhoMeetsHisConditions) {
    constexpr quint32 master = 1; // nobody may fall
    // Fights the master and then reads from her saved state whether the first battle of the first
    // venue is marked as passed.
    const auto passes = [&] {
        Ask(MasterRoadCommon.Asks, TMasterRoadRequest{REQ_TYPE_FIGHT, {master}});
        const Value road = Ana().All()[u"States"_s][u"MasterRoad"_s][u"Content"_s];
        return road[u"Venues"_s][0][u"Battles"_s][0][u"Status"_s].ToInt() == MASTERROAD_Open;
    };
    Ana().Heros[0].Hero.FightPosition = 6;
    // A level 1 hero stands in front and falls, which breaks the condition even if the fight is
    // won. Cutting the list back to one hero below removes him again.
    Ana().Join(12100001, 1, 1); // in front of her
    EXPECT_FALSE(passes());
    Ana().Heros.resize(1);
    EXPECT_TRUE(passes());

    for (const TCells& battle : TableRows(u"MasterRoadBattle"_s)) { // what is said is what counts
        // Gathers the limits that count in this battle, in table order. They are compared with the
        // described conditions one by one, so both tables must list them in the same order and
        // number; the size is asserted first, as limits[i] relies on it.
        QStringList limits;
        for (const TCells& asked : TableRows(u"MasterRoadCondition"_s))
            if (asked[u"Battle"_s] == battle[u"Id"_s]) limits += asked[u"Turns"_s];
        const auto words = EntriesOf(battle[u"battleCondition"_s]);
        ASSERT_EQ(words.size(), limits.size());
        for (qsizetype i = 0; i < words.size(); ++i) EXPECT_TRUE(words[i].ToText().contains(limits[i]));
    }
}

TEST_F(DailyTest, TheFirstAlienIsWorthTheWhileOfWhoHasOutgrownIt) {
    const auto experience = [] { return Ana().Heros[0].Hero.Experience.ToNumber(); };
    BringFriends();
    Ana().Heros[0].Hero.Level = 90;
    const double before = experience();
    Ask(Aliens::Fight.Asks, 1);
    // At least two hundredths of what level 90 needs for the next one; the 1 taken off leaves room
    // for rounding.
    EXPECT_GE(experience() - before, 0.02 * TableCells(u"HeroExp"_s)[90][u"NeedExp"_s].toInt() - 1);
}
} // namespace
