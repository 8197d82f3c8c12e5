/*
 * Checks how answers that carry no reference to their question are matched with the questions
 * asked. They are given out in the order of asking, so the tests move the clock to see when a
 * question stops blocking the player, when its late answer still counts and when it is forgotten.
 * Ask and the callbacks record into Heard, Ended and Lost, and Answer sends a packet through
 * PacketProcess into the routines that Questions registered.
 */
#include "Processors/Game/Lobby/Common/TQuestions.h"

#include "Game.h"
#include "Platform/Display/TimelineClip.h"
#include "Server.h"

namespace {
using testing::ElementsAre;

constexpr Exchange<quint32, quint32> Buy{101, 201};

struct TQuestionsTest : Game {
    TQuestionsTest() {
        Questions.OnRefused = [this](quint32 code) { Heard += -int(code); };
        Questions.OnLost = [this] { ++Lost; };
    }
    void PacketProcess(const Ref<TPacket>& packet) { Routines.GetRoutineByIndentifier(packet->Identifier())(*packet); }
    // The goods that he wants; 100 is added to what is bought too late.
    void Ask(int goods) {
        Questions.Ask(Buy, quint32(goods), [=, this](quint32) { Heard += Questions.Late() ? 100 + goods : goods; })
            .Over([=, this] { Ended += goods; });
    }
    void Answer(quint32 result = 0) { TheServer.Answer(*this, Buy.Answers, result, 1u); }
    void Wait(int seconds) { Clock::Advance(seconds * 1000); }
    // Empties Heard as well, so that each check sees only what came since the last one.
    QList<int> Take() { return std::exchange(Heard, {}); }

    Server TheServer;
    // Must stand before Questions, which is built with a reference to it and has to be destroyed
    // first.
    TRegistryRoutineRange<void(TPacket&)> Routines;
    TQuestions Questions{Routines};
    QList<int> Heard, Ended; // a refusal is negative
    int Lost = 0;
};

TEST_F(TQuestionsTest, ALateAnswerGoesToItsOwnQuestion) {
    Ask(9);
    // One second short of the 70 after which an answer is no longer expected, so it still arrives,
    // marked as late: 100 + 9.
    Wait(69);
    Answer();
    EXPECT_THAT(Take(), ElementsAre(109)) << "he does something else by now";
    Ended.clear();

    Ask(1);
    Wait(10);
    EXPECT_FALSE(Questions.Waits(Buy)) << "the player may go on";
    EXPECT_THAT(Ended, ElementsAre(1));
    Ask(2);
    EXPECT_TRUE(Questions.Waits(Buy));
    Wait(3);
    // This is 13 seconds after the first question and 3 after the second. The first no longer
    // waits but is still owed an answer, and gets it as 1 and not 101: to have stopped waiting is
    // not yet to be late.
    Answer();
    EXPECT_THAT(Take(), ElementsAre(1));
    EXPECT_TRUE(Questions.Waits(Buy));
    Answer(7);
    EXPECT_THAT(Take(), ElementsAre(-7)) << "the refusal is about the second";
    EXPECT_THAT(Ended, ElementsAre(1, 2)) << "each once";
    Wait(10);
    EXPECT_EQ(Lost, 0);
}

TEST_F(TQuestionsTest, OneThatIsNeverAnsweredDoesNotShiftTheOthersForGood) {
    Ask(1); // lost
    Wait(11);
    Ask(2);
    Answer(); // to the second: nobody can tell yet
    EXPECT_THAT(Take(), ElementsAre(1));
    Wait(9);
    Ask(3);
    // The second question was asked at 11 seconds and its ten are over at 21. The loss is reported
    // once and ends the third too, though that has waited only one second; so the fourth has
    // nobody ahead of it.
    Wait(1);
    EXPECT_EQ(Lost, 1);
    EXPECT_THAT(Ended, ElementsAre(1, 2, 3));
    Ask(4);
    Answer();
    EXPECT_THAT(Take(), ElementsAre(4));

    Ask(5); // lost
    Wait(70);
    Ask(6);
    Answer();
    EXPECT_THAT(Take(), ElementsAre(6)) << "no answer takes so long";
    EXPECT_EQ(Lost, 1);
}

TEST_F(TQuestionsTest, WhatCostsSomethingIsAskedForOnce) {
    const auto clip = Create<TimelineClip>();
    TUIButton button(clip);
    button.SetEnabled(true);
    for (int click = 0; click < 3; ++click) Questions.Once(Buy, 1, [this] { Heard += 1; }).Over([this] { Ended += 1; });
    // Another value does not help while the first purchase waits: of these five calls only one may
    // reach the server.
    Questions.Once(Buy, 2, [] {}).Rests(button);
    EXPECT_TRUE(button.Enabled()) << "it would never be told to wake";
    bool locked = false;
    const auto lock = [&](bool waits) { locked = waits; };
    Questions.Once(Buy, 2, [] {}).Locks(lock);
    EXPECT_FALSE(locked) << "nor would these";
    TheServer.Take<quint32>(Buy.Asks);
    EXPECT_TRUE(TheServer.Silent());
    Answer();
    EXPECT_THAT(Take(), ElementsAre(1));
    EXPECT_THAT(Ended, ElementsAre(1));
    Questions.Once(Buy, 3, [] {}).Locks(lock);
    EXPECT_EQ(TheServer.Take<quint32>(Buy.Asks), 3u);
    EXPECT_TRUE(locked);
    Answer();
    EXPECT_FALSE(locked);
}

// The listener for unasked answers adds 0. It must step aside for the one answer that Ask(1) waits
// for and be back for the next.
TEST_F(TQuestionsTest, WhatComesUnaskedIsHeardWhenNobodyWaits) {
    Questions.Hear(Buy, [this](quint32) { Heard += 0; });
    Answer();
    Ask(1);
    Answer();
    Answer();
    EXPECT_THAT(Take(), ElementsAre(0, 1, 0));
}
} // namespace
