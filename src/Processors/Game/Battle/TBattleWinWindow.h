#pragma once

#include "Logics/Items/TItem.h"
#include "Processors/Game/Battle/TBattleEndWindow.h"

class TabooDataCell;
class TGlobalboss;
class TInventory;
class TUISlot;

// A victory with items, or any over a boss of the world: the items in three slots a page.
class TBattleWinWindow : public TBattleEndWindow {
public:
    TBattleWinWindow();
    ~TBattleWinWindow() override;

    // The pointer over a slot, by what it holds.
    std::function<void(TInventory&)> SlotsOnMove;
    std::function<void(TabooDataCell&)> TabooOnMove;
    std::function<void()> SlotsOnOut;

    void Setup(); // once the battle's module is there
    void SetWindow(const TItems& reward, qint32 battleType, bool showReplay = false, bool autoClose = false);
    qint32 Score() const { return FScore; }
    void SetScore(qint32 score) { FScore = score; } // shown in place of the first line, until the window is left
    void SetGlobalboss(TGlobalboss* stage);         // the boss whose conditions are listed

protected:
    quint32 Sound() const override;
    void Leaving() override;

private:
    struct TSlot {
        TimelineClip* Clip = nullptr;
        TextField* Name = nullptr;
        Ref<TUISlot> Slot;
        Ref<TabooDataCell> Taboo;
    };
    void PageUp() { ShowPage(FCurPage - 1); }
    void PageDown() { ShowPage(FCurPage + 1); }
    void ShowPage(qint32 page);
    void ShowEntry(TSlot& slot, const TItem* entry);
    void SlotOnOver(TInventory& item, TUISlot* slot);
    void ShowConditions();

    std::optional<TItems> FReward;
    qint32 FCurPage = 1; // from 1; kept until the window is left
    qint32 FScore = 0;
    Ref<TGlobalboss> FGlobalboss;
    std::array<TSlot, MAX_COUNT> FUISlots;
};
