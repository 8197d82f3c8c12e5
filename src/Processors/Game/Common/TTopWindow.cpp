#include "Processors/Game/Common/TTopWindow.h"

#include "Platform/Display/TextField.h"
#include "Processors/Game/Battle/TBattleEndWindow.h"
#include "Processors/Game/Lobby/Common/Scenes/TWalkableScene.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TWindowFreshGuide.h"
#include "Processors/Game/Windows/TUIWindow.h"
#include "Resources/Constants/CONST_KEYCODE.h"

#include <ranges>
#include <span>

using namespace CONST_KEYCODE;

namespace {
constexpr double SIZE_Corner = 50;

// How the modules call their buttons: Btn_Close, BTN_Close, MC_Close.
using TNames = std::span<const Text>;
constexpr Text NAMES_Ok[] = {u"_ok", u"_confirm", u"_sure"}, NAMES_Cancel[] = {u"_cancel"},
               NAMES_Close[] = {u"_close", u"_colse"}, NAMES_Cross[] = {u"_cancel", u"_back", u"_entercity"};
bool IsCalled(const DisplayNode& node, TNames names) {
    return std::ranges::any_of(names,
                               [&](const QString& name) { return node.Name().endsWith(name, Qt::CaseInsensitive); });
}

bool Reached(Stage& stage, const DisplayNode* button) { // nothing lies over it
    const DisplayNode* under = button ? stage.NodeUnder(button->BoundsIn(&stage).center()) : nullptr;
    return under && under->IsInside(button);
}

// The button of a question that stands for the key. A notice has no Cancel: its X will do, or its OK.
DisplayNode* AnswerOf(const DisplayContainer& part, bool enter) {
    const auto button = [&](TNames names) -> DisplayNode* {
        for (const auto& child : part.Children())
            if (child->Shows() && IsCalled(*child, names)) return child;
        return nullptr;
    };
    DisplayNode *ok = button(NAMES_Ok), *cancel = button(NAMES_Cancel);
    if (!ok || (!cancel && !dynamic_cast<const TUIWindow*>(part.Parent()))) return nullptr;
    if (!cancel) cancel = button(NAMES_Close);
    return enter || !cancel ? ok : cancel;
}

// The X of a window, or of a panel in a scene. The X of a scene that players share stands in the corner of the stage,
// and takes him away from the others: it is only clicked. Tips beside a scene are no windows.
bool IsClose(const DisplayNode& button) {
    if (!button.ButtonMode()) return false;
    const QRectF place = button.BoundsIn(button.GetStage());
    const bool cross = IsCalled(button, NAMES_Cross) && std::abs(place.width() - place.height()) < 2; // no word on it
    if (!cross && !IsCalled(button, NAMES_Close)) return false;
    const DisplayNode* module = &button;
    while (module && !dynamic_cast<const TProcessorLobbyModule*>(module)) module = module->Parent();
    const bool corner = place.top() < SIZE_Corner && place.right() > Stage::NominalWidth - SIZE_Corner;
    if (corner && dynamic_cast<const TWalkableScene*>(module)) return false;
    return !module || dynamic_cast<const TProcessorLobbyWindows*>(module) ||
           dynamic_cast<const TProcessorLobbyPlate*>(module);
}

// The topmost button that the key stands for. Either leaves a battle that is over.
DisplayNode* Answering(Stage& stage, const DisplayContainer& part, bool enter) {
    if (const auto* end = dynamic_cast<const TBattleEndWindow*>(&part); end && Reached(stage, end->LeaveButton()))
        return end->LeaveButton();
    if (const auto* welcome = dynamic_cast<const TWindowWelcome*>(&part);
        enter && welcome && Reached(stage, welcome->StartButton()))
        return welcome->StartButton();
    if (DisplayNode* answer = AnswerOf(part, enter); Reached(stage, answer)) return answer;
    for (const auto& child : part.Children() | std::views::reverse) {
        if (!child->Shows()) continue;
        if (!enter && IsClose(*child) && Reached(stage, child)) return child;
        if (const auto* inner = dynamic_cast<const DisplayContainer*>(child.Get()))
            if (DisplayNode* found = Answering(stage, *inner, enter)) return found;
    }
    return nullptr;
}
} // namespace

TTopWindow::TTopWindow(Stage& stage) : FStage(stage) {
    stage.On<&TTopWindow::StageOnKeyDown>(Key::Down, this);
    stage.On<&TTopWindow::StageOnTyped>(TextInput::Change, this);
}

void TTopWindow::StageOnKeyDown(KeyEvent& event) {
    const auto key = quint32(event.KeyCode);
    const bool enter = key == KEY_ENTER || key == NUMPAD_ENTER;
    const auto* field = dynamic_cast<const TextField*>(FStage.Focus());
    const bool writes = field && field->Editable();
    if (!writes && event.CharCode > ' ') FMissed = Clock::Now();
    if (event.Prevented || event.Ctrl || event.Alt || (!enter && key != KEY_ESCAPE)) return;
    if (enter && !writes && Clock::Now() < FMissed + TIME_Typing) return;
    if (writes) {
        if (enter && field->Multiline()) return;
        if (!enter) FStage.SetFocus(nullptr);
        const bool typed = !enter && field == std::exchange(FTyped, nullptr);
        if (typed && std::ranges::any_of(field->Text(), [](QChar sign) { return sign.isLetter(); }))
            return; // none is lost
    }
    const Ref<DisplayNode> button = Answering(FStage, FStage, enter);
    if (!button) return;
    PointerEvent click(Pointer::Click);
    click.StagePoint = button->BoundsIn(&FStage).center();
    button->Raise(click);
}
