/*
 * Lays out marked up text and checks its lines, its measures, the way from points to characters
 * and back, and the pixels it paints. Set parses the markup and hands text and runs to the layout,
 * with a width of 0 meaning that lines aren't wrapped. Measures are compared with each other where
 * they depend on the font, while a plain line counts as 15 high.
 */
#include "Platform/Display/TextLayout.h"

#include "Platform/Display/Markup.h"
#include "Platform/Text.h"

#include <gmock/gmock.h>

#include <QPainter>

namespace {
using testing::ElementsAre;

struct TextLayoutTest : testing::Test {
    TextLayout Layout;

    void Set(const QString& marked, double width = 0) {
        const auto parsed = Markup::Parse(marked);
        Layout.Set(parsed.Text, parsed.Runs);
        Layout.SetWidth(width, width > 0);
    }
    // Also checks that the lines cover the text without gap or overlap: each begins where the last
    // one ended, and the final one ends with the text. Breaks belong to the line they end.
    QStringList Lines() const {
        QStringList lines;
        int next = 0;
        for (const auto& line : Layout.Lines()) {
            EXPECT_EQ(line.Begin, next);
            next = line.Begin + line.Length;
            lines += Layout.Text().mid(line.Begin, line.Length);
        }
        EXPECT_EQ(next, Layout.Text().size());
        return lines;
    }
    // Counts the pixels of exactly this colour. Blended edges don't count, so the tests ask for a
    // minimum and not for a number. The shift by 20 leaves room for outlines.
    int Painted(QRgb color) const {
        QImage image(300, 100, QImage::Format_ARGB32_Premultiplied);
        image.fill(Qt::white);
        QPainter painter(&image);
        painter.translate(20, 20);
        Layout.Paint(painter);
        int count = 0;
        for (int i = 0; i < 300 * 100; ++i) count += image.pixel(i % 300, i / 300) == color;
        return count;
    }
};

TEST_F(TextLayoutTest, BreaksLinesAtBreaksAndToFit) {
    Set(u""_s);
    EXPECT_THAT(Lines(), ElementsAre(u""_s));
    EXPECT_EQ(Layout.Height(), 15);
    Set(u"a\n\r\nb\rc\n"_s);
    // "\r\n" is a single break, and the one at the end opens an empty line, which makes five lines
    // or 75.
    EXPECT_THAT(Lines(), ElementsAre(u"a\n"_s, u"\r\n"_s, u"b\r"_s, u"c\n"_s, u""_s));
    EXPECT_EQ(Layout.Height(), 75);
    Set(u"uma frase de palavras"_s, 80);
    // The blank at which a line wraps stays at its end.
    EXPECT_THAT(Lines(), ElementsAre(u"uma frase de "_s, u"palavras"_s));
    Set(u"Incomparavelmente 你好世界你好世界"_s, 60); // words that are too long, and a language without blanks
    EXPECT_EQ(Lines().size(), 4);
    for (const auto& line : Layout.Lines()) EXPECT_LE(line.Width, 60);
}

TEST_F(TextLayoutTest, MeasuresRunsAlignmentAndSpacing) {
    Set(u"<font size='24'>Alto</font>\n<p align='right'>a</p>"_s, 100);
    Layout.SetFormat({.LineSpacing = 4, .LetterSpacing = 0});
    const auto lines = Layout.Lines();
    EXPECT_EQ(lines[1].Y, lines[0].Height + 4);
    EXPECT_GT(lines[0].Height, lines[1].Height * 1.5);
    EXPECT_NEAR(lines[1].X + lines[1].Width, 100, 1);
    // "Alto" and its break take 0 to 4, so 5 is the "a" at the right.
    EXPECT_EQ(Layout.CharacterBounds(5).left(), lines[1].X);

    Set(u"espaço"_s);
    const double width = Layout.Width();
    Layout.SetFormat({.LetterSpacing = 3});
    // Six letters get 3 each, the last one too.
    EXPECT_NEAR(Layout.Width(), width + 6 * 3, 0.1);
}

TEST_F(TextLayoutTest, FindsCharactersAndLinks) {
    Set(u"ab\U0001F600 c\n<a href='event:x'>vai</a> fim"_s);
    // Index 3 is the second half of the face and 6 is the break, so neither is asked for.
    for (const int index : {0, 1, 2, 4, 5, 7, 12}) {
        const QRectF bounds = Layout.CharacterBounds(index);
        EXPECT_EQ(Layout.CharacterAt(bounds.center()), index);
        EXPECT_EQ(Layout.CaretAt(bounds.topLeft()), index);
    }
    EXPECT_EQ(Layout.CharacterAt({500, 5}), -1);
    EXPECT_EQ(Layout.CaretAt({500, 5}), 6); // before the break
    EXPECT_EQ(Layout.CaretAt({500, 500}), Layout.Text().size());
    // The range runs over the break and so needs a rectangle on each line.
    EXPECT_EQ(Layout.Bounds(1, 9).size(), 2);
    EXPECT_EQ(Layout.LinkAt(Layout.CharacterBounds(8).center()), u"x"_s);
    EXPECT_TRUE(Layout.LinkAt(Layout.CharacterBounds(0).center()).isNull());
    EXPECT_TRUE(Layout.LinkAt(Layout.CharacterBounds(11).center()).isNull());
}

TEST_F(TextLayoutTest, ANameLeavesTheTextAroundItInItsOrder) {
    // An override, an isolate and a mark, each for text from right to left. Left to work, they
    // could turn the order of what follows, so that "34" came before "12". Each character has to
    // begin no further left than the one before it.
    for (const QChar mark : {u'\u202E', u'\u2067', u'\u200F'}) {
        Set(u"Ana"_s + mark + u" 12 34"_s);
        for (int i = 1; i < Layout.Text().size(); ++i)
            EXPECT_GE(Layout.CharacterBounds(i).left(), Layout.CharacterBounds(i - 1).left()) << int(mark.unicode());
    }
}

TEST_F(TextLayoutTest, PaintsRunsAndEffectsInTheirColours) {
    const QRgb red = qRgb(255, 0, 0), green = qRgb(0, 255, 0), blue = qRgb(0, 0, 255);
    // The underline gives a solid stretch of the run's colour, however thin the letters are.
    Set(u"IIII <font color='#FF0000'><u>IIII</u></font>"_s);
    EXPECT_GT(Painted(red), 10);
    EXPECT_EQ(Painted(green), 0);
    Set(u"IIII <font color='#00FF00'><u>IIII</u></font>"_s); // while it shows
    EXPECT_GT(Painted(green), 10);
    EXPECT_EQ(Painted(red), 0);
    Layout.SetEffects({.GradientBegin = blue, .GradientEnd = blue});
    // The gradient also covers the run that has a colour of its own.
    EXPECT_EQ(Painted(red), 0);
    EXPECT_GT(Painted(blue), 20);
    Layout.SetEffects({.Outline = blue, .OutlineWidth = 2});
    const int outline = Painted(blue);
    EXPECT_GT(outline, 50);
    Layout.SetEffects({.Outline = blue, .OutlineWidth = 4});
    EXPECT_GT(Painted(blue), outline);
}
} // namespace
