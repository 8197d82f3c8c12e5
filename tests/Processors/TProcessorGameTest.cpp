/*
 * Checks how a game processor works off its queued jobs, called affairs, and how it hands packets
 * to routines. TWorking registers a few routines that write to Heard, and TWatching calls a hook
 * on its turn in the processor tree. A test queues jobs through FAffairGenerator, runs Step for
 * one frame and compares what was heard since the last Take.
 */
#include "Processors/TProcessorGame.h"

#include "Foundation/Network/TPoolPacket.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"

namespace {
using testing::ElementsAre;

class TWorking : public TProcessorGame {
public:
    using TProcessorGame::FAffairGenerator;
    using TProcessorGame::FAffairs;
    QStringList Heard;
    int Waits = 0;

protected:
    void AffairRegisterRoutines() override {
        TProcessorGame::AffairRegisterRoutines();
        FAffairRoutines.Register<&TWorking::AffairPerform_Wait>(1, this);
        FAffairRoutines.Register<&TWorking::AffairPerform_Note>(2, this);
        FAffairRoutines.Register<&TWorking::AffairPerform_Fail>(3, this);
    }
    void PacketRegisterRoutines() override {
        // Lies inside the range registered next, and wins for 0x105 because it comes first.
        FPacketRoutines.Register<&TWorking::PacketPerform_One>(0x105, this);
        FPacketRoutines.RegisterRange<&TWorking::PacketPerform_Family>(0x100, 0x1FF, this);
    }

private:
    void AffairPerform_Wait(TAffair& affair) {
        Heard += u"wait"_s;
        // With Waits at 2 the first run leaves 1 and stays queued, and the second leaves 0 and is
        // removed.
        affair.SetPostProcess(--Waits > 0 ? TAffair::POSTPROCESS_Pend : TAffair::POSTPROCESS_Remove);
    }
    // Throws for a job that wasn't queued with GenerateString, since the cast is to a reference.
    void AffairPerform_Note(TAffair& affair) { Heard += dynamic_cast<TAffairString&>(affair).Value(); }
    void AffairPerform_Fail() { throw Failure(u"it went wrong"_s); }
    void PacketPerform_One(TPacket& packet) { Heard += u"one %1"_s.arg(packet.StubReferences().Count()); }
    void PacketPerform_Family() { Heard += u"family"_s; }
};

class TWatching : public TProcessorGame {
public:
    // OnStep must be set before the first step, as calling an empty function throws.
    void LogicsPerform() override { OnStep(); }
    std::function<void()> OnStep;
};

struct GameProcessors : Game {
    void Step() {
        Frames();
        STimingCore->Update();
        Worker->LogicsProcess();
    }
    // Empties the list as it returns it, so the next check sees new entries only.
    QStringList Take() { return std::exchange(Worker->Heard, {}); }
    Ref<TWorking> Worker = Create<TWorking>(nullptr);
};
using TProcessorGameTest = GameProcessors;

TEST_F(TProcessorGameTest, JobsRunInOrderAndAWaitingOneHoldsBackTheRest) {
    Worker->Waits = 2;
    Worker->FAffairGenerator->Generate(1);
    Worker->FAffairGenerator->GenerateString(2, u"b"_s);
    Worker->FAffairGenerator->Generate(99); // without a routine: dropped
    Worker->FAffairGenerator->GenerateString(2, u"c"_s);
    Step();
    EXPECT_THAT(Take(), ElementsAre(u"wait"_s));
    Step();
    EXPECT_THAT(Take(), ElementsAre(u"wait"_s, u"b"_s, u"c"_s));
    // Nothing is left in the count of jobs, not even the dropped 99.
    EXPECT_EQ(TProcessor::Diagnostico(), u"carregando=0 tarefas=0");
}

TEST_F(TProcessorGameTest, AJobTakesItsTurnInTheTree) {
    // Each processor is the child of the one before. The job therefore runs after its parent has
    // looked (0 heard) and before its child does (1 heard).
    const auto before = Create<TWatching>(Worker.Get());
    const auto job = Create<TWorking>(before.Get());
    const auto after = Create<TWatching>(job.Get());
    QList<int> done;
    before->OnStep = after->OnStep = [&] { done += int(job->Heard.size()); };
    job->FAffairGenerator->GenerateString(2, u"a"_s);
    Step();
    EXPECT_THAT(done, ElementsAre(0, 1));

    job->FAffairGenerator->GenerateString(2, u"b"_s);
    before->OnStep = [&] { job->FAffairs.Clear(); }; // taken back before its turn
    Step();
    EXPECT_THAT(job->Heard, ElementsAre(u"a"_s));
}

TEST_F(TProcessorGameTest, AJobThatFailsIsDropped) {
    Worker->FAffairGenerator->Generate(3);
    Worker->FAffairGenerator->GenerateString(2, u"next"_s);
    ExpectError(u"it went wrong"_s);
    Step();
    Step();
    EXPECT_THAT(Take(), ElementsAre(u"next"_s));
}

TEST_F(TProcessorGameTest, DelaysAddUp) {
    for (const QString& name : {u"a"_s, u"b"_s}) {
        Worker->FAffairGenerator->GenerateDelay(0, 60);
        Worker->FAffairGenerator->GenerateString(2, name);
    }
    Step();
    Step();
    // The first delay ends on the third step, and only then does the second begin, which ends on
    // the fifth. If both ran from the start, b would be heard together with a.
    EXPECT_THAT(Take(), ElementsAre());
    Step();
    EXPECT_THAT(Take(), ElementsAre(u"a"_s));
    Step();
    EXPECT_THAT(Take(), ElementsAre());
    Step();
    EXPECT_THAT(Take(), ElementsAre(u"b"_s));
}

TEST_F(TProcessorGameTest, TheFirstRegistrationOfAPacketWins) {
    const auto pool = Create<TPoolPacket>();
    // 0x200 is just past the range and reaches no routine.
    for (const quint32 identifier : {0x105, 0x106, 0x200}) Worker->PacketProcess(pool->Acquire(identifier));
    EXPECT_THAT(Take(), ElementsAre(u"one 1"_s, u"family"_s));

    const auto packet = pool->Acquire(7);
    Worker->FAffairGenerator->GeneratePacket(99, packet);
    // The queued job holds the packet with one stub reference. The step drops the job, which has
    // no routine, and must release the packet too.
    EXPECT_EQ(packet->StubReferences().Count(), 1);
    Step();
    EXPECT_EQ(packet->StubReferences().Count(), 0);
}
} // namespace
