/*
 * Checks a countdown against the server's time and a queue that hands out its texts in batches,
 * both driven by a clock that the test moves itself.
 */
#include "Utilities/TCountdown.h"

#include "Game.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Rows.h"
#include "Utilities/Rewards.h"
#include "Utilities/TTextQueue.h"

namespace {
struct CountdownTest : Game {
    // The clock counts milliseconds; Update then lets the timing core take in the new time.
    void Seconds(int count) {
        Clock::Advance(count * 1000);
        STimingCore->Update();
    }
};

TEST_F(CountdownTest, EndsOnceOnTheServersClock) {
    STimingCore->SetServerTime(1'000'000);
    TCountdown countdown;
    EXPECT_FALSE(countdown.TakeEnd()) << "it has not begun";
    countdown.Start(90);
    Seconds(60);
    EXPECT_EQ(countdown.Seconds(), 30u);
    EXPECT_FALSE(countdown.TakeEnd());
    // 60 + 31 = 91 seconds go past the 90, and the unsigned remainder has to stop at 0.
    Seconds(31);
    EXPECT_EQ(countdown.Seconds(), 0u);
    EXPECT_TRUE(countdown.TakeEnd());
    EXPECT_FALSE(countdown.TakeEnd());
    countdown.StartUntil(5); // long ago
    EXPECT_TRUE(countdown.TakeEnd());
}

TEST_F(CountdownTest, RewardsAreToldInBatches) {
    // The raw string keeps \n as two characters, and the text has a real line break there. What
    // stands from %0 on gives way to the batch's own lines.
    AddRow<TSystemLanguage>(CONST_SYSTEMLANGUAGE::BACKPACK_FORMAT_02)->Desc = uR"(Você recebeu\n%0 x%1)"_s;
    AddRow<TArticle>(7)->Name = u"Shuriken"_s;
    TTextQueue texts(2);
    for (const quint32 amount : {3, 4}) texts.Add(Rewards::Text({1, 7, amount}));
    texts.Add(u"Fim"_s);
    Seconds(2);
    EXPECT_EQ(texts.Take(), u"Você recebeu\nShuriken*3\nShuriken*4"_s);
    Seconds(1);
    // One second after a batch nothing is due yet; the third text comes a second later, under a
    // heading of its own.
    EXPECT_EQ(texts.Take(), QString());
    Seconds(1);
    EXPECT_EQ(texts.Take(), u"Você recebeu\nFim"_s);
    Seconds(9);
    EXPECT_EQ(texts.Take(), QString());
}
} // namespace
