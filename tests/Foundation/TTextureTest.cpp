/*
 * Checks which frame a sequence shows at a tick under its three timings, and how pivots place
 * frame boxes and pixel lookups.
 */
#include "Foundation/Resources/TTexture.h"

#include <gtest/gtest.h>

namespace {
Ref<TAnimationFrame> Frame(qint32 duration, TBounds bounds = {0, 0, 10, 10}, TCoordinate pivot = {}) {
    const auto frame = Create<TAnimationFrame>(Create<Picture>(20, 20, false, 0x112233));
    frame->CoerceProperties(nullptr, duration);
    frame->Bounds() = bounds;
    frame->Pivot() = pivot;
    return frame;
}

TEST(TTexture, TheFrameAtATick) {
    const auto sequence = Create<TAnimationSequence>();
    for (int i = 0; i < 3; ++i) sequence->FrameAppend(Frame(100));
    struct {
        // With three frames of 100, a frame's last tick is inclusive: 100 still gives frame 0 and
        // 101 gives frame 1. Loop starts again at 300, so 401 acts like 101.
        qint32 Tick, Manual, Once, Loop;
    } const cases[] = {{-50, 0, 0, 0}, {0, 0, 0, 0},    {100, 0, 0, 0},  {101, 0, 1, 1},
                       {299, 0, 2, 2}, {300, 0, -1, 0}, {301, 0, -1, 0}, {401, 0, -1, 1}};
    for (const auto& [tick, manual, once, loop] : cases) {
        SCOPED_TRACE(tick);
        const qint32 wanted[] = {manual, once, loop};
        for (qint32 timing = 0; timing < 3; ++timing) {
            sequence->CoerceProperties(timing);
            EXPECT_EQ(sequence->GetAnimationFrameByTick(tick), sequence->GetAnimationFrameByIndex(wanted[timing]));
        }
    }
}

TEST(TTexture, BoxesAndPixelsCountFromTheAnchor) {
    const auto sequence = Create<TAnimationSequence>();
    sequence->FrameAppend(Frame(100, {5, 5, 10, 10}, {4, 4}));
    sequence->FrameAppend(Frame(100, {0, 0, 20, 5}, {0, 9}));
    EXPECT_EQ(sequence->Evaluate({100, 100}), TBounds(96, 96, 10, 10));
    sequence->CoerceProperties(TAnimationSequence::TIMING_Loop);
    // The boxes span 96..106 by 96..106 and 100..120 by 91..96, so their union starts at (96, 91)
    // and measures 24 by 15.
    EXPECT_EQ(sequence->Evaluate({100, 100}), TBounds(96, 91, 24, 15));
    const auto frame = sequence->GetAnimationFrameByIndex(0);
    EXPECT_EQ(frame->GetPixelByCoordinatePivotBased({-4, -4}), 0xFF112233);
    // Adding the pivot gives x = 6 + 4 = 10, just past a width of 10, hence no colour.
    EXPECT_EQ(frame->GetPixelByCoordinatePivotBased({6, 0}), 0u);
}
} // namespace
