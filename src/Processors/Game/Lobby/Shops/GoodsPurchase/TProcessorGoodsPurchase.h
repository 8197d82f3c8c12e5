#pragma once

#include "Components/Standard/TUIQuantity.h"
#include "Components/Standard/TUISlot.h"
#include "Logics/Inventories/TInventorySamples.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// Asks how many of one of the old mall's goods the player buys. It lies above whatever is open, and shows and hides by
// itself.
//
//     Feature<TProcessorGoodsPurchase>()->UseMallBuy(item, 1, Bind<&TProcessorDizozHero::BuyGoodsRet>(this));
class TProcessorGoodsPurchase : public TProcessorLobbyWindows {
public:
    using TResult = std::function<void(qint32 result)>; // 0: bought

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

    void UseMallBuy(quint32 identifierTemplate, quint32 count, TResult callback = nullptr);
    void BuyMilitaryOrders();
    void UpdateData(TInventorySample& sample); // one of it
    void SetButtonLockOrUnlock(bool enabled);

protected:
    void ResourcesPerform_UIRequest() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void Show(TInventorySample& sample, qint32 count, TResult callback);
    void UpdateSlotInfo();
    void UpdatePrice();
    quint32 Most() const;
    quint32 Money() const;
    void ButtonConfirmOnClick();
    void ButtonCancelOnClick() { ProcessorClose(); }
    void ButtonBecomeVIPOnClick();

    TInventorySamples FCurrentInventorySamples; // what it sells
    Held<TInventorySample> FInventorySample;
    TResult FOnMallBuy;
    qint32 FCurrentPrice = 0; // of one
    Ref<TUISlot> FSlot;
    Ref<TUIQuantity> FQuantity;
    Ptr<TextField> FName, FNormalTotal, FFullTotal, FDiscountLabel, FNowTotal, FNoVipTotal;
    Ptr<TimelineClip> FHotOrNew, FNormalPrice, FSpecialPrice, FBar, FVip;
    TUIButton FConfirm, FCancel, FBecomeVIP;
};
