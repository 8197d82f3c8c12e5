/*
 * Declares the bar of the winning streak, which is built once from a clip and then redrawn from
 * the shared dice model with UpdateUI().
 */
#pragma once

#include "Components/Standard/TUISlot.h"
#include "Logics/Exercise/Dice/TDice.h"
#include "Utilities/Skin.h"

// The streak, and the boxes along it: a page of them.
class TUIBar : public TUIComponent {
public:
    void Construct(TUIComponent* parent, quint32 module);

    // The three callbacks are called without a check, so the owner sets them before the player can
    // hover or click.
    std::function<void()> OnGetReward;
    std::function<void(TInventory&)> OnItemOver;
    std::function<void()> OnItemOut;

    void Perform_UIDispatch(TimelineClip* clip);
    void UpdateUI();

private:
    struct TBox {
        Ref<TUISlot> Slot;
        Ptr<DisplayNode> Reached, Opened;
        Ptr<TextField> Need;
    };
    void ButtonOnReward() { OnGetReward(); }
    double Filled(const QList<TDiceBox>& boxes, qint32 before) const; // part of the bar

    quint32 FModule = 0;
    TBox FBoxes[TDice::BOX_COUNT];
    Ptr<DisplayNode> FFill;
    Ptr<TextField> FWins;
    TUIButton FReward;
};
