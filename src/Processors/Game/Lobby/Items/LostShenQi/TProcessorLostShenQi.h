#pragma once

#include "Components/Standard/TUIPanel.h"
#include "Logics/Inventories/TInventory.h"
#include "Processors/Game/Lobby/Common/Widgets/TMakingList.h"

// The artifacts: forged out of talismans, raised with what the maze brings. From here the player goes into it.
class TProcessorLostShenQi : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void UpdateView();
    TMakingList& Makings() { return *FMakings; }

    std::function<void(const TInventory& item, quint32 artifact)> MakeBtnFunction;
    std::function<void(const TInventory& item)> ShengJiBackFunction;
    std::function<void()> MC_Goto_FaQiFunction, EnterInMiGongFunction, BuyFunction, OnClose;

private:
    QList<TMaking> Forging();
    QList<TMaking> Raising();
    void ButtonOnTalisman() { MC_Goto_FaQiFunction(); }
    void ButtonOnEnter() { EnterInMiGongFunction(); }
    void ButtonOnReset() { BuyFunction(); }
    void ButtonOnClose() { OnClose(); }

    Ref<TMakingList> FMakings;
    TUIButton FEnter, FReset;
};
