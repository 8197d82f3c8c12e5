/*
 * Checks date texts, comparisons and shifts between zones. Comparisons go by the moment in
 * seconds, whereas texts and hours follow the zone that each Calendar carries.
 */
#include "Foundation/Utilities/TUtilityDate.h"

#include "Platform/Errors.h"

#include <gtest/gtest.h>

namespace {
using D = TUtilityDate;
constexpr int Hour = 3600;

TEST(TUtilityDate, Texts) {
    // The texts below show 07:08, the clock of the calendar's own zone, not universal time.
    const Calendar spring = Calendar::Of(2024, 3, 5, 7, 8, 9, -3 * Hour);
    const Calendar winter = Calendar::Of(2005, 12, 31, 23, 59, 5);
    struct {
        QString (*Format)(const Calendar&);
        Text Spring, Winter;
    } const cases[] = {
        {&D::FormatDateString, u"3/5/2024 07:08", u"12/31/2005 23:59"},
        {&D::FormatDate, u"3/5/2024", u"12/31/2005"},
        {&D::FormatTime, u"07:08", u"23:59"},
        {&D::FormatDateChineseNew, u"3/5/2024 07:08", u"12/31/2005 23:59"},
        {&D::FormatDateChineseNewCopy, u"2024/3/5 07:08", u"2005/12/31 23:59"},
        {&D::FormatMMDDChineseNew, u"3 / 5", u"12 / 31"},
        {&D::FormatDateLongTime, u"24-3-5 07:08:09", u"05-12-31 23:59:05"},
    };
    for (const auto& [format, first, second] : cases) {
        EXPECT_EQ(format(spring), QString(first));
        EXPECT_EQ(format(winter), QString(second));
    }
}

TEST(TUtilityDate, Comparisons) {
    const Calendar noon = Calendar::Of(2024, 1, 1, 12);
    const Calendar minuteLater(noon.Seconds() + 60, 5 * Hour); // another zone, the same clock of the world
    EXPECT_TRUE(D::CompareTwoDate(minuteLater, noon));
    EXPECT_FALSE(D::CompareTwoDate(noon, noon));
    // A missing date is refused here, while the Validate functions answer true or false for one.
    EXPECT_THROW(D::CompareTwoDate(noon, {}), Failure);
    EXPECT_TRUE(D::ValidateDates(noon, noon));
    EXPECT_FALSE(D::ValidateDates(minuteLater, noon));
    // A missing first date counts as no limit, and equal dates pass as well.
    EXPECT_TRUE(D::ValidateDates({}, noon));
    // The gap must be at least the given seconds, so exactly 60 passes and 61 does not.
    EXPECT_TRUE(D::ValidateBetweenTwoDate(minuteLater, noon, 60));
    EXPECT_FALSE(D::ValidateBetweenTwoDate(minuteLater, noon, 61));
    EXPECT_FALSE(D::ValidateBetweenTwoDate(noon, minuteLater, 0));
    // Only the calendar years count: 2024 - 2006 = 18 passes although the birthday is still ahead,
    // and 2024 - 2007 = 17 fails.
    EXPECT_TRUE(D::ValidateTwoYear(Calendar::Of(2006, 12, 31), noon));
    EXPECT_FALSE(D::ValidateTwoYear(Calendar::Of(2007, 1, 1), noon));
    EXPECT_TRUE(D::ValidateTwoYear(Calendar::Of(1990, 1, 1)));
    EXPECT_FALSE(D::ValidateTwoYear({}, noon));
    EXPECT_EQ(D::BetweenDays(noon, Calendar(noon.Seconds() + 36 * Hour)), 1.5);
    // Dates in reverse order give 0, not a negative number.
    EXPECT_EQ(D::BetweenDays(minuteLater, noon), 0);
}

TEST(TUtilityDate, Moves) {
    const Calendar date = Calendar::Of(2024, 3, 5, 7, 8, 9, 9 * Hour);
    // Both ends of the day are taken in the date's own zone, so the day stays the 5th.
    EXPECT_EQ(D::FormatDateLongTime(*D::ToDateMaxFormat(date)), u"24-3-5 23:59:59"_s);
    EXPECT_EQ(D::FormatDateLongTime(*D::ToDateMinFormat(date)), u"24-3-5 00:00:00"_s);
    EXPECT_FALSE(D::ToDateMaxFormat({}));
    for (const auto& [zone, hour] : {std::pair(-3, 11), std::pair(0, 8), std::pair(-4, 12)}) {
        D::TDate noon = Calendar::Of(2024, 3, 5, 12, 0, 0, zone * Hour);
        // Noon three hours behind universal time is 15:00 there, and 11:00 four hours behind it.
        EXPECT_EQ(D::TransDateToGMTNegativeFour(noon)->Hour(), hour);
        // The calendar passed in is itself changed, so a caller that needs the old value must copy
        // it first.
        EXPECT_EQ(noon->Hour(), hour);
        // Undoes the shift, bringing each case back to noon.
        EXPECT_EQ(D::TransDateToNegativeFourHoursLater(noon)->Hour(), 12);
    }
}
} // namespace
