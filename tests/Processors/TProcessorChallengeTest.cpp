/*
 * Plays the challenge window, and the reward and formation windows opened from it, against a
 * scripted server and a server time set to NOW. The fixture opens the window and takes its first
 * request for the event's data, which a test answers through Inform when it needs an event.
 * Fights, purchases and rewards share one request and one reply packet and differ by their Type,
 * so TakeWish and Reply serve all three. Follow turns the clicks to a window that has just opened.
 */
#include "Processors/Game/Lobby/Trials/Challenge/TProcessorChallenge.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/NinjaHostel/TNinjaHostelData.h"
#include "Processors/Game/Lobby/Heroes/NinjaHostel/NinjaHostelPackets.h"
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TacticalDeploymentPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_CHALLENGE.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 NOW = 1'000'000;

struct TProcessorChallengeTest : Lobby {
    TProcessorChallengeTest() {
        STimingCore->SetServerTime(NOW);
        Parameters->CoerceProperties(nullptr, Root);
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        Parameters->OnReturnMainScene = [this](auto*) { ++Closed; };
        AddRow<TBaseHero>(5)->Name = u"Renji"_s;
        AddRow<TBaseHero>(6)->Name = u"Taro"_s;
        Plate = Open<TProcessorChallenge>(u"-Challenge"_s);
        TheServer.Take(PACKETID_CS_Challenge_LoadInfoReq);
    }
    // The 0 is the error code, in the same place as the 561 that closes the event in the last
    // test. Run comes before the test looks at the buttons.
    void Inform(const TChallengeInfo& info) {
        TheServer.Answer(*Plate, PACKETID_SC_Challenge_LoadInfoRet, 0, info);
        Run();
    }
    void Reply(const TChallengeReply& reply) { TheServer.Answer(*Plate, PACKETID_SC_Challenge_CommonRet, 0, reply); }
    TChallengeWish TakeWish() { return TheServer.Take<TChallengeWish>(PACKETID_CS_Challenge_CommonReq); }
    void Fight() {
        Click(u"BTN_Fight"_s);
        Agree();
    }
    // An event that began 9 seconds before NOW and ends 99 after it, with 2 of 3 attempts left, so
    // a fight is allowed.
    static TChallengeInfo Running() {
        return {.BeginTime = qint32(NOW - 9), .EndTime = qint32(NOW + 99), .ChallengeMax = 3, .CurCount = 2};
    }
    Ref<TProcessorChallenge> Plate;
    int Battles = 0;
};

TEST_F(TProcessorChallengeTest, FightsNeedTimeAndAttempts) {
    // Begin and End are offsets from NOW, and a fight needs NOW to lie strictly between them.
    // Begin 0 counts as not yet begun and shows MC_TimeEnd; End 0 stops the fights without showing
    // it, which takes End -1. Attempts can be added only when none is left and some are still for
    // sale.
    struct {
        qint32 Begin, End, Left, ToBuy;
        bool Fight, Add, TimeEnd;
    } const cases[] = {{-1, 9, 1, 5, true, false, false},  {-1, 9, 0, 5, false, true, false},
                       {-1, 9, 0, 0, false, false, false}, {0, 9, 1, 5, false, false, true},
                       {-1, 0, 1, 5, false, false, false}, {-9, -1, 1, 5, false, false, true}};
    for (const auto& [begin, end, left, toBuy, fight, add, timeEnd] : cases) {
        SCOPED_TRACE(testing::Message() << begin << " " << end << " " << left << " " << toBuy);
        STimingCore->SetServerTime(NOW);
        Plate->Mount(); // which asks
        Inform({.BeginTime = qint32(NOW) + begin, .EndTime = qint32(NOW) + end, .CurCount = left, .LimitCount = toBuy});
        EXPECT_EQ(Part(u"BTN_Fight"_s).ButtonMode(), fight);
        EXPECT_EQ(Part(u"BTN_Add"_s).ButtonMode(), add);
        EXPECT_EQ(Part(u"MC_TimeEnd"_s).Visible(), timeEnd);
    }
}

TEST_F(TProcessorChallengeTest, AFightBeginsUnlessHeroesAreRefused) {
    AddRow<TSystemLanguage>(STRING_CHALLENGE::STRING_005)->Desc = u"Fora: %0"_s;
    Inform(Running());
    Fight();
    EXPECT_EQ(TakeWish().Type, TChallengeWish::REQ_TYPE_FIGHT);
    Fight(); // while that one is on its way
    EXPECT_TRUE(TheServer.Silent());
    Reply({.Type = TChallengeWish::REQ_TYPE_FIGHT, .Refused = {5, 6}});
    EXPECT_EQ(TakeTold(), u"~Fora: Renji, Taro"_s);
    EXPECT_EQ(Battles, 0);

    Fight();
    TakeWish();
    // An unanswered request holds back the next one until this time has passed; without the wait
    // the second click would send nothing, as above.
    Clock::Advance(TQuestions::TIME_Longest); // the answer is lost
    Fight();
    TakeWish();
    Reply({.Type = TChallengeWish::REQ_TYPE_FIGHT});
    EXPECT_EQ(Battles, 1);
    // Once the battle has begun, the window asks for the event anew.
    TheServer.Take(PACKETID_CS_Challenge_LoadInfoReq);
}

TEST_F(TProcessorChallengeTest, BuysFightsForGoldAlone) {
    // Gift certificates don't count: with 99 of them and no gold, a fight for 20 still leads to
    // the recharge window.
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_GiftCertificate, 99);
    TChallengeInfo info = Running();
    info.CurCount = 0;
    info.LimitCount = 1;
    info.CurPrice = 20;
    Inform(info);
    Click(u"BTN_Add"_s);
    Agree();
    EXPECT_TRUE(CloseRecharge());
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 20);
    Click(u"BTN_Add"_s);
    Agree();
    EXPECT_EQ(TakeWish().Type, TChallengeWish::REQ_TYPE_BUY_FIGHT_COUNT);
    Reply({.Type = TChallengeWish::REQ_TYPE_BUY_FIGHT_COUNT, .ChallengeMax = 4, .CurCount = 1});
    EXPECT_EQ(Text(u"TF_Count"_s), u"1/4"_s);
    EXPECT_TRUE(Part(u"BTN_Fight"_s).ButtonMode());
}

TEST_F(TProcessorChallengeTest, ABoxGivesItsRewardOnce) {
    TChallengeInfo info = Running();
    info.TotalCount = 3;
    // The last number is how many fights a box needs: the 3 made so far open box 7 but not box 8,
    // which needs 4.
    info.DailyReward = {{7, 0, 3}, {8, 0, 4}};
    Inform(info);
    Click(u"BTN_DailyReward"_s);
    Follow<TUIDailyReward>();
    Click(u"MC_Box_1/BTN_Get"_s);
    EXPECT_TRUE(TheServer.Silent()); // it needs more fights
    Click(u"MC_Box_0/BTN_Get"_s);
    EXPECT_EQ(TakeWish().Values, QList<quint32>{7});
    Reply({.Type = TChallengeWish::REQ_TYPE_GER_DAILY_REWARD,
           .Identify = 7,
           .Rewards = {{0, 0, 500}, {0, 1, 9}},
           .Point = 5});
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_BASEACTIVITY::FORMAT_GET_SUCCESSED + u"Prata*500\nOuro*9\n"_s);
    EXPECT_FALSE(Part(u"MC_Box_0/BTN_Get"_s).Visible());
    // Follow had turned the lookups to the reward window, but TF_Point belongs to the challenge
    // window.
    Module = Plate;
    EXPECT_EQ(Text(u"TF_Point"_s), u"5"_s);
}

TEST_F(TProcessorChallengeTest, AHeroComesBackForThePriceOfHisQuality) {
    // Pairs of quality and price: hero 5 has quality 2 and costs 30, which the player lacks. Hero
    // 6 finds no pair, so he comes back without gold.
    AddRow<TConfigValue>(CONST_CONFIGVALUE::NinjaHostel_RecallCost)->Value = Value::FromJson(QByteArray("[[2,30]]"));
    FindRow<TBaseHero>(5)->Quality = 2;
    SLogicsCore->NinjaHostelData()->AddHeroBase(5, 10);
    SLogicsCore->NinjaHostelData()->AddHeroBase(6, 1); // his has none
    Click(u"BTN_TacticalDeployment"_s);
    Follow<TUIFormation>();
    Click(u"MC_Resting_0/BTN_TakeBack"_s);
    Agree();
    EXPECT_EQ(TakeTold(), u"~Ouro insuficiente"_s);
    Click(u"MC_Resting_1/BTN_TakeBack"_s);
    Agree();
    const auto request = TheServer.Take<TNinjaHostelRequest>(HostelMove.Asks);
    EXPECT_EQ(request.Hero, 6);
    EXPECT_EQ(request.Status, HOSTEL_Out);
}

TEST_F(TProcessorChallengeTest, AFigureIsClickedLikeItsPlace) {
    const auto hero = Create<THero>(5);
    // Positions count from one and the places on the stage from zero, so position 3 is MC_Place_2.
    hero->FightPosition = 3;
    SLogicsCore->Character()->Heros.Add(hero);
    Click(u"BTN_TacticalDeployment"_s);
    Follow<TUIFormation>();
    auto& figure = dynamic_cast<DisplayContainer&>(Part(u"MC_Place_2/MC_Figure"_s));
    figure.Graphics().BeginFill(Qt::red);
    figure.Graphics().DrawRect(-40, -80, 80, 80); // as large as he is
    Click(figure);
    EXPECT_TRUE(TheServer.Silent()); // now he is chosen
    Click(figure);
    // The second click sends the chosen hero to 0, which is none of the places, since the first of
    // them is position 1.
    EXPECT_EQ(TheServer.Take<TChangePosition>(PACKETID_CS_TacticalDeployment_ChangePositionReq).Place, 0);
}

TEST_F(TProcessorChallengeTest, LeavesWhenTheEventIsClosed) {
    TheServer.Answer(*Plate, PACKETID_SC_Challenge_LoadInfoRet, 561);
    EXPECT_EQ(TakeTold(), u"!Error Code: 561"_s);
    EXPECT_EQ(Closed, 1);
}
} // namespace
