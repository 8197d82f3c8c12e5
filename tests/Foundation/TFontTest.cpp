/*
 * Checks that a font and its effect mark a change only when a value really becomes another, and
 * that the effect keeps its values in range. Both share one Marker, which Told reads and resets,
 * so each check covers what happened since the last.
 */
#include "Foundation/Fonts/TFont.h"
#include "Foundation/Fonts/TFontEffect.h"

#include <gtest/gtest.h>

namespace {
struct TFontTest : testing::Test {
    bool Told() {
        const bool told = Marker.Modified();
        Marker.SetModified(false);
        return told;
    }
    TStubModification Marker;
    TFont Font{&Marker};
    TFontEffect Effect{&Marker};
};

TEST_F(TFontTest, TellsOfRealChangesOnly) {
    Font.SetSize(Font.Size());
    EXPECT_FALSE(Told());
    Font.SetSize(30);
    EXPECT_TRUE(Told());
    Font.SetLetterSpacing(5);
    EXPECT_FALSE(Told());

    TFont other;
    other.Assign(Font);
    Font.Assign(other);
    EXPECT_FALSE(Told());
    other.SetLetterSpacing(1);
    Font.Assign(other);
    EXPECT_TRUE(Told());
    EXPECT_EQ(Font.LetterSpacing(), 1u);
}

TEST_F(TFontTest, AnEffectKeepsToItsLimits) {
    Effect.SetOutlineIntensity(50);
    EXPECT_EQ(Effect.OutlineIntensity(), 16);
    EXPECT_TRUE(Told());
    // Both 50 and 99 are cut to 16, so the value stays as it was and nothing is marked.
    Effect.SetOutlineIntensity(99);
    EXPECT_FALSE(Told());
    Effect.SetOutlineIntensity(-3);
    EXPECT_EQ(Effect.OutlineIntensity(), 0);
    Effect.SetShadowDistance(-1);
    EXPECT_EQ(Effect.ShadowDistance(), 0);
    Effect.SetGradientCenter(300);
    EXPECT_EQ(Effect.GradientCenter(), 255u);
}
} // namespace
