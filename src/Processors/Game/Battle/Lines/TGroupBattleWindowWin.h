/*
 * Declares a window of reward panels that each scroll through their own items. The owner sets the
 * two slot callbacks, hands over the records and lets LogicsPerform run for the faces.
 */
#pragma once

#include "Components/Standard/TUIButton.h"
#include "Components/Standard/TUISlot.h"
#include "Logics/GroupBattle/TGroupBattleRewards.h"
#include "Logics/Inventories/TInventories.h"
#include "Processors/Game/Battle/Lines/TBattleLinesEndWindow.h"

// A victory of the league: what each player has won, the items in five slots that move by one.
class TGroupBattleWindowWin : public TBattleLinesEndWindow {
public:
    static constexpr qint32 MAX_COUNT = 3, MAX_ITEM_COUNT = 5;

    std::function<void(TInventory&)> SlotsOnMove;
    std::function<void()> SlotsOnOut;

    void Construct(TUIComponent* parent);
    void SetGroupBattleWinRewards(const QList<TGroupBattleRewards>& records);
    void LogicsPerform() override;

private:
    // One player's part of the window. The clips are raw pointers found in Construct and reused
    // for each new set of records.
    struct TPanel {
        TimelineClip* Clip = nullptr;
        BitmapNode* Head = nullptr;
        quint32 HeadId = 0;
        TUIButton Left, Right;
        std::array<Ref<TUISlot>, MAX_ITEM_COUNT> Slots;
        TInventories Items;
        qint32 PageIndex = 0; // the first item shown
        // The last allowed PageIndex: 2 for seven items, 0 for five or fewer, where there is
        // nothing to scroll.
        qint32 PageMax() const { return std::max(Items.Count() - MAX_ITEM_COUNT, 0); }
    };
    void Fill(TPanel& panel, const TGroupBattleRewards& record);
    void ShowItems(TPanel& panel, qint32 first);
    // A click moves the row by one item, not by a whole page of five.
    void OnLeftClick(const Event& event) { Turn(event, -1); }
    void OnRightClick(const Event& event) { Turn(event, 1); }
    void Turn(const Event& event, qint32 step);

    std::array<TPanel, MAX_COUNT> FPanels;
};
