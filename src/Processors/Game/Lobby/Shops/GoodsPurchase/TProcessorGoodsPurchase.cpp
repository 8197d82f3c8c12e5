/*
 * Asks for the quantity of one mall item, shows what it costs and passes the confirmed purchase to
 * TProcessorMall. UseMallBuy looks the item up by its template among the samples gathered in
 * SkinDispatch, while UpdateData takes a sample directly; both end in Show. Show stores the sample
 * and the callback, then UpdatePrice works out the price of one, which Most and
 * ButtonConfirmOnClick rely on. The window stays loaded and hidden between uses.
 */
#include "Processors/Game/Lobby/Shops/GoodsPurchase/TProcessorGoodsPurchase.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Shops/Mall/MallSamples.h"
#include "Processors/Game/Lobby/Shops/Mall/TProcessorMall.h"
#include "Processors/Game/Lobby/Shops/Vip/TProcessorVIP.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MALL.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_COMMON;
using namespace CONST_MALL;

namespace {
constexpr Text STRING_NotSold = u"A loja não vende este item.";
constexpr Text STRING_TeaInBag = u"O chá está na mochila. Use-o para recuperar Vitalidade!";
constexpr qint32 CurrentFrame_New = 1, CurrentFrame_Hot = 2;
constexpr quint32 ITEM_MilitaryOrders = 14100006;
// Multiplies in 64 bits: 50,000 pieces at 50,000 make 2,500,000,000, which a qint32 can't hold.
QString Total(qint32 price, qint32 count) { return QString::number(qint64(price) * count); }
} // namespace

void TProcessorGoodsPurchase::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_GoodsPurchase);
    SetLooks(RESOURCESID_Swf_Common, RESOURCE_ClassName_MC_GoodsPurchase);
    FSlot = Create<TUISlot>(this, ModuleID());
    FQuantity = Create<TUIQuantity>(this);
    // Loading starts at once, but the window stays hidden until Show has a sample to display.
    SetVisible(false);
    Load();
    MountLoad();
}

// Its looks are among the common ones, and those are there before the lobby is made.
void TProcessorGoodsPurchase::ResourcesPerform_UIRequest() {
    if (!TUtilityReflection::GetClass(RESOURCE_ClassName_MC_GoodsPurchase))
        SResourcesCore->TexturesSwfCommon()->LoadPrimary(RESOURCESID_Swf_Common);
    // Calls TProcessorGame's version directly and so passes over the one of
    // TProcessorLobbyWindows.
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TProcessorGoodsPurchase::SkinDispatch(const Skin& skin) {
    // A black sheet at 30 percent over the whole stage dims what lies behind the window.
    Graphics().BeginFill(Qt::black, 0.3);
    Graphics().DrawRect(0, 0, STAGE_Width, STAGE_Height);
    Graphics().EndFill();

    skin.Clip(RESOURCE_Link_MC_HotOrNew, FHotOrNew);
    skin.Text(RESOURCE_Link_TF_GoodsName, FName);
    FSlot->OnOverlay = [this](TInventory& item, TUISlot*) { UIComponentsHintOnOver(item); };
    FSlot->OnOut = [this](TInventory&, TUISlot*) { UIComponentsHintOnOut(); };
    FSlot->SetResource(skin.Clip(CONST_MALL::RESOURCE_Link_MC_Slot));
    // The quantity field asks Most for its upper bound and reports changes to UpdatePrice.
    // UpdatePrice reads FInventorySample, so a sample must be set before the count changes.
    FQuantity->OnQueryMost = Bind<&TProcessorGoodsPurchase::Most>(this);
    FQuantity->OnChange = Bind<&TProcessorGoodsPurchase::UpdatePrice>(this);
    FQuantity->Perform_UIDispatch(FClip);
    skin.Button<&TProcessorGoodsPurchase::ButtonConfirmOnClick>(RESOURCE_Link_BTN_Confirm, FConfirm);
    skin.Button<&TProcessorGoodsPurchase::ButtonCancelOnClick>(RESOURCE_Link_BTN_Cancel, FCancel);

    const Skin price = skin.In(RESOURCE_Link_MC_Price);
    price.Clip(RESOURCE_Link_MC_NormalPrice, FNormalPrice);
    price.In(RESOURCE_Link_MC_NormalPrice).Text(RESOURCE_Link_TF_NormallPrice, FNormalTotal);
    price.Clip(RESOURCE_Link_MC_SpecialPrice, FSpecialPrice);
    const Skin special = price.In(RESOURCE_Link_MC_SpecialPrice);
    special.Text(RESOURCE_Link_TF_OriginalPrice, FFullTotal);
    special.Clip(RESOURCE_Link_MC_Bar, FBar);
    special.Text(RESOURCE_Link_TF_DiscountPrice, FDiscountLabel);
    special.Clip(RESOURCE_Link_MC_VIP, FVip);
    special.Button<&TProcessorGoodsPurchase::ButtonBecomeVIPOnClick>(RESOURCE_Link_BTN_BecomeVIP, FBecomeVIP);
    special.In(RESOURCE_Link_MC_NowPrice).Text(RESOURCE_Link_TF_NowPrice, FNowTotal);
    special.In(RESOURCE_Link_MC_NowPrice).Text(RESOURCE_Link_TF_NoVIP, FNoVipTotal);

    // Keeps the samples that are on display and priced in gold; for anything else UseMallBuy
    // reports that it is not sold.
    for (TInventorySample* sample : UnstreamizeInventorySamplesByDatabase())
        if (sample->IsDisplay == 1 && sample->Model == MODEL_Gold) FCurrentInventorySamples.Add(sample);
}

// When the item isn't sold, the callback is dropped without being called; the player gets a text
// instead.
void TProcessorGoodsPurchase::UseMallBuy(quint32 identifierTemplate, quint32 count, TResult callback) {
    if (const auto sample = FCurrentInventorySamples.GetInventorySampleByTemplateID(identifierTemplate))
        Show(*sample, qint32(count), std::move(callback));
    else EffectGenerateText(STRING_NotSold);
}

// Whoever opens it names nothing that he wants.
void TProcessorGoodsPurchase::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    BuyMilitaryOrders();
}

void TProcessorGoodsPurchase::BuyMilitaryOrders() {
    // Only result 0 brings the text that the tea is in the bag; other results pass without one
    // here.
    UseMallBuy(ITEM_MilitaryOrders, 1, [this](qint32 result) {
        if (result == 0) EffectGenerateText(STRING_TeaInBag);
    });
}

// Takes the sample as given, without looking it up in FCurrentInventorySamples, and leaves no
// callback behind from an earlier request.
void TProcessorGoodsPurchase::UpdateData(TInventorySample& sample) { Show(sample, 1, nullptr); }

void TProcessorGoodsPurchase::Show(TInventorySample& sample, qint32 count, TResult callback) {
    // The parts used below exist only after loading; a request that comes sooner is ignored
    // together with its callback.
    if (!FIsResourcesLoadCompleted) return;
    FOnMallBuy = std::move(callback);
    // The sample is stored before the count is set, because a change of the count can run
    // UpdatePrice, which reads it.
    FInventorySample = &sample;
    FQuantity->SetCount(count);
    UpdateSlotInfo();
    UpdatePrice();
    SetVisible(true);
    FQuantity->SetFocus();
}

void TProcessorGoodsPurchase::UpdateSlotInfo() {
    FSlot->SetContext(FInventorySample->Inventory());
    FName->SetText(FInventorySample->Name);
    // The badge appears when exactly one of the two flags is set. With both 1 or both 0 it is
    // hidden, and the frame chosen below doesn't matter.
    FHotOrNew->SetVisible(FInventorySample->IsHot != FInventorySample->IsNew);
    FHotOrNew->GoToAndStop(FInventorySample->IsHot > FInventorySample->IsNew ? CurrentFrame_Hot : CurrentFrame_New);
}

void TProcessorGoodsPurchase::UpdatePrice() {
    const TInventorySample& sample = *FInventorySample;
    const qint32 count = FQuantity->Count();
    // New takes precedence: a sample flagged as both new and hot counts as new.
    const bool isNew = sample.IsNew == 1, hot = !isNew && sample.IsHot == 1;
    const bool vip = sample.VipLevel <= qint32(SLogicsCore->Character()->VipData.VipLevel);
    // New and hot goods cost HotPrice for everyone; otherwise the VIP level decides. With HotPrice
    // 60, Discount 80 and CostGold 100, a hot item costs 60, and a plain one 80 for a player who
    // reaches its VipLevel and 100 for one below it.
    FCurrentPrice = isNew || hot ? sample.HotPrice : vip ? sample.Discount : sample.CostGold;

    // New goods use the plain price panel, the rest the special one. The parts of the hidden panel
    // are still filled in but not seen.
    FNormalPrice->SetVisible(isNew);
    FSpecialPrice->SetVisible(!isNew);
    FNormalTotal->SetText(Total(FCurrentPrice, count));
    FFullTotal->SetText(Total(sample.CostGold, count));
    FNowTotal->SetText(Total(FCurrentPrice, count));
    FNoVipTotal->SetText(Total(sample.Discount, count));
    FBar->SetVisible(hot || vip); // strikes the full price out
    FDiscountLabel->SetVisible(hot);
    FVip->SetVisible(!hot);
    FVip->GoToAndStop(vip ? 1 : 2);
    FNowTotal->SetVisible(hot || vip);
    // A player below the VIP level sees here what the goods would cost with the discount, next to
    // the button that opens the VIP window.
    FNoVipTotal->SetVisible(!hot && !vip);
    FBecomeVIP->SetVisible(!isNew && !hot && !vip);
}

// Gift certificates count like gold, both for the largest quantity and for the check on
// confirming.
quint32 TProcessorGoodsPurchase::Money() const {
    const TCharacter& character = *SLogicsCore->Character();
    return character.CreditGold() + character.CreditGiftCertificate();
}

// Rounds down: 1000 at a price of 300 allows 3. A price of 0 gives 0 and avoids dividing by zero.
quint32 TProcessorGoodsPurchase::Most() const { return FCurrentPrice > 0 ? Money() / quint32(FCurrentPrice) : 0; }

void TProcessorGoodsPurchase::ButtonConfirmOnClick() {
    // Closes first, so that the recharge offer or the purchase doesn't come up beneath this
    // window. The count, sample and callback are read afterwards, so closing must not clear them.
    ProcessorClose();
    if (qint64(FCurrentPrice) * FQuantity->Count() > Money()) return ShowRecharge();
    if (const auto mall = Feature<TProcessorMall>())
        mall->ProcessorMallOnBuy(quint32(FQuantity->Count()), *FInventorySample, FOnMallBuy);
}

void TProcessorGoodsPurchase::ButtonBecomeVIPOnClick() {
    ProcessorClose();
    Open<TProcessorVIP>();
}

void TProcessorGoodsPurchase::SetButtonLockOrUnlock(bool enabled) {
    // The list holds copies of the button handles; the lock acts on the clips they refer to.
    for (const TUIButton& button : {FConfirm, FCancel, FBecomeVIP})
        TGameUtil::LockOrUnlockButton(dynamic_cast<TimelineClip*>(button.Get()), enabled);
}
