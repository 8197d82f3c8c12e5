/*
 * Shows lists of numbers in a TUIList and checks what is kept and what is replaced when the list
 * is shown again. Show makes the entries 0 to count - 1, so an entry equals its place; its filler
 * counts calls in Filled, and each button adds its entry to Clicked. Rows are found in Area by a
 * path that begins with their place, such as 1/Btn_Get.
 */
#include "Components/Standard/TUIList.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Modules.h"

namespace {
struct TUIListTest : Game {
    TUIListTest() {
        LoadModules(u"-Common"_s);
        LoadModules(u"-RankEvent"_s);
        Root->AddChild(Area);
        Area->Graphics().BeginFill(Qt::black);
        Area->Graphics().DrawRect(0, 0, 800, 100);
        Empty->SetName(u"MC_Empty"_s);
        Area->AddChild(Empty);
        List = Create<TUIList>(Root.Get(), Area.Get(), u"MC_RankEventScore"_s, 100);
    }
    ~TUIListTest() override { Root->Discard(); }

    void Show(int count) {
        QList<int> entries(count);
        std::iota(entries.begin(), entries.end(), 0);
        List->Show(entries, [this](const TUIList::Row& row, qsizetype, int entry) {
            ++Filled;
            row.Show(u"TF_Score"_s, entry);
            row.Items(u"MC_ShowItems"_s, {});
            row.Button(u"Btn_Get"_s, true, [=, this] { Clicked += entry; });
        });
    }
    // Child 0 is Empty, which the fixture added before the list was made.
    TScrollNobar& Scroll() { return dynamic_cast<TScrollNobar&>(*Area->ChildAt(1)); }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<DisplayContainer> Area = Create<DisplayContainer>(), Empty = Create<DisplayContainer>();
    Ref<TUIList> List;
    QList<int> Clicked;
    int Filled = 0;
};

TEST_F(TUIListTest, StaysWhereThePlayerWasAndEndsItsSlots) {
    Show(9);
    const size_t slots = List->Components().size();
    Scroll().SetPosition(70);
    // Showing again keeps the position and the number of components, so slots of replaced rows
    // don't pile up. After ToTop the next Show starts at 0.
    Show(9);
    EXPECT_EQ(Scroll().Position(), 70);
    EXPECT_EQ(List->Components().size(), slots);
    List->ToTop();
    Show(9);
    EXPECT_EQ(Scroll().Position(), 0);
    // New looks drop the rows and their slots at once, without waiting for a Show.
    List->SetLooks(u"MC_RankEventRow"_s);
    EXPECT_EQ(List->Components().size(), 0u);
    EXPECT_TRUE(Empty->Visible()); // as there are no rows
}

TEST_F(TUIListTest, TheFirstThreeHaveMedals) {
    List->SetLooks(u"MC_RankEventRow"_s);
    QList<int> medals;
    List->Show(QList<int>{1, 3, 4, 12},
               [](const TUIList::Row& row, qsizetype, int rank) { row.Show(u"TF_Rank"_s, rank); });
    EXPECT_FALSE(Empty->Visible());
    for (int i = 0; i < 4; ++i)
        medals += dynamic_cast<const TimelineClip&>(*FindPart(Area, u"%1/MC_Place"_s.arg(i))).CurrentFrame();
    // Ranks 1 to 3 have their own frames; 4 and 12 share the fourth.
    EXPECT_EQ(medals, (QList<int>{1, 3, 4, 4}));
}

TEST_F(TUIListTest, EachRowKnowsItsEntry) {
    Show(2);
    Show(2); // the old rows have gone
    // Scrolled to the end so that the second row's button is in view to be clicked.
    Scroll().SetPosition(Scroll().PositionMax());
    Click(*FindPart(Area, u"1/Btn_Get"_s));
    EXPECT_EQ(Clicked, QList<int>{1});

    Stage& stage = TheStage();
    const QPointF button = FindPart(Area, u"1/Btn_Get"_s)->BoundsIn(&stage).center();
    stage.PointerDown(button);
    // With the button held down, the shorter lists don't replace the rows yet, so the release
    // still counts for entry 1. Once the clock has moved on, row 1 is gone and Filled is 1: of the
    // three lists shown meanwhile, one was filled in.
    Filled = 0;
    for (int i = 0; i < 3; ++i) Show(1); // as answers come
    stage.PointerUp(button);
    EXPECT_EQ(Clicked, QList<int>({1, 1})) << "he has pressed what was there";
    Clock::Advance(1000);
    EXPECT_FALSE(FindPart(Area, u"1/Btn_Get"_s));
    EXPECT_EQ(Filled, 1);
}

TEST_F(TUIListTest, ADoubleClickLeavesTheNextEntryAlone) {
    Show(2);
    Click(*FindPart(Area, u"0/Btn_Get"_s));
    Show(1); // it is gone, and the next has moved up
    // The button found here belongs to the row that moved up, so the repeated click is dropped.
    // The separate Click after it counts and makes two.
    ClickAgain(*FindPart(Area, u"0/Btn_Get"_s));
    EXPECT_EQ(Clicked.size(), 1);
    Click(*FindPart(Area, u"0/Btn_Get"_s));
    EXPECT_EQ(Clicked.size(), 2);
}

TEST_F(TUIListTest, ARowOfItemsHasSlots) {
    List->SetLooks(u"MC_RankEventRow"_s);
    // MC_Place is the medal's clip and has no slots in these looks, so asking it for items throws
    // even with an empty list.
    const auto fill = [](const TUIList::Row& row, qsizetype, int) { row.Items(u"MC_Place"_s, {}); };
    EXPECT_THROW(List->Show(QList<int>{1}, fill), Failure);
}
} // namespace
