/*
 * Moves a number with tweens while the clock is driven by hand, and checks its value, who is told
 * of the end and what happens when a target goes away. Frame first advances the clock and then
 * runs the tweens, which reach the number through a getter and a setter.
 */
#include "Platform/Tween.h"

#include "Platform/Clock.h"
#include "Platform/Display/Stage.h"

#include <gmock/gmock.h>

namespace {
struct Moving : Owner {
    double Value() const { return Now; }
    void SetValue(double value) { Now = value; }
    double Now = 10;
};

struct Moves : testing::Test, Moving {
    Moves() { Clock::DriveByHand(); }
    // Ends the tweens while their target still exists, then resets the speed and the clock, which
    // other tests share.
    ~Moves() override {
        Tweens::EndAll();
        Tweens::SetSpeed(1);
        Clock::FollowRealTime();
    }
    void Frame(int milliseconds = 33) {
        Clock::Advance(milliseconds);
        Tweens::RunFrame();
    }
    void Ended() { ++Ends; }
    int Ends = 0;
};
using TweenTest = Moves;

TEST_F(TweenTest, GoesFromWhereItIsToItsGoal) {
    const auto tween = Tweens::To<&Moving::Value, &Moving::SetValue>(this, 20.0, 100.0);
    tween->OnEnd = Bind<&Moves::Ended>(this);
    Frame(50);
    EXPECT_EQ(Now, 15);
    Frame(60);
    // At 110 of 100 milliseconds the value stops at its goal.
    EXPECT_EQ(Now, 20);
    EXPECT_EQ(Ends, 1);
    tween->To<&Moving::Value, &Moving::SetValue>(this, 0);
    tween->Start();
    Tweens::SetSpeed(2);
    Frame(25);
    // From 20 to 0 at double speed, 25 milliseconds count as 50.
    EXPECT_EQ(Now, 10);
}

TEST_F(TweenTest, ANewOneReplacesTheOldWithoutCompletingIt) {
    Tweens::To<&Moving::Value, &Moving::SetValue>(this, 20.0, 100.0)->OnEnd = Bind<&Moves::Ended>(this);
    Tweens::To<&Moving::Value, &Moving::SetValue>(this, -10.0, 0.0);
    Frame();
    EXPECT_EQ(Now, -10);
    Frame(500);
    EXPECT_EQ(Now, -10);
    EXPECT_EQ(Ends, 0);
}

TEST_F(TweenTest, WhoseTargetHasGoneNeverCompletes) {
    // One frame falls within the tween's time and one past its end. The target goes before either.
    for (const int frame : {33, 500}) {
        auto target = std::make_unique<Moving>();
        Tweens::To<&Moving::Value, &Moving::SetValue>(target.get(), 20.0, 100.0)->OnEnd = Bind<&Moves::Ended>(this);
        target.reset();
        Frame(frame);
        Frame(500);
    }
    EXPECT_EQ(Ends, 0);
}

TEST_F(TweenTest, SequencesRepeatAndStopWithTheirTarget) {
    auto target = std::make_unique<Moving>();
    const auto out = Create<Tween>(50.0), back = Create<Tween>(50.0);
    out->To<&Moving::Value, &Moving::SetValue>(target.get(), 60);
    back->To<&Moving::Value, &Moving::SetValue>(target.get(), 10);
    const auto sequence = Create<MotionSequence>(2);
    sequence->Append(out);
    sequence->Append(back);
    sequence->OnEnd = Bind<&Moves::Ended>(this);
    sequence->Start();
    // The first 50 take it from 10 to 60, and the remaining 25 bring it halfway back. At 125 the
    // second round is halfway out, and at 200 both are done.
    Frame(75);
    EXPECT_EQ(target->Now, 35);
    Frame(50);
    EXPECT_EQ(target->Now, 35);
    Frame(75);
    EXPECT_EQ(target->Now, 10);
    EXPECT_EQ(Ends, 1);
    EXPECT_FALSE(sequence->Running());
    sequence->Start();
    target.reset();
    // The sequence was started anew, and must not write to the target that has gone.
    Frame();
}
} // namespace
