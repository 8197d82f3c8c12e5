#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"
#include "Logics/Exercise/TTicketDraw.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The event of December: a lottery with an investment,
class TDecActive1 : public TBaseActivity {
public:
    qint32 LotteryCount = 0, LotteryIndex = 0;
    TInventories LotteryItems;
    Ref<TBaseBox> DailyBox;
    qint32 Count = 0; // unlocks the boxes
    TBoxes BoxList;
    TBoxes Investment;
    qint32 InvestIndex = 0;

    void ChangeStatus() override;

    void Parts(TEventParts& parts) override {
        parts.Draw(LotteryItems).Free(LotteryCount).Costs(PlayPrice, PlayTenPrice).Gives(Count);
        parts.Gifts(DailyBox).Called(TAB_Daily);
        parts.Gifts(BoxList).For(UNIT_Times, Count);
        parts.Shop(Investment).Called(TAB_Fund);
    }
};

// a draw of tickets beside a tree that grows with what is recharged,
class TDecActive2 : public TTicketDraw {
public:
    qint32 Price = 0;
    qint32 TreeLevel = 0;
    qint32 BarGold = 0;
    TBoxes TreeItems;
    TInventories TreeShowItems;
    QList<qint32> NeedGolds;

    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Tickets(*this).Costs(Price).Loads(CONST_NETWORK::PACKETID_CS_DecActive2_LoadSelectNumReq);
        parts.News(LogList).Loads(CONST_NETWORK::PACKETID_CS_DecActive2_LoadLotteryLogReq);
        parts.Gifts(TreeItems).Called(TAB_Tree).For(UNIT_Recharged, RechargeGold);
        parts.Gifts(LuckyBox).Counted().Called(TAB_Offer);
    }
};

// balls thrown at bosses for a score that turns into gifts,
class TDecActive3 : public TBaseActivity {
public:
    qint32 MyScore = 0, ScorePrice = 0;
    qint32 ConsumeScore = 0; // towards the next gift
    Ref<TBaseBox> Gift;      // its Price in score; its Count have been earned
    qint32 RechargeGold = 0, BarGold = 0;
    QList<Value> RechargeAdd; // in the window's own form
    TBoxes NeedScore;         // for each ball the score against each boss, in ExchangeVect
    qint32 BossIndex = 0, BallIndex = 0;
    TInventories ShowItems, EquipList;
    QList<quint32> TitleList;

    void CheckStatus(); // after a throw: counts its score
    void ChangeStatus() override;

    void Parts(TEventParts& parts) override {
        parts.Draw(ShowItems).Called(TAB_Boss).Free(PlayFree).Costs(ScorePrice, PlayTenPrice).Gives(ShopExchangePoint);
        parts.Gifts(Gift).Counted().Called(TAB_Offer);
        parts.Gifts(ShopRewardItems).For(UNIT_Points, ShopExchangePoint);
    }
};

// and eggs, with a hero for their second score.
class TDecActive4 : public TBaseActivity {
public:
    TBoxes EggList;
    QList<qint32> EggIndex, EggStatus;
    qint32 Price = 0, AutoPrice = 0, ResetPrice = 0;
    qint32 Count = 0, HalfCount = 0;
    qint32 ScoreA = 0, ScoreB = 0;
    TBoxes BoxList, ExchangeItems;
    Ref<TBaseBox> Hero;
    qint32 RechargeGold = 0, NeedGold = 0;
    qint32 CurIndex = 0;

    void ChangeStatus() override;

    void Parts(TEventParts& parts) override {
        parts.Board(Inventories).Called(TAB_Eggs).Cells(EggStatus).Costs(Price, AutoPrice).Gives(ScoreA, ScoreB);
        parts.Gifts(BoxList).For(UNIT_Points, ScoreB);
        parts.Shop(ExchangeItems).For(UNIT_Points, ScoreA);
        parts.Heroes(Hero).For(UNIT_Points, ScoreB);
    }
};

class TDecActiveDatas : public TActiveDatas<TDecActive1, TDecActive2, TDecActive3, TDecActive4> {};
