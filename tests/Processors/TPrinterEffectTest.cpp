/*
 * Checks that a printer effect reveals a text one character per frame check, by way of the alpha
 * in each character's format, and keeps the colours of the markup.
 */
#include "Processors/Game/Plot/TPrinterEffect.h"

#include "Platform/Text.h"

#include <gtest/gtest.h>

TEST(TPrinterEffectTest, EachCharacterComesInItsColour) {
    const auto field = Create<TextField>();
    TPrinterEffect printer;
    printer.SetTextContains(field);
    printer.SetTextInfo(u"a<font color='#FF0000'>bc</font>"_s);
    const auto alphas = [&] {
        QString shown;
        // A character without a colour of its own counts as opaque black, hence as shown.
        for (int i = 0; i < 3; ++i) shown += field->Format(i).Color.value_or(Qt::black).alpha() ? u'1' : u'0';
        return shown;
    };
    EXPECT_EQ(alphas(), u"000"_s);
    printer.CheckTimingByFrame();
    EXPECT_EQ(alphas(), u"100"_s);
    printer.CheckTimingByFrame();
    EXPECT_EQ(alphas(), u"110"_s);
    EXPECT_EQ(field->Format(1).Color, QColor(Qt::red));
    EXPECT_FALSE(printer.IsPrinterEnd());
    printer.OnShowAllText();
    EXPECT_EQ(alphas(), u"111"_s);
    EXPECT_TRUE(printer.IsPrinterEnd());
}
