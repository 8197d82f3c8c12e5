/*
 * Checks how a gauge turns value and maximum into a bar and a label, in each of its ways of
 * showing them. The fixture builds a skin by hand, with a bar 200 wide, and hands the gauge that
 * skin alone. Show sets maximum and value and then calls Update, after which the tests read the
 * bar, the label or the ratio.
 */
#include "Components/Standard/TUIGaugeHorizontal.h"

#include "Game.h"
#include "Platform/Display/TextField.h"

namespace {
struct TUIGaugeTest : Game {
    TUIGaugeTest() {
        const auto frames = Create<Timeline>();
        // One frame for zero and one for each tenth up to the full bar.
        frames->Frames = 11;
        Bar->SetTimeline(frames);
        Bar->SetName(u"MC_ProgressBar"_s);
        Bar->Graphics().BeginFill(Qt::red);
        Bar->Graphics().DrawRect(0, 0, 200, 10);
        Label->SetName(u"TF_Value"_s);
        Skin->AddChild(Bar);
        Skin->AddChild(Label);
        Gauge.SetResource(Skin);
        Gauge.SetTypeLabel(TUIGauge::TYPE_LABLE_CAPACITY_AND_PERCENTAGE);
    }
    void Show(int value, int maximum = 100) {
        Gauge.SetMaximum(maximum);
        Gauge.SetValue(value);
        Gauge.Update();
    }

    Ref<TimelineClip> Skin = Create<TimelineClip>(), Bar = Create<TimelineClip>();
    Ref<TextField> Label = Create<TextField>();
    TUIGaugeHorizontal Gauge;
};

TEST_F(TUIGaugeTest, SlidesInFromTheLeft) {
    Gauge.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    // The bar's X is -200 plus 2 for each whole percent: 333 of 1000 counts as 33%, which gives
    // -134 and not -133.4. A maximum of 0 counts as 0%. The percentage is held between 0 and 100,
    // while the label keeps the raw value.
    struct {
        int Value, Maximum, X;
        QString Text;
    } cases[] = {{0, 0, -200, u"(0/0) (0%)"_s},
                 {90, 200, -110, u"(90/200) (45%)"_s},
                 {333, 1000, -134, u"(333/1000) (33%)"_s},
                 {-5, 100, -200, u"(-5/100) (0%)"_s},
                 {300, 100, 0, u"(300/100) (100%)"_s}};
    for (const auto& each : cases) {
        Show(each.Value, each.Maximum);
        EXPECT_EQ(Bar->X(), each.X);
        EXPECT_EQ(Label->Text(), each.Text);
    }
}

TEST_F(TUIGaugeTest, GrowsSlowlyAndShrinksAtOnce) {
    Gauge.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    Gauge.SetIsScale(true);
    Show(30);
    EXPECT_EQ(Bar->ScaleX(), 0.3);
    // The first value was shown at once, but growth from it takes frames: still 0.3 right after
    // Update, in between after 5 frames and exactly 0.8 after 10.
    Show(80);
    EXPECT_EQ(Bar->ScaleX(), 0.3);
    Frames(5);
    EXPECT_GT(Bar->ScaleX(), 0.3);
    EXPECT_LT(Bar->ScaleX(), 0.8);
    Frames(5);
    EXPECT_EQ(Bar->ScaleX(), 0.8);
}

TEST_F(TUIGaugeTest, ShowsAFrameForEachTenth) {
    Gauge.SetModeGauge(TUIGauge::MODE_PROGRESS_SEPARATION);
    // The tenths are rounded and frames count from 1: 44 gives 4 + 1 = 5, and 45 rounds up to give
    // 6.
    for (const auto& [value, frame] : {std::pair{0, 1}, {44, 5}, {45, 6}, {100, 11}}) {
        Show(value);
        EXPECT_EQ(Bar->CurrentFrame(), frame);
        EXPECT_FALSE(Bar->IsPlaying());
    }
}

TEST_F(TUIGaugeTest, ADownloadNeverGoesBack) {
    Gauge.SetIsLoadMode(true);
    // In load mode the highest ratio stands, so 30 after 50 still gives 0.5.
    for (const auto& [value, ratio] : {std::pair{0, 0.0}, {50, 0.5}, {30, 0.5}, {70, 0.7}}) {
        Show(value);
        EXPECT_EQ(Gauge.Ratio(), ratio);
    }
    // Setting the mode again forgets that highest ratio, and a new download can start lower.
    Gauge.SetIsLoadMode(true);
    Show(30);
    EXPECT_EQ(Gauge.Ratio(), 0.3);

    // Without its resource the gauge can't be shown; given the skin again, it has no old text on
    // the label.
    Gauge.Dispose();
    Gauge.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    EXPECT_THROW(Show(40), Failure);
    Gauge.SetResource(Skin);
    EXPECT_EQ(Label->Text(), QString());
}
} // namespace
