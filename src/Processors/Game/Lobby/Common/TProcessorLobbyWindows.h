#pragma once

#include "Components/Standard/TUIPurchase.h"
#include "Components/Standard/TUIShowItem.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"

// The base of the lobby's windows, of which one is open at a time. See TProcessorCDK for a small one.
class TProcessorLobbyWindows : public TProcessorLobbyModule {
public:
    // For the owner of a window that the lobby doesn't know, as those of an event: it has closed itself. Without it the
    // lobby closes the window that is open.
    std::function<void(TProcessorLobbyWindows*)> OnClose;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void ProcessorClose(); // by its own close button
    // A row of items with their tooltips: `FRewards = MakeShowItems(skin.Clip("MC_ShowItems"), 6);`
    Ref<TUIShowItem> MakeShowItems(DisplayContainer* clip, qint32 count);

    // A purchase (TUIPurchase). What remains to be done once it can be paid for is ProcessorOnGetBoxClick.
    void ProcessorOnBuyBoxClick(const TPurchase& purchase) { FUIPurchase->Buy(purchase); }
    virtual void ProcessorOnGetBoxClick(const TPurchase& /*purchase*/) {}
    bool FIsClicked = false; // a request is out: for windows that ignore further clicks until the reply

    void ResourcesPerform_UIDispatch() override;
    void ResourcesPerform_Idle() override;
    void MountLoad() override;

    Ref<TUIWindowConfirmation> FUIGoldConfirmation; // of the purchase
    Ref<TUIWindowRecharge> FUIGotoRecharge;

private:
    Ref<TUIPurchase> FUIPurchase;
};
