#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Logics/Inventories/TInventory.h"

// Holds one item, or none.
class TInventoryReference {
public:
    Ptr<TInventory> Inventory() const { return FInventory.Get(); }
    void SetInventory(TInventory* inventory) { FInventory = inventory; }

private:
    Held<TInventory> FInventory;
};

// An offer of a shop, with the item as it is shown.
class TInventorySample : public TPooled<Object>, public TInventoryReference {
public:
    quint32 Indentifier = 0; // what a request to buy names
    quint32 Model = 0;       // the shop
    QString Name;
    quint32 MajorType = 0, TemplateID = 0; // the item
    QString ConsumeType;                   // the currency
    qint32 Integration = 0, UnlockLevel = 0, IsVip = 0, IsDisplay = 0, Amount = 0;
    qint32 CostGold = 0;
    qint32 Discount = 0, VipLevel = 0;         // the price from that level on
    qint32 HotPrice = 0, IsHot = 0, IsNew = 0; // the price while it is hot or new
    qint32 Page = 0, BuyTimes = 0;
    quint32 SortID = 0;
};

class TInventorySamples : public TReferencedList<TInventorySample> {
public:
    Ptr<TInventorySample> GetInventorySampleByIndex(qint32 index) const { return At(index); }
    Ptr<TInventorySample> GetInventorySampleByTemplateID(quint32 identifier) const {
        return First([&](const TInventorySample& sample) { return sample.TemplateID == identifier; });
    }
};
