#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TEntity.h"
#include "Resources/Constants/CONST_INVENTORY.h"

class TEquipment;

// What is known of an item. Readers fill it, screens read it.
class TInventoryState {
public:
    quint32 Category = 0;       // CATEGORY_*: decides the class and the backpack
    quint32 CategorySecond = 0; // CATEGORYSECOND_*: the slot of what is worn, else what using it does
    quint32 IDTemplate = 0;     // its row in the table of articles
    QString Name = u""_s, Description = u""_s;
    quint32 IDTexture = 0;
    quint32 Quantity = 0;
    quint32 Quality = 0; // 0 to 8
    quint32 SortIndex = 0;
    quint32 RequirementLevel = 0; // with the hero's reincarnations
    quint32 UpgradingLevel = 0;
    bool IsCanSell = false, IsCanDiscard = false, IsCanReveal = false;
    quint32 SellValue = 0;   // of one piece
    double SellingValue = 0; // comes on top for what is worn
    quint32 ObtainType = 0;
    bool IsSelling = false;
    quint32 Type = 0;     // of the reward that it stands for
    qint32 IsExchage = 0; // 1: offered by exchange screens
    qint32 GoldNumberA = 0;
    qint32 NewType = 0, NewIdentify = 0, ShowFire = 0, ItemStatus = 0;
    // Of a gem.
    Weak<TEquipment> EquipmentDeJade; // the piece that it is inlaid in
    quint32 CurJadeExp = 0, CurUnlock = 0;
    // What screens attach to an item that is only shown.
    qint32 MinPrice = 0, MaxPrice = 0, LimitCount = 0;
    QString Desc = u""_s;

    // An item that expires. Set the state first, then the seconds that are left; each update brings TimingTime.
    quint32 TimingCategory = 0;                          // TIMINGCATEGORY_*
    quint32 TimingState() const { return FTimingState; } // TIMINGSTATE_*
    void SetTimingState(quint32 state);
    quint32 TempTimingTime() const { return FTempTimingTime; } // as the server gave it
    void SetTempTimingTime(quint32 seconds);
    quint32 TimingTime() const { return FTimingTime; }
    void TimingUpdate(); // runs once a frame for what lies in the temporary backpack

private:
    void CountFrom(quint32 seconds);

    quint32 FTimingState = 0, FTempTimingTime = 0, FTimingTime = 0;
    qint32 FReferenceTick = 0, FReferenceTime = 0;
};

// An item: owned, for sale, won or needed. It goes by its own number, which is 0 for one that is only shown.
class TInventory : public TPooled<TEntity64>, public TInventoryState {
public:
    virtual void Reset() { static_cast<TInventoryState&>(*this) = {}; }
};
