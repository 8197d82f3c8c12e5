/*
 * Checks that taking the password from the environment also wipes it there.
 */
#include "Resources/Settings.h"

#include <gtest/gtest.h>

#include <cstdlib>

TEST(SettingsTest, ThePasswordDoesNotStayInTheEnvironment) {
    // putenv makes this array itself the environment entry, so the test can see in it that the
    // password's characters are gone.
    char variable[] = "GAME_PASSWORD=segredo";
    putenv(variable);
    Settings settings;
    settings.TakePassword();
    EXPECT_EQ(settings.Password, u"segredo"_s);
    EXPECT_FALSE(getenv("GAME_PASSWORD"));
    EXPECT_STREQ(variable, "GAME_PASSWORD=");
    settings.TakePassword(); // it keeps what it has
    EXPECT_EQ(settings.Password, u"segredo"_s);
}
