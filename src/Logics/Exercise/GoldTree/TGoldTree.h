#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A tree of gold: watered in the first phase of the event, it gives gold back in the second.
class TGoldTree : public TBaseActivity {
public:
    static constexpr qint32 STATUS_OF_PLANT = 1;
    static constexpr qint32 STATUS_OF_RETURN = 2;

    qint32 GameStatus = 0; // one of these
    qint32 RechargeGold = 0, ConsumeGold = 0, TotalRecharge = 0;
    qint32 CurTreeLevel = 0, CurTreeValue = 0;
    qint32 WaterCount = 0; // waterings left
    qint32 ConsumeAddTimes = 0, RechargeAddTimes = 0;
    qint32 GetTime = 0;
    qint32 ReturnType = 0; // RETURN_GOLD, RETURN_GIFT
    TBoxes ReturnList, TreeList;
    QList<Ref<TLotteryNews>> WaterLogList;
    TInventories ShowItems;

    bool CanCollect() override { return WaterCount > 0; }

    void Parts(TEventParts& parts) override {
        parts.Draw(ShowItems).Called(TAB_Tree).Free(WaterCount).Costs(PlayPrice, PlayTenPrice).Gives(CurTreeValue);
        parts.Gifts(ReturnList).For(UNIT_Points, CurTreeValue);
        parts.News(WaterLogList);
    }
};
