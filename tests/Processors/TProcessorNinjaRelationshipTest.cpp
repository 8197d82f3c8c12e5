/*
 * Checks the window of bonds between heroes: which tab it opens on, what state a bond shows for
 * the heroes at hand, and how gifts raise its experience. The fixture loads the tables, gives the
 * character three heroes and some souls, and leaves the opening to each test, since the tab is a
 * mount argument. Each mount asks the server for the bonds, so OpenWith() also plays that
 * exchange.
 */
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TProcessorNinjaRelationship.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/NinjaRelation/NinjaRelationPackets.h"
#include "Resources/Strings/STRING_NINJARELATION.h"
#include "Tables.h"

using namespace STRING_NINJARELATION;

namespace {
constexpr quint32 RENJI = 12100001, NANAMI = 12100002;

struct TProcessorNinjaRelationshipTest : Lobby {
    TProcessorNinjaRelationshipTest() {
        AddTable<TFetters>(u"Fetters"_s);
        AddTable<TFettersTeam>(u"FettersTeam"_s);
        AddTable<TBaseHero>(u"BaseHero"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        TCharacter& character = *SLogicsCore->Character();
        for (const quint32 identifier : {11100001u, RENJI, NANAMI}) {
            const auto hero = Create<THero>(identifier);
            hero->OrigionId = identifier;
            hero->Level = 50;
            // Nanami is owned but off the field, which lets a bond that is not together be told
            // from one that lacks a hero.
            hero->Mounted = identifier != NANAMI;
            character.Heros.Add(hero);
        }
        character.SetHeroSoulByIndex(CONST_COMMON::HEROSOULINDEX_BlueSoul, 60);
        character.SetHeroSoulByIndex(CONST_COMMON::HEROSOULINDEX_PurpleSoul, 60);
        Parameters->CoerceProperties(Root.Get(), Above.Get());
    }
    ~TProcessorNinjaRelationshipTest() override { Above->Discard(); }
    void OpenWith(qint32 tab) {
        Window = Open<TProcessorNinjaRelationship>(u"-NinjaRelation"_s, MountArguments(tab));
        Hero();
    }
    void Hero() { // asks for the bonds, and hears of them
        TheServer.Take(NinjaRelationGetHero.Asks);
        TheServer.Answer(*Window, NinjaRelationGetHero.Answers, TNinjaBonds{{{1, 250}, {99, 5}}});
    }
    Ref<TUIRoot> Above = Create<TUIRoot>(Core.Get());
    Ref<TProcessorNinjaRelationship> Window;
};

TEST_F(TProcessorNinjaRelationshipTest, ALinkOpensItsTabOnce) {
    OpenWith(TProcessorWindowRelationship::TAB_Mystical);
    EXPECT_EQ(Text("MC_Row_0/BTN_Choose/TF_Name"), u"Pacto dos planos");
    Click("BTN_Tab0");
    // Mounted again with 0, the window must show tab 0 and not go back to the tab of the first
    // link. It asks for the bonds again, hence the second Hero().
    Window->Mount(MountArguments(0));
    Hero();
    EXPECT_EQ(Text("MC_Row_0/BTN_Choose/TF_Name"), u"Vizinhos de porta");
}

TEST_F(TProcessorNinjaRelationshipTest, ABondNeedsItsHerosAndSomeNeedThemOnTheField) {
    OpenWith(0);
    EXPECT_EQ(Text("MC_Row_0/BTN_Choose/TF_State"), STRING_NotTogether);
    EXPECT_EQ(Text("MC_Row_1/BTN_Choose/TF_State"), STRING_Missing);
    SLogicsCore->Character()->Heros.GetHeroByIdentifier(NANAMI)->Mounted = true;
    Click("BTN_Tab1");
    EXPECT_EQ(Text("MC_Row_0/BTN_Choose/TF_State"), STRING_Active);
    Click("BTN_Tab5");
    EXPECT_EQ(Text("MC_Row_0/BTN_Choose/TF_State"), FORMAT_Steps.Arg(3, 5));
}

TEST_F(TProcessorNinjaRelationshipTest, EachGiftTellsOfItsOwnExperience) {
    OpenWith(0);
    // 250 in all, less the 100 of the first level, leaves 150 of the next 200.
    EXPECT_EQ(Text("MC_Bond/MC_Exp/TF_Value"), u"150/200");
    // Expects exactly one request, then answers with the bond's new total. The window has to work
    // out the gain itself: 260 after 250 is told as 10, 510 after 260 as 250.
    const auto given = [this](quint32 kind, quint32 count, quint32 experience) {
        const auto gift = TheServer.Take<TNinjaRelationGift>(NinjaRelationAddExp.Asks);
        EXPECT_EQ(std::tuple(gift.TeamID, gift.Kind, gift.Count), std::tuple(1u, kind, count));
        EXPECT_TRUE(TheServer.Silent());
        TheServer.Answer(*Window, NinjaRelationAddExp.Answers, 0, TNinjaBond{1, experience});
    };
    Click("MC_Bond/MC_Gift_0/BTN_Give");
    Click("MC_Bond/MC_Gift_0/BTN_Give"); // a double click
    given(0, 1, 260);
    EXPECT_EQ(TakeTold(), u"~O laço ganhou 10 de experiência!");
    Click("MC_Bond/MC_Gift_1/BTN_More"); // ten times
    Follow<TProcessorNewExchangeFream>();
    Click("MC_Row_1/BTN_Give"); // fifty cost more than he has
    Click("MC_Row_0/BTN_Give");
    // Clicks went to the exchange window until here; now they are meant for the bonds again.
    Module = Window;
    given(1, 10, 510);
    EXPECT_EQ(TakeTold(), u"~O laço ganhou 250 de experiência!");
    // The first two levels take 100 + 200, so 510 leaves 210 of the next 400.
    EXPECT_EQ(Text("MC_Bond/MC_Exp/TF_Value"), u"210/400");

    Click("MC_Bond/MC_Gift_0/BTN_Give");
    // A result other than 0 brings no bond with it, and the experience has to stay as it was.
    TheServer.Answer(*Window, NinjaRelationAddExp.Answers, 1);
    EXPECT_EQ(Text("MC_Bond/MC_Exp/TF_Value"), u"210/400");
}
} // namespace
