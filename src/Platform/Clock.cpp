/*
 * Keeps one-shot and repeating timers and fires them from a single QTimer, or step by step while
 * time is driven by hand. Arm enters a timer in the handle table and then either in a queue sorted
 * by due time or, for period 0, in the idle list. The waker's timeout fires what is due, gives the
 * idle timers their turn and winds itself again. Cancel and the end of an owner take the same
 * path, which must clear all three containers.
 */
#include "Platform/Clock.h"

#include "Platform/Errors.h"

#include <QElapsedTimer>
#include <QTimer>

#include <map>
#include <unordered_map>

namespace {
// Timers of period 0: how long they may take at a time, and how often they are asked, in milliseconds.
constexpr qint64 IdleBudget = 4;
constexpr qint64 IdlePause = 8, LongPause = 33; // the long one once none of them has work

struct Timer : Tie {
    Timer(Owner* owner, std::function<void()> run, qint64 period) : Tie(owner), Run(std::move(run)), Period(period) {}
    void OwnerEnded() override;

    std::function<void()> Run;
    qint64 Period; // -1: once
    // The key in the queue: the due time, then a rising number. It stays {0, 0} for a timer of
    // period 0, which is never queued.
    std::pair<qint64, quint64> Due;
    Clock::Handle Handle = 0;
};

class Timers {
public:
    static Timers& All() {
        static Timers timers;
        return timers;
    }

    qint64 Now() const { return FByHand ? FHandTime : FElapsed.elapsed(); }

    Clock::Handle Arm(qint64 delay, Owner* owner, std::function<void()> run, qint64 period) {
        auto timer = std::make_shared<Timer>(owner, std::move(run), period);
        // The caller still gets a fresh handle, one that Cancel won't find.
        if (!timer->TiedTo()) return ++FLastHandle; // the owner is ending: it never fires
        timer->Handle = ++FLastHandle;
        FByHandle[timer->Handle] = timer;
        if (period == 0) FIdle.push_back(timer);
        else Queue(timer, Now() + std::max<qint64>(delay, 0));
        Wake();
        return timer->Handle;
    }

    void Cancel(Clock::Handle handle) {
        const auto found = FByHandle.find(handle);
        if (found == FByHandle.end()) return;
        // For an idle timer this finds nothing, since queue numbers start at 1. The waker isn't
        // wound again: at worst it wakes once with nothing due.
        FQueue.erase(found->second->Due);
        std::erase(FIdle, found->second);
        FByHandle.erase(found);
    }

    // Fires what is due at `time`, except what is armed by that itself.
    void FireUntil(qint64 time) {
        // Whatever is queued from here on gets a higher number and is passed over, so a repeating
        // timer fires at most once in each call.
        const quint64 last = FLastOrder;
        while (true) {
            // Searched from the front after each firing, because a callback may have added or
            // cancelled timers.
            const auto next = std::find_if(FQueue.begin(), FQueue.end(),
                                           [&](const auto& entry) { return entry.first.second <= last; });
            if (next == FQueue.end() || next->first.first > time) return;
            Fire(next->second);
        }
    }

    void Advance(qint64 milliseconds) {
        // With a timer of period 10 armed at 0, Advance(25) stops at 10 and 20 to fire it, then
        // leaves the time at 25 and the timer queued for 30.
        const qint64 goal = FHandTime + milliseconds;
        do {
            // Moves to the next due time, but neither back nor past the goal.
            if (!FQueue.empty()) FHandTime = std::clamp(FQueue.begin()->first.first, FHandTime, goal);
            FireUntil(FHandTime);
        } while (milliseconds > 0 && !FQueue.empty() && FQueue.begin()->first.first <= goal);
        FHandTime = goal;
        FireIdle();
    }

    void Reset(bool byHand) {
        FQueue.clear();
        FIdle.clear();
        // The counters for handles and order run on, so a handle from before can't match a new
        // timer.
        FByHandle.clear();
        FHandTime = 0;
        FByHand = byHand;
        FWaker.reset();
    }

private:
    Timers() { FElapsed.start(); }

    void Queue(const std::shared_ptr<Timer>& timer, qint64 due) {
        // The number keeps keys unique and lets timers due at the same moment fire in the order in
        // which they were queued.
        timer->Due = {due, ++FLastOrder};
        FQueue[timer->Due] = timer;
    }

    // Taken by value: this copy keeps the timer alive while its callback runs, even if that
    // cancels it.
    void Fire(std::shared_ptr<Timer> timer) {
        FQueue.erase(timer->Due);
        // All bookkeeping comes before the callback, so that a repeating timer can cancel itself
        // from within.
        if (timer->Period < 0) FByHandle.erase(timer->Handle);
        else Queue(timer, std::max(timer->Due.first + timer->Period, Now()));
        Guarded("Timer", timer->Run);
    }

    // Timers of period 0: each goes on while it has work, which shows in the time that it takes.
    void FireIdle() {
        // In nanoseconds: a call that takes longer than 50 microseconds counts as work.
        constexpr qint64 work = 50'000;
        const qint64 start = FElapsed.nsecsElapsed();
        FIdlePause = LongPause;
        // A copy, since callbacks may arm or cancel timers; the handle check below leaves out
        // those cancelled meanwhile.
        const auto idle = FIdle;
        for (const auto& timer : idle) {
            // The budget is shared by all of them, yet each gets one call even when it is used up.
            // By hand there is no repetition, so the result doesn't depend on the machine's speed.
            qint64 before = 0;
            do {
                before = FElapsed.nsecsElapsed();
                if (FByHandle.contains(timer->Handle)) Guarded("Timer", timer->Run);
                if (FElapsed.nsecsElapsed() - before > work) FIdlePause = IdlePause;
            } while (!FByHand && FElapsed.nsecsElapsed() - before > work &&
                     FElapsed.nsecsElapsed() - start < IdleBudget * 1'000'000);
        }
    }

    void Wake() {
        if (FByHand || (FQueue.empty() && FIdle.empty())) return;
        if (!FWaker) {
            FWaker = std::make_unique<QTimer>();
            FWaker->setSingleShot(true);
            FWaker->setTimerType(Qt::PreciseTimer);
            QObject::connect(FWaker.get(), &QTimer::timeout, [this] {
                FireUntil(Now());
                FireIdle();
                Wake();
            });
        }
        // With idle timers the wait is at most their pause: 20 ms to the next due time and a pause
        // of 8 give 8. Without them the bound merely keeps the number within an int; waking early
        // does no harm, as the timeout winds the timer again.
        const qint64 wait = FQueue.empty() ? FIdlePause : FQueue.begin()->first.first - Now();
        FWaker->start(int(std::clamp<qint64>(wait, 0, FIdle.empty() ? 1 << 30 : FIdlePause)));
    }

    QElapsedTimer FElapsed;
    std::map<std::pair<qint64, quint64>, std::shared_ptr<Timer>> FQueue;
    std::vector<std::shared_ptr<Timer>> FIdle;
    std::unordered_map<Clock::Handle, std::shared_ptr<Timer>> FByHandle;
    std::unique_ptr<QTimer> FWaker;
    qint64 FHandTime = 0, FIdlePause = IdlePause;
    quint64 FLastOrder = 0;
    Clock::Handle FLastHandle = 0;
    bool FByHand = false;
};

// Defined down here because it needs the complete Timers.
void Timer::OwnerEnded() { Timers::All().Cancel(Handle); }
} // namespace

namespace Clock {
qint64 Now() { return Timers::All().Now(); }

Handle After(qint64 milliseconds, Owner* owner, std::function<void()> run) {
    return Timers::All().Arm(milliseconds, owner, std::move(run), -1);
}

Handle Every(qint64 milliseconds, Owner* owner, std::function<void()> run) {
    // A negative period would mean a one-shot, so it is raised to 0.
    return Timers::All().Arm(milliseconds, owner, std::move(run), std::max<qint64>(milliseconds, 0));
}

void Cancel(Handle handle) { Timers::All().Cancel(handle); }
void DriveByHand() { Timers::All().Reset(true); }
void Advance(qint64 milliseconds) { Timers::All().Advance(milliseconds); }
void FollowRealTime() { Timers::All().Reset(false); }
} // namespace Clock
