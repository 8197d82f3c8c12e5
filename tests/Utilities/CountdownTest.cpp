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
    Seconds(31);
    EXPECT_EQ(countdown.Seconds(), 0u);
    EXPECT_TRUE(countdown.TakeEnd());
    EXPECT_FALSE(countdown.TakeEnd());
    countdown.StartUntil(5); // long ago
    EXPECT_TRUE(countdown.TakeEnd());
}

TEST_F(CountdownTest, RewardsAreToldInBatches) {
    AddRow<TSystemLanguage>(CONST_SYSTEMLANGUAGE::BACKPACK_FORMAT_02)->Desc = uR"(Você recebeu\n%0 x%1)"_s;
    AddRow<TArticle>(7)->Name = u"Shuriken"_s;
    AddRow<TConfigValue>(60380112)->Value =
        Value::FromJson(QByteArray(R"([{"type":1,"code":7,"amount":3},{"type":1,"code":7,"amount":4}])"));
    TTextQueue texts(2);
    for (const auto& reward : Rewards::OfConfigValue(60380112)) texts.Add(Rewards::Text(reward));
    texts.Add(u"Fim"_s);
    EXPECT_TRUE(Rewards::OfConfigValue(1).isEmpty());
    Seconds(2);
    EXPECT_EQ(texts.Take(), u"Você recebeu\nShuriken*3\nShuriken*4"_s);
    Seconds(1);
    EXPECT_EQ(texts.Take(), QString());
    Seconds(1);
    EXPECT_EQ(texts.Take(), u"Você recebeu\nFim"_s);
    Seconds(9);
    EXPECT_EQ(texts.Take(), QString());
}
} // namespace
