/*
 * Declares the panel that shows one tab of the wallet event, with a Show method each for the
 * cornucopia, the recharge, the shadow and the stake. Clicks on recharge, start, shadow reward and
 * stake go straight to the owner through the public callbacks. What comes of them is told to the
 * panel through GetRewardRet, GetRewardError and the two ProcessorOn methods. The flames and the
 * tails are drawn by the same two panels that the Morvath event uses.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"
#include "Components/Standard/TUIQuantity.h"
#include "Components/Standard/TUITab.h"
#include "Foundation/Common/THint.h"
#include "Processors/Game/Lobby/Events/Morvath/TProcessorWindowFelgrim.h"
#include "Processors/Game/Lobby/Events/Morvath/TProcessorWindowMorvath.h"

// Declarations are enough here, since the header names such types only in references and in what
// Shadow returns.
class TRechargeAccum;
class TShadow;
class TWalletActivity;
namespace FrogWallet {
class TCornucopia;
}

// What the wallet event shows: the part of the chosen tab.
class TProcessorWindowFrogWallet : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);

    std::function<void(TInventory&)> OnOverlay;
    std::function<void()> OnOut;
    std::function<void(quint32 target)> OnGoto; // POPTIP_Goto_*
    std::function<void()> OnRecharge;
    std::function<void(qint32 activity, qint32 reward)> OnGetReward;
    std::function<void(const QString&)> EffectText;
    std::function<void()> OnShowPackage, OnStartPractice, OnShadowGetReward;

    void UpdateUI();
    void ChangeTabOnSwitch(qint32 index);
    void GetRewardRet(qint32 activity, qint32 reward = 0);
    void GetRewardError(qint32 activity);
    void ProcessorOnPracticeEnd();
    void ProcessorOnItemSelect(TInventory* item); // none: he has changed his mind

private:
    static Ptr<TShadow> Shadow();
    void ShowCornucopia(const FrogWallet::TCornucopia& part);
    void ShowRecharge(const TRechargeAccum& part);
    void ShowShadow(const TShadow& part);
    void ShowStake(const TShadow& part);
    void ButtonOnGet();
    // Called without a check, so the owner has to set OnRecharge before a click can come: an empty
    // std::function throws.
    void ButtonOnRecharge() { OnRecharge(); }
    void ButtonOnShop();
    void ButtonOnGold(const Event& event);
    void ButtonOnStart() { OnStartPractice(); }
    void ButtonOnShadowReward() { OnShadowGetReward(); }
    void ButtonOnPut() { OnShowPackage(); }

    static constexpr int COUNT_Golds = 3, COUNT_Days = 7;
    qint32 FTab = 0;
    Ref<TUIList> FPots;
    Ref<TProcessorWindowFelgrim> FFelgrim;
    Ref<TProcessorWindowMorvath> FMorvath;
    Ref<TUITab> FPractice; // the flames or the tails
    Ref<TUIShowItem> FRechargeReward, FShadowReward, FWins;
    TUIButton FGet, FStart, FGolds[COUNT_Golds];
    Ref<TUISlot> FStake;
    Ref<TUIQuantity> FCount;
};
