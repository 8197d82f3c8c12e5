#include "Processors/Game/Common/TTopWindow.h"

#include "Platform/Display/TextField.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Windows/TUIWindow.h"
#include "Resources/Constants/CONST_KEYCODE.h"

#include <QRegularExpression>

#include <ranges>

using namespace CONST_KEYCODE;

namespace {
constexpr double SIZE_Corner = 50;

bool Reached(Stage& stage, const DisplayNode& button) { // nothing lies over it
    const DisplayNode* under = stage.NodeUnder(button.BoundsIn(&stage).center());
    return under && under->IsInside(&button);
}

// The X of a window, or of a panel in a scene: the scene's own stands in the corner of the stage, and leads home. Tips
// beside the scene are no windows.
bool IsClose(const DisplayNode& button) {
    static const QRegularExpression name(u"_(close|colse)$"_s, QRegularExpression::CaseInsensitiveOption);
    if (!button.ButtonMode() || !button.Name().contains(name)) return false;
    const DisplayNode* module = &button;
    while (module && !dynamic_cast<const TProcessorLobbyModule*>(module)) module = module->Parent();
    const QRectF place = button.BoundsIn(button.GetStage());
    const bool corner = place.top() < SIZE_Corner && place.right() > Stage::NominalWidth - SIZE_Corner;
    if (dynamic_cast<const TProcessorLobbyPlate*>(module)) return !corner;
    return !module || dynamic_cast<const TProcessorLobbyWindows*>(module);
}

// The topmost button that the key stands for.
DisplayNode* Answering(Stage& stage, const DisplayContainer& box, bool enter) {
    for (const auto& child : box.Children() | std::views::reverse) {
        if (!child->Shows()) continue;
        if (const auto* question = dynamic_cast<TUIWindow*>(child.Get()); question && question->ButtonOK()) {
            DisplayNode* cancel = question->ButtonCancel();
            DisplayNode* button = enter || !cancel ? question->ButtonOK() : cancel;
            if (Reached(stage, *button)) return button;
        }
        if (!enter && IsClose(*child) && Reached(stage, *child)) return child;
        if (const auto* inner = dynamic_cast<const DisplayContainer*>(child.Get()))
            if (DisplayNode* found = Answering(stage, *inner, enter)) return found;
    }
    return nullptr;
}
} // namespace

TTopWindow::TTopWindow(Stage& stage) : FStage(stage) {
    stage.On<&TTopWindow::StageOnKeyDown>(Key::Down, this);
    stage.On<&TTopWindow::StageOnKeyUp>(Key::Up, this);
}

void TTopWindow::StageOnKeyDown(KeyEvent& event) {
    const bool held = std::exchange(FHeld, event.KeyCode) == event.KeyCode;
    const auto key = quint32(event.KeyCode);
    const bool enter = key == KEY_ENTER || key == NUMPAD_ENTER;
    if (held || event.Prevented || event.Ctrl || event.Alt || (!enter && key != KEY_ESCAPE)) return;
    const auto* field = dynamic_cast<const TextField*>(FStage.Focus());
    if (field && field->Editable()) {
        if (enter && field->Multiline()) return;
        if (!enter && field->Length() > 0) return FStage.SetFocus(nullptr); // so that no letter is lost
    }
    const Ref<DisplayNode> button = Answering(FStage, FStage, enter);
    if (!button) return;
    PointerEvent click(Pointer::Click);
    click.StagePoint = button->BoundsIn(&FStage).center();
    button->Raise(click);
}
