#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The event of July: two kinds of draws, with rewards for the number of purchases,
class TJulyActive1 : public TBaseActivity {
public:
    qint32 DailyStatus = 0; // of the daily reward
    qint32 CountA = 0, CountB = 0;
    qint32 ConsumeCountA = 0, ConsumeCountB = 0;
    qint32 PriceA = 0, PriceB = 0;
    qint32 Score = 0;
    qint32 HoleStatus = 0;
    qint32 TotalCount = 0;
    Ref<TBaseBox> SaleBox;
    TInventories DailyItems, EquipItems;
    TBoxes BuyCountAwards, BoxList;

    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Draw(EquipItems).Free(CountA).Costs(PriceA, PlayTenPrice).Gives(TotalCount, Score);
        parts.Gifts(BuyCountAwards).For(UNIT_Times, TotalCount);
        parts.Reward(DailyStatus, DailyItems).Called(TAB_Daily);
        parts.Shop(BoxList).For(UNIT_Points, Score);
    }
};

// and a boss to fight with power.
class TJulyActive2 : public TBaseActivity {
public:
    qint32 BossID = 0;
    qint32 CurHp = 0, MaxHp = 0;
    qint32 MyPower = 0, MaxPower = 0, NeedPower = 0, PowerPrice = 0;
    qint32 KillCount = 0, Score = 0;
    TBoxes KillBoxList; // for the player's own kills,
    qint32 AllKillCount = 0, AllKillNeedCount = 0, AllKillStatus = 0;
    TInventories AllKillItems; // for those of all players,
    TInventories LuckyItems;   // and for some of them
    QStringList LuckyName;
    Ref<TBaseBox> ExchangeHero;
    TBoxes ExchangeBoxList;

    void ChangeStatus() override;
    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Draw(LuckyItems)
            .Called(TAB_Boss)
            .Free(MyPower)
            .Costs(PowerPrice, PlayTenPrice)
            .Falls(CurHp, MaxHp, KillCount)
            .Gives(Score);
        parts.Gifts(KillBoxList).Called(TAB_Wins).For(UNIT_Times, KillCount);
        parts.Reward(AllKillStatus, AllKillItems).For(UNIT_Server, AllKillCount);
        parts.Shop(ExchangeBoxList).For(UNIT_Points, Score);
        parts.Heroes(ExchangeHero).For(UNIT_Points, Score);
    }
};

class TJulyActiveDatas : public TActiveDatas<TJulyActive1, TJulyActive2> {};
