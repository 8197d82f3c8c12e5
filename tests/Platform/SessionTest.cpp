/*
 * Checks that state lasts for one session, that bound callbacks end with their owner and that a
 * throwing handler doesn't stop the next.
 */
#include "Platform/Session.h"

#include "Game.h"

namespace {
struct TCounts {
    int Value = 0;
};
constexpr Single<TCounts> SCounts;

TEST(Session, TheSecondSeesNothingOfTheFirst) {
    {
        const Session first;
        SCounts->Value = 7;
        EXPECT_EQ(SCounts->Value, 7);
    }
    // Between two sessions there is no object to reach.
    EXPECT_THROW(SCounts->Value, Failure);
    const Session second;
    EXPECT_EQ(SCounts->Value, 0);
}

struct TSpeaker : Owner {
    int Heard = 0;
    int Listen(int value) { return Heard += value; }
    void Plain() { ++Heard; }
};

TEST(Session, ABoundCallbackFallsSilentWithItsOwner) {
    std::function<int(int, double)> callback;
    std::function<void(int)> plain;
    {
        TSpeaker speaker;
        callback = Bind<&TSpeaker::Listen>(&speaker);
        plain = Bind<&TSpeaker::Plain>(&speaker);
        // Listen takes only the int, and the spare double is dropped. Once the owner is gone, the
        // same call returns 0.
        EXPECT_EQ(callback(3, 0.5), 3);
        plain(9);
        EXPECT_EQ(speaker.Heard, 4);
    }
    EXPECT_EQ(callback(3, 0.5), 0);
    plain(1);
}

using SessionTest = Game;

TEST_F(SessionTest, AHandlerThatFailsIsReportedAndTheClientGoesOn) {
    ExpectError(u"No TSpeaker"_s);
    int rounds = 0;
    Clock::After(1, this, [&] {
        ++rounds;
        // The empty Ptr throws here; the handler due next still runs, which makes two rounds.
        Ptr<TSpeaker>()->Plain();
    });
    Clock::After(2, this, [&] { ++rounds; });
    Frames();
    EXPECT_EQ(rounds, 2);
}
} // namespace
