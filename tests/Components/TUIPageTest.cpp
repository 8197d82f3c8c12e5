/*
 * Checks a pager made of two buttons and a label by raising clicks on the buttons and reading the
 * whole look back as one string. The label counts pages from one, while the page index and what
 * OnChangePage tells count from zero. Setting the index or the quantity from code is not told
 * here, a click that turns the page is.
 */
#include "Components/Standard/TUIPage.h"

#include "Game.h"
#include "Platform/Display/SimpleButton.h"

namespace {
struct TUIPageTest : Game {
    TUIPageTest() {
        Page->SetButtons(Previous.Get(), Next.Get());
        Page->SetLabelPage(Label);
        Page->OnChangePage = [this](qint32 page) { Told += page; };
    }
    QString State() const { // "< 2/3 >", without the arrows that are disabled
        return (Previous->Enabled() ? u"< "_s : u""_s) + Label->Text() + (Next->Enabled() ? u" >"_s : u""_s);
    }

    Ref<SimpleButton> Previous = Create<SimpleButton>(), Next = Create<SimpleButton>();
    Ref<TextField> Label = Create<TextField>();
    Ref<TUIPage> Page = Create<TUIPage>(nullptr);
    QList<int> Told;
};

TEST_F(TUIPageTest, TurnsWithinItsPages) {
    EXPECT_EQ(State(), u"1/1"_s);
    EXPECT_FALSE(Next->Visible() || Label->Visible()); // one page needs no pager
    Page->SetPageIndex(1);                             // before the quantity is known
    Page->SetPageSize(4);
    Page->SetTotalQuantity(9);
    EXPECT_EQ(State(), u"< 2/3 >"_s);
    EXPECT_TRUE(Next->Visible() && Label->Visible());
    Next->Raise(Pointer::Click);
    EXPECT_EQ(State(), u"< 3/3"_s);
    // Page index 2 starts at 2 * 4 = 8, and Last is one past the end, held to the 9 items instead
    // of 12.
    EXPECT_EQ(Page->First(), 8);
    EXPECT_EQ(Page->Last(), 9);
    // Next is disabled on the last page, so this click must add nothing to Told.
    Next->Raise(Pointer::Click);
    Previous->Raise(Pointer::Click);
    EXPECT_THAT(Told, testing::ElementsAre(2, 1));
    Page->SetTotalQuantity(4);
    EXPECT_EQ(State(), u"1/1"_s);
}
} // namespace
