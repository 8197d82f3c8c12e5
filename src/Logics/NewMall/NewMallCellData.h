#pragma once

#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Logics/Inventories/TInventories.h"

// An offer of the mall, and how many times the player has bought it.
class NewMallCellData : public Object {
public:
    // BuyCondition. The levels are of the VIP membership and of the privilege.
    static constexpr qint32 CONDITION_VipLevel = 1;
    static constexpr qint32 CONDITION_Privilege = 2;

    void Construct(TNewMall* offer, qint32 count = 0) {
        FNewMall = offer;
        CurGoodsBuyCount = count;
    }

    qint32 CurGoodsBuyCount = 0;

    TNewMall& NewMall() const { return *FNewMall; }
    qint32 BuyCondition() const { return FNewMall->ConditionArr.value(0).ToInt(); } // anything else: for everybody
    qint32 ConditionCount() const { return FNewMall->ConditionArr.value(1).ToInt(); }
    bool IsHaveCountCondition() const { return FNewMall->BuyLimitArr.value(0).ToInt() != 0; }
    bool CurGoodsIsShow() const { // can still be bought
        return !IsHaveCountCondition() || CurGoodsBuyCount < FNewMall->BuyLimitArr.value(1).ToInt();
    }
    bool ConditionIsOver_ShowOrHide() const { return FNewMall->LimitDisplay != 0; } // is shown even so

    TInventory& GetTInventorie() const; // the item, for its icon and tooltip

private:
    Ptr<TNewMall> FNewMall;
    mutable TInventories FInventories;
};
