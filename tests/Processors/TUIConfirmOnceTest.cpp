#include "Processors/Game/Windows/TUIConfirmOnce.h"

#include "Lobby.h"

namespace {
struct TUIConfirmOnceTest : Lobby {
    void Click(DisplayNode* node) { TheStage().ClickAt(node->BoundsIn(&TheStage()).center()); }
    void Ask(int kind, quint32 price = 5) {
        Dialog->Ask(
            kind, u"Gastar?"_s, [this, kind] { Done += kind; }, price);
    }
    QList<int> Done;
    Ref<TUIConfirmOnce> Dialog = Create<TUIConfirmOnce>(Root.Get());
};

TEST_F(TUIConfirmOnceTest, EachKindIsAskedUntilThePlayerWantsNoMore) {
    Dialog->Perform_UIDispatch();
    DisplayNode* box = Dialog->Scene()->Part(u"MC_CheckBox/Btn_CheckBox");
    Ask(1);
    Click(box);
    Click(Dialog->ButtonCancel());
    EXPECT_TRUE(Done.isEmpty());
    Ask(1);
    EXPECT_TRUE(Dialog->Visible()) << "what was refused is asked again";
    Click(box);
    Click(Dialog->ButtonOK());
    Ask(1);
    EXPECT_THAT(Done, testing::ElementsAre(1, 1));
    Ask(1, 6);
    EXPECT_TRUE(Dialog->Visible()) << "it costs more than he has agreed to";
    Click(Dialog->ButtonCancel());
    Ask(2);
    EXPECT_TRUE(Dialog->Visible());
    Click(Dialog->ButtonOK());
    Ask(2);
    EXPECT_TRUE(Dialog->Visible()) << "the box was not ticked";
    EXPECT_THAT(Done, testing::ElementsAre(1, 1, 2));
}
} // namespace
