/*
 * Finds a fund in a flat list of rows, and adds a sale item's food to its stock.
 */
#include "Logics/Exercise/NinjaFund/TNinjaFund.h"

Ptr<TBaseBox> TNinjaFund::GetFundDataByIndex(qint32 fund, qint32 row) const {
    if (fund < 1 || fund > FUND_COUNT) return nullptr;
    // Fund 2 of row 1 is entry 1 * 5 + 2 - 1 = 6.
    return TotalFundDatas.value(qsizetype(row) * FUND_COUNT + fund - 1).Get();
}

void TNinjaFund::AddItem(qint32 index) {
    const auto item = SaleItems.value(index);
    if (item && item->Type >= 1 && item->Type <= FoodList.size()) FoodList[item->Type - 1] += item->Count;
}
