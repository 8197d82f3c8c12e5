/*
 * Finds, lays out and serves a context menu. Open asks MenuAt for the menu, lets its OnOpen run
 * and puts a panel on the stage. The panel is an invisible sheet over the whole stage, which
 * closes it on a press, with the rows above it. A click on a row reaches ItemOnClick, which closes
 * the panel and then runs the item's action.
 */
#include "Platform/Display/MenuPanel.h"

#include "Platform/Display/Stage.h"
#include "Platform/Display/TextField.h"

namespace {
constexpr double RowHeight = 24, Indent = 12, TextSize = 13;
constexpr QColor Paper(250, 248, 244), Edge(120, 110, 100), Chosen(244, 214, 150), Ink(40, 34, 30),
    PaleInk(150, 145, 140);

class MenuRow : public DisplayContainer {
public:
    void Construct(const ContextMenu::Item& item) {
        const Ref<TextField> caption = Create<TextField>();
        caption->SetDefaultFormat({.Size = TextSize, .Color = item.Enabled ? Ink : PaleInk});
        caption->SetAutoSize(TextField::FromLeft);
        caption->SetText(item.Caption);
        caption->SetTakesPointer(false);
        // Centres the caption: one 18 high lies at (24 - 18) / 2 = 3.
        caption->Move(Indent, (RowHeight - caption->Height()) / 2);
        AddChild(caption);
        SetButtonMode(item.Enabled);
        FSeparator = item.SeparatorBefore;
        // A disabled row has no hover handlers and so keeps the colour that Widen gives it.
        if (!item.Enabled) return;
        On<&MenuRow::PointerOnOver>(Pointer::RollOver, this);
        On<&MenuRow::PointerOnOut>(Pointer::RollOut, this);
    }
    // Paints the row for the first time, in its resting state. Nothing is drawn before, so the
    // panel can measure the captions alone.
    void Widen(double width) {
        FWidth = width;
        PointerOnOut();
    }

private:
    void PointerOnOver() { Fill(Chosen); }
    void PointerOnOut() { Fill(Paper); }
    void Fill(QColor color) {
        Graphics().Clear();
        Graphics().BeginFill(color);
        Graphics().DrawRect(0, 0, FWidth, RowHeight);
        // Clear took the separator away too, so each fill draws it again: in a row 120 wide it
        // runs from 6 to 114.
        if (!FSeparator) return;
        Graphics().BeginFill(Edge, 0.5);
        Graphics().DrawRect(Indent / 2, 0, FWidth - Indent, 1);
    }

    double FWidth = 0;
    bool FSeparator = false;
};

Ref<ContextMenu> MenuAt(Stage& stage, QPointF at) {
    // Begins with the node itself; when there is none at this point, the search goes straight to
    // the stage's children.
    for (const DisplayNode* node = stage.NodeUnder(at); node; node = node->Parent())
        if (node->GetContextMenu()) return node->GetContextMenu();
    for (const auto& child : stage.Children())
        if (child->GetContextMenu()) return child->GetContextMenu();
    return stage.GetContextMenu();
}
} // namespace

Ref<MenuPanel> MenuPanel::Open(Stage& stage, QPointF at) {
    const Ref<ContextMenu> menu = MenuAt(stage, at);
    if (menu && menu->OnOpen) menu->OnOpen();
    // Tested only after OnOpen, which may fill or empty the list.
    if (!menu || menu->Items.isEmpty()) return nullptr;
    const Ref<MenuPanel> panel = Create<MenuPanel>(menu);
    // Shifts the panel so that it does not pass the right or lower edge: 150 wide and opened 50
    // before the edge, it moves 100 to the left.
    panel->FRows->Move(std::min(at.x(), Stage::NominalWidth - panel->FRows->Width()),
                       std::min(at.y(), Stage::NominalHeight - panel->FRows->Height()));
    stage.AddChild(panel);
    return panel;
}

void MenuPanel::Construct(Ref<ContextMenu> menu) {
    FMenu = std::move(menu);
    const Ref<DisplayContainer> around = Create<DisplayContainer>();
    around->Graphics().BeginFill(Qt::black, 0);
    around->Graphics().DrawRect(0, 0, Stage::NominalWidth, Stage::NominalHeight);
    around->On<&MenuPanel::Close>(Pointer::Down, this);
    // Added before the rows, so it lies beneath them.
    AddChild(around);

    FRows = Create<DisplayContainer>();
    AddChild(FRows);
    for (const ContextMenu::Item& item : FMenu->Items) {
        const Ref<MenuRow> row = Create<MenuRow>(item);
        // Count is taken before the row is added and so is its index: the third row lies at 48.
        row->SetY(FRows->Count() * RowHeight);
        row->On<&MenuPanel::ItemOnClick>(Pointer::Click, this);
        FRows->AddChild(row);
    }
    // Measured before Widen and the frame draw anything, which would add to it. Captions 80 wide
    // give 104.
    const double width = std::ceil(FRows->Width()) + 2 * Indent, height = FRows->Count() * RowHeight;
    for (const auto& row : FRows->Children()) dynamic_cast<MenuRow&>(*row).Widen(width);
    FRows->Graphics().BeginFill(Edge);
    // One pixel larger on each side than the rows that cover it, so only a thin frame shows.
    FRows->Graphics().DrawRect(-1, -1, width + 2, height + 2);
}

void MenuPanel::ItemOnClick(Event& event) {
    // Rows stand in the order of the items, so the index fits both. The item is copied because its
    // action is still needed after Close and may itself change the menu.
    const ContextMenu::Item item = FMenu->Items.value(FRows->IndexOf(dynamic_cast<DisplayNode*>(event.CurrentTarget)));
    if (!item.Enabled) return;
    Close();
    if (item.OnSelect) item.OnSelect();
}
