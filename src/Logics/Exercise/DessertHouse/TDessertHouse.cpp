/*
 * Opens the cake's box for the whole server, finds goods of the exchange shop and counts the
 * desserts that can be made. The button also calls for the tasks shared between events, whose
 * status lies in ActivityTaskData and not here.
 */
#include "Logics/Exercise/DessertHouse/TDessertHouse.h"

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/TLogicsCore.h"

void TDessertHouse::ChangeStatus() {
    // The box carries both numbers: its BuyCount is the total, its Count the goal.
    if (ServerBox) Boxes::Unlock(ServerBox, ServerBox->BuyCount, &TBaseBox::Count);
}

bool TDessertHouse::CanCollect() {
    return Boxes::CanGet(ServerBox) || SLogicsCore->ActivityTaskData()->NeedShine == STATUS_CANGET;
}

// Only the first tab has something to mark.
bool TDessertHouse::CheckTabStatus(qint32 tab) const { return tab == 0 && Boxes::CanGet(ServerBox); }

Ptr<TBaseBox> TDessertHouse::GetItemByIdentify(qint32 id) const {
    for (const auto& item : ExchangeItems)
        if (item && item->Identify == id) return item;
    return nullptr;
}

qint32 TDessertHouse::GetMaxMakeCount(qint32 food) const {
    const auto dessert = MakeFoods.value(food);
    if (!dessert || dessert->ExchangeVect.isEmpty()) return 0;
    // Begins at the largest result, so that the first ingredient always lowers or keeps it.
    qint64 most = std::numeric_limits<qint32>::max();
    for (qint32 i = 0; i < dessert->ExchangeVect.size(); ++i) {
        const qint64 needed = dessert->ExchangeVect[i];
        // Amounts and ingredients are matched by position, so MyFood must keep the order of
        // ExchangeVect.
        const auto owned = MyFood.GetInventoryByIndex(i);
        // The scarcest ingredient decides: 7 owned at 2 each and 9 at 4 each allow min(3, 2) = 2.
        // One that is missing brings the result to 0. The test of needed also keeps the division
        // from a zero.
        most = std::min(most, needed > 0 && owned ? owned->Quantity / needed : 0);
    }
    return qint32(most);
}
