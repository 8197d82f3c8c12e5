/*
 * Runs the story player through talks and movies and checks which scene plays, what it shows and
 * when the caller hears of its end. Scenes come either from the plots of accepted quests, through
 * CheckPlot, or straight from SetPlot, and they wait in line for one another. Loading takes
 * several frames, so a test calls Open before it reads or clicks. The names in Ended show which
 * callbacks ran, and in which order.
 */
#include "Processors/Game/Plot/TProcessorPlot.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/Quests/TPoolQuest.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Modules.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Rows.h"

using namespace CONST_PLOT;

namespace {
struct TProcessorPlotTest : Game {
    TProcessorPlotTest() {
        LoadModules(u"-Common"_s);
        LoadModules(u"-Inicio"_s);
        const auto hero = Create<THero>();
        hero->Name = u"Akira"_s;
        hero->LargeID = 11100001;
        hero->Level = 10;
        SLogicsCore->Character()->Heros.Add(hero);
        // The tag in the name is there on purpose: it has to show as plain text and must not be
        // read as markup.
        SLogicsCore->Character()->NickName = u"<b>Akira"_s;
        AddRow<TConfigValue>(CONST_CONFIGVALUE::Plot_SkipTalkLevelLimit)->Value = 10;
        for (const quint32 scene : {101, 102, 103}) {
            // A scene's only line points to a text that is the scene's own number, so Said() tells
            // which scene is playing: scene 102 says "102".
            AddRow<TDialogueScript>(scene)->Talk = u"[{\"direction\":2,\"rightIcon\":0,\"info\":%1}]"_s.arg(scene);
            AddRow<TTaskDramaDialogue>(scene)->Conversations = QString::number(scene);
        }
        // Made last, after the modules, the hero and the rows are there.
        Plot = Create<TProcessorPlot>(Root.Get());
    }
    ~TProcessorPlotTest() override { Root->Discard(); }

    // Gives the character a quest with a plot. Entries are split by commas, and their numbers by
    // underscores: type, moment, mode, scene and, in some, an identifier that has to match.
    void Accept(quint32 identifier, const QString& plot) {
        const auto quest = SLogicsCore->PoolQuest()->AcquireQuest(identifier);
        quest->Plot = plot;
        SLogicsCore->Character()->MainQuestsAlreadyAccept.Add(quest);
    }
    // Does by hand what a running game does in each frame: the stage first, then the loading, then
    // the logic.
    void Run(int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            Plot->ResourcesProcess();
            Plot->LogicsProcess();
        }
    }
    // Nothing answers here, so that what is downloaded doesn't come.
    void Open() {
        // Gives up with a failed test if the scene never gets ready. The resources have to be
        // updated in the loop as well, or nothing would finish loading.
        ASSERT_TRUE(WaitUntil([&] {
            SResourcesCore->Update();
            Run();
            return Plot->ResourcesReady();
        }));
    }
    std::function<void()> Ends(const QString& name) {
        // Takes the name by value, as the callback runs long after the caller's string may be
        // gone.
        return [this, name] { Ended += name; };
    }

    // The window that shows, its clip and its parts.
    DisplayContainer& Scene() {
        for (const auto& window : Plot->Components())
            if (window->Visible()) return dynamic_cast<DisplayContainer&>(*window->ChildAt(0));
        throw Failure(u"No scene"_s);
    }
    // Searches the scene that shows at the time of the call, so what it returns shouldn't be kept
    // once the next scene begins.
    template <class T = TextField> T& Part(const QString& path) { return dynamic_cast<T&>(*Scene().Part(path)); }
    QString Said() { return Part(u"TalkContent"_s).Text(); }
    void Click(QPointF at = {600, 300}) { TheStage().ClickAt(at); }

    // Built in this order because Root needs Core, and Plot needs Root.
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TProcessorPlot> Plot;
    QStringList Ended;
};

TEST_F(TProcessorPlotTest, PlaysTheSceneOfTheMomentOnce) {
    // The "1_2" in front is too short to be an entry and must be passed over without harm to those
    // after it.
    Accept(1, u"1_2,1_2_2_101,2_3_2_102_77"_s);
    Accept(2, u"1_2_2_103,2_3_2_103_78"_s);
    const struct {
        quint32 Type, Position, Identifier;
        QString Said; // none: there is no scene
    } cases[] = {
        {PLOT_TYPE_Task, PLOT_POS_Befor, 1, {}},
        {PLOT_TYPE_Task, PLOT_POS_End, 999, u"101"_s},
        {PLOT_TYPE_Task, PLOT_POS_End, 2, {}}, // the same again
        {PLOT_TYPE_Nodal, PLOT_POS_FightEnd, 79, {}},
        {PLOT_TYPE_Nodal, PLOT_POS_FightEnd, 78, u"103"_s},
        {PLOT_TYPE_Nodal, PLOT_POS_FightEnd, 77, u"102"_s},
    };
    // The cases build on one another, since a scene that has played is remembered. 999 finds 101
    // because that entry has no identifier to compare, while 78 and 77 pick 103 and 102 by theirs.
    // In the third case quest 2 has an entry of its own for the same moment, and still nothing
    // plays.
    for (const auto& [type, position, identifier, said] : cases) {
        Ended.clear();
        Plot->CheckPlot(type, position, identifier, Ends(u"end"_s));
        // Without a scene the callback runs at once, inside CheckPlot; with one it has to wait.
        EXPECT_EQ(Ended.isEmpty(), !said.isEmpty());
        EXPECT_EQ(Plot->IsPlaying(), !said.isEmpty());
        if (said.isEmpty()) continue;
        Open();
        EXPECT_EQ(Said(), said);
        // The first click shows the whole text, the second leaves the line and, as it is the only
        // one, ends the scene.
        Click();
        Click();
        EXPECT_EQ(Ended.size(), 1);
        EXPECT_FALSE(Plot->IsPlaying() || Plot->Visible());
    }
}

// Whoever asked waits for the end.
TEST_F(TProcessorPlotTest, ScenesFollowOneAnotherAlsoWhenTheyCantBeShown) {
    AddRow<TDialogueScript>(104)->Talk = u"{"_s;
    // The script of 104 is cut off after its first brace and is reported. The error has to be
    // announced before it happens.
    ExpectError(u"Story"_s);
    Plot->SetPlot(PLOT_MODE_Talk, 101, [this] {
        Ended += u"first"_s;
        // Asked for from within a callback, this scene goes behind the four that are already
        // waiting.
        Plot->SetPlot(PLOT_MODE_Talk, 102, Ends(u"asked for at the end"_s));
    });
    Plot->SetPlot(PLOT_MODE_Talk, 999, Ends(u"no script"_s));
    Plot->SetPlot(PLOT_MODE_Talk, 104, Ends(u"broken script"_s));
    Plot->SetPlot(PLOT_MODE_Movie, 998, Ends(u"no movie"_s));
    Plot->SetPlot(7, 997, Ends(u"no mode"_s));
    Open();
    EXPECT_EQ(Said(), u"101"_s);
    // Even scenes that can't be shown wait for their turn, so nobody has been called yet.
    EXPECT_EQ(Ended, QStringList());
    Click();
    Click();
    Open();
    // Once 101 ends, the four that can't be shown are passed over in order, each calling back, and
    // 102 begins.
    EXPECT_EQ(Ended, QStringList({u"first"_s, u"no script"_s, u"broken script"_s, u"no movie"_s, u"no mode"_s}));
    EXPECT_EQ(Said(), u"102"_s);
}

TEST_F(TProcessorPlotTest, TypesOutWhatTheTwoSay) {
    // The head leads to the name, and it may belong to a hero, an enemy or an NPC: icons 5, 6 and
    // 7 stand for one of each. Icon 8 has no row, and so no name.
    AddRow<TRoleModel>(5)->RoleHead = 12101000;
    AddRow<TRoleModel>(6)->RoleHead = 22100000;
    AddRow<TRoleModel>(7)->RoleHead = 22100001;
    AddRow<TBaseHero>(12101000)->Name = u"Herói"_s;
    AddRow<TEnemy>(22100000)->Name = u"Bandido"_s;
    AddRow<TNPC>(22100001)->Name = u"Iori"_s;
    AddRow<TTaskDramaDialogue>(1)->Conversations = u"<b>Olá</b>, #playername#! #playername#?"_s;
    // Direction 1 lets the left one speak, 2 the right one. A right icon of 0 is the player's own
    // side, which gives Akira in the second line.
    AddRow<TDialogueScript>(105)->Talk = uR"([{"direction":1,"leftIcon":5,"rightIcon":0,"info":1},
        {"direction":2,"leftIcon":5,"rightIcon":0,"info":2}, {"direction":1,"leftIcon":6,"rightIcon":-1,"info":2},
        {"direction":1,"leftIcon":7,"rightIcon":8}, {"direction":2,"leftIcon":7,"rightIcon":8}])"_s;
    Plot->SetPlot(PLOT_MODE_Talk, 105, Ends(u"end"_s));
    Open();

    const QString left[] = {u"Herói"_s, {}, u"Bandido"_s, u"Iori"_s, {}}, right[] = {{}, u"Akira"_s, {}, {}, {}};
    const auto shown = [&](const QString& name) { return Part(name).Visible() ? Part(name).Text() : QString(); };
    for (int line = 0; line < 5; ++line) {
        EXPECT_EQ(shown(u"LeftName"_s), left[line]) << line;
        EXPECT_EQ(shown(u"RightName"_s), right[line]) << line;
        if (line == 0) {
            // The tags of the script are markup and vanish, those of the player's name stay as
            // text, and both places for the name are filled.
            EXPECT_EQ(Said(), u"Olá, <b>Akira! <b>Akira?"_s);
            const auto colour = [&](int at) { return Part(u"TalkContent"_s).Format(at, at + 1).Color; };
            // The whole text is there from the start, and what isn't typed yet is transparent.
            // After five frames the space at 4 shows, while 12, the last letter of the first name,
            // doesn't.
            Run(5);
            EXPECT_NE(colour(4), QColor(Qt::transparent));
            EXPECT_EQ(colour(12), QColor(Qt::transparent));
            Click();
            EXPECT_NE(colour(12), QColor(Qt::transparent));
        }
        // One click is enough for the later lines: they have no text to type out.
        Click();
    }
    EXPECT_EQ(Ended.size(), 1);
}

TEST_F(TProcessorPlotTest, ATalkCanBeSkippedFromALevelOn) {
    // Finds the button anew each time, because it belongs to the scene that is showing.
    const auto skip = [&] { return &Part<DisplayNode>(u"btn_skip"_s); };
    // One below the 10 that the fixture sets as the limit, so the button stays hidden.
    SLogicsCore->Character()->MainHero()->Level = 9;
    Plot->SetPlot(PLOT_MODE_Talk, 101);
    Open();
    EXPECT_FALSE(skip()->Visible());
    Click();
    Click();
    SLogicsCore->Character()->MainHero()->Level = 10;
    Plot->SetPlot(PLOT_MODE_Talk, 102, Ends(u"102"_s));
    Plot->SetPlot(PLOT_MODE_Talk, 103, Ends(u"103"_s));
    Open();
    // Skipping ends the talk that shows and calls back for it alone; 103 still plays after it.
    Click(skip()->BoundsIn(&TheStage()).center());
    EXPECT_EQ(Ended, QStringList(u"102"_s));
    Open();
    EXPECT_EQ(Said(), u"103"_s);
}

TEST_F(TProcessorPlotTest, AMoviePlaysInSections) {
    Plot->SetPlot(PLOT_MODE_Movie, PLOTID_Start, Ends(u"end"_s));
    Open();
    auto& movie = dynamic_cast<TimelineClip&>(Scene());
    const auto skip = [&] { Click(movie.Part(u"btn_skip"_s)->BoundsIn(&TheStage()).center()); };
    // Ten frames are too few for the fade, thirty in all are enough.
    Run(10);
    EXPECT_EQ(movie.CurrentFrame(), 1); // it fades in
    Run(20);
    EXPECT_TRUE(movie.IsPlaying());
    // Each skip goes to the start of the next section, not to the end of the movie.
    skip();
    EXPECT_EQ(movie.CurrentLabel(), u"story_2"_s);
    skip();
    movie.Stop(); // as while it fades in
    skip();       // it is the last one
    EXPECT_EQ(movie.CurrentLabel(), u"story_3"_s);
    EXPECT_EQ(Ended, QStringList());
    // The movie must still reach its end after the Stop above. The limit keeps one that hangs from
    // holding up the tests.
    for (int i = 0; i < 300 && Ended.isEmpty(); ++i) Run();
    EXPECT_EQ(Ended.size(), 1);
    const auto music = SLogicsCore->SignalRetrieve(CONST_SIGNAL::SIGNALDESTINATION_SOUND);
    // When the movie is over, the music of the main city is asked for.
    EXPECT_EQ(music->Identifier(), CONST_MUSIC::PLAY_SCENE_MainCity);
}
} // namespace
