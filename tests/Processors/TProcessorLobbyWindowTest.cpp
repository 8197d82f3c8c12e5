/*
 * Checks what a lobby window tells its owner on closing and what hiding does to a drag in
 * progress. The fixture builds a core, a root and one window, and the tests call that window
 * directly.
 */
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"

namespace {
class TDragged : public TProcessorLobbyWindow {
public:
    using TProcessorLobbyWindow::FNCMoving;
};

struct TProcessorLobbyWindowTest : Game {
    // Members are initialised before this body runs, so Root already exists here.
    TProcessorLobbyWindowTest() { Session::Current().SetRoot(Root); }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TDragged> Window = Create<TDragged>(Root.Get());
};

TEST_F(TProcessorLobbyWindowTest, ItsOwnerHearsOnceOfEachClosing) {
    QStringList told;
    Window->OnClose = [&](TProcessorLobbyWindow* sender) { told += sender->Visible() ? u"shown"_s : u"hidden"_s; };
    Window->Close();
    EXPECT_THAT(told, testing::IsEmpty());
    Window->SetVisible(true);
    Window->Close();
    Window->Close();
    Window->SetVisible(true);
    Window->NCButtonCloseOnClick();
    EXPECT_FALSE(Window->Visible());
    // Both entries read shown because the handler runs before the window hides. The close before
    // the first showing and the second Close in a row add nothing.
    EXPECT_THAT(told, testing::ElementsAre(u"shown"_s, u"shown"_s));
}

TEST_F(TProcessorLobbyWindowTest, HidingEndsADrag) {
    Window->SetVisible(true);
    Core->MouseCaptureSet(Window);
    Window->FNCMoving = true;
    Window->SetVisible(false);
    EXPECT_FALSE(Window->FNCMoving);
    EXPECT_FALSE(Core->MouseCapturingComponent());
}
} // namespace
