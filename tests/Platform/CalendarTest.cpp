/*
 * Checks that moments in seconds turn into calendar fields at a fixed offset from universal time,
 * and back.
 */
#include "Platform/Calendar.h"

#include <gtest/gtest.h>

TEST(Calendar, ThereAndBackAtAFixedZone) {
    Calendar moment(951'793'199, -3 * 3600); // 2000-02-29 02:59:59 universal time
    EXPECT_EQ(moment.Month(), 2);
    EXPECT_EQ(moment.Day(), 28);
    EXPECT_EQ(moment.WeekDay(), 1);
    EXPECT_EQ(moment.Hour(), 23);
    EXPECT_EQ(moment.DaysInMonth(), 29);
    // February 2000 has 29 days, so day 30 runs over to 1 March; month 13 then runs into January
    // 2001.
    moment.SetDay(30);
    EXPECT_EQ(moment.Month(), 3);
    EXPECT_EQ(moment.Day(), 1);
    moment.SetMonth(13);
    EXPECT_EQ(moment.Year(), 2001);
    EXPECT_EQ(moment.Seconds(), Calendar::Of(2001, 1, 1, 23, 59, 59, -3 * 3600).Seconds());
    EXPECT_EQ(Calendar(-1).Year(), 1969);
    EXPECT_EQ(Calendar(-1).WeekDay(), 3);
    EXPECT_EQ(Calendar(-1).Second(), 59);
}
