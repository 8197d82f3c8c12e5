/*
 * Checks how a pool hands out entities and takes them back for reuse. Held counts the holders of
 * an entity, Update() sweeps up the pooled ones whose count is 0 and runs their Reset(), and the
 * next Acquire() can return the same object under a new identifier. Reset() writes each identifier
 * to Released, from which the tests read what was taken back and in which order.
 */
#include "Foundation/Common/Stubs/Held.h"
#include "Foundation/Common/TEntity.h"
#include "Foundation/Common/TReferencedList.h"
#include "Foundation/Pools/TPoolAutomatic.h"

#include <gmock/gmock.h>

namespace {
using testing::ElementsAre;

// Outlives the single test, so the fixture has to clear it before each one.
QList<quint32> Released;

struct TSkill : TPooled<TEntity> {
    Held<TSkill> Next;
    void Reset() {
        // Logged before anything can fail, so 666 appears in Released although its Reset() throws.
        Released += Identifier();
        Next = nullptr;
        if (Identifier() == 666) throw Failure(u"spoilt"_s);
    }
};
struct TDelay : TEntity {};
struct TLongDelay : TDelay {};

struct TSkills : TPoolAutomatic {
    Ref<TSkill> Acquire(quint32 identifier) { return InstanceAcquire<TSkill>(identifier); }
    Ref<TDelay> AcquireDelay(quint32 identifier) { return InstanceAcquire<TDelay>(identifier); }
    using TPool::InstanceRelease;

protected:
    void RegisterClasses() override {
        EXPECT_EQ((RegisterClass<TSkill, &TSkill::Reset>()), 0);
        EXPECT_EQ(RegisterClass<TDelay>(), 1);
        // A class registered twice keeps its index, and its Reset() stays in place although this
        // call names none.
        EXPECT_EQ(RegisterClass<TSkill>(), 0);
    }
};

struct TPoolTest : testing::Test {
    TPoolTest() { Released.clear(); }
    Ref<TSkills> Pool = Create<TSkills>();
};

TEST_F(TPoolTest, TakesBackWhatNobodyHolds) {
    TSkill* const first = Pool->Acquire(1);
    Held<TSkill> held = Pool->Acquire(2);
    Pool->Update();
    EXPECT_THAT(Released, ElementsAre(1));
    EXPECT_EQ(Pool->Acquire(3), first);
    EXPECT_EQ(first->Identifier(), 3u);

    Held<TSkill> twice = held;
    held = nullptr;
    Pool->Update();
    // Number 3 was only looked at through a raw pointer, so it goes as well, while 2 stays because
    // of the second holder.
    EXPECT_THAT(Released, ElementsAre(1, 3));
    twice->StubReferences().Reference();
    twice->StubReferences().Dereference();
    TSkill* const second = twice;
    twice = nullptr;
    // One Dereference() too many must leave the count at 0. The two sweeps that follow then
    // release 2 just once.
    second->StubReferences().Dereference();
    EXPECT_EQ(second->StubReferences().Count(), 0);
    Pool->Update();
    Pool->Update();
    EXPECT_THAT(Released, ElementsAre(1, 3, 2));
}

TEST_F(TPoolTest, ReleasesFromTheEndAndSurvivesWhatItsRoutinesDo) {
    QList<Held<TSkill>> kept;
    QList<TSkill*> all;
    for (const quint32 identifier : {1, 2, 666, 4, 5}) {
        all += Pool->Acquire(identifier).Get();
        if (identifier == 2 || identifier == 4) kept += all.last();
    }
    // After the next line only entity 5 holds 2. The sweep runs from the end, so Reset() of 5 lets
    // go of 2 before its turn comes, 4 is skipped as held, and the order is 5, 666, 2, 1. From the
    // front, 2 would still have been held.
    all[4]->Next = all[1]; // let go of during the sweep
    kept.removeFirst();
    QString reported;
    const auto before = SetReporter([&](const QString& text) { reported = text; });
    Pool->Update();
    SetReporter(before);
    EXPECT_THAT(reported.toStdString(), testing::HasSubstr("spoilt"));
    EXPECT_THAT(Released, ElementsAre(5, 666, 2, 1));
    kept.clear();
    Pool->Update();
    EXPECT_EQ(Released.last(), 4u);
    // The one released last is handed out first: 4 came back after 1, so all[3] precedes all[0].
    EXPECT_EQ(Pool->Acquire(6), all[3]);
    EXPECT_EQ(Pool->Acquire(7), all[0]);
}

TEST_F(TPoolTest, GivenBackByHandGoesToItsOwnClass) {
    // TDelay is a TEntity without TPooled. Update() doesn't take it back, and it returns to the
    // pool by InstanceRelease().
    Ref<TDelay> delay = Pool->AcquireDelay(1);
    Pool->Update();
    EXPECT_NE(Pool->AcquireDelay(2), delay);
    // A derived object must not end up among those of its base class, so the next TDelay is
    // exactly a TDelay.
    Pool->InstanceRelease(Create<TLongDelay>(3));
    EXPECT_EQ(typeid(*Pool->AcquireDelay(4)), typeid(TDelay));
    Pool->InstanceRelease(delay);
    EXPECT_EQ(Pool->AcquireDelay(5), delay);
    EXPECT_EQ(delay->Identifier(), 5u);

    Pool->InstanceRelease(delay);
    // Discarded while it lies in the pool, the delay must not be handed out again.
    delay->Discard();
    EXPECT_NE(Pool->AcquireDelay(6), delay);
}

TEST_F(TPoolTest, AHolderMayOutliveThePool) {
    Held<TSkill> held = Pool->Acquire(1);
    Pool = nullptr;
    EXPECT_EQ(held->Identifier(), 1u);
}

TEST_F(TPoolTest, AReferencedListHoldsItsEntriesOnceForEachPlace) {
    TReferencedList<TSkill> list;
    for (const quint32 identifier : {5, 3, 9, 3}) list.Add(Pool->Acquire(identifier));
    TSkill* const three = list.At(1);
    list.Add(three);
    // One count for each place in the list, here the second and the last.
    EXPECT_EQ(three->StubReferences().Count(), 2);
    // Equal identifiers keep their order: three, the other 3, three, 5, 9. Delete(3) removes only
    // the first place, so the other 3 is found next, and At(4) is past the four that are left.
    list.Sort([](const TSkill& a, const TSkill& b) { return a.Identifier() < b.Identifier(); });
    EXPECT_EQ(list.At(0), three);
    EXPECT_EQ(list.ByIdentifier(3), three);
    EXPECT_TRUE(list.Delete(3));
    EXPECT_NE(list.ByIdentifier(3), three);
    EXPECT_TRUE(list.Contains(three));
    EXPECT_FALSE(list.Delete(77));
    EXPECT_FALSE(list.At(4));
    EXPECT_FALSE(list.At(-1));
    Pool->Update();
    EXPECT_TRUE(Released.isEmpty());
    list.Clear();
    Pool->Update();
    // Five places were filled, but by four entities, and each is released once.
    EXPECT_EQ(Released.size(), 4);
}
} // namespace
