/*
 * Checks when the arena window sends a fight request and when it must hold it back. A fight can
 * start at once, or only after the player has agreed to pay for the cooldown or for another
 * attempt and the server has confirmed it. The fixture opens the window and takes its entry
 * request, but the window is let in only when a test calls Enter with the state it needs.
 * Unmounting in the middle of such a chain must drop the fight that was waiting, and the later
 * tests cover the daily reward and a second mount.
 */
#include "Processors/Game/Lobby/Ladders/Arena/TProcessorArena.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorArenaTest : Lobby {
    TProcessorArenaTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
        Parameters->SetStatusType = [this](auto*, const auto& status) { Battle = status.BattleType; };
        Plate = Open<TProcessorArena>(u"-Arena"_s);
        TheServer.Take(PACKETID_CS_Enter_Arena);
        TheServer.Forget();
    }
    // The first argument counts fights already used, so 10 leaves none for the day. The second is
    // the server tick at which the cooldown ends, not a duration; 0 means that there is none.
    void Enter(quint8 fights, quint32 cooldown) {
        TArenaData data;
        data.BoxRanking = data.CurRanking = 57;
        data.FightTimes = fights;
        data.ColdDown = cooldown;
        // One opponent, 905 at rank 52, and one report, a loss of three places to Bia. The tests
        // read these values back from the fight request and from the report text.
        LetIn(*Plate, data, quint16(1), 0u, 905u, quint8(1), quint16(52), 1u, 0u, u"Ana"_s, 14u, quint16(1), u"Bia"_s,
              quint8(1), qint16(-3), 1000u, QString());
        TheServer.Forget();
    }
    struct TFight {
        quint32 Identifier0 = 0, Identifier1 = 0, Ranking = 0;
        // The order of the visits is the order in which the packet is read, so it has to match
        // what the window sends.
        void Fields(FieldVisitor& v) { v("Identifier0", Identifier0)("Identifier1", Identifier1)("Ranking", Ranking); }
    };
    Ref<TProcessorArena> Plate;
    quint32 Battle = 0;
};

TEST_F(TProcessorArenaTest, AFightThatHadToWaitBeginsOnceHeHasPaid) {
    Enter(0, STimingCore->GetServerTick() + 50);
    EXPECT_EQ(Text("mc_report/TF_Report_0"), u"Bia venceu você -3"_s);
    Click("fightHero_movie/mc_fightHero0/Btn_Fight");
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    TheServer.Take(PACKETID_CS_Arena_Faster_Req);
    TheServer.Answer(*Plate, PACKETID_SC_Arena_Faster_Ret, 0);
    // No second click is needed: the confirmed payment itself sends the fight that was held back.
    EXPECT_EQ(TheServer.Take<TFight>(PACKETID_CS_Arena_Fight_Req).Ranking, 52u);
    TheServer.Answer(*Plate, PACKETID_SC_Arena_FightOk, 0);
    EXPECT_EQ(Battle, quint32(CONST_BATTLE::BattleType_Arena));
}

TEST_F(TProcessorArenaTest, WhoIsRefusedAFightCanAskForAnother) {
    Enter(0, 0);
    // The second round fails at Take if a refusal leaves the window waiting for the first fight.
    for (int i = 0; i < 2; ++i) {
        Click("fightHero_movie/mc_fightHero0/Btn_Fight");
        TheServer.Take<TFight>(PACKETID_CS_Arena_Fight_Req);
        TheServer.Answer(*Plate, PACKETID_SC_Arena_Fight_Ret, 1);
    }
}

TEST_F(TProcessorArenaTest, WhoBuysLaterDoesntFight) {
    Enter(0, STimingCore->GetServerTick() + 50);
    Click("fightHero_movie/mc_fightHero0/Btn_Fight");
    Plate->Unmount(); // with the question
    Plate->Mount();
    Run();
    TheServer.Forget();
    // This payment is made for its own sake. If the fight from the unmounted question were still
    // remembered, the answer below would start it.
    Click("mc_own/Btn_Faster");
    Agree();
    TheServer.Take(PACKETID_CS_Arena_Faster_Req);
    TheServer.Answer(*Plate, PACKETID_SC_Arena_Faster_Ret, 0);
    EXPECT_TRUE(TheServer.Silent());

    // A fresh cooldown is needed, or the click would send the fight without asking.
    TheServer.Answer(*Plate, PACKETID_SC_Arena_ColdTime_Ret, STimingCore->GetServerTick() + 50);
    Click("fightHero_movie/mc_fightHero0/Btn_Fight");
    Agree();
    Plate->Unmount(); // before it is paid
    TheServer.Forget();
    TheServer.Answer(*Plate, PACKETID_SC_Arena_Faster_Ret, 0);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorArenaTest, FightsAreBoughtWhenTheDaysAreSpent) {
    Enter(10, 0);
    EXPECT_EQ(Text("mc_own/TF_Times"), u"0"_s);
    Click("fightHero_movie/mc_fightHero0/Btn_Fight");
    Agree();
    TheServer.Take(PACKETID_CS_Arena_AddOrder_Req);
    TheServer.Answer(*Plate, PACKETID_SC_Arena_AddOrder_Ret, 0);
    EXPECT_EQ(TheServer.Take<TFight>(PACKETID_CS_Arena_Fight_Req).Identifier1, 905u);
    Click("mc_own/Btn_AddOrder");
    Agree();
    Clock::Advance(TQuestions::TIME_Longest);
    TheServer.Answer(*Plate, PACKETID_SC_Arena_AddOrder_Ret, 0); // late, but paid for
    // Both purchases count: 0 left plus 1 plus 1 gives 2. The second answer comes after the
    // question's longest time and must still be added.
    EXPECT_EQ(Text("mc_own/TF_Times"), u"2"_s);
}

TEST_F(TProcessorArenaTest, TheRewardComesInTheEvening) {
    constexpr quint32 day = 24 * 60 * 60;
    const auto evening = quint32(Calendar::Of(2026, 12, 5, 21).Seconds());
    // One minute before 21:00 the reward can't be fetched yet.
    STimingCore->SetServerTime(evening - 60);
    Enter(0, 0);
    Click("mc_own/Btn_Reward");
    EXPECT_TRUE(TheServer.Silent());
    STimingCore->SetServerTime(evening);
    TArenaData data;
    data.BoxType = 1;
    EXPECT_FALSE(Part("fightHero_movie/TF_First").Visible());
    // The two zeros stand where Enter passes the counts of opponents and reports, so both lists
    // become empty.
    TheServer.Answer(*Plate, PACKETID_SC_Arena_Update, 0, data, quint16(0), quint16(0));
    Run();
    EXPECT_TRUE(Part("fightHero_movie/TF_First").Visible()) << "nobody is left to fight";
    // The clock stands exactly on the hour of the reward, so the countdown shows a full day.
    EXPECT_EQ(Text("mc_own/TF_Box"), TGameUtil::fomatTime_NoDay(day)); // the next one
    Click("mc_own/Btn_Reward");
    TheServer.Take(PACKETID_CS_Arena_GetReward_Req);
    // The coins must change before the answer arrives, because the message tells the gain and not
    // a number from the packet.
    SLogicsCore->Character()->CreditSilverCoin = UInt64(2240);
    TheServer.Answer(*Plate, PACKETID_SC_Arena_GetReward_Ret, 0);
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida! +2240 de prata"_s);
    Click("mc_own/Btn_Reward");
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorArenaTest, WhoWasLetInIsNotAskedAgain) {
    EXPECT_TRUE(Part("btn_back").Visible());
    EXPECT_FALSE(Part("mc_own").Visible()) << "until the answer comes";
    Enter(0, 0);
    EXPECT_TRUE(Part("mc_own").Visible());
    Plate->Unmount();
    Plate->Mount();
    // Only privilege requests may wait after the second mount; the loop takes nothing else, so a
    // repeated entry request would be noticed.
    Run();
    while (!TheServer.Silent()) TheServer.Take<quint32>(PACKETID_CS_Dark_Bright_Privilege);
    Click("mc_highFish/btn_showPanel");
    TheServer.Take(PACKETID_CS_Arena_BigFish_Req);
    // A result other than 0 brings no list, yet the panel must still close and give its button
    // back.
    TheServer.Answer(*Plate, PACKETID_SC_Arena_BigFish_Ret, 4);
    Click("mc_highFish/btn_hidePanel");
    EXPECT_TRUE(Part("mc_highFish/btn_showPanel").Visible());
}
} // namespace
