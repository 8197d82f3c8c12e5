/*
 * Tests the wing window with its three tabs: strengthening, transformation and trial. The fixture
 * loads a known state, and from then on nearly all traffic goes through one common request and one
 * common answer, told apart by an operation number; Asked and Answer wrap these. The tests compare
 * the requests, the messages and the character's TWing, and also the look that the window passes
 * to the city through SLobbyNews.
 */
#include "Processors/Game/Lobby/Items/Wing/TProcessorWing.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/WingRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Items/Wing/WingPackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorWingTest : Lobby {
    TProcessorWingTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TWingAdvanced>(u"WingAdvanced"_s);
        AddTable<TWingUpgrade>(u"WingUpgrade"_s);
        AddTable<TWingConfig>(u"WingConfig"_s);
        AddTable<TWingBattleConfig>(u"WingBattleConfig"_s);
        const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(11100101);
        hero->Level = 40;
        SLogicsCore->Character()->Heros.Add(hero);
        Window = Open<TProcessorWing>(u"-Wing"_s);
        // Keeps the last look that was told, as the transformation and whether the wing is hidden.
        SLobbyNews->Wing.Hear([this](quint32 transform, qint32 hide) { Look = {transform, hide}; });
        TheServer.Take(PACKETID_CS_Wing_LoadInfoReq);
        TWingState state;
        state.WingID = 4;
        state.CurExp = 120;
        state.HideWing = TWing::HIDEWING_Shown;
        state.Coin = {1000, 5, 10};
        state.Gold = state.Auto = {5, 5, 30};
        // Chapter 1, with no stage beaten today and none ever. The trial test counts on these
        // zeros.
        state.Chapters = {{1, 0, 0}};
        TheServer.Answer(*Window, PACKETID_SC_Wing_LoadInfoRet, 0, state);
    }
    // Builds a common answer that succeeded: result 0, the operation, a second 0, and then the
    // fields in the order in which the window reads them. Their types must match the packet
    // exactly, hence the casts such as quint32(1) in the calls.
    template <class... Fields> void Answer(quint32 operation, const Fields&... fields) {
        TheServer.Answer(*Window, PACKETID_SC_Wing_CommonRet, 0, operation, quint16(0), fields...);
    }
    TWingRequest Asked() { return TheServer.Take<TWingRequest>(PACKETID_CS_Wing_CommonReq); }
    static TWing& Wing() { return *SLogicsCore->Character()->Wing(); }

    Ref<TProcessorWing> Window;
    std::pair<quint32, qint32> Look;
};

TEST_F(TProcessorWingTest, EachStrengtheningWaitsForTheOneBefore) {
    // Two clicks make one request. The way is free again after the answer, as the third click
    // shows.
    Click("MC_Main0/BTN_Way_0");
    Click("MC_Main0/BTN_Way_0");
    const TWingRequest request = Asked();
    EXPECT_EQ(request.Operation, COIN_STRENGTHEN);
    EXPECT_EQ(request.Values, QList<quint32>{0});
    EXPECT_TRUE(TheServer.Silent());
    // The 120 from the fixture and a gain of 20 make 140.
    Answer(COIN_STRENGTHEN, TWingStrengthened{.Kind = 1, .Gain = 20, .CurExp = 140, .WingID = 4, .Way = {2000, 4, 10}});
    EXPECT_EQ(TakeTold(), u"~Vento a favor! +20 de experiência"_s);
    EXPECT_EQ(Text("MC_Main0/MC_Exp/TF_Value"), u"140/400"_s);
    Click("MC_Main0/BTN_Way_0");
    EXPECT_EQ(Asked().Operation, COIN_STRENGTHEN);
    // By luck of both kinds, of the first, and of none.
    for (const auto& [first, second, told] :
         {std::tuple(2u, 3u, u"~2 ventos a favor e 3 vendavais: +9 de experiência"_s),
          {2u, 0u, u"~2 ventos a favor: +9 de experiência"_s},
          {0u, 0u, u"~+9 de experiência"_s}}) {
        // Fields that aren't named are zero, so these answers also clear the experience; just the
        // message is looked at here.
        Answer(AUTO_STRENGTHEN, TWingStrengthened{.Kind = 2, .Gain = 9, .First = first, .Second = second});
        EXPECT_EQ(TakeTold(), told);
    }
}

TEST_F(TProcessorWingTest, TheCitySeesHowTheyLook) {
    Click("BTN_Tab1");
    Click("MC_Main1/MC_Card_1/BTN_0");
    EXPECT_TRUE(TheServer.Silent()) << "he hasn't got what it takes";
    // The cards count from 0 and the transformations from 1.
    Click("MC_Main1/MC_Card_0/BTN_0");
    EXPECT_EQ(Asked().Values, QList<quint32>{1});
    // 100 seconds from now must be shown as 1:40.
    const quint32 later = STimingCore->GetServerTick() + 100;
    Answer(TRANSFORM_WING, TWingTransformed{.TransformID = 1, .JihuoCnt = 4, .TransformTime = later});
    EXPECT_EQ(Look, std::pair(1u, TWing::HIDEWING_Shown));
    for (const QString& told : {u"4x"_s, u"1:40"_s}) // how many times, and how long still
        EXPECT_TRUE(Text("MC_Main1/MC_Card_0/TF_Text").contains(told))
            << Text("MC_Main1/MC_Card_0/TF_Text").toStdString();
    Click("MC_Main1/BTN_Hide");
    EXPECT_EQ(Asked().Values, QList<quint32>{TWing::HIDEWING_Hidden});
    // While the wing is hidden the city gets transformation 0, although 1 is still running.
    Answer(HIDE_WING, TWing::HIDEWING_Hidden);
    EXPECT_EQ(Look, std::pair(0u, TWing::HIDEWING_Hidden));
    // Set back by hand, so that the hidden look below has to come from the answer and not from
    // what the step before left.
    Wing().HideWing = TWing::HIDEWING_Shown;
    Answer(UPDATE_WING, quint32(2), quint32(0)); // it has run out
    EXPECT_EQ(Look, std::pair(2u, TWing::HIDEWING_Hidden));
}

TEST_F(TProcessorWingTest, TheTrialGoesStageByStage) {
    quint32 battle = 0;
    // A battle begins with a change of status in the lobby; its type is kept for the check.
    Parameters->SetStatusType = [&](auto*, const TLobbyParameters::TBattleStatus& status) {
        battle = status.BattleType;
    };
    Click("BTN_Tab2");
    EXPECT_EQ(Text("MC_Main2/MC_Card_0/TF_Text"), u"Fases vencidas: 0/2"_s);
    Click("MC_Main2/MC_Card_0/BTN_0");
    Click("MC_Main3/MC_Card_1/BTN_0"); // not yet
    Click("MC_Main3/MC_Card_0/BTN_0");
    EXPECT_EQ(Asked().Values, QList<quint32>{1001});
    Answer(FIGHT, TWingFought{7, 8, 1001});
    EXPECT_EQ(battle, quint32(CONST_BATTLE::BattleType_Wing));
    EXPECT_EQ(Wing().Stone, 8u);
    // Coming back from the battle, the window asks for its state but stays at the stages, so the
    // next click finds its card. The request is left unanswered and the data as it is.
    Window->Mount();
    TheServer.Take(PACKETID_CS_Wing_LoadInfoReq);
    Click("MC_Main3/MC_Card_1/BTN_1");
    EXPECT_TRUE(TheServer.Silent()) << "he has never beaten it";
    // A sweep needs a stage that was beaten before. The cards are drawn on entering, so the test
    // goes back and in again to have them see the new value.
    Wing().Chapters[0].HighestStageId = 1002;
    Click("MC_Main3/BTN_Back");
    Click("MC_Main2/MC_Card_0/BTN_0");
    Click("MC_Main3/MC_Card_1/BTN_1");
    EXPECT_EQ(Asked().Operation, AUTO_FIGHT);
    TWingSwept swept;
    swept.StageId = 1002;
    swept.Rewards = {{1, 14100106, 3}, {0, 0, 500}};
    Answer(AUTO_FIGHT, swept);
    EXPECT_EQ(Wing().Chapters[0].CurStageId, 1002u);
    EXPECT_EQ(Shown<TUIWindowInformation>()->Text(), u"Fase 2 varrida!\nPena de Garça *3Prata *500"_s);
    // Chapter 1 begins anew: today's stage falls from 1002 to 0 and the resets rise from 0 to 1.
    Answer(RESET, quint32(1));
    EXPECT_EQ(Wing().Chapters[0].CurStageId, 0u);
    EXPECT_EQ(Wing().Chapters[0].TodayResetTimes, 1u);
}
} // namespace
