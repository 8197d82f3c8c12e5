/*
 * Checks the order and the times at which timers fire while the clock stands still until it is
 * advanced. Each test arms timers tied to one owner, moves the clock on and looks at the notes
 * they left, each a number with the time it fired at. The clock goes back to real time after each
 * test.
 */
#include "Platform/Clock.h"

#include <QList>

#include <gmock/gmock.h>

namespace {
using testing::ElementsAre;

struct Clocks : testing::Test {
    Clocks() { Clock::DriveByHand(); }
    ~Clocks() override { Clock::FollowRealTime(); }
    std::function<void()> Note(int value) {
        return [this, value] { Fired.append({value, Clock::Now()}); };
    }
    Owner Mine;
    QList<std::pair<int, qint64>> Fired;
};
using ClockTest = Clocks;

TEST_F(ClockTest, FiresInOrderEachAtItsOwnTime) {
    Clock::After(3 * 86'400'000LL, &Mine, Note(3));
    Clock::After(0, &Mine, Note(0));
    Clock::Every(50, &Mine, Note(1));
    EXPECT_TRUE(Fired.isEmpty());
    Clock::Advance(100);
    EXPECT_THAT(Fired, ElementsAre(std::pair(0, 0), std::pair(1, 50), std::pair(1, 100)));
    // Drops the timers still armed, the repeating one and the one for day three, so four more days
    // add nothing.
    Mine.EndTies();
    Clock::Advance(4 * 86'400'000LL);
    EXPECT_EQ(Fired.size(), 3);
}

TEST_F(ClockTest, ADelayOfThreeDaysFiresWhenTheClockGetsThere) {
    Clock::After(3 * 86'400'000LL, &Mine, Note(3));
    Clock::Advance(3 * 86'400'000LL - 1);
    EXPECT_TRUE(Fired.isEmpty());
    Clock::Advance(1);
    EXPECT_EQ(Fired.size(), 1);
}

TEST_F(ClockTest, WhatIsArmedInsideAHandlerWaitsForTheNextRound) {
    int rounds = 0;
    std::function<void()> again = [&] {
        if (++rounds < 5) Clock::After(0, &Mine, again);
    };
    Clock::After(0, &Mine, again);
    const auto idle = Clock::Every(0, &Mine, Note(7));
    Clock::Advance(0);
    EXPECT_EQ(rounds, 1);
    EXPECT_EQ(Fired.size(), 1);
    Clock::Cancel(idle);
    Clock::Cancel(idle);
    Clock::Cancel(0);
    Clock::Advance(0);
    EXPECT_EQ(rounds, 2);
    EXPECT_EQ(Fired.size(), 1);
    // With time to pass, one advance goes through several rounds: rounds 3 to 5 all run in it.
    Clock::After(20, &Mine, Note(20));
    Clock::Advance(30);
    EXPECT_EQ(rounds, 5);
    EXPECT_EQ(Fired.last(), std::pair(20, qint64(20)));
}
} // namespace
