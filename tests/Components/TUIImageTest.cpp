/*
 * Plays a sequence of two frames, 10 and 20 wide, and tells from the image's width which one is
 * shown. Two images share the sequence, to check that disposing of one leaves the frames and the
 * other image alone.
 */
#include "Components/Standard/TUIImage.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"

namespace {
struct TUIImageTest : Game {
    TUIImageTest() {
        Sequence->CoerceProperties(TAnimationSequence::TIMING_Once);
        for (const int size : {10, 20}) {
            const auto frame = Create<TAnimationFrame>(Create<Picture>(size, size));
            frame->CoerceProperties(nullptr, 100);
            Sequence->FrameAppend(frame);
        }
    }
    Ref<TAnimationSequence> Sequence = Create<TAnimationSequence>(0);
};

TEST_F(TUIImageTest, ShowsItsSequenceAndLeavesItToOthers) {
    const auto image = Create<TUIImage>(nullptr), other = Create<TUIImage>(nullptr);
    image->SetSequence(Sequence);
    other->SetSequence(Sequence);
    // Each frame lasts 100, so 50 falls in the first and 150 in the second. The sequence runs
    // once, so at 9000 the last frame still stands.
    for (const auto& [now, width] : {std::pair{50, 10}, {150, 20}, {9000, 20}}) {
        Clock::Advance(now - STimingCore->TickCount());
        STimingCore->Update();
        image->SetAnimationFrameByTick();
        EXPECT_EQ(image->Width(), width) << now;
    }
    image->Dispose();
    EXPECT_EQ(image->Width(), 0);
    EXPECT_EQ(Sequence->Count(), 2);
    // Still on the first frame, because SetAnimationFrameByTick was called on the other image
    // alone.
    EXPECT_EQ(other->Width(), 10);
    image->SetSequence(Sequence);
    EXPECT_EQ(image->Width(), 10);
}
} // namespace
