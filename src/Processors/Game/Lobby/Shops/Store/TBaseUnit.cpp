/*
 * Draws one offer in a cell and works out what this player pays for it. Price is static, so the
 * purchase popup counts with the same figure that the cell shows. SetCurData redraws the whole
 * cell from the offer it gets, and with none it hides the cell.
 */
#include "Processors/Game/Lobby/Shops/Store/TBaseUnit.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_NEWMALL.h"
#include "Utilities/Skin.h"

bool TBaseUnit::HasVipPrice(qint32 type) { return type != 4 && type != 5; }

qint32 TBaseUnit::Price(const TNewMall& offer) {
    // With Price 100 and VipPrice 80, VIP level 1 pays 80 and level 0 pays 100. A VipPrice of 0
    // means there is none.
    const bool vip = SLogicsCore->Character()->VipData.VipLevel > 0 && offer.VipPrice > 0 && HasVipPrice(offer.Type);
    return vip ? offer.VipPrice : offer.Price;
}

void TBaseUnit::Construct(TUIComponent* owner, quint32 module) {
    TUIBaseWindow::Construct(owner);
    FSlot = Create<TUISlot>(this, module);
}

void TBaseUnit::Perform_UIDispatch(TimelineClip* clip) {
    TUIBaseWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    FSlot->OnOverlay = [this](TInventory& item, TUISlot*) { OnItemOver(item); };
    FSlot->OnOut = [this](TInventory& item, TUISlot*) { OnItemOut(item); };
    FSlot->SetResource(skin.Clip(u"MC_Slot"_s));
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Price"_s, FPrice);
    skin.Text(u"TF_OriginalPrice"_s, FOriginalPrice);
    skin.Text(u"TF_Limit"_s, FLimit);
    skin.Clip(u"MC_Currency"_s, FCurrency);
    skin.Clip(u"MC_Hot"_s, FHot);
    skin.Button<&TBaseUnit::ButtonBuyOnClick>(u"BTN_Buy"_s, FBuy);
    skin.Button<&TBaseUnit::ButtonShowOnClick>(u"BTN_Show"_s, FShow);
    SetCurData(nullptr);
}

// The parameter has been moved from, so what follows reads FCurData. Without an offer the old
// texts stay in the hidden cell.
void TBaseUnit::SetCurData(Ref<NewMallCellData> offer) {
    FCurData = std::move(offer);
    SetVisible(bool(FCurData));
    FSlot->SetContext(FCurData ? &FCurData->GetTInventorie() : nullptr);
    if (!FCurData) return;
    const TNewMall& row = FCurData->NewMall();
    const qint32 price = Price(row);
    FName->SetText(row.Name);
    FPrice->SetText(QString::number(price));
    FOriginalPrice->SetVisible(row.OriginalPrice > price);
    FOriginalPrice->SetText(STRING_NEWMALL::FORMAT_Before.Arg(row.OriginalPrice));
    FCurrency->GoToAndStop(row.Currencytype);
    FHot->SetVisible(row.IsHot != 0);
    // ButtonShowOnClick calls the handler unchecked, so the button stays hidden where none is set.
    FShow->SetVisible(row.Heroid > 0 && OnClickShowRecruit);
    // A limit of 5 with 3 bought leaves 2; with 6 bought it would be -1, which is shown as 0.
    const qint32 left = row.BuyLimitArr.value(1).ToInt() - FCurData->CurGoodsBuyCount;
    FLimit->SetText(FCurData->IsHaveCountCondition() ? TUtilityString::Format(STRING_NEWMALL::Limit, std::max(0, left))
                                                     : QString());
}
