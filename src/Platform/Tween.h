#pragma once

#include "Platform/Object.h"

#include <functional>
#include <vector>

// Numbers that move over time. Tweens run on the frame clock, all at one speed.
//
//     Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(node, 0, 300, Curves::CubicOut)
//         ->OnEnd = Bind<&TProcessorMail::FadeOnEnd>(this);
namespace Curves {
using Curve = double (*)(double part);
double Linear(double part);
double CubicIn(double part);
double CubicOut(double part);
double CubicInOut(double part);
double ExponentialInOut(double part);
} // namespace Curves

// Something that runs on the frame clock until it ends. The scheduler keeps it alive while it runs.
class Motion : public Object {
public:
    void Start(); // from its beginning, also when it runs already
    void Halt();  // without an end callback
    bool Running() const { return FRunning; }
    std::function<void()> OnStart, OnEnd;

protected:
    void OnDiscard() override { Halt(); }
    virtual void Begin() = 0;
    // Goes on by some milliseconds. True when it has ended; `left` is what it did not need.
    virtual bool Go(double milliseconds, double& left) = 0;
    virtual bool Touches(const Owner*) const { return false; }
    virtual void GiveUp(const Owner*, const void*) {} // another tween took over this property

private:
    friend class Scheduler;
    friend class MotionSequence;
    void RunStep();
    bool FRunning = false;
};

// One or several numeric properties of one or several targets; none: a wait.
class Tween : public Motion {
public:
    void Construct(double milliseconds = 0, Curves::Curve curve = Curves::Linear);
    // Goals may change between runs: the same property again only gets another goal.
    template <auto Get, auto Set, class T> Tween* To(T* target, double goal) {
        static constexpr char mark = 0;
        SetGoal(
            target, &mark, goal, [target] { return double((target->*Get)()); },
            [target](double value) { (target->*Set)(value); });
        return this;
    }
    // A value that is set only, from a start of its own: a filter's blur, a counter.
    void Run(Owner* target, double from, double to, std::function<void(double)> set);
    void ClearGoals() { FGoals.clear(); }

protected:
    void Begin() override;
    bool Go(double milliseconds, double& left) override;
    bool Touches(const Owner* target) const override;
    void GiveUp(const Owner* target, const void* property) override;

private:
    struct Goal {
        Weak<Owner> Target;
        const void* Property;
        double From, To;
        std::function<double()> Get;
        std::function<void(double)> Set;
        bool GivenUp = false;
    };
    void SetGoal(Owner* target, const void* property, double goal, std::function<double()> get,
                 std::function<void(double)> set);
    void Apply(double part);

    std::vector<Goal> FGoals;
    Curves::Curve FCurve = Curves::Linear;
    double FDuration = 0, FElapsed = 0;
};

// Motions one after the other, as often as asked.
class MotionSequence : public Motion {
public:
    void Construct(int repeats = 1) { FRepeats = repeats; } // 0: without end
    void Append(Ref<Motion> step) { FSteps.push_back(std::move(step)); }

protected:
    void Begin() override;
    bool Go(double milliseconds, double& left) override;
    bool Touches(const Owner* target) const override;
    void GiveUp(const Owner* target, const void* property) override;

private:
    std::vector<Ref<Motion>> FSteps;
    size_t FStep = 0;
    int FRepeats = 1, FDone = 0;
};

namespace Tweens {
template <auto Get, auto Set, class T>
Ref<Tween> To(T* target, double goal, double milliseconds, Curves::Curve curve = Curves::Linear) {
    Ref<Tween> tween = Create<Tween>(milliseconds, curve);
    tween->template To<Get, Set>(target, goal);
    tween->Start();
    return tween;
}
Ref<Tween> Wait(Owner* target, double milliseconds, std::function<void()> then); // ends with its target
void End(const Owner* target); // every motion that touches it, without an end callback
void EndAll();
double Speed();
void SetSpeed(double factor); // 1 to 3
void RunFrame();              // the stage calls it
} // namespace Tweens
