/*
 * Checks how start parameters given as texts become numbers, switches and defaults. Each
 * CoerceProperties call reads one set of names and values, and the getters then show how they were
 * understood.
 */
#include "Logics/Agent/TParametersCore.h"

#include <gmock/gmock.h>

namespace {
TEST(TParametersCore, NumbersAndSwitchesAreReadFromTexts) {
    TParametersCore parameters;
    // One text is read in three ways. "443x" gives its leading digits as a port but 0 as a number,
    // "012" is decimal, and "-1" wraps to 4294967295 as a port. A switch is on when the number
    // isn't 0, so "true" is off.
    struct {
        QString Text;
        quint32 Whole;
        qint32 Number;
        bool On;
    } const cases[] = {
        {u"443x"_s, 443, 0, false}, {u" 0x4B"_s, 75, 75, true},      {u"012"_s, 12, 12, true}, {u"2.9"_s, 2, 2, true},
        {u"0.5"_s, 0, 0, false},    {u"-1"_s, 4294967295, -1, true}, {u"true"_s, 0, 0, false}, {u""_s, 0, 0, false},
    };
    for (const auto& [text, whole, number, on] : cases) {
        SCOPED_TRACE(text.toStdString());
        parameters.CoerceProperties({{u"gatewayPort"_s, text}, {u"isopen"_s, text}, {u"isNew"_s, text}});
        EXPECT_EQ(parameters.ServerPort(), whole);
        EXPECT_EQ(parameters.IsFeedOpen(), number);
        EXPECT_EQ(parameters.IsNewUser(), on);
    }
}

TEST(TParametersCore, WhatIsAbsentFallsBackToItsDefault) {
    TParametersCore parameters;
    EXPECT_FALSE(parameters.IsInitialization());
    parameters.CoerceProperties({{u"payurl"_s, u"https://pay"_s}, {u"isNew"_s, u"1"_s}, {u"userIp"_s, u"1.2.3.4"_s}});
    EXPECT_EQ(parameters.PayUrl(), u"https://pay"_s);
    // An empty text counts as absent, and values missing from this second set don't survive from
    // the first.
    parameters.CoerceProperties({{u"payurl"_s, u""_s}});
    EXPECT_TRUE(parameters.IsInitialization());
    EXPECT_EQ(parameters.PayUrl(), u"#"_s);
    EXPECT_EQ(parameters.UserIP(), u"0.0.0.0"_s);
    EXPECT_FALSE(parameters.IsNewUser());
}
} // namespace
