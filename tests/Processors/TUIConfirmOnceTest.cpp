/*
 * Asks before a purchase until the player has ticked the box and pressed OK; later calls of that
 * kind then run their action without showing the dialog. The consent holds for the price agreed to
 * but not for a higher one, and a refusal stores nothing even with the box ticked.
 */
#include "Processors/Game/Windows/TUIConfirmOnce.h"

#include "Lobby.h"

namespace {
struct TUIConfirmOnceTest : Lobby {
    void Ask(int kind, quint32 price = 5) {
        Dialog->Ask(
            kind, u"Gastar?"_s, [this, kind] { Done += kind; }, price);
    }
    QList<int> Done;
    Ref<TUIConfirmOnce> Dialog = Create<TUIConfirmOnce>(Root.Get());
};

TEST_F(TUIConfirmOnceTest, EachKindIsAskedUntilThePlayerWantsNoMore) {
    Dialog->Perform_UIDispatch();
    const DisplayNode& box = *Dialog->Scene()->Part(u"MC_CheckBox/Btn_CheckBox");
    Ask(1);
    Click(box);
    Decline();
    EXPECT_TRUE(Done.isEmpty());
    Ask(1);
    EXPECT_TRUE(Dialog->Visible()) << "what was refused is asked again";
    Click(box);
    Agree();
    // Comes within TIME_Read of the OK, so it is dropped although consent exists: Done keeps its
    // single entry.
    Ask(1);
    EXPECT_THAT(Done, testing::ElementsAre(1)) << "a double click on OK has pressed the button below it";
    Clock::Advance(TUIWindow::TIME_Read);
    Ask(1);
    EXPECT_THAT(Done, testing::ElementsAre(1, 1));
    Ask(1, 6);
    EXPECT_TRUE(Dialog->Visible()) << "it costs more than he has agreed to";
    Decline();
    Ask(2);
    EXPECT_TRUE(Dialog->Visible());
    Agree();
    Ask(2);
    EXPECT_TRUE(Dialog->Visible()) << "the box was not ticked";
    EXPECT_THAT(Done, testing::ElementsAre(1, 1, 2));
}
} // namespace
