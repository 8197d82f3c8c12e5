/*
 * Checks server time derived from a hand-driven clock, and its shift into the device's time zone.
 * The fixture replaces the process-wide TZ setting and puts both zone and clock back afterwards.
 */
#include "Foundation/Timing/TTimingCore.h"

#include "Foundation/Utilities/TUtilityDate.h"
#include "Platform/Clock.h"

#include <gtest/gtest.h>

namespace {
struct TTimingCoreTest : testing::Test {
    TTimingCoreTest() { SetZone("XXX+3"); } // three hours behind universal time
    ~TTimingCoreTest() override {
        SetZone(Before);
        Clock::FollowRealTime();
    }
    static void SetZone(const QByteArray& zone) {
        // A null array means TZ was not set at all, which differs from set but empty.
        if (zone.isNull()) qunsetenv("TZ");
        else qputenv("TZ", zone);
        tzset();
    }
    void Pass(qint64 milliseconds) {
        Clock::Advance(milliseconds);
        STimingCore->Update();
    }
    // Initialised before the constructor body runs, so it holds the zone from before SetZone.
    const QByteArray Before = qgetenv("TZ");
    Session Running;
};

TEST_F(TTimingCoreTest, ExtrapolatesTheServersTime) {
    Clock::DriveByHand();
    Pass(700);
    STimingCore->SetServerTime(1000);
    // Fractions of a second add up across calls: 999 + 1 + 1500 ms is 2.5 s, giving 1002.
    const std::pair<qint64, quint32> cases[] = {{999, 1000}, {1, 1001}, {1500, 1002}, {4'000'000'000, 4'001'002}};
    for (const auto& [passed, seconds] : cases) {
        Pass(passed);
        EXPECT_EQ(STimingCore->GetServerTick(), seconds);
    }
    const qint32 tick = STimingCore->TickCount();
    Clock::Advance(50);
    // The tick count moves on Update, not with the clock itself.
    EXPECT_EQ(STimingCore->TickCount(), tick);
}

TEST_F(TTimingCoreTest, ShowsTheServersLocalTimeOnThisDevice) {
    STimingCore->SetServerTimezoneOffset(-8 * 3600);
    STimingCore->SetServerTime(86400);
    STimingCore->SetServerStartTime(0);
    EXPECT_EQ(STimingCore->ClientTimezoneOffset(), 3 * 3600);
    // Positive offsets lie behind universal time, so the shift is 3 - (-8) = 11 hours.
    EXPECT_EQ(STimingCore->GetClientShowTime(0), 11u * 3600);
    EXPECT_EQ(STimingCore->GetServerTime(), 86400u + 11 * 3600);
    EXPECT_EQ(STimingCore->ServerTime(), STimingCore->GetServerTime());
    EXPECT_EQ(STimingCore->GetServerStartTime(), 0u);
    const Calendar shown = STimingCore->ClientDate(STimingCore->ServerStartTime());
    EXPECT_EQ(TUtilityDate::FormatDateString(shown), u"1/1/1970 08:00"_s);
}
} // namespace
