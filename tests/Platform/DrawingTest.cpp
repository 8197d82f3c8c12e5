/*
 * Checks that recorded drawing commands give the right bounds, hits, masks and pixels. The tests
 * draw on one surface, ask it about points, and paint it into a picture to read single pixels.
 * Hits count fills and lines, even those too faint to see, while the mask is made of fills alone.
 */
#include "Platform/Display/Drawing.h"

#include <QImage>
#include <QPainter>

#include <gtest/gtest.h>

namespace {
struct DrawingTest : testing::Test {
    Drawing Surface;

    // Paints the whole surface anew into a transparent picture of 100 by 100, so each reading
    // shows the state of that moment.
    QRgb Painted(int x, int y) const {
        QImage image(100, 100, QImage::Format_ARGB32_Premultiplied);
        image.fill(0);
        QPainter painter(&image);
        Surface.Paint(painter);
        return image.pixel(x, y);
    }
};

TEST_F(DrawingTest, AFillThatCanNotBeSeenIsStillThere) {
    Surface.BeginFill(Qt::red, 0);
    Surface.DrawRect(-10.5, 20, 30.5, 10);
    EXPECT_EQ(Surface.Bounds(), QRectF(-10.5, 20, 30.5, 10));
    EXPECT_TRUE(Surface.Contains({-10, 25}));
    EXPECT_TRUE(Surface.MaskPath().contains({19, 29}));
    EXPECT_FALSE(Surface.Contains({21, 25}));
    EXPECT_EQ(Painted(5, 25), 0u);

    // The revision must grow with a change, so that whoever kept a picture of the surface can tell
    // that it is out of date.
    const quint64 before = Surface.Revision();
    Surface.Clear();
    EXPECT_GT(Surface.Revision(), before);
    Surface.DrawRect(0, 0, 10, 10); // neither fill nor line
    EXPECT_TRUE(Surface.IsEmpty());
    EXPECT_FALSE(Surface.Contains({5, 5}));
}

TEST_F(DrawingTest, ASectorIsDrawnWithThePen) {
    Surface.BeginFill(Qt::black, 0.4);
    Surface.MoveTo(50, 50);
    Surface.LineTo(50, 10);
    // Two curves of 45 degrees each make a quarter circle of radius 40 around (50, 50): they meet
    // at 50 + 40 · cos 45° = 78.28, and the control point lies at 50 + 40 · tan 22.5° = 66.57.
    Surface.CurveTo(66.57, 10, 78.28, 21.72);
    Surface.CurveTo(90, 33.43, 90, 50);
    Surface.LineTo(50, 50);
    Surface.EndFill();
    Surface.MoveTo(0, 0); // leaves no trace
    EXPECT_EQ(Surface.Bounds(), QRectF(50, 10, 40, 40));
    EXPECT_TRUE(Surface.Contains({75, 25}));
    EXPECT_FALSE(Surface.Contains({85, 15}));
    EXPECT_FALSE(Surface.Contains({45, 45}));
    // Black at 0.4 leaves only alpha: 0.4 · 255 = 102.
    EXPECT_EQ(Painted(60, 40), 102u << 24);
}

TEST_F(DrawingTest, LinesLieOnTheirFillAndBeneathTheNext) {
    Surface.BeginFill(Qt::blue);
    Surface.LineStyle(10, Qt::red);
    Surface.MoveTo(20, 20);
    Surface.LineTo(60, 20);
    Surface.LineStyle(10, Qt::green); // the fill goes on
    Surface.LineTo(60, 60);
    Surface.LineStyle(-1);
    Surface.LineTo(20, 60);
    Surface.LineTo(20, 20);
    EXPECT_EQ(Painted(40, 40), QColor(Qt::blue).rgb());
    EXPECT_EQ(Painted(40, 22), QColor(Qt::red).rgb());
    EXPECT_EQ(Painted(58, 40), QColor(Qt::green).rgb());
    EXPECT_EQ(Painted(22, 50), QColor(Qt::blue).rgb());
    // The square from 20 to 60 grows by half the line's width, 5, on each side.
    EXPECT_EQ(Surface.Bounds(), QRectF(15, 15, 50, 50));
    EXPECT_TRUE(Surface.Contains({40, 16}));
    // This point is on the red line, which covers 15 to 25, but above the fill, which begins at
    // 20.
    EXPECT_FALSE(Surface.MaskPath().contains({40, 16}));

    Surface.BeginGradientFill(Qt::black, Qt::white, 0, 100);
    Surface.DrawRect(0, 0, 100, 100);
    // The gradient runs downwards from 0 to 100: about 56 at a height of 22, about 230 at 90.
    EXPECT_LT(qRed(Painted(40, 22)), 70);
    EXPECT_GT(qRed(Painted(58, 90)), 220);
}

TEST_F(DrawingTest, AMaskJoinsAllFills) {
    Surface.BeginFill(Qt::red);
    Surface.DrawCircle(30, 30, 20);
    Surface.DrawRoundRect(25, 25, 10, 10, 2); // a hole in the same fill
    Surface.BeginFill(Qt::red);
    Surface.DrawPolygon({{40, 20}, {80, 20}, {80, 40}, {40, 40}});
    const QPainterPath mask = Surface.MaskPath();
    // The hole at (30, 30) stays, as both shapes are in one fill. At (45, 30) two fills overlap,
    // and they must add up instead of cancelling each other out.
    const struct {
        QPointF Point;
        bool Inside;
    } cases[]{{{15, 30}, true}, {{30, 30}, false}, {{45, 30}, true}, {{70, 30}, true}, {{12, 12}, false}};
    for (const auto& each : cases) {
        EXPECT_EQ(mask.contains(each.Point), each.Inside) << each.Point.x();
        EXPECT_EQ(Surface.Contains(each.Point), each.Inside) << each.Point.x();
    }
}
} // namespace
