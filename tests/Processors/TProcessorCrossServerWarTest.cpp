/*
 * Tests the plate of the cross-server war and the windows that open from it: fights, automatic
 * fights, the ranking, reports and toasts. The fixture replaces the lobby's callbacks, so opening
 * a feature is only written down, along with the number of the wanted window, and the battle type
 * is kept instead of a battle being started. Tests answer the plate directly and then look at
 * requests, at Opened and Told, or at the shared records in SLogicsCore. Requests that the opening
 * itself causes are dropped before a test begins.
 */
#include "Processors/Game/Lobby/Ladders/CrossServerWar/TProcessorCrossServerWar.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Ladders/CrossServerWar/TProcessorCrossServerWarWindows.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Tables.h"

using namespace CONST_CROSSSERVERWAR;
using namespace CONST_NETWORK;

namespace {
// In seconds, like the server's time that it is added to.
constexpr quint32 DAY = 86400;

struct TSentReport {
    QString Name;
    quint32 Time = 0;
    QString ReportID;
    quint32 IsWin = 0;
    template <class V> void Fields(V& v) { v("Name", Name)("Time", Time)("ReportID", ReportID)("IsWin", IsWin); }
};
// Goes out as a 16-bit count followed by the reports.
struct TSentReports {
    QList<TSentReport> Reports;
    template <class V> void Fields(V& v) { v("Reports", As<Counted<qint16>>(Reports)); }
};

struct TProcessorCrossServerWarTest : Lobby {
    TProcessorCrossServerWarTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TBaseHero>(u"BaseHero"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TGSPVP_DailyAward>(u"GSPVP_DailyAward"_s);
        AddTable<TGSPVP_GemExchange>(u"GSPVP_GemExchange"_s);
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
        Parameters->SetStatusType = [this](auto*, const auto& status) { Battle = status.BattleType; };
        // Nothing is really opened. The first number of the arguments says which window is meant,
        // and the last test mounts the windows with it.
        Parameters->OnOpen = [this](const QString& name, const QByteArray& arguments) {
            Opened += name;
            Window = ByteBuffer(arguments).Read<quint32>();
        };
        // Plate is assigned only after Open returns, so until then the answer is nullptr.
        Parameters->OnFeature = [this](const QString& name) -> TProcessorGame* {
            return name == u"TProcessorCrossServerWar" ? Plate.Get() : nullptr;
        };
        LoadModules(u"-Ladders"_s);
        Plate = Open<TProcessorCrossServerWar>(u"-CrossServerWar"_s);
        TheServer.Forget();
    }
    TEliteRecord& Record() { return *SLogicsCore->EliteRecord(); }
    // Returns a bare pointer, so the caller has to put it into a Ref, which then owns it.
    static TChallengePlayer* Opponent(quint32 number) {
        auto* player = new TChallengePlayer;
        player->TargetIndex = number;
        player->TargetName = u"Ana %1"_s.arg(number);
        return player;
    }
    Ref<TProcessorCrossServerWar> Plate;
    QStringList Opened;
    quint32 Battle = 0, Window = 0;
};

TEST_F(TProcessorCrossServerWarTest, FightsForScoreAndTokens) {
    const Ref<TChallengePlayer> players[] = {Opponent(7), Opponent(8), Opponent(9)};
    // Two lists, each behind its own count: places 0 and 1 of the step ladder, then place 0 of the
    // skip ladder.
    TheServer.Answer(*Plate, PACKETID_SC_CrossServerWar_EliteTargetChartRet, qint16(2), *players[0], *players[1],
                     qint16(1), *players[2]);
    Plate->Mount(); // he has asked for them once
    TheServer.Take<quint32>(PACKETID_CS_CrossServerWar_EliteRecReq);
    TheServer.Take(PACKETID_CS_CrossServerWar_FightReportListReq);
    EXPECT_TRUE(TheServer.Silent());

    Click("MC_Player_1/BTN_Fight");
    // The question isn't whether to fight: declined, it still lets the request go out, to number 8
    // in place 1.
    Decline();
    EXPECT_EQ(TheServer.Take<TEliteFight>(EliteFight.Asks).Target, 8u);
    // Marks the player in place 1 as defeated right away, but the 5 points are told only when the
    // battle ends.
    TheServer.Answer(*Plate, EliteFight.Answers, 0, TEliteFought{TYPE_CommonChallenge, 1, true, 5, 0});
    EXPECT_EQ(Battle, quint32(CONST_BATTLE::BattleType_CrossServerWar));
    EXPECT_TRUE(SLogicsCore->StepChallengePlayers()->GetChallengePlayerByIndex(1)->IsDefeated);
    EXPECT_FALSE(SLogicsCore->StepChallengePlayers()->GetChallengePlayerByIndex(0)->IsDefeated);
    for (int i = 0; i < 2; ++i) Plate->BattleEnd({true, 0}); // told once
    EXPECT_EQ(Told, QStringList{u"~Pontos da guerra: +5"_s});

    Click("MC_Player_0/BTN_Fight"); // places that nobody has are no harm
    for (const quint8 ladder : {TYPE_CommonChallenge, quint8(9)})
        TheServer.Answer(*Plate, EliteFight.Answers, 0, TEliteFought{ladder, 77, true});
    // Neither place 77 nor the unknown ladder 9 may be put down to somebody on the other list.
    EXPECT_FALSE(SLogicsCore->SkipChallengePlayers()->GetChallengePlayerByIndex(0)->IsDefeated);
}

TEST_F(TProcessorCrossServerWarTest, FightsWhomHeHasPressed) {
    const auto come = [this](quint32 number) {
        TheServer.Answer(*Plate, PACKETID_SC_CrossServerWar_EliteTargetChartRet, qint16(1), *Ref(Opponent(number)),
                         qint16(0));
    };
    come(7);
    // A new list comes between press and release and puts 8 where 7 was. The fight must go to 7,
    // whom he saw when he pressed.
    const QPointF button = Part("MC_Player_0/BTN_Fight").BoundsIn(&TheStage()).center();
    TheStage().PointerDown(button);
    come(8);
    TheStage().PointerUp(button);
    Decline();
    EXPECT_EQ(TheServer.Take<TEliteFight>(EliteFight.Asks).Target, 7u);
}

TEST_F(TProcessorCrossServerWarTest, AutomaticFightsWaitWhileAWindowIsOpen) {
    TheServer.Answer(*Plate, PACKETID_SC_CrossServerWar_EliteTargetChartRet, qint16(1), *Ref(Opponent(7)), qint16(0));
    Click("BTN_Auto");
    Plate->BattleEnd({true, 0});
    // Lets five seconds pass and tells whether anything was sent. The same wait is used with the
    // barrier up and down, so only the barrier can make the difference.
    const auto asks = [this] {
        Clock::Advance(5000);
        STimingCore->Update();
        Run();
        return !TheServer.Silent();
    };
    // Stands for a window that has opened over the plate.
    Parameters->ActuatorBarrier().Actuate(Plate.Get());
    EXPECT_FALSE(asks());
    Parameters->ActuatorBarrier().Deactuate(Plate.Get());
    EXPECT_TRUE(asks());
}

TEST_F(TProcessorCrossServerWarTest, NoRankingOnTheDaysBetweenSeasons) {
    const quint32 now = STimingCore->GetServerTick();
    // Cuts off the part of the day that has passed: at 100000 seconds, 100000 % 86400 is 13600,
    // which leaves 86400.
    const quint32 midnight = now - now % DAY;
    // Outside a season the click opens a window instead of asking the server. The last case starts
    // today at noon and has to ask even in the morning, so the days are compared and not the
    // hours.
    const struct {
        quint32 End, Next;
        bool Asks;
    } cases[] = {{now, now + 9 * DAY, false},
                 {now + 5 * DAY, now + 9 * DAY, true},
                 {now + 365 * DAY, now + 400 * DAY, true}, // the same day of another year
                 {now - 2 * DAY, midnight + 12 * 3600, true}};
    for (const auto& each : cases) {
        TheServer.Answer(*Plate, PACKETID_SC_CrossServerWar_SeasonStatusRet,
                         TEliteSeason{1, 0, each.End, each.Next, 1});
        Opened.clear();
        Click("BTN_Rank");
        EXPECT_EQ(TheServer.Silent(), !each.Asks);
        EXPECT_EQ(Opened.isEmpty(), each.Asks);
        // A request left over from this case would break the silence that the next one may expect.
        TheServer.Forget();
    }
}

TEST_F(TProcessorCrossServerWarTest, KeepsTheReportsThatCameLast) {
    TSentReports sent;
    // Sends times 7 down to 1. Five of the seven are kept, the last ones in the list, so Ana 5
    // stands on top.
    for (quint32 time = 7; time > 0; --time) sent.Reports += {u"Ana %1"_s.arg(time), time, u"r"_s, 1};
    TheServer.Answer(*Plate, PACKETID_SC_CrossServerWar_FightReportListRet, sent);
    EXPECT_TRUE(Text("MC_Report/TF_Report_0").contains(u"Ana 5"_s)); // 7 and 6 came first
    // A single report goes to the top and moves Ana 5 down one line.
    TheServer.Answer(*Plate, PACKETID_SC_CrossServerWar_FightReportUpdate, TSentReport{u"Bia"_s, 9, u"r"_s, 0});
    EXPECT_TRUE(Text("MC_Report/TF_Report_0").contains(u"Bia"_s));
    EXPECT_TRUE(Text("MC_Report/TF_Report_1").contains(u"Ana 5"_s));
}

TEST_F(TProcessorCrossServerWarTest, WindowsLieAboveTheExplanationInTheCity) {
    Plate->SetVisible(false);
    Record().TodayIsJoin = 0;
    // He hasn't joined today, so the shortcut leads to the windows, and the number caught in
    // Window picks the explanation.
    Plate->ShortcutOpens(nullptr);
    EXPECT_EQ(Opened.takeLast(), u"TProcessorCrossServerWarWindows"_s);
    const auto windows = Lobby::Open<TProcessorCrossServerWarWindows>(u"-CrossServerWar"_s, MountArguments(Window));
    TheServer.Take<quint32>(PACKETID_CS_CrossServerWar_EliteRecReq);
    Click("MC_Explanation/BTN_Cheers");
    TheServer.Take(PACKETID_CS_CrossServerWar_ToastRecordReq);
    EXPECT_TRUE(Part("MC_Explanation").Visible());
    Click("MC_Cheers/MC_Award_0/BTN_Toast"); // free
    TheServer.Take<quint32>(EliteToast.Asks);
    // A toast without an answer holds back the next one until this time has passed.
    Clock::Advance(TQuestions::TIME_Longest); // no answer comes
    Click("MC_Cheers/MC_Award_2/BTN_Toast");
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    // The request counts from 1, so the award at index 2 is number 3. Unlike the first, it waits
    // for consent.
    EXPECT_EQ(TheServer.Take<quint32>(EliteToast.Asks), 3u);
    Click("MC_Cheers/BTN_Close");
    EXPECT_FALSE(Part("MC_Cheers").Visible());
    // Closing the cheers only uncovered the explanation; closing the explanation, the lowest one,
    // closes the whole feature.
    Click("MC_Explanation/BTN_Close");
    EXPECT_EQ(Closed, 1);

    Plate->SetVisible(true);
    windows->SetVisible(true);
    // Over the plate the exchange is mounted by itself, with no explanation beneath, so its own
    // button closes the feature.
    windows->Mount(MountArguments(TYPE_SoulExchange));
    EXPECT_FALSE(Part("MC_Explanation").Visible());
    Click("MC_SoulExchange/BTN_Close");
    EXPECT_EQ(Closed, 2);
}
} // namespace
