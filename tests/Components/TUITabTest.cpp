/*
 * Checks a row of three tabs by clicking and moving the pointer over plain clips. Each clip shows
 * its state by its frame, and OnSwitch records the picks in Told, so a test can tell a change of
 * look from a choice that is told.
 */
#include "Components/Standard/TUITab.h"

#include "Game.h"

namespace {
using testing::ElementsAre;

struct TUITabTest : Game {
    TUITabTest() {
        const auto frames = Create<Timeline>();
        // Frame 1 is unselected, 2 under the pointer, 3 selected and 4 disabled.
        frames->Frames = 4;
        for (int i = 0; i < 3; ++i) {
            const auto clip = Create<TimelineClip>();
            clip->SetTimeline(frames.Get());
            clip->Graphics().BeginFill(Qt::red);
            clip->Graphics().DrawRect(0, 0, 50, 20);
            clip->SetX(i * 50);
            TheStage().AddChild(clip);
            Tab->SetTabByIndex(clip, i);
        }
        Tab->OnSwitch = [this](qint32 index) { Told += index; };
    }
    void Click(int tab) { TheStage().ClickAt({tab * 50.0 + 10, 10}); }
    // Hides the Frames of Game, which lets frames pass; a test in this fixture has to call that
    // one as Game::Frames.
    QList<int> Frames() const {
        return {Tab->GetTabByIndex(0)->CurrentFrame(), Tab->GetTabByIndex(1)->CurrentFrame(),
                Tab->GetTabByIndex(2)->CurrentFrame()};
    }
    QList<int> Take() { return std::exchange(Told, {}); }

    Ref<TUITab> Tab = Create<TUITab>(nullptr);
    QList<int> Told;
};

TEST_F(TUITabTest, TellsOfWhatThePlayerPicks) {
    EXPECT_THAT(Frames(), ElementsAre(3, 1, 1));
    Click(0);
    EXPECT_THAT(Take(), ElementsAre()) << "it was chosen already";
    Click(1);
    Click(1);
    EXPECT_THAT(Take(), ElementsAre(1));
    TheStage().PointerMove({110, 10});
    EXPECT_THAT(Frames(), ElementsAre(1, 3, 2));
    TheStage().PointerLeave();

    Tab->SetTabIndex(2);
    EXPECT_THAT(Take(), ElementsAre()) << "only the look";
    EXPECT_THAT(Frames(), ElementsAre(1, 1, 3));
    // Tab 2 is chosen already, but unlike a click or SetTabIndex this tells of it all the same.
    Tab->SwithTagManual(2);
    EXPECT_THAT(Take(), ElementsAre(2)) << "a window opens with its present tab";
    Tab->Reset();
    EXPECT_THAT(Take(), ElementsAre());
    EXPECT_EQ(Tab->TabIndex(), 0);
}

TEST_F(TUITabTest, ADisabledTabIsHeardButNotChosen) {
    QStringList pointer;
    Tab->OnOver = [&](qint32 index, bool enabled) { pointer += u"over %1 %2"_s.arg(index).arg(enabled); };
    Tab->OnOut = [&](qint32 index, bool enabled) { pointer += u"out %1 %2"_s.arg(index).arg(enabled); };
    // The pointer is still told of, with enabled as 0, so a screen can react to a tab that can't
    // be chosen.
    Tab->SetTabEnabledByIndex(1, false);
    Click(1);
    TheStage().PointerLeave();
    EXPECT_THAT(pointer, ElementsAre(u"over 1 0"_s, u"out 1 0"_s));
    EXPECT_THAT(Take(), ElementsAre());
    Tab->SetTabIndex(2);
    EXPECT_THAT(Frames(), ElementsAre(1, 4, 3)) << "it stays disabled";

    // Leaving the disabled frame is enough to make the tab clickable again, without
    // SetTabEnabledByIndex.
    Tab->GetTabByIndex(1)->GoToAndStop(TUITab::RENDERINGSTATE_UnSelect); // as screens do once a level is reached
    Click(1);
    EXPECT_THAT(Take(), ElementsAre(1));
    EXPECT_THAT(Frames(), ElementsAre(1, 3, 1));
}

TEST_F(TUITabTest, GlowsUntilItIsStopped) {
    Tab->StartTabShowGlowByIndex(1);
    const auto blur = [&] { return dynamic_cast<const GlowFilter&>(*Tab->GetTabByIndex(1)->Filters().at(0)).BlurX; };
    EXPECT_EQ(blur(), 16);
    // The expected values fit 16 + 16 * sin(0.3 * n) after n frames: sin 1.5 is 0.9975, which
    // gives 31.96, and after 16 frames sin 4.8 is -0.9962, which gives 0.06.
    Game::Frames(5);
    EXPECT_NEAR(blur(), 31.96, 0.01);
    Game::Frames(11);
    EXPECT_NEAR(blur(), 0.06, 0.01);
    Tab->StopGlow();
    Game::Frames();
    EXPECT_TRUE(Tab->GetTabByIndex(1)->Filters().isEmpty());
}
} // namespace
