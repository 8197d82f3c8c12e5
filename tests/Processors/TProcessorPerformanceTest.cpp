/*
 * Checks the frame rate display by moving the clock by hand and reading its text. Ctrl+Alt+P shows
 * it, and Ctrl+P starts its average again; while it is hidden it measures nothing.
 */
#include "Processors/Debug/TProcessorPerformance.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Resources/Constants/CONST_COMMON.h"

namespace {
struct TProcessorPerformanceTest : Game {
    // Runs before the members are released, so the tree is taken apart while Core and Display
    // still exist.
    ~TProcessorPerformanceTest() override { Root->Discard(); }
    void Press(bool alt) { TheStage().KeyDown('P', 0, Stage::CtrlKey | (alt ? Stage::AltKey : 0)); }
    void Run(int frames, int milliseconds) {
        for (int i = 0; i < frames; ++i) {
            // Time moves before the frame, so that frame already counts it.
            Clock::Advance(milliseconds);
            Display->Process();
        }
    }
    QString Information() const {
        // The text is the last child of the display's first child. A change in that order makes
        // the cast throw.
        const auto& profiler = dynamic_cast<DisplayContainer&>(*Display->ChildAt(0));
        return dynamic_cast<TextField&>(*profiler.ChildAt(profiler.Count() - 1)).Text();
    }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core);
    Ref<TProcessorPerformance> Display = Create<TProcessorPerformance>(Root);
};

TEST_F(TProcessorPerformanceTest, MeasuresEachSecondWhileItIsShown) {
    Display->SetVisible(false);
    Run(100, 10);
    Press(false);
    EXPECT_EQ(Information(), u""_s);

    Press(true);
    Run(10, 100);
    EXPECT_TRUE(Information().contains(u"Current Fps 10.000   |   Average Fps 10.000"_s))
        << qUtf8Printable(Information());
    // Twenty frames of 50 ms fill the next second: 30 frames in 2 seconds make the average 15.
    Run(20, 50);
    EXPECT_TRUE(Information().contains(u"Current Fps 20.000   |   Average Fps 15.000"_s))
        << qUtf8Printable(Information());
    EXPECT_EQ(CONST_COMMON::SFrameRates->GAME_CurrentFps, 20u);
    Press(false); // counts anew
    // With the old samples kept, the average would be 13.333.
    Run(10, 100);
    EXPECT_TRUE(Information().contains(u"Average Fps 10.000"_s)) << qUtf8Printable(Information());
    TheStage().Snapshot(); // all equal samples, or none: nothing breaks
}
} // namespace
