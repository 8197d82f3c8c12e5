/*
 * Lays out a strip of feature buttons and, below it, a panel for those that don't fit. The flags
 * in each TButton and the IsOpen callback are the state; Arrange rebuilds the row, FFolded and the
 * panel from them. Nodes are made on first placing and then kept, so having a parent is what tells
 * a shown button from a hidden one. Marks and counts may come before the nodes exist, as they are
 * stored in the TButton. IsOpen must be set before the first layout, OnClick before a click and
 * the panel layer before unfolding.
 */
#include "Processors/Game/Lobby/Shell/Shortcuts/TShortcutBar.h"

#include "Foundation/UI/TZoom9Grid.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TextField.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TLobbyShortcutModes.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_KEYCODE.h"

namespace {
constexpr qint32 PANEL_Columns = 10, PANEL_ColumnsGrouped = 14;
constexpr double PANEL_Border = 14, PANEL_Caption = 26, WIDTH_Grouped = 84;
const TextFormat FORMAT_Caption{.Size = 14, .Color = QColor(0xff, 0xd9, 0x7a), .Bold = true};
constexpr QRect GRID_Panel(40, 40, 40, 40);
constexpr quint32 COLOR_Special = 0xFF6A3C;
} // namespace

// The listeners sit on the stage because the clicks and keys that fold the panel may happen
// outside the bar. They change nothing while FUnfolded is false.
void TShortcutBar::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetVisible(false);
    Stage::Main().On<&TShortcutBar::StageOnDown>(Pointer::Down, this);
    Stage::Main().On<&TShortcutBar::StageOnKeyDown>(Key::Down, this, {.Priority = 1}); // before what lies below it
}

// Each button has its own allocation, so the raw pointers in FMore and FFolded stay valid when the
// vector grows.
void TShortcutBar::AddButton(quint32 position, quint32 type, Text look, bool secondary) {
    FButtons.push_back(std::make_unique<TButton>(position, type, look, secondary));
}

// Needs the buttons added first: it looks the type up at the position of the first one. Without a
// match FMore is null and Arrange offers no panel, so a long row wraps instead.
void TShortcutBar::SetMore(quint32 type, qint32 columns) {
    FMore = Find(FButtons.front()->Position, type);
    FColumns = columns;
}

TShortcutBar::TButton* TShortcutBar::Find(quint32 position, quint32 type) const {
    const auto found = std::ranges::find_if(
        FButtons, [&](const auto& button) { return button->Position == position && button->Type == type; });
    return found == FButtons.end() ? nullptr : found->get();
}

// Until this has run, Refresh does nothing, so earlier setups and notifications just leave their
// flags for this first layout.
void TShortcutBar::Perform_UIDispatch() {
    FReady = true;
    FPanel = Create<DisplayContainer>();
    Refresh();
}

void TShortcutBar::ShortcutsSetup(const TLobbyShortcutModes& modes) {
    // The type serves as the index into the modes. Buttons of another position, and types at or
    // beyond Count(), keep the Allowed they had.
    for (const auto& button : FButtons)
        if (button->Position == modes.Bar && qint32(button->Type) < modes.Count())
            button->Allowed =
                modes.GetShortcutModeByIndex(qint32(button->Type)) == TLobbyShortcutModes::SHORTCUTMODE_Show;
    Refresh();
}

void TShortcutBar::Refresh() {
    if (FReady) Arrange();
}

Ref<DisplayNode> TShortcutBar::MakeLook(Text look, quint32 type) {
    const auto node = TUtilityReflection::CreateDisplayObjectInstance(look);
    const auto* shared = dynamic_cast<const DisplayContainer*>(node.Get());
    // For type 5 this shows the child MC_5. A look without such a child, or one that is no
    // container, is returned as it was created.
    if (const auto own = shared ? shared->Child(u"MC_%1"_s.arg(type)) : nullptr) own->SetVisible(true);
    return node;
}

// What waited there before its look was loaded glows from now on.
bool TShortcutBar::Make(TButton& button) {
    // Later layouts move the same node, which keeps its listener. If no node could be made, the
    // next Arrange tries again.
    if (button.Node) return true;
    button.Node = MakeLook(button.Look, button.Type);
    if (!button.Node) return false;
    button.Node->SetName(button.Look);
    button.Node->SetButtonMode(true);
    button.Node->SetHandCursor(true);
    button.Node->On<&TShortcutBar::ButtonOnClick>(Pointer::Click, this);
    Glow(button);
    ShowCount(button);
    return true;
}

// The look decides whether a count can show: without MC_Count nothing happens, with it TF_Count
// must be inside. A count of zero hides the part.
void TShortcutBar::ShowCount(const TButton& button) {
    const auto* look = dynamic_cast<const DisplayContainer*>(button.Node.Get());
    const auto count = look ? look->PartAs<DisplayContainer>(u"MC_Count"_s) : nullptr;
    if (!count) return;
    count->SetVisible(button.Count > 0);
    count->PartAs<TextField>(u"TF_Count"_s)->SetText(QString::number(button.Count));
}

void TShortcutBar::ShowCount(quint32 position, quint32 type, quint32 count) {
    TButton* button = Find(position, type);
    if (!button) return;
    // Stored even while there is no node; Make shows it later.
    button->Count = count;
    ShowCount(*button);
}

void TShortcutBar::ButtonOnClick(const Event& event) {
    const auto found =
        std::ranges::find_if(FButtons, [&](const auto& button) { return button->Node.Get() == event.CurrentTarget; });
    // A feature button folds the panel before OnClick, so the panel is gone by the time the
    // feature opens.
    if (found->get() != FMore) {
        FUnfolded = false;
        Arrange();
        return OnClick((*found)->Position, (*found)->Type);
    }
    FUnfolded = !FUnfolded;
    Stage::Main().ClickCounts();
    Arrange();
}

void TShortcutBar::Fold() {
    // The flag is cleared before Arrange, which would otherwise build the panel again. If nothing
    // is unfolded, no layout is done.
    if (std::exchange(FUnfolded, false)) Arrange();
}

void TShortcutBar::Arrange() {
    std::vector<TButton*> row;
    FFolded.clear();
    for (const auto& button : FButtons) {
        // FMore is kept out of the sorting; it joins the row below, and only if something is
        // folded.
        if (button.get() == FMore || !button->Allowed || !IsOpen(button->Position, button->Type)) continue;
        (button->Secondary ? FFolded : row).push_back(button.get());
    }
    // With 8 columns and 10 primary buttons, 7 stay, the last 3 go to the front of FFolded, ahead
    // of the secondary ones, and FMore takes the first place: 8 in all. Exactly 8 without
    // secondary ones fit as they are, without FMore.
    if (FMore && (!FFolded.empty() || qint32(row.size()) > FColumns)) {
        const auto first = row.begin() + std::min(qint32(row.size()), FColumns - 1);
        FFolded.insert(FFolded.begin(), first, row.end());
        row.erase(first, row.end());
        row.insert(row.begin(), FMore);
    } else FUnfolded = false;
    // Must follow the final split, since it reads FFolded.
    GlowMore();

    // All are detached first, so a button that changed place or is no longer open doesn't linger,
    // and Button() can go by Parent().
    RemoveChildren();
    FPanel->RemoveFromParent();
    FPanel->RemoveChildren();
    FRow = qint32(row.size());
    // With 8 columns, index 9 lands at x 74, y 84: second column, second line.
    for (qint32 i = 0; i < FRow; ++i)
        PlaceIn(this, *row[size_t(i)], i % FColumns * BUTTON_Width, i / FColumns * BUTTON_Height);
    if (FUnfolded) ArrangePanel();
}

void TShortcutBar::PlaceIn(DisplayContainer* parent, TButton& button, double x, double y) {
    // A button without a look leaves its place empty, because places are counted from the list.
    if (!Make(button)) return;
    button.Node->Move(x, y);
    parent->AddChild(button.Node);
}

// Shares FFolded out among the groups in their order. A button goes to the first group that takes
// it, and what no group takes comes last without a caption.
void TShortcutBar::ArrangePanel() {
    std::vector<std::pair<Text, std::vector<TButton*>>> groups;
    std::vector<TButton*> rest = FFolded;
    for (const TGroup& group : FGroups) {
        // -1 means the group doesn't take the button. With Types {7, 3}, type 7 ranks 0 and type 3
        // ranks 1, so 7 comes first. Without types all rank 0 and the stable sort keeps the bar's
        // order.
        const auto rank = [&](const TButton* button) {
            if (button->Position != group.Position) return qsizetype(-1);
            return group.Types.isEmpty() ? 0 : group.Types.indexOf(button->Type);
        };
        // The members move to the front of `rest`, and `others` begins at the first button left
        // over, so the part before it is copied and then erased.
        const auto others = std::ranges::stable_partition(rest, [&](TButton* button) { return rank(button) >= 0; });
        std::vector<TButton*> members(rest.begin(), others.begin());
        std::ranges::stable_sort(members, {}, rank);
        if (!members.empty()) groups.emplace_back(group.Caption, members);
        rest.erase(rest.begin(), others.begin());
    }
    if (!rest.empty()) groups.emplace_back(Text(), rest);

    // Added first so that it lies behind the buttons; its picture has to wait until their extent
    // is known.
    const auto substrate = Create<BitmapNode>();
    FPanel->AddChild(substrate);
    const qint32 most = FGroups.isEmpty() ? PANEL_Columns : PANEL_ColumnsGrouped;
    const double width = FGroups.isEmpty() ? BUTTON_Width : WIDTH_Grouped;
    qint32 columns = 0;
    double y = PANEL_Border;
    for (const auto& [caption, buttons] : groups) {
        if (caption != u""_s) {
            const auto text = Create<TextField>();
            text->SetDefaultFormat(FORMAT_Caption);
            text->SetAutoSize(TextField::FromLeft);
            text->SetText(caption);
            text->SetTakesPointer(false);
            text->Move(PANEL_Border + 10, y + 4);
            FPanel->AddChild(text);
            y += PANEL_Caption;
        }
        const qint32 count = qint32(buttons.size());
        for (qint32 i = 0; i < count; ++i)
            PlaceIn(FPanel, *buttons[size_t(i)], PANEL_Border + i % most * width, y + i / most * BUTTON_Height);
        // With 14 to a line, 15 buttons take (15 + 13) / 14 = 2 lines, 168 high, and count as 14
        // columns.
        columns = std::max(columns, std::min(count, most));
        y += (count + most - 1) / most * BUTTON_Height;
    }
    TZoom9Grid frame(TUtilityReflection::CreateBitmapDataByDisplayObject(u"Shortcuts_ActivitySecondary_Panel"_s));
    frame.SetGridRect(GRID_Panel);
    // Three buttons without groups give 3 * 74 + 28 = 250 wide and 14 + 84 + 14 = 112 high.
    frame.SetWidth(columns * width + 2 * PANEL_Border);
    frame.SetHeight(y + PANEL_Border);
    substrate->SetPicture(frame.ImageData());
    // The panel hangs under the first line of the bar and is pushed left if it would cross the
    // right edge. Stage coordinates are used as they are, so the layer's origin has to be that of
    // the stage.
    const QPointF below = ToStage({0, BUTTON_Height});
    FPanel->Move(std::min(below.x(), CONST_COMMON::STAGE_Width - substrate->Width()), below.y());
    FPanelLayer->AddChild(FPanel);
}

// Another panel lies on this one, or the bar has gone.
bool TShortcutBar::IsLeft() const {
    // ArrangePanel added the panel as the last child, so a different last child was put above it
    // since.
    if (FPanelLayer->Children().back() != FPanel) return true;
    for (const DisplayNode* node = this; node; node = node->Parent())
        if (!node->Visible()) return true;
    return false;
}

void TShortcutBar::StageOnDown(PointerEvent& event) {
    const DisplayNode* under = Stage::Main().NodeUnder(event.StagePoint);
    // A press on the bar itself must not fold: the click that follows on FMore would find the
    // panel folded and open it again.
    if (FUnfolded && !(under && (under->IsInside(FPanel) || under->IsInside(this)))) Fold();
}

void TShortcutBar::StageOnKeyDown(KeyEvent& event) {
    if (!FUnfolded || event.Prevented || quint32(event.KeyCode) != CONST_KEYCODE::KEY_ESCAPE) return;
    const DisplayNode* under = Stage::Main().NodeUnder(FPanel->BoundsIn(&Stage::Main()).center());
    if (!under || !under->IsInside(FPanel)) return; // a question lies over it
    // Tells listeners after this one that the key is used, by the same flag that is checked above.
    event.PreventDefault();
    Fold();
}

void TShortcutBar::Update() {
    // Being covered or hidden is polled here, before the glows run for the buttons that are
    // placed.
    if (FUnfolded && IsLeft()) Fold();
    for (const auto& button : FButtons)
        if (button->Waits() && button->Node && button->Node->Parent()) button->Glow.Run();
}

void TShortcutBar::Glow(TButton& button) {
    if (!button.Node) return;
    // Special decides the colour when both flags are set. If it goes while Marked stays, the glow
    // changes to COLOR_Mark instead of stopping.
    if (button.Waits()) button.Glow.SetParameters(button.Node, button.Special ? COLOR_Special : COLOR_Mark, 1);
    else button.Glow.Stop();
}

// Lets FMore wait on behalf of the folded buttons. Holds is apart from FMore's own marks, so
// clearing it leaves those alone.
void TShortcutBar::GlowMore() {
    if (!FMore) return;
    const bool holds = std::ranges::any_of(FFolded, &TButton::Waits);
    if (std::exchange(FMore->Holds, holds) != holds) Glow(*FMore);
}

void TShortcutBar::ShowEffectNotification(quint32 position, quint32 type, bool on) {
    TButton* button = Find(position, type);
    // The exchange stores the flag and leaves early if it is unchanged, so a running glow isn't
    // set up anew.
    if (!button || std::exchange(button->Marked, on) == on) return;
    Glow(*button);
    GlowMore();
}

void TShortcutBar::ShowSpecialNotification(quint32 position, quint32 type, bool on) {
    TButton* button = Find(position, type);
    if (!button || std::exchange(button->Special, on) == on) return;
    Glow(*button);
    GlowMore();
}

DisplayNode* TShortcutBar::Button(quint32 position, quint32 type) const {
    TButton* button = Find(position, type);
    if (!button) return nullptr;
    // A parent means that the last Arrange placed it, in the row or in the open panel.
    if (button->Node && button->Node->Parent()) return button->Node.Get();
    return IsFoldedAway(position, type) ? FMore->Node.Get() : nullptr;
}

bool TShortcutBar::IsFoldedAway(quint32 position, quint32 type) const {
    // An unknown pair makes Find return null, which FFolded never holds, so the answer is false.
    return FMore && !FUnfolded && std::ranges::find(FFolded, Find(position, type)) != FFolded.end();
}
