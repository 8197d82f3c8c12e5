#pragma once

#include "Components/Standard/TEffectBaseGlow.h"
#include "Components/Standard/TUIButton.h"
#include "Foundation/UI/TUIComponent.h"
#include "Resources/FixedList.h"

#include <memory>

class TLobbyShortcutModes;

// A row of buttons that lead to features. Those that find no room in it, and its secondary ones, lie in a panel below,
// which one of the buttons unfolds. One panel is open at a time; Escape and a click elsewhere fold it.
class TShortcutBar : public TUIComponent {
public:
    static constexpr double BUTTON_Width = 74, BUTTON_Height = 84;
    static constexpr quint32 COLOR_Mark = 0xFFE070; // the glow of what waits, here and beside it

    void Construct(TUIComponent* parent);
    // How a button looks. A look that several have holds a hidden part for each, named by its type.
    static Ref<DisplayNode> MakeLook(Text look, quint32 type);

    // The buttons in their order, by their types and the classes of their looks.
    template <qsizetype N> void AddButtons(quint32 position, const FixedList<quint32, N>& types,
                                           const FixedList<Text, N>& looks, bool secondary = false) {
        for (qsizetype i = 0; i < N; ++i)
            if (looks[i] != u""_s) AddButton(position, types[i], looks[i], secondary);
    }
    void AddButton(quint32 position, quint32 type, Text look, bool secondary = false);
    void SetMore(quint32 type, qint32 columns); // the button that unfolds the rest, once there are more than `columns`
    // The rest in its order, under these names. Without types a group has all of that position.
    struct TGroup {
        Text Caption;
        quint32 Position;
        QList<quint32> Types;
    };
    void SetGroups(const QList<TGroup>& groups) { FGroups = groups; }
    void SetPanelLayer(DisplayContainer* layer) { FPanelLayer = layer; } // what is unfolded lies there
    void Fold();

    // What the player can reach now. Asked whenever the bar is refreshed.
    std::function<bool(quint32 position, quint32 type)> IsOpen;
    std::function<void(quint32 position, quint32 type)> OnClick;

    void Perform_UIDispatch(); // the looks are there
    void ShortcutsSetup(const TLobbyShortcutModes& modes);
    void Refresh(); // what is open has changed
    void Update();  // each frame
    void ShowEffectNotification(quint32 position, quint32 type, bool on);
    void ShowSpecialNotification(quint32 position, quint32 type, bool on); // in a colour of its own
    void ShowCount(quint32 position, quint32 type, quint32 count);         // if its look has the part "MC_Count"

    // Without the buttons' own panel. 0: nothing to show.
    double ShortcutWidth() const { return double(std::min(FRow, FColumns)) * BUTTON_Width; }
    double ShortcutHeight() const { return double((FRow + FColumns - 1) / FColumns) * BUTTON_Height; }
    // Where the player finds it: a folded one behind the button that unfolds it. None: it doesn't show.
    DisplayNode* Button(quint32 position, quint32 type) const;
    bool IsFoldedAway(quint32 position, quint32 type) const;

private:
    struct TButton {
        quint32 Position, Type;
        Text Look;
        bool Secondary;
        bool Allowed = true;                  // by the plate that is open
        bool Marked = false, Special = false; // something waits there
        bool Holds = false;                   // or behind it
        quint32 Count = 0;
        bool Waits() const { return Marked || Special || Holds; }
        Ref<DisplayNode> Node; // its name is that of its look
        TEffectBaseGlow Glow;
    };
    void Glow(TButton& button);
    static void ShowCount(const TButton& button);
    void GlowMore();
    TButton* Find(quint32 position, quint32 type) const;
    bool Make(TButton& button);
    void ButtonOnClick(const Event& event);
    void Arrange();
    void ArrangePanel();
    void PlaceIn(DisplayContainer* parent, TButton& button, double x, double y);
    bool IsLeft() const;
    void StageOnDown(PointerEvent& event);
    void StageOnKeyDown(KeyEvent& event);

    std::vector<std::unique_ptr<TButton>> FButtons;
    std::vector<TButton*> FFolded;
    QList<TGroup> FGroups;
    TButton* FMore = nullptr;
    qint32 FColumns = 100, FRow = 0;
    Ref<DisplayContainer> FPanel;
    DisplayContainer* FPanelLayer = nullptr;
    bool FReady = false, FUnfolded = false;
};
