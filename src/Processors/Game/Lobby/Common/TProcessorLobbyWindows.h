#pragma once

#include "Foundation/Common/THint.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Processors/Game/Windows/TUIWindowRecharge.h"
#include "Rendering/Overlayers/TOverlayer.h"

// What something costs, and in what.
enum TCostType : qint32 {
    SWEET_TYPE_GOLD = 0,
    SWEET_TYPE_FREE = 1,
    SWEET_TYPE_COIN = 2,
    SWEET_TYPE_GOLD_GIFT = 4, // gift certificates count as gold
};

// The base of the lobby's windows, of which one is open at a time. See TProcessorCDK for a small one.
class TProcessorLobbyWindows : public TProcessorLobbyModule {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

    // Tooltips, for the window's components.
    void ProcessorTipOnOver(const THint& hint);
    void ProcessorTipOnOut() { FOverlayerHint->Hide(); }
    void UIComponentsHintOnOver(const TInventory& item);
    void UIComponentsHintOnOut() { FOverlayerInventory->Hide(); }
    void ProcessorOnShowHtmlText(const QString& text); // "&zt;" is <, "&yt;" is >, "%n%" a line break
    void ProcessorOnHideHtmlText() { FOverlayerHint->Hide(); }

protected:
    void ProcessorClose(); // by its own close button

    // A purchase. One for gold asks first, until the player wants no more questions in this window, and leads to the
    // top-up when the gold doesn't suffice. What remains to be done is ProcessorOnGetBoxClick.
    struct TPurchase {
        qint32 ActivityType = 0, Cost = 0, BoxIndex = 0;
        TCostType CostType = SWEET_TYPE_GOLD;
        QString Text; // in place of the usual question
        qint32 BoxIndex1 = 0;
        bool AskAlways = false;
    };
    void ProcessorOnBuyBoxClick(const TPurchase& purchase);
    virtual void ProcessorOnGetBoxClick(const TPurchase& /*purchase*/) {}
    bool FIsClicked = false; // a request is out: for windows that ignore further clicks until the reply

    void ResourcesPerform_UIDispatch() override;
    void MountLoad() override;

    Ref<TOverlayer> FOverlayerHint, FOverlayerInventory;
    Ref<TUIWindowConfirmation> FUIGoldConfirmation;
    Ref<TUIWindowRecharge> FUIGotoRecharge;

private:
    void GoldConfirmationOnOK();
    void ShowTooltip(TOverlayer& tooltip);

    TPurchase FBuyBoxObj;
};
