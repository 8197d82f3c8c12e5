/*
 * Moves the clock to chosen times and checks at which of them the collector has memory trimmed,
 * which a handler on the device counts.
 */
#include "Foundation/System/TGarbageCollector.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Platform/Device.h"

namespace {
struct TGarbageCollectorTest : Game {
    TGarbageCollectorTest() {
        Device::OnTrimMemory(this, [this] { ++Collections; });
        Collector.SetInterval(120'002);
    }
    // Whether it collects at this time.
    bool At(int time, bool force = false) {
        // The time is absolute and not a step, so the calls of a test have to go forward.
        Clock::Advance(time - Clock::Now());
        STimingCore->Update();
        const int before = Collections;
        Collector.Process(force);
        return Collections > before;
    }
    int Collections = 0;
    TGarbageCollector Collector;
};

TEST_F(TGarbageCollectorTest, CollectsEveryNowAndThenAndWhenAsked) {
    EXPECT_FALSE(At(30'001));
    EXPECT_TRUE(At(45'000));
    EXPECT_FALSE(At(46'500, true)); // too soon
    EXPECT_TRUE(At(100'000, true)); // and the next one is put off
    EXPECT_FALSE(At(270'005));
    EXPECT_TRUE(At(270'006));
    EXPECT_TRUE(At(900'000)); // one, however long it was
    // The next one is due a whole interval after the last: 900'000 + 120'002 = 1'020'002.
    EXPECT_FALSE(At(1'020'001));
    EXPECT_TRUE(At(1'020'002));
}

TEST_F(TGarbageCollectorTest, NeverTwiceWithinTwoSeconds) {
    Collector.SetInterval(-5);
    // A negative interval becomes 0, which leaves only the limit of two seconds: after 40'000 the
    // next is at 42'000.
    EXPECT_EQ(Collector.Interval(), 0);
    EXPECT_TRUE(At(40'000));
    EXPECT_FALSE(At(41'999));
    EXPECT_TRUE(At(42'000));
}
} // namespace
