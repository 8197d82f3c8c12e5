#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIQuantity.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

// What is for sale for points, and to whom the player's wish goes.
struct TPointMallGoods {
    struct TOffer {
        quint32 Identifier = 0; // its row
        quint32 Item = 0, Amount = 1, Price = 0;
        quint32 Hero = 0; // that can be looked at
    };
    QString Title, Points;                  // "Loja da liga", "Insígnias"
    QList<TOffer> Offers;                   // TPointMallGoods::Rows<TGlobalBattleMall>()
    std::function<quint32()> OnQueryPoints; // that the player has
    std::function<void(quint32 offer, quint32 count)> OnMallBuy;

    template <class Mall> static QList<TOffer> Rows() { // page by page
        auto rows = AllRows<Mall>();
        std::ranges::stable_sort(rows, {}, &Mall::Page);
        QList<TOffer> offers;
        for (const Mall* row : rows)
            offers += TOffer{quint32(row->Identifier()), row->Itemid, row->Amount, row->Integration, row->Heroid};
        return offers;
    }
};

// The shop where points are what one pays with. All ladders and wars have it.
//
//     FMall = Create<TProcessorPointMall>(this, parameters);
//     …
//     FMall->Open({.Title = …, .Offers = TPointMallGoods::Rows<TGlobalBattleMall>(), .OnMallBuy = …});
//     FMall->UpdateNinjaPointUI(); // something was bought
class TProcessorPointMall : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void Open(const TPointMallGoods& goods);
    void UpdateNinjaPointUI();

    // How much of an item that serves as points the player has.
    static quint32 PointsInBag(quint32 item);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    quint32 Points() const { return FGoods.OnQueryPoints ? FGoods.OnQueryPoints() : 0; }
    void ShowOffers();
    void ShowChosen();
    void ShowPrice();
    void ButtonOnBuy();
    void ButtonOnHero();

    TPointMallGoods FGoods;
    TPointMallGoods::TOffer FChosen;
    Ref<TUIList> FList;
    Ref<TUIShowItem> FItem;
    Ref<TUIQuantity> FQuantity;
    Ptr<TextField> FTitle, FPoints, FName, FPrice;
    TUIButton FBuy, FHero;
};
