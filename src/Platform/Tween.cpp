/*
 * Moves numbers over time: a scheduler lists the running motions and moves them on once per frame
 * by the elapsed time multiplied by the speed. Start lists a motion and begins it, Go moves it on,
 * and Halt takes it out. Tweens set the values of their goals; sequences run their steps inside
 * their own Go, without listing them in the scheduler. A tween that begins makes the other running
 * ones give up the properties it moves.
 */
#include "Platform/Tween.h"

#include "Platform/Clock.h"

#include <algorithm>
#include <cmath>

namespace Curves {
double Linear(double part) { return part; }
double CubicIn(double part) { return part * part * part; }
double CubicOut(double part) { return 1 - CubicIn(1 - part); }
double CubicInOut(double part) { return part < 0.5 ? CubicIn(part * 2) / 2 : 1 - CubicIn(2 - part * 2) / 2; }
double ExponentialInOut(double part) {
    // The formula only comes near the ends, with about 0.0005 at 0, so they are set exactly.
    if (part <= 0 || part >= 1) return std::clamp(part, 0.0, 1.0);
    return part < 0.5 ? std::pow(2, 20 * part - 10) / 2 : 1 - std::pow(2, 10 - 20 * part) / 2;
}
} // namespace Curves

class Scheduler {
public:
    static Scheduler& Main() {
        static Scheduler scheduler;
        return scheduler;
    }

    void Add(Motion* motion) {
        if (std::find(Running.begin(), Running.end(), motion) == Running.end()) Running.emplace_back(motion);
    }
    void Remove(Motion* motion) { std::erase(Running, Ref<Motion>(motion)); }

    void TakeOver(const Motion* by, const Owner* target, const void* property) {
        for (const auto& motion : Running)
            if (motion != by) motion->GiveUp(target, property);
    }

    void RunFrame() {
        const qint64 now = Clock::Now();
        const double elapsed = double(std::max<qint64>(now - Last, 0)) * Speed;
        Last = now;
        // A copy, since callbacks start and halt motions meanwhile. What is newly added waits for
        // the next frame, what was halted is skipped below, and the copied references keep the
        // motions alive.
        const auto running = Running;
        for (const auto& motion : running) {
            double left = 0;
            bool ended = true; // also when it fails
            if (!motion->Running()) continue;
            Guarded("Tween", [&] { ended = motion->Go(elapsed, left); });
            if (!ended || !motion->Running()) continue;
            // Halted before its callback, so that OnEnd can start the same motion again. The
            // callback is copied because it may replace itself.
            motion->Halt();
            if (motion->OnEnd) Guarded("Tween", std::function(motion->OnEnd));
        }
    }

    void End(const Owner* target) {
        const auto running = Running;
        for (const auto& motion : running)
            if (!target || motion->Touches(target)) motion->Halt();
    }

    std::vector<Ref<Motion>> Running;
    qint64 Last = 0;
    double Speed = 1;
};

void Motion::Start() {
    if (Discarded()) return;
    // With nothing running, the last frame may be long ago, and that time would count as elapsed.
    if (Scheduler::Main().Running.empty()) Scheduler::Main().Last = Clock::Now();
    FRunning = true;
    Scheduler::Main().Add(this);
    RunStep();
}

void Motion::Halt() {
    if (!std::exchange(FRunning, false)) return;
    // Leaving the list may drop the last reference, and the motion would be destroyed within its
    // own method.
    const Ref<Motion> alive(this);
    Scheduler::Main().Remove(this);
}

void Motion::RunStep() {
    // Comes first, so that it can still change goals or values before Begin reads where they
    // start.
    if (OnStart) Guarded("Tween", std::function(OnStart));
    Begin();
}

void Tween::Construct(double milliseconds, Curves::Curve curve) {
    FDuration = milliseconds;
    FCurve = curve;
}

void Tween::SetGoal(Owner* target, const void* property, double goal, std::function<double()> get,
                    std::function<void(double)> set) {
    for (Goal& each : FGoals) {
        if (each.Target.Get() != target || each.Property != property) continue;
        // Only the goal changes: a running tween keeps its start and heads for the new goal at its
        // next step.
        each.To = goal;
        return;
    }
    FGoals.push_back({target, property, 0, goal, std::move(get), std::move(set)});
}

void Tween::Run(Owner* target, double from, double to, std::function<void(double)> set) {
    FGoals.push_back({target, nullptr, from, to, nullptr, std::move(set)});
}

void Tween::Begin() {
    FElapsed = 0;
    for (Goal& goal : FGoals) {
        if (goal.Property) Scheduler::Main().TakeOver(this, goal.Target.Get(), goal.Property);
        // Cleared after the takeover: a running sequence passes that on to its current step, which
        // may be this very tween.
        goal.GivenUp = false;
        if (goal.Get && goal.Target) goal.From = goal.Get();
    }
}

bool Tween::Go(double milliseconds, double& left) {
    FElapsed += milliseconds;
    const bool ended = FElapsed >= FDuration;
    // A 300 ms tween at 290 that gets 16 more has ended and leaves 6. A duration of 0 ends at
    // once, so nothing is divided by it.
    left = ended ? FElapsed - FDuration : 0;
    Apply(ended ? 1 : FCurve(FElapsed / FDuration));
    const auto all = [this](auto&& idle) { return !FGoals.empty() && std::ranges::all_of(FGoals, idle); };
    const bool gone = all([](const Goal& goal) { return !goal.Target; }); // maybe since the last frame
    const bool idle = all([](const Goal& goal) { return goal.GivenUp || !goal.Target; });
    // A step that was not started by itself isn't running, so Halt does nothing to it and its
    // sequence keeps the timing.
    if (gone || (!ended && idle)) Halt(); // nothing is left to move: it never completes
    return ended;
}

void Tween::Apply(double part) {
    for (size_t i = 0; i < FGoals.size(); ++i) {
        const Goal& goal = FGoals[i];
        // The last value is the goal itself, free of the rounding that the sum could bring.
        if (!goal.GivenUp && goal.Target && goal.Set)
            goal.Set(part == 1 ? goal.To : goal.From + (goal.To - goal.From) * part);
    }
}

bool Tween::Touches(const Owner* target) const {
    return std::any_of(FGoals.begin(), FGoals.end(), [&](const Goal& goal) { return goal.Target.Get() == target; });
}

void Tween::GiveUp(const Owner* target, const void* property) {
    for (Goal& goal : FGoals)
        if (goal.Property == property && goal.Target.Get() == target) goal.GivenUp = true;
}

void MotionSequence::Begin() {
    FStep = 0;
    FDone = 0;
    if (!FSteps.empty()) FSteps[0]->RunStep();
}

// What one step leaves goes to the next within the same frame: with steps of 100 and 200 ms, a
// frame of 130 ends the first and moves the second on by 30.
bool MotionSequence::Go(double milliseconds, double& left) {
    left = milliseconds;
    bool moved = false; // a round of empty steps must not go on for ever within one frame
    while (Running() && FStep < FSteps.size()) {
        const Ref<Motion> step = FSteps[FStep];
        const double before = left;
        if (!step->Go(before, left)) return false;
        moved = moved || left < before;
        if (step->OnEnd) Guarded("Tween", std::function(step->OnEnd));
        if (++FStep == FSteps.size()) {
            if (FRepeats > 0 && ++FDone >= FRepeats) return true;
            FStep = 0;
            if (!std::exchange(moved, false)) left = 0;
        }
        FSteps[FStep]->RunStep();
        if (left <= 0) return false;
    }
    return true;
}

bool MotionSequence::Touches(const Owner* target) const {
    return std::any_of(FSteps.begin(), FSteps.end(), [&](const auto& step) { return step->Touches(target); });
}

void MotionSequence::GiveUp(const Owner* target, const void* property) {
    // Only the current step has to give up: later ones take the property over and read its value
    // when they begin.
    if (FStep < FSteps.size()) FSteps[FStep]->GiveUp(target, property);
}

namespace Tweens {
Ref<Tween> Wait(Owner* target, double milliseconds, std::function<void()> then) {
    Ref<Tween> tween = Create<Tween>(milliseconds);
    // A goal without a setter moves nothing but ties the wait to its target: once that is gone,
    // the wait halts.
    tween->Run(target, 0, 0, nullptr);
    tween->OnEnd = [still = Weak<Owner>(target), then = std::move(then)] {
        if (still) then();
    };
    tween->Start();
    return tween;
}
void End(const Owner* target) {
    // Null means everything to the scheduler, so it is stopped here.
    if (target) Scheduler::Main().End(target);
}
void EndAll() { Scheduler::Main().End(nullptr); }
double Speed() { return Scheduler::Main().Speed; }
void SetSpeed(double factor) { Scheduler::Main().Speed = std::isnan(factor) ? 1 : std::clamp(factor, 1.0, 3.0); }
void RunFrame() { Scheduler::Main().RunFrame(); }
} // namespace Tweens
