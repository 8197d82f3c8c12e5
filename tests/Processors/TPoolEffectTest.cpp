/*
 * Runs pooled effects on a layer and checks their pictures, places and return to the pool. An
 * effect is acquired, given its pictures and movement and added to the layer; from then on each
 * pass moves the clock, updates the timing core and lets the processor advance or remove it.
 */
#include "Processors/Game/Common/Effects/TProcessorEffect.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"

namespace {
Ref<TAnimationSequence> Sequence(std::initializer_list<int> durations, int timing = TAnimationSequence::TIMING_Loop) {
    const auto sequence = Create<TAnimationSequence>(0);
    sequence->CoerceProperties(timing);
    // The duration is also the width of the picture, so the number Shown() returns names the
    // frame.
    for (const int duration : durations) {
        const auto frame = Create<TAnimationFrame>(Create<Picture>(duration, 10));
        frame->CoerceProperties(nullptr, duration);
        frame->Pivot() = {5, 5};
        sequence->FrameAppend(frame);
    }
    return sequence;
}

struct TPoolEffectTest : Game {
    void Pass(qint64 milliseconds) {
        Clock::Advance(milliseconds);
        // The timing core has to take over the new time first, because the effects go by its tick
        // count.
        STimingCore->Update();
        Effects->LogicsPerform();
    }
    // Pictures are told apart by their width.
    static int Shown(TEffect* effect) {
        const auto& picture = dynamic_cast<BitmapNode&>(*effect->ChildAt(0)).GetPicture();
        return effect->Visible() && picture ? picture->Width() : 0;
    }
    Ref<TProcessorEffect> Effects = Create<TProcessorEffect>(nullptr);
};

TEST_F(TPoolEffectTest, AnAnimationLoopsUntilItIsTakenAway) {
    const auto marker = Effects->Pool()->AcquireAnimationLinear(Effects);
    marker->SetTag(2);
    marker->SetupResources(Sequence({10, 20}));
    marker->SetupMovement({620, 150}, STimingCore->TickCount(), std::numeric_limits<qint32>::max(), 0, 0);
    Effects->LayerBase()->Add(marker);
    Pass(15);
    EXPECT_EQ(Shown(marker), 20);
    // The loop lasts 30 in all: 15 falls in the second frame, and so does 3'000'015.
    Pass(3'000'000);
    EXPECT_EQ(Shown(marker), 20);
    EXPECT_EQ(marker->X(), 620);
    Effects->LayerBase()->Delete(0);
    // The pass after the deletion hides the marker and wipes its tag, ready for the next user.
    Pass(1);
    EXPECT_EQ(Shown(marker), 0);
    EXPECT_EQ(marker->Tag(), 0);

    // Each kind comes back as itself.
    EXPECT_NE(static_cast<TEffect*>(Effects->Pool()->AcquireAnimationLinearCrossfade(Effects)), marker);
    EXPECT_EQ(Effects->Pool()->AcquireAnimationLinear(Effects), marker);
}

TEST_F(TPoolEffectTest, OneThatEndsDoesNotHoldUpTheNext) {
    // This one never gets a sequence, so it is removed in the very pass that must still reach the
    // second.
    const auto first = Effects->Pool()->AcquireAnimationLinear(Effects);
    const auto second = Effects->Pool()->AcquireAnimationLinear(Effects);
    for (const auto& each : {first, second}) {
        Effects->LayerBase()->Add(each);
        each->SetupMovement({0, 0}, 0, 1000, 0, 0);
    }
    second->SetupResources(Sequence({10}));
    Pass(0);
    EXPECT_EQ(Effects->LayerBase()->Count(), 1);
    EXPECT_EQ(Shown(second), 10);
}

TEST_F(TPoolEffectTest, AnIconWaitsFliesAndArrives) {
    const auto texture = Create<TTexture>(0);
    // One sequence each for the start, the flight and the arrival.
    for (const int width : {100, 200, 300}) texture->SequenceAppend(Sequence({width}, TAnimationSequence::TIMING_Once));
    texture->GetAnimationSequenceByIndex(1)->CoerceProperties(TAnimationSequence::TIMING_Manual);
    const auto icon = Effects->Pool()->AcquirePuzzleBallistic(Effects);
    icon->SetupResources(texture);
    icon->SetupMovement({20, 80}, {620, 300}, STimingCore->TickCount() + 100, 1000, 250, -200);
    Effects->LayerBase()->Add(icon);
    struct {
        // Nothing shows before the start at 100. At 600, halfway, the icon is off the straight
        // line, whose middle would be 320, 190. It arrives at 1100 and plays its last sequence of
        // 300, so it is there at 1399 and gone at 1401.
        int After, Shown, X, Y;
    } cases[] = {{99, 0, 0, 0}, {100, 100, 620, 300}, {600, 200, 532, 195}, {1100, 300, 20, 80}, {1399, 300, 20, 80}};
    int now = 0;
    for (const auto& each : cases) {
        // Takes the time of the previous case and stores the new one, so Pass() gets the
        // difference: 600 - 100 = 500.
        Pass(each.After - std::exchange(now, each.After));
        EXPECT_EQ(Shown(icon), each.Shown) << each.After;
        EXPECT_EQ(icon->X(), each.X) << each.After;
        EXPECT_EQ(icon->Y(), each.Y) << each.After;
    }
    Pass(2);
    EXPECT_EQ(Effects->LayerBase()->Count(), 0);
}
} // namespace
