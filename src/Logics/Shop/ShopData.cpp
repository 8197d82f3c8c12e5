/*
 * Builds the shop's offers from the table and updates the purchases left.
 */
#include "Logics/Shop/ShopData.h"

void ShopData::InitShopData() {
    FShopDataVec.clear();
    // Types count from 1 and tabs from 0.
    for (TItemMall* offer : AllRows<TItemMall>()) FShopDataVec[offer->Tpye - 1].append(Create<ShopCellData>(offer));
}

void ShopData::SetValue(const TShopCountPacket& bought) {
    const auto offer = FindRow<TItemMall>(bought.Identifier);
    if (!offer) return;
    for (const auto& cell : getArrByType(offer->Tpye - 1)) {
        if (cell->ItemMall != offer) continue;
        // With 5 allowed and 7 bought, the unsigned difference wraps and the cast gives -2.
        cell->CanBuyCount = qint32(quint32(offer->Maxbuy) - bought.Total);
        cell->TodayCanBuyCount = qint32(quint32(offer->Daybuy) - bought.Today);
    }
}
