/*
 * Changes display trees step by step and probes single pixels of the picture that a Painter keeps
 * of the stage. At first brings that picture up to date and compares it with a full snapshot, so a
 * probe also checks that the partial repaint missed nothing. Update alone returns the repainted
 * areas, which cover what changed since the update before.
 */
#include "Platform/Display/Painter.h"

#include "Platform/Device.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/SimpleButton.h"
#include "Platform/Display/TextField.h"

#include <gmock/gmock.h>

namespace {
// The offset is in the drawing while the node itself stays at (0, 0): a box drawn at x = 30 and
// then given SetX(5) appears at 35.
Ref<DisplayContainer> Box(QRectF rect, QColor color, double alpha = 1) {
    const auto box = Create<DisplayContainer>();
    box->Graphics().BeginFill(color, alpha);
    box->Graphics().DrawRect(rect.x(), rect.y(), rect.width(), rect.height());
    return box;
}

struct PainterTest : testing::Test {
    // Has to be declared before the painter, which is built from a reference to it.
    Ref<Stage> TheStage = Create<Stage>();
    // Hides the class of the same name, hence ::Picture in the tests.
    Painter Picture{*TheStage};

    ~PainterTest() override { TheStage->Discard(); }
    Ref<DisplayContainer> Add(Ref<DisplayContainer> node) {
        TheStage->AddChild(node);
        return node;
    }
    std::vector<QRect> Update() { return Picture.Update({1250, 650}, {}); }
    QString At(int x, int y) {
        Update();
        EXPECT_EQ(Picture.Image(), TheStage->Snapshot()) << "the partial picture differs from a whole one";
        return Picture.Image().pixelColor(x, y).name();
    }
};

const QString Black = u"#000000"_s, Red = u"#ff0000"_s, Green = u"#00ff00"_s, Blue = u"#0000ff"_s;

TEST_F(PainterTest, AMaskClipsByItsShapeWhateverItsAlpha) {
    const auto bar = Add(Box({0, 0, 100, 20}, Qt::red));
    const auto mask = Add(Box({0, 0, 50, 20}, Qt::green, 0));
    bar->SetMask(mask);
    EXPECT_EQ(At(49, 10), Red);
    EXPECT_EQ(At(50, 10), Black);
    mask->SetWidth(75);
    EXPECT_EQ(At(74, 19), Red);
    EXPECT_EQ(At(75, 10), Black);
    // A mask without width hides everything; it doesn't count as having no mask.
    mask->SetWidth(0);
    EXPECT_EQ(At(0, 0), Black);

    const auto round = Create<DisplayContainer>(); // a part of what it masks
    round->Graphics().BeginFill(Qt::white, 0.01);
    round->Graphics().DrawCircle(10, 10, 10);
    bar->AddChild(round);
    bar->SetMask(round);
    // The mask is a child and moves along: its circle is now centred on (210, 110), and the corner
    // (201, 101) lies about 12 away, beyond the radius of 10.
    bar->Move(200, 100);
    EXPECT_EQ(At(210, 110), Red);
    EXPECT_EQ(At(201, 101), Black);
    round->SetX(30);
    EXPECT_EQ(At(210, 110), Black);
    EXPECT_EQ(At(240, 110), Red);
    bar->SetMask(nullptr);
    round->RemoveFromParent();
    EXPECT_EQ(At(201, 101), Red);
}

TEST_F(PainterTest, AGlowFollowsTheOutlineOfAllChildren) {
    const auto group = Add(Create<DisplayContainer>());
    group->AddChild(Box({10, 10, 20, 20}, Qt::blue));
    group->AddChild(Box({30, 20, 20, 20}, Qt::blue));
    group->SetFilters({Create<GlowFilter>(QColor(Qt::red), 3, 3, 50)});
    EXPECT_EQ(At(9, 15), Red);
    EXPECT_EQ(At(50, 30), Red);
    EXPECT_EQ(At(29, 25), Blue); // none between them
    EXPECT_EQ(At(30, 25), Blue);
    EXPECT_EQ(At(40, 10), Black);
    // The second box now spans 35 to 55, so the glow has to be worked out again for the whole
    // group. It doesn't reach (32, 15), the third pixel past the first box.
    group->ChildAt(1)->SetX(5);
    EXPECT_EQ(At(55, 30), Red);
    EXPECT_EQ(At(32, 15), Black);
    group->Move(100, 0);
    EXPECT_EQ(At(155, 30), Red);
    group->SetFilters({});
    EXPECT_EQ(At(155, 30), Black);
}

TEST_F(PainterTest, EffectsMeetInTheirOrder) {
    const auto brighter = [](double by) {
        return Create<ColorMatrixFilter>(
            ColorMatrixFilter::Rows{1, 0, 0, 0, by, 0, 1, 0, 0, by, 0, 0, 1, 0, by, 0, 0, 0, 1, 0});
    };
    const auto box = Add(Box({0, 0, 10, 10}, QColor(200, 100, 0)));
    // Red goes from 200 to 300, is cut to 255 and ends at 155 (9b); adding up both filters first
    // would leave 200. The colour transform comes after them: half of 155 gives 4e, whereas
    // halving first would end at 100.
    box->SetFilters({brighter(100), brighter(-100)});
    EXPECT_EQ(At(5, 5), u"#9b6400"); // cut at 255 in between
    ColorTransform half;
    half.Red = 0.5;
    box->SetColorTransform(half);
    EXPECT_EQ(At(5, 5), u"#4e6400");
    box->SetFilters({});
    box->SetColorTransform({});

    box->AddChild(Box({5, 0, 10, 10}, Qt::blue));
    box->SetAlpha(0.5); // as a whole: what lies beneath the child does not shine through
    EXPECT_EQ(At(7, 5), u"#00007f");
    EXPECT_EQ(At(12, 5), u"#00007f");

    box->SetAlpha(1);
    // The rectangle's corner moves to the node's origin: pixel (3, 3) shows (8, 5) of the content,
    // where the blue child lies, and nothing shows beyond the four pixels each way.
    box->SetScrollRect({5, 2, 4, 4});
    EXPECT_EQ(At(3, 3), Blue);
    EXPECT_EQ(At(4, 3), Black);
    EXPECT_EQ(At(3, 4), Black);
}

TEST_F(PainterTest, OnlyWhatChangedIsPainted) {
    const auto picture = Create<::Picture>(40, 40, false, 0xFFFF0000);
    const auto node = Create<BitmapNode>(picture);
    TheStage->AddChild(node);
    EXPECT_EQ(Update(), std::vector{QRect(0, 0, 1250, 650)});
    EXPECT_TRUE(Update().empty());
    // Setting the same position again, or changing a node that is on no stage, gives nothing to
    // paint.
    node->SetX(0);
    Create<BitmapNode>(picture)->SetX(30);
    EXPECT_TRUE(Update().empty());

    const auto area = [this] {
        QRect all;
        for (const QRect& rect : Update()) all |= rect;
        return all;
    };
    // The old place needs painting as well as the new one.
    node->Move(600, 300);
    EXPECT_TRUE(area().contains(QRect(0, 0, 640, 340)));
    node->SetX(604);
    const QRect moved = area();
    EXPECT_TRUE(moved.contains(QRect(600, 300, 44, 40)));
    // Old and new place together take 44 x 40 = 1,760 pixels; the limit leaves some margin but is
    // far below the 812,500 of the stage.
    EXPECT_LT(moved.width() * moved.height(), 20'000);
    picture->SetPixel(3, 3, 0xFF00FF00); // nobody told the node
    EXPECT_EQ(At(607, 303), Green);
    TheStage->RemoveChildren();
    EXPECT_EQ(At(607, 303), Black);
}

TEST_F(PainterTest, ASubtreeIsDrawnAsItIsNow) {
    const auto group = Create<DisplayContainer>(); // on no stage
    const auto hidden = Box({0, 0, 10, 10}, Qt::red);
    const auto text = Create<TextField>();
    group->AddChild(hidden);
    group->AddChild(text);
    hidden->SetVisible(false);
    group->SetVisible(false);
    group->Move(500, 500);
    // The group is drawn at the origin and shown despite its own position and visibility, while a
    // hidden child stays out. An untouched pixel reads 0, with no alpha.
    const auto now = [&] { return DrawToImage(group, {10, 10}).pixel(9, 9); };
    EXPECT_EQ(now(), 0u);
    hidden->SetVisible(true);
    EXPECT_EQ(now(), 0xFFFF0000);
    hidden->Graphics().Clear();
    EXPECT_EQ(now(), 0u);
    text->SetBackground(Qt::blue);
    EXPECT_EQ(now(), 0xFF0000FF);
    text->SetBackground(Qt::green);
    EXPECT_EQ(now(), 0xFF00FF00);
}

TEST_F(PainterTest, PicturesSideBySideLeaveNoGapAtAnyScale) {
    const auto picture = Create<::Picture>(10, 10, false, 0xFFFF0000);
    for (int i = 0; i < 9; ++i) {
        const auto node = Create<BitmapNode>(picture);
        node->Move(10 * i, 0);
        // A mirrored picture extends to the left of its x, so x goes to the right edge: for i = 1
        // it runs from 20 back to 10.
        if (i % 2) {
            node->SetScaleX(-1);
            node->SetX(10 * i + 10);
        }
        TheStage->AddChild(node);
    }
    // At 0.73 the seams fall within pixels (7.3, 14.6), where two partly covered edges would let
    // the black stage through. The loop stops before the last, partly covered column.
    for (const double scale : {0.73, 1.37, 1.5}) {
        const QImage shot = TheStage->Snapshot(scale);
        for (int x = 0; x < int(90 * scale); ++x) ASSERT_EQ(shot.pixelColor(x, 3), Qt::red) << scale << " " << x;
    }
}

TEST_F(PainterTest, WhatIsKeptMakesRoomForWhatIsNew) {
    const auto node = Create<BitmapNode>(Create<::Picture>(20, 20, false, 0xFFFF0000));
    TheStage->AddChild(Box({1000, 0, 20, 20}, Qt::green));
    TheStage->AddChild(node);
    for (int size = 600; size < 660; ++size) { // far more than is kept
        node->SetWidth(size * 2);
        node->SetHeight(size);
        Update();
        if (size == 605) Device::TrimMemory();
    }
    EXPECT_EQ(At(10, 10), Red);
    // The green box lies beneath the node and must show again once the node shrinks.
    node->SetWidth(10);
    EXPECT_EQ(At(1010, 10), Green);
}
} // namespace
