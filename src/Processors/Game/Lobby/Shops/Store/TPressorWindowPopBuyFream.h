/*
 * Declares the purchase popup, which SetCurData opens for one offer and which reports the chosen
 * number through SureBtn.
 */
#pragma once

#include "Components/Standard/TUIQuantity.h"
#include "Components/Standard/TUISlot.h"
#include "Logics/NewMall/NewMallCellData.h"
#include "Processors/Game/Windows/TUIBaseWindow.h"

// Asks how many of an offer the player buys.
class TPressorWindowPopBuyFream : public TUIBaseWindow {
public:
    // Must be set before the popup is used, as the button calls it unchecked. The owner also
    // closes the popup after a purchase.
    std::function<void(const Ref<NewMallCellData>&, quint32 count)> SureBtn;

    void Construct(TUIComponent* owner, quint32 module);
    void Perform_UIDispatch(TimelineClip* clip) override;
    void SetCurData(const Ref<NewMallCellData>& offer); // and shows it

private:
    quint32 Most() const;
    void ShowTotal();
    void ButtonSureOnClick() { SureBtn(FCurData, quint32(FQuantity->Count())); }
    void ButtonCancelOnClick() { SetVisible(false); }

    // Empty until the first SetCurData; cancelling leaves it set.
    Ref<NewMallCellData> FCurData;
    Ref<TUISlot> FSlot;
    Ref<TUIQuantity> FQuantity;
    Ptr<TextField> FName, FTotal;
    Ptr<TimelineClip> FCurrency;
};
