/*
 * Fills a scrolling list and a grid over a black area of 100 by 100 and drives the list with
 * pointer events sent to the stage. Rows report to the fixture's click counter, which tells a drag
 * from a click. The steps of the first test build on the scroll position left by the one before.
 */
#include "Components/Standard/TScrollBar.h"

#include "Game.h"
#include "Modules.h"
#include "Platform/Display/TimelineClip.h"

namespace {
using testing::ElementsAre;

struct TScrollBarTest : Game {
    TScrollBarTest() {
        LoadModules(u"-Common"_s);
        TheStage().AddChild(Area);
        Area->Graphics().BeginFill(Qt::black);
        Area->Graphics().DrawRect(0, 0, 100, 100);
    }
    Ref<DisplayContainer> Row(int height = 30) {
        const auto row = Create<DisplayContainer>();
        row->Graphics().BeginFill(Qt::green);
        row->Graphics().DrawRect(0, 0, 40, height);
        row->On<&TScrollBarTest::RowOnClick>(Pointer::Click, this);
        return row;
    }
    void RowOnClick() { ++Clicks; }

    Ref<DisplayContainer> Area = Create<DisplayContainer>();
    int Clicks = 0;
};

TEST_F(TScrollBarTest, StacksRowsAndScrollsThem) {
    // Rows of 30 with a gap of 5 start 35 apart, so the third is at 70. Six take 205, which leaves
    // 105 to scroll in a view of 100.
    const auto list = Create<TScrollBar>(Area.Get(), 100, 5, 25);
    QList<Ref<DisplayContainer>> rows;
    for (int i = 0; i < 6; ++i) list->AddItem(rows.emplaceBack(Row()));
    EXPECT_EQ(rows[2]->Y(), 70);
    EXPECT_EQ(list->PositionMax(), 6 * 35 - 5 - 100);

    // One step is 25: two notches of the wheel give 50, and the button adds one more.
    TheStage().PointerWheel({20, 20}, -2);
    EXPECT_EQ(list->Position(), 50);
    TheStage().ClickAt({110, 95}); // the button below
    EXPECT_EQ(list->Position(), 75);
    // At position 75 the pointer's 90 is 165 in the list, inside the fifth row (140 to 170). 101
    // would be 176, in the sixth, but lies outside the view.
    EXPECT_EQ(TheStage().NodeUnder({20, 90}), rows[4]) << "what lies beyond the list can't be reached";
    EXPECT_NE(TheStage().NodeUnder({20, 101}), rows[5]);

    // Pulling the rows down by 40 scrolls back from 75 to 35.
    TheStage().PointerDown({20, 20});
    TheStage().PointerMove({20, 60});
    TheStage().PointerUp({20, 60});
    EXPECT_EQ(list->Position(), 35);
    EXPECT_EQ(Clicks, 0) << "it was dragged";
    TheStage().ClickAt({20, 60});
    EXPECT_EQ(Clicks, 1);

    TheStage().PointerDown({110, 38}); // the thumb
    TheStage().PointerMove({110, 99});
    TheStage().PointerUp({110, 99});
    EXPECT_EQ(list->Position(), list->PositionMax());

    list->Clear();
    EXPECT_EQ(list->PositionMax(), 0);
    list->AddItem(rows[5]);
    EXPECT_EQ(rows[5]->Y(), 0);
}

TEST_F(TScrollBarTest, AGridHasNoBar) {
    // Two columns: the second row stands at 40 + 10 = 50, and the third wraps to 30 + 15 = 45.
    const auto list = Create<TScrollNobar>(Area.Get(), 100, 10, 15, 2);
    QList<Ref<DisplayContainer>> rows;
    for (int i = 0; i < 3; ++i) list->AddItem(rows.emplaceBack(Row()));
    EXPECT_EQ(rows[1]->X(), 50);
    EXPECT_EQ(rows[2]->X(), 0);
    EXPECT_EQ(rows[2]->Y(), 45);
}
} // namespace
