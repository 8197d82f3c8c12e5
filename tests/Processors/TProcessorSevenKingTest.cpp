/*
 * Tests the window of the seven kings: fighting an army, reading its reports, paying respect and
 * exchanging souls. A click leads to the request named by an exchange's Asks, and Answer sends the
 * reply on the same exchange's Answers. Souls live in the shared character, so each reply can be
 * checked there as well as in the words told to the player. Module points at the window in which
 * parts are looked up; Follow moves on to one that was opened, and tests set it back to Plate.
 */
#include "Processors/Game/Lobby/Trials/SevenKing/TProcessorSevenKing.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Tables.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {
struct TProcessorSevenKingTest : Lobby {
    TProcessorSevenKingTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TSevenHeroDailyAward>(u"SevenHeroDailyAward"_s);
        AddTable<TSevenHeroSoul>(u"SevenHeroSoul"_s);
        // Both armies belong to king 1 and follow each other by SortNumber, so the second can be
        // fought once the first is beaten. Reward code 8 lands in soul index 0, as the jump from 4
        // to 14 shows.
        AddRow<TSevenHeroArmy>(
            1, R"({"Name":"Exército","ServenHero":1,"SortNumber":1,"ManyWinReward":"[{\"code\":8,\"amount\":10}]"})");
        AddRow<TSevenHeroArmy>(2, R"({"ServenHero":1,"SortNumber":2,"ManyWinReward":"[{\"code\":9,\"amount\":20}]"})");
        AddTable<TConfigValue>(u"ConfigValue"_s);
        Parameters->SetStatusType = [this](auto*, const auto& status) { Battle = status.BattleType; };
        Parameters->CoerceProperties(Root.Get(), Above.Get());
        Plate = Open<TProcessorSevenKing>(u"-SevenKing"_s);
        TheServer.Take(SevenKingEnter.Asks);
        // He starts with 3 fights fought today, no army beaten, no respect paid and 4 souls at
        // index 0. The expected numbers in the tests build on these.
        Answer(SevenKingEnter, TSevenKingInfo{3, 0, QList<quint8>(7), {4, 0, 0, 0, 0, 0, 0, 0}});
    }
    // Above is a root of its own, created by the fixture, so the fixture discards it.
    ~TProcessorSevenKingTest() override { Above->Discard(); }
    template <class Q, class A, class R, class... Fields>
    void Answer(const Exchange<Q, A, R>& exchange, const Fields&... fields) {
        TheServer.Answer(*Plate, exchange.Answers, fields...);
    }
    QList<quint32> Souls() const {
        QList<quint32> souls;
        for (int i = 0; i < CONST_COMMON::CAPACITY_KingSouls; ++i)
            souls += SLogicsCore->Character()->GetKingSoulByIndex(i);
        return souls;
    }
    Ref<TUIRoot> Above = Create<TUIRoot>(Core.Get());
    Ref<TProcessorSevenKing> Plate;
    quint32 Battle = 0;
};

TEST_F(TProcessorSevenKingTest, OnlyAWholeTeamWinsSouls) {
    const struct {
        bool Won, Single;
        quint32 Souls;
        QString Told; // else he is asked whether he fights again
    } cases[] = {{true, true, 4, {}},
                 {false, false, 4, {}},
                 {true, false, 14, u"~Vitória! Exército foi vencido.\nAlma Colorida: +10"_s}};
    // The cases share one window and build on each other. Army 1 is asked for three times, because
    // neither a win alone nor a lost team fight counts as beating it; the team's win comes last
    // and opens army 2.
    for (const auto& each : cases) {
        Module = Plate;
        Click("MC_King_0/Btn_Fight");
        EXPECT_EQ(TheServer.Take<quint32>(SevenKingReport.Asks), 1u);
        Follow<TProcessorWindowHeroSelect>();
        Click("BTN_Team");
        EXPECT_EQ(TheServer.Take<TSevenKingFight>(SevenKingFight.Asks).Army, 1u);
        Answer(SevenKingFight, 0, TSevenKingFought{each.Won, each.Single});
        EXPECT_EQ(Battle, quint32(CONST_BATTLE::BattleType_SevenKing));
        // The souls are credited as soon as the answer comes, but the words wait for BattleEnd, so
        // the result isn't given away before the fight has been shown.
        EXPECT_EQ(Souls()[0], each.Souls);
        EXPECT_TRUE(Told.isEmpty()) << "he hasn't seen the fight yet";
        Plate->BattleEnd({});
        EXPECT_EQ(TakeTold(), each.Told);
        Plate->Unmount();
        Plate->Mount();
        TheServer.Forget();
    }
    Module = Plate;
    // The 3 fights he began with and the 3 fought here make 6, so lost fights and those fought
    // alone count too.
    EXPECT_EQ(Text("mc_publicBox/TF_Times"), u"Lutas de hoje: 6"_s);
    Click("MC_King_0/Btn_Fight"); // the next army
    EXPECT_EQ(TheServer.Take<quint32>(SevenKingReport.Asks), 2u);
}

TEST_F(TProcessorSevenKingTest, AChoiceMadeBeforeTheServerAnswersStaysIfItCan) {
    // The click happens in the first round alone. There army 1 is still to be beaten and the hero
    // selection opens once the answer is in; in the second round progress 1 has passed it, and the
    // selection must not show.
    for (const quint32 progress : {0u, 1u}) { // then the chosen army is beaten already
        Module = Plate;
        Plate->Mount();
        if (progress == 0) Click("MC_King_0/Btn_Fight");
        Answer(SevenKingEnter, TSevenKingInfo{0, progress, QList<quint8>(7), {}});
        EXPECT_EQ(Follow<TProcessorWindowHeroSelect>().Visible(), progress == 0);
    }
}

TEST_F(TProcessorSevenKingTest, ReportsAreThoseOfTheChosenArmy) {
    Click("MC_King_0/Btn_Fight");
    Answer(SevenKingReport, TSevenKingReports{{{u"<b>Ana"_s, u"1"_s}, {u"Bia"_s, u"2"_s}}});
    Follow<TProcessorWindowHeroSelect>();
    // The name is shown letter by letter, tags and all, so a player can't format the line through
    // his name.
    EXPECT_EQ(Text("MC_Report/TF_Report_0"), u"<b>Ana venceu este exército"_s);
    // Places count from one: 2 replaces the report at index 1, which was Bia's. 0 and 9 name no
    // line of this list of two.
    for (const quint8 place : {quint8(0), quint8(9), quint8(2)})
        Answer(SevenKingNewReport, TSevenKingReportNotify{place, {u"Rui"_s, u"3"_s}});
    EXPECT_EQ(Text("MC_Report/TF_Report_1"), u"Rui venceu este exército"_s);
    Click("BTN_Close");

    Module = Plate;
    Click("MC_King_0/Btn_Fight");
    Answer(SevenKingReport, TSevenKingReports{{{u"Caio"_s, u"4"_s}}});
    Follow<TProcessorWindowHeroSelect>();
    EXPECT_EQ(Text("MC_Report/TF_Report_1"), u""_s); // none is left of the longer list
}

TEST_F(TProcessorSevenKingTest, ReverencesBringTheSoulsOfTheirCode) {
    const struct {
        TSevenKingRespected Respected;
        // The code decides the index: 105 to 107 go to 5 to 7, and 208 goes to 0. A third value
        // above 0 makes the kings smile, and the flag picks the plural with its factor. Gained is
        // the final amount: 9 with a factor of 3 adds 9, not 27.
        int Index;
        QString Told;
    } cases[] = {{{105, 2, 0, false}, 5, u"~Alma do Vorzan: +2"_s},
                 {{106, 2, 3, false}, 6, u"~O rei sorriu! Alma do Quarto Vorzan: +2"_s},
                 {{208, 2, 0, true}, 0, u"~Alma Colorida: +2"_s},
                 {{107, 9, 3, true}, 7, u"~Os reis sorriram (×3)! Alma do Primeiro Vorzan: +9"_s}};
    for (int i = 0; i < 4; ++i) {
        // The count is read before each click, since index 0 already holds souls from the start.
        const quint32 before = Souls()[cases[i].Index];
        Click(u"MC_King_%1/Btn_Respect"_s.arg(i)); // the first one of a day is free
        EXPECT_EQ(TheServer.Take<TSevenKingRespect>(SevenKingRespect.Asks).King, quint32(i + 1));
        Answer(SevenKingRespect, 0, cases[i].Respected);
        EXPECT_EQ(Souls()[cases[i].Index], before + cases[i].Respected.Gained);
        EXPECT_EQ(TakeTold(), cases[i].Told);
    }
    Click("MC_King_0/Btn_Respect"); // he has no gold for the second
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorSevenKingTest, NobodyOwesSouls) {
    Click("BTN_ExchangeNijiaStar");
    Follow<TProcessorWindowNinjaStarExchange>();
    Click("MC_Row_0/BTN_Exchange"); // he has 4 of 10
    EXPECT_TRUE(TheServer.Silent());
    SLogicsCore->Character()->SetKingSoulByIndex(0, 12);
    // The window is mounted again after the souls were set, so that the row is drawn with 12
    // against a price of 10.
    Module->Mount();
    Click("MC_Row_0/BTN_Exchange");
    EXPECT_EQ(TheServer.Take<quint32>(SevenKingExchange.Asks), 0u);
    // The answer takes 10 from the 7 that are left. The count must stop at 0, since an unsigned
    // number would wrap round to a huge one, and the 5 souls he gets in return still arrive at
    // index 1.
    SLogicsCore->Character()->SetKingSoulByIndex(0, 7); // spent elsewhere meanwhile
    Answer(SevenKingExchange, 0, 0u);
    EXPECT_THAT(Souls(), ElementsAre(0, 5, 0, 0, 0, 0, 0, 0));
    EXPECT_EQ(TakeTold(), u"~"_s + QString(STRING_BASEACTIVITY::FORMAT_EXCHANGE));
}
} // namespace
