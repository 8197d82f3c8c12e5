/*
 * Shows the streak of wins as a bar with one page of boxes along it. Perform_UIDispatch() creates
 * the slots and finds the parts in the clip, then UpdateUI() picks the page from the dice model
 * and sets the boxes, the fill and the reward button. Hovering and the button are passed on to the
 * owner through callbacks.
 */
#include "Processors/Game/Lobby/Events/Dice/TUIBar.h"

#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_DICE.h"

void TUIBar::Construct(TUIComponent* parent, quint32 module) {
    TUIComponent::Construct(parent);
    FModule = module;
}

void TUIBar::Perform_UIDispatch(TimelineClip* clip) {
    const Skin skin(clip, this);
    for (int i = 0; i < TDice::BOX_COUNT; ++i) {
        const Skin part = skin.In(u"MC_Box"_s, i);
        TBox& box = FBoxes[i];
        box.Slot = Create<TUISlot>(this, FModule);
        box.Slot->SetResource(part.Clip(u"MC_Slot"_s));
        box.Slot->OnOverlay = [this](TInventory& item, auto*) { OnItemOver(item); };
        box.Slot->OnOut = [this](auto&, auto*) { OnItemOut(); };
        part.Part(u"MC_Reached"_s, box.Reached);
        part.Part(u"MC_Opened"_s, box.Opened);
        part.Text(u"TF_Need"_s, box.Need);
    }
    skin.Part(u"MC_Fill"_s, FFill);
    skin.Text(u"TF_Wins"_s, FWins);
    skin.Button<&TUIBar::ButtonOnReward>(u"BTN_Reward"_s, FReward);
    UpdateUI();
}

void TUIBar::UpdateUI() {
    const TDice& dice = *SLogicsCore->Dice();
    // A negative bar index counts as the first page. Index 2 starts at box 2 * BOX_COUNT, and the
    // last page may hold fewer boxes than there are places.
    const qsizetype first = std::max(0, dice.GetBarIndex()) * TDice::BOX_COUNT;
    const QList<TDiceBox> boxes = dice.BoxList.mid(first, TDice::BOX_COUNT);
    for (int i = 0; i < TDice::BOX_COUNT; ++i) {
        // Past the end this is a default box, and "shown" keeps its values off the screen.
        const TDiceBox box = boxes.value(i);
        const bool shown = i < boxes.size();
        const TBox& place = FBoxes[i];
        const TInventories items = shown ? RowItems::Make({box.Item}, {box.Quantity}) : TInventories();
        place.Slot->SetContext(items.At(0).Get());
        place.Reached->SetVisible(shown && box.Status == TDiceBox::STATUS_Reached);
        place.Opened->SetVisible(shown && box.Status == TDiceBox::STATUS_Opened);
        place.Need->SetText(shown ? QString::number(box.NeedWinCount) : QString());
    }
    // A later page starts from the need of the last box on the page before, so its fill begins at
    // zero there.
    FFill->SetScaleX(Filled(boxes, first > 0 ? dice.BoxList.value(first - 1).NeedWinCount : 0));
    FWins->SetText(STRING_DICE::FORMAT_Wins.Arg(dice.WinCount));
    FReward.SetEnabled(dice.CheckAwardStatus());
}

// The boxes stand at equal distances, whatever they need.
double TUIBar::Filled(const QList<TDiceBox>& boxes, qint32 before) const {
    const qint32 wins = SLogicsCore->Dice()->WinCount;
    // After each box that is reached, "before" becomes its need. With needs 2, 5, 10 and 6 wins,
    // two boxes are passed and a fifth of the third stretch is done: (2 + 1/5) / BOX_COUNT.
    for (qsizetype i = 0; i < boxes.size(); before = boxes[i++].NeedWinCount)
        if (wins < boxes[i].NeedWinCount)
            return (double(i) + double(std::max(0, wins - before)) / (boxes[i].NeedWinCount - before)) /
                   TDice::BOX_COUNT;
    // All the boxes are reached; a short page fills the bar only as far as its last box.
    return double(boxes.size()) / TDice::BOX_COUNT;
}
