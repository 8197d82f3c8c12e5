/*
 * Checks how text is measured, placed and coloured by a TPainterTextEffectHTML, and when a
 * TZoom9Grid makes its stretched picture anew. The text tests change the painter and then ask it
 * again through Size(), so a change has to show without the text being set once more.
 */
#include "Foundation/Painters/TPainterText.h"

#include "Foundation/UI/TZoom9Grid.h"
#include "Game.h"

namespace {
struct TPainterTextTest : Game {
    TBounds Size() const {
        // Evaluate() fills in width and height and keeps the origin it is given, so X() is still 7
        // afterwards.
        TBounds size(7, 8, 0, 0);
        Painter->Evaluate(size);
        return size;
    }
    Ref<TPainterTextEffectHTML> Painter = Create<TPainterTextEffectHTML>(nullptr);
};

TEST_F(TPainterTextTest, MeasuresWhatItShowsNow) {
    Painter->SetText(u"um <b>dois</b> três"_s);
    const TBounds line = Size();
    EXPECT_EQ(line.X(), 7);
    Painter->Font().SetSize(24);
    EXPECT_GT(Size().Width(), line.Width() * 3 / 2);
    Painter->Font().SetSize(12);
    EXPECT_EQ(Size(), line);

    // Five less than the line needs forces a break. Two lines at half the scale are then about as
    // high as one was.
    Painter->SetWordWrapWidth(line.Width() - 5);
    Painter->SetWordWrap(true);
    EXPECT_EQ(Painter->NumLines(), 2);
    EXPECT_LT(Size().Width(), line.Width() - 5);
    Painter->SetScaleY(0.5);
    EXPECT_NEAR(Painter->TextHeight(), line.Height(), 1);
}

TEST_F(TPainterTextTest, SitsOnItsPoint) {
    Painter->SetText(u"Olá"_s);
    const TBounds text = Size();
    Painter->Render({100, 50}, TAlignment::HORIZONTAL_Right, TAlignment::VERTICAL_Center);
    EXPECT_EQ(Painter->TextX(), 100 - text.Width());
    // Centring truncates to whole pixels: a height of 17 would give 41.5 and so 41.
    EXPECT_EQ(Painter->TextY(), int(50 - text.Height() / 2.0));

    Painter->RenderBounds({0, 0, 200, 0}, TAlignment::HORIZONTAL_Center);
    EXPECT_NEAR(Painter->CharacterX(0), (200 - text.Width()) / 2, 1);
    EXPECT_EQ(Size(), text);
}

TEST_F(TPainterTextTest, FormatsOutliveTheFontButNotTheText) {
    const auto color = [&](int character) {
        return dynamic_cast<TextField&>(*Painter->ChildAt(0)).Format(character).Color->name();
    };
    Painter->SetText(u"<u>Força</u> 12"_s);
    // Positions count the characters shown, not the tags: in "Força 12" the digits are 6 and 7. An
    // end of 99 is cut to the text, and the range 50 to 60 touches nothing.
    Painter->SetTextFormat({.Color = Qt::green}, 6, 99);
    Painter->SetTextFormat({.Color = Qt::red}, 50, 60);
    Painter->Font().SetColor(0xFF0000FF);
    EXPECT_EQ(color(0), u"#0000ff");
    EXPECT_EQ(color(7), u"#00ff00");
    // New text drops the green of character 7, which falls back to the font's blue.
    Painter->SetText(u"Força 12"_s);
    EXPECT_EQ(color(7), u"#0000ff");
}

TEST_F(TPainterTextTest, AStretchedPictureIsMadeOnceForEachSize) {
    TZoom9Grid panel(Create<Picture>(56, 56));
    panel.SetGridRect({22, 22, 12, 12});
    panel.SetWidth(800);
    panel.SetHeight(40);
    const Ref<Picture> first = panel.ImageData();
    EXPECT_EQ(first->Rect(), QRect(0, 0, 800, 40));
    // Setting the width it already has must keep the picture; only a real change of size makes
    // another.
    panel.SetWidth(800);
    EXPECT_EQ(panel.ImageData(), first);
    panel.SetWidth(400);
    EXPECT_NE(panel.ImageData(), first);
}
} // namespace
