/*
 * Lets the player choose how many of an offer to buy and shows the total as the number changes.
 * FQuantity asks Most for the upper bound and calls ShowTotal on a change. Both read FCurData, so
 * an offer must be set before the quantity is used.
 */
#include "Processors/Game/Lobby/Shops/Store/TPressorWindowPopBuyFream.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Shops/Store/TBaseUnit.h"
#include "Utilities/Skin.h"

namespace {
// Offers with another currency type are paid for in gold.
constexpr qint32 CURRENCY_GiftCertificate = 2;
}

void TPressorWindowPopBuyFream::Construct(TUIComponent* owner, quint32 module) {
    TUIBaseWindow::Construct(owner);
    FSlot = Create<TUISlot>(this, module);
    FQuantity = Create<TUIQuantity>(this);
}

void TPressorWindowPopBuyFream::Perform_UIDispatch(TimelineClip* clip) {
    TUIBaseWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    FSlot->OnOverlay = [this](TInventory& item, TUISlot*) { OnItemOver(item); };
    FSlot->OnOut = [this](TInventory& item, TUISlot*) { OnItemOut(item); };
    FSlot->SetResource(skin.Clip(u"MC_Slot"_s));
    FQuantity->OnQueryMost = Bind<&TPressorWindowPopBuyFream::Most>(this);
    FQuantity->OnChange = Bind<&TPressorWindowPopBuyFream::ShowTotal>(this);
    FQuantity->Perform_UIDispatch(clip);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Total"_s, FTotal);
    skin.Clip(u"MC_Currency"_s, FCurrency);
    TUIButton sure, cancel;
    skin.Button<&TPressorWindowPopBuyFream::ButtonSureOnClick>(u"BTN_Sure"_s, sure);
    skin.Button<&TPressorWindowPopBuyFream::ButtonCancelOnClick>(u"BTN_Cancel"_s, cancel);
    // There is no offer yet, and the buttons and the quantity need one.
    SetVisible(false);
}

void TPressorWindowPopBuyFream::SetCurData(const Ref<NewMallCellData>& offer) {
    // Set before the quantity is touched, since its callbacks read the offer from here.
    FCurData = offer;
    FSlot->SetContext(&offer->GetTInventorie());
    FName->SetText(offer->NewMall().Name);
    FCurrency->GoToAndStop(offer->NewMall().Currencytype);
    FQuantity->SetCount(1);
    // Called outright, because the count may already have been 1 while the offer, and so the
    // price, is new.
    ShowTotal();
    SetVisible(true);
    FQuantity->SetFocus();
}

void TPressorWindowPopBuyFream::ShowTotal() {
    // Widened before multiplying: 50000 pieces at 50000 make 2500000000, more than 32 signed bits
    // hold.
    FTotal->SetText(QString::number(qint64(TBaseUnit::Price(FCurData->NewMall())) * FQuantity->Count()));
}

// That the player can pay for, and may still buy.
quint32 TPressorWindowPopBuyFream::Most() const {
    const TNewMall& offer = FCurData->NewMall();
    const TCharacter& character = *SLogicsCore->Character();
    const bool certificates = offer.Currencytype == CURRENCY_GiftCertificate;
    const quint32 money = certificates ? character.CreditGiftCertificate() : character.CreditGold();
    // A price of 0 counts as 1 here, which avoids a division by zero. With 1000 gold and a price
    // of 300 the player can pay for 3; if 2 are left under the limit, the result is 2.
    const quint32 payable = money / quint32(std::max(1, TBaseUnit::Price(offer)));
    const qint32 left = offer.BuyLimitArr.value(1).ToInt() - FCurData->CurGoodsBuyCount;
    // Negative rests become 0 before the cast, as -1 would turn into a huge unsigned number and
    // lift the limit.
    return FCurData->IsHaveCountCondition() ? std::min(payable, quint32(std::max(0, left))) : payable;
}
