/*
 * Checks which downloads a queue with two places runs, and when it begins them again or gives up.
 * The adapters transfer nothing, so a test plays the server by calling their Transfer methods. The
 * queue sorts new items only after SortDelay, so the clock has to move before Running shows them.
 * Items that give up are counted in Failed through their error event.
 */
#include "Foundation/LoaderQueue/TLoaderQueue.h"

#include "FakeAdapter.h"
#include "Game.h"
#include "Logging/TLogger.h"

namespace {
// The queue is given SortDelay, but BlockCheck isn't handed to it and has to agree with the time
// between its own checks.
constexpr qint64 SortDelay = 10, BlockCheck = 10'000;

struct TLoaderQueueTest : Game {
    Ref<FakeAdapter> Add(quint32 priority, const QString& url = {}) {
        // Each adapter gets an address of its own unless a test names one, because an address
        // downloaded before would start beside the queue.
        const auto adapter = Create<FakeAdapter>(priority, url.isEmpty() ? QString::number(++FLast) : url);
        adapter->On<&TLoaderQueueTest::AdapterOnError>(TLoaderQueueEvent::TASK_ERROR, this);
        Adapters.append(adapter);
        Queue->AddItem(adapter);
        return adapter;
    }
    void AdapterOnError() { ++Failed; }
    // The priorities come in the order in which the adapters were added, not in that of their
    // starts.
    QList<quint32> Running() const {
        QList<quint32> priorities;
        for (const auto& adapter : Adapters)
            if (adapter->IsStarted()) priorities += adapter->Priority();
        return priorities;
    }

    const Ref<TLoaderQueue> Queue = Create<TLoaderQueue>(2, SortDelay, true);
    QList<Ref<FakeAdapter>> Adapters;
    int Failed = 0;

private:
    int FLast = 0;
};

TEST_F(TLoaderQueueTest, StartsTheMostUrgentFirst) {
    // A lower number is more urgent, and equal ones start in the order they were added. So soon
    // and next get the two places, then last and finally late, each as soon as a place is free.
    const auto late = Add(130), soon = Add(20), next = Add(20), last = Add(20);
    EXPECT_EQ(Running(), QList<quint32>());
    Clock::Advance(SortDelay);
    EXPECT_TRUE(soon->IsStarted() && next->IsStarted());
    soon->TransferCompleted("x");
    EXPECT_TRUE(last->IsStarted());
    last->TransferCompleted("x");
    EXPECT_TRUE(late->IsStarted());
    EXPECT_EQ(Queue->CurrentStartedNum(), 2u);
}

TEST_F(TLoaderQueueTest, AMoreUrgentOneTakesThePlaceOfOneThatRuns) {
    const auto a = Add(120), b = Add(130);
    Clock::Advance(SortDelay);
    Add(20);
    Clock::Advance(SortDelay);
    // 120 and 130 were running, and the new 20 has pushed out the less urgent 130.
    EXPECT_EQ(Running(), (QList<quint32>{120, 20}));
    EXPECT_EQ(a->Begun, 2); // moved to the other place
    Add(120);               // not more urgent than what runs
    Clock::Advance(SortDelay);
    EXPECT_EQ(Running(), (QList<quint32>{120, 20}));
    a->TransferCompleted("x");
    Adapters.last()->TransferCompleted("x");
    // The waiting 120 took the place of a, and only when that was done too did b get its second
    // beginning.
    EXPECT_EQ(b->Begun, 2);

    Queue->SetReversePriority(true);
    Add(5);
    Add(200);
    Add(300);
    Clock::Advance(SortDelay);
    // Now the higher numbers go first, so 200 and 300 push out what was running.
    EXPECT_EQ(Running(), (QList<quint32>{200, 300}));
    Queue->SaveItemByPriority(300);
    EXPECT_EQ(Running(), (QList<quint32>{300}));
}

TEST_F(TLoaderQueueTest, OneThatFailsMakesRoomForTheNext) {
    const auto bad = Add(1), good = Add(1), next = Add(1);
    Clock::Advance(SortDelay);
    for (int i = 0; i < 3; ++i) { // it is asked for again, but not at once
        bad->TransferFailed(u"no"_s);
        EXPECT_EQ(bad->Begun, i + 1);
        // The waits grow from 1 to 2 and 4 seconds, and only after each does the download begin
        // again.
        Clock::Advance(1'000 << i);
    }
    EXPECT_TRUE(bad->IsStarted());
    // The failing one keeps its place while it waits; only its fourth failure ends it and lets
    // next start.
    EXPECT_FALSE(next->IsStarted());
    bad->TransferFailed(u"no"_s);
    EXPECT_EQ(bad->State(), ILoaderAdapter::ERROR);
    EXPECT_EQ(bad->Begun, 4);
    EXPECT_EQ(Failed, 1);
    EXPECT_TRUE(next->IsStarted());
    good->Dispose();
    EXPECT_EQ(Queue->CurrentStartedNum(), 1u);
}

// Beside the queue too: what was downloaded before starts at once, and takes no place.
TEST_F(TLoaderQueueTest, OneOnWhichNothingComesIsBegunAgainAndGivenUpInTheEnd) {
    Add(1, u"cached"_s);
    Clock::Advance(SortDelay);
    Adapters[0]->TransferCompleted("x");
    const auto queued = Add(1), jumped = Add(1, u"cached"_s);
    EXPECT_TRUE(jumped->IsStarted());
    Clock::Advance(SortDelay);
    // Only queued takes a place; jumped started within Add and isn't counted.
    EXPECT_EQ(Queue->CurrentStartedNum(), 1u);

    queued->TransferProgress(10, 100);
    jumped->TransferProgress(10, 100);
    Clock::Advance(BlockCheck);
    // Bytes have come since the start, so the first check leaves both alone and each has begun
    // once.
    EXPECT_EQ(queued->Begun + jumped->Begun, 2);
    Clock::Advance(BlockCheck); // stopped on the way
    Clock::Advance(SortDelay);
    EXPECT_EQ(queued->Tries().NumBlockTries, 1);
    EXPECT_EQ(jumped->Tries().NumBlockTries, 1);
    for (int i = 0; i < 7; ++i) { // the first finds fewer bytes than before
        EXPECT_EQ(Failed, 0);
        EXPECT_TRUE(queued->IsStarted() && jumped->IsStarted());
        Clock::Advance(BlockCheck);
        Clock::Advance(SortDelay);
    }
    EXPECT_EQ(Failed, 2);
    // Begun once at first, once after the stall above and five times in rounds two to six; the
    // seventh round gives up.
    EXPECT_EQ(queued->Begun, 7);
    EXPECT_EQ(jumped->Begun, 7);
    EXPECT_EQ(SLogger->State().Fail, 2u);
    EXPECT_EQ(SLogger->State().Loading, 0u);
}
} // namespace
