/*
 * Checks which of the newer parameters a second reading replaces and which it leaves as they were.
 */
#include "Logics/Agent/TParametersNewCore.h"

#include <gmock/gmock.h>

namespace {
TEST(TParametersNewCore, WhatThePlayerRegisteredOutlivesAFurtherReading) {
    TParametersNewCore parameters;
    parameters.CoerceProperties({{u"isCollect"_s, u"1"_s}, {u"collectEmail"_s, u"a@b"_s}});
    EXPECT_TRUE(parameters.IsCollect());
    EXPECT_FALSE(parameters.IsMicroLogin());
    EXPECT_EQ(parameters.CollectEmail(), u"a@b"_s);
    parameters.SetCollectPswd(u"x"_s);
    // The absent isCollect falls back to off and the email is replaced, but the password set by
    // hand stays.
    parameters.CoerceProperties({{u"collectEmail"_s, u"c@d"_s}});
    EXPECT_FALSE(parameters.IsCollect());
    EXPECT_EQ(parameters.CollectEmail(), u"c@d"_s);
    EXPECT_EQ(parameters.CollectPswd(), u"x"_s);
}
} // namespace
