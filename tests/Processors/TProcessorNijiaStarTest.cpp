/*
 * Tests how a hero's stars are lit, point by point, and how two heroes exchange them. Mount opens
 * the main window, and Update sends the stars of some heroes as the server would. Smaller windows
 * open on top, and Follow makes them the target of the clicks that come after it; their answers
 * still go to the main window. The state comes with the updates, while the answers to a wish only
 * tell how it went.
 */
#include "Processors/Game/Lobby/Growth/NijiaStar/TProcessorNijiaStar.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Growth/NijiaStar/NijiaStarPackets.h"
#include "Resources/Strings/STRING_NIJIASTAR.h"
#include "Tables.h"

using namespace STRING_NIJIASTAR;

namespace {
// The stranger is not among the character's heroes, as the constructor adds just the other two.
constexpr quint32 ME = 11100001, FRIEND = 12100001, STRANGER = 12100002;

struct TProcessorNijiaStarTest : Lobby {
    TProcessorNijiaStarTest() {
        AddTable<TSevenHeroStar>(u"SevenHeroStar"_s);
        AddTable<TSevenHeroLittleStar>(u"SevenHeroLittleStar"_s);
        AddTable<TSevenHeroSoul>(u"SevenHeroSoul"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        for (const quint32 hero : {ME, FRIEND}) SLogicsCore->Character()->Heros.Add(Create<THero>(hero));
        SLogicsCore->Character()->Heros.GetHeroByIndex(0)->IsMain = true;
        // Gives the windows a second root of their own, which the destructor has to discard.
        Parameters->CoerceProperties(Root.Get(), Above.Get());
    }
    ~TProcessorNijiaStarTest() override { Above->Discard(); }
    void Mount() {
        Plate = Open<TProcessorNijiaStar>(u"-NijiaStar"_s);
        EXPECT_EQ(TheServer.Take<quint32>(NijiaSoulUpdate.Asks), 0u);
    }
    // The first two stars of heroes.
    void Update(const QList<std::tuple<quint32, qint32, qint32>>& heros) {
        TNijiaStarUpdate update;
        for (const auto& [hero, first, second] : heros) {
            THeroNijiaStars stars{hero, {}};
            // The stars that a test doesn't mention count as dark, not as level 0.
            stars.Stars.fill(THeroNijiaStars::NONE);
            stars.Stars[0] = first;
            stars.Stars[1] = second;
            update.Heros += stars;
        }
        TheServer.Answer(*Plate, NijiaStarUpdate.Answers, update);
    }
    Ref<TUIRoot> Above = Create<TUIRoot>(Core.Get());
    Ref<TProcessorNijiaStar> Plate;
};

TEST_F(TProcessorNijiaStarTest, PointsAreLitOneAfterTheOther) {
    Mount();
    EXPECT_EQ(Text("MC_MainPoint_0/TF_Count"), u"0/6");
    Update({{ME, 2, -1}});
    EXPECT_EQ(Text("MC_MainPoint_0/TF_Count"), u"2/6");

    Click("MC_MainPoint_0");
    Follow<TProcessorWindowMainPoint>();
    Click("MC_SubPoint_1");
    // Two points are lit, so index 1 is done already, index 3 would skip one, and only index 2 may
    // be asked for.
    EXPECT_EQ(TakeTold(), u"~"_s + QString(STRING_NijiaStarActivated));
    Click("MC_SubPoint_3");
    EXPECT_EQ(TakeTold(), u"~"_s + QString(STRING_NijiaStarCannotActivated));
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_SubPoint_2");
    const auto wish = TheServer.Take<TNijiaStarLevelUp>(NijiaStarLevelUp.Asks);
    EXPECT_EQ(wish.Hero, ME);
    // Points are counted from 1 through all stars with six in each: 0 * 6 + 2 + 1 = 3 here, and 1
    // * 6 + 4 + 1 = 11 for the second star below.
    EXPECT_EQ(wish.Point, 3u);
    // The update comes first, so the window already knows of three points when the answer, which
    // has only a code, lets it show the result.
    Update({{ME, 3, -1}});
    TheServer.Answer(*Plate, NijiaStarLevelUp.Answers, 0);
    EXPECT_EQ(TakeTold(), u"~"_s + QString(STRING_LelvelUp));
    EXPECT_EQ(Text("MC_SubPoint_2/TF_Cost"), STRING_Activated);
    Click("BTN_Close");

    // The clicks went to the small window until now and have to be turned back to the main one.
    Module = Plate;
    Click("MC_MainPoint_1"); // a dark one leaves it to the server
    Follow<TProcessorWindowMainPoint>();
    Click("MC_SubPoint_4");
    EXPECT_EQ(TheServer.Take<TNijiaStarLevelUp>(NijiaStarLevelUp.Asks).Point, 11u);
}

TEST_F(TProcessorNijiaStarTest, SomebodyUnknownMakesItAskAgain) {
    // Built by hand, because Open would mount it before the update could arrive.
    Plate = Create<TProcessorNijiaStar>(Root.Get(), Parameters.Get());
    Module = Plate;
    Update({{ME, 4, 8}, {STRANGER, 1, 7}, {FRIEND, 1, 7}}); // before the first opening
    LoadModules(u"-NijiaStar"_s);
    Plate->Mount();
    // Loading takes some rounds; the limit keeps a failed load from running forever.
    for (int i = 0; i < 10 && !Plate->IsResourcesLoadCompleted(); ++i) Run();
    Run();
    EXPECT_EQ(Text("MC_MainPoint_0/TF_Count"), u"4/6");
    // The friend stands behind the stranger in the list and gets nothing: reading ends at the
    // first hero that isn't known, while those before him are kept.
    EXPECT_EQ(TNijiaStarAtom::CountActive(*SLogicsCore->Character()->Heros.GetHeroByIdentifier(FRIEND)), 0);
    TheServer.Take<quint32>(NijiaSoulUpdate.Asks);
    // Having met a stranger, it asks for the stars when it is mounted. The second mounting asks
    // only for the souls, so the extra question is not repeated.
    TheServer.Take<quint32>(NijiaStarUpdate.Asks);
    Plate->Mount();
    TheServer.Take<quint32>(NijiaSoulUpdate.Asks);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorNijiaStarTest, TwoHerosExchangeTheirStars) {
    Mount();
    Click("BTN_Exchange");
    Follow<TProcessorWindowNijiaStarExchange>();
    Click("MC_Heros_0/MC_Hero_0");
    Click("MC_Heros_1/MC_Hero_0");
    Click("BTN_Exchange"); // with himself
    EXPECT_EQ(TakeTold(), u"~"_s + QString(STRING_ChooseTwo));
    Click("MC_Heros_1/MC_Hero_1");
    // In the second round the exchange window is closed before its answer comes; the main window
    // must then take the answer without a message. That round also shows that the choice outlives
    // an exchange and that the first answer allowed another.
    for (const bool closed : {false, true}) {
        Click("BTN_Exchange");
        EXPECT_EQ(TheServer.Take<TNijiaStarExchange>(NijiaStarExchange.Asks).Second, FRIEND);
        if (closed) Click("BTN_Close");
        TheServer.Answer(*Plate, NijiaStarExchange.Answers, 0);
        EXPECT_EQ(TakeTold(), closed ? QString() : u"~"_s + QString(STRING_Exchange));
    }
}
} // namespace
