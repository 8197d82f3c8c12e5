/*
 * A shop where offers are paid with points. Open stores the goods and chooses the first offer;
 * choosing another row replaces FChosen and draws the list and the details again. FChosen and the
 * count in FQuantity together decide the price, which ShowPrice compares with the player's points.
 * The purchase itself is left to the callback OnMallBuy.
 */
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/Widgets/LadderLooks.h"
#include "Resources/Strings/STRING_LADDERS.h"

namespace {
constexpr double HEIGHT_List = 330;
constexpr QRgb COLOR_Enough = 0xFFFFFF, COLOR_Missing = 0xFF9A7A;

// An offer without an item gives an empty list, which is why the callers test At(0) before they
// read the name.
TInventories ItemOf(const TPointMallGoods::TOffer& offer) {
    return offer.Item != 0 ? RowItems::Make({offer.Item}, {offer.Amount}) : TInventories();
}
} // namespace

void TProcessorPointMall::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_Ladders, u"MC_PointMall"_s);
}

// Points can be articles in the bag: the sum of that article over all the character's lists.
quint32 TProcessorPointMall::PointsInBag(quint32 item) {
    quint32 points = 0;
    for (const TInventories& list : SLogicsCore->Character()->Lists()) points += list.GetAllCountByTempletID(item);
    return points;
}

void TProcessorPointMall::SkinDispatch(const Skin& skin) {
    using T = TProcessorPointMall;
    FList = Create<TUIList>(this, skin.Clip(u"MC_List"_s), u"MC_PointOffer"_s, HEIGHT_List);
    FList->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FList->OnItemOut = [this] { UIComponentsHintOnOut(); };
    FItem = MakeShowItems(skin.Clip(u"MC_ShowItems"_s), 1);
    FQuantity = Create<TUIQuantity>(this);
    // With 250 points and a price of 100, the most is 2, as the division drops the rest. A price
    // of 0 gives 1 and avoids dividing by zero.
    FQuantity->OnQueryMost = [this] { return FChosen.Price > 0 ? Points() / FChosen.Price : 1; };
    FQuantity->OnChange = [this] { ShowPrice(); };
    FQuantity->Perform_UIDispatch(skin.Clip(u"MC_Quantity"_s));
    skin.Text(u"TF_Title"_s, FTitle);
    skin.Text(u"TF_Points"_s, FPoints);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Price"_s, FPrice);
    skin.Button<&T::ButtonOnBuy>(u"BTN_Buy"_s, FBuy);
    skin.Button<&T::ButtonOnHero>(u"BTN_Hero"_s, FHero);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorPointMall::Open(const TPointMallGoods& goods) {
    FGoods = goods;
    // Without offers, value(0) gives a default one instead of failing.
    FChosen = FGoods.Offers.value(0);
    Mount();
}

void TProcessorPointMall::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    FTitle->SetText(FGoods.Title);
    FQuantity->SetCount(1);
    ShowOffers();
    ShowChosen();
}

void TProcessorPointMall::ShowOffers() {
    FList->Show(FGoods.Offers, [this](const TUIList::Row& row, qsizetype, const TPointMallGoods::TOffer& offer) {
        const TInventories item = ItemOf(offer);
        row.Items(u"MC_ShowItems"_s, item);
        row.Show(u"TF_Name"_s, item.At(0) ? item.At(0)->Name : QString());
        row.Show(u"TF_Price"_s, offer.Price);
        // The offer is captured by value, since the click comes long after the reference given to
        // this row.
        row.Button(u"MC_Back"_s, offer.Identifier != FChosen.Identifier, [this, offer] { // disabled it looks chosen
            // Set first, for the quantity's limit and all that is drawn below depend on it.
            FChosen = offer;
            FQuantity->SetCount(1);
            // Drawn again so that the row chosen before can be pressed once more and the new one
            // rests.
            ShowOffers();
            ShowChosen();
        });
    });
}

void TProcessorPointMall::ShowChosen() {
    const TInventories item = ItemOf(FChosen);
    FItem->UpdateUI(item);
    FName->SetText(item.At(0) ? item.At(0)->Name : QString());
    FHero->SetVisible(FChosen.Hero != 0);
    ShowPrice();
}

void TProcessorPointMall::ShowPrice() {
    // Widened before multiplying: 3,000,000 times 2,000 is 6,000,000,000, which 32 bits can't
    // hold, and a wrapped price could look affordable.
    const quint64 price = quint64(FChosen.Price) * quint32(FQuantity->Count());
    const bool enough = price <= Points();
    FPoints->SetText(STRING_LADDERS::FORMAT_Points.Arg(FGoods.Points, Points()));
    FPrice->SetText(QString::number(price));
    FPrice->SetColor(enough ? COLOR_Enough : COLOR_Missing);
    // Identifier 0 stands for no offer, so there is nothing to buy even if the price of 0 is met.
    FBuy.SetEnabled(enough && FChosen.Identifier != 0);
}

void TProcessorPointMall::UpdateNinjaPointUI() {
    // ShowPrice writes into parts that SkinDispatch finds, so nothing is done without a clip.
    if (FClip) ShowPrice();
}

void TProcessorPointMall::ButtonOnBuy() {
    // Hands on the offer and the count, not the price. No points are deducted here.
    if (FGoods.OnMallBuy) FGoods.OnMallBuy(FChosen.Identifier, quint32(FQuantity->Count()));
}

void TProcessorPointMall::ButtonOnHero() {
    if (FParameters && FParameters->OnRequestShowHeroDescription)
        FParameters->OnRequestShowHeroDescription(FChosen.Hero);
}
