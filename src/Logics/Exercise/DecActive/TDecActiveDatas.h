#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"
#include "Logics/Exercise/TTicketDraw.h"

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
};

class TDecActiveDatas : public TActiveDatas<TDecActive1, TDecActive2, TDecActive3, TDecActive4> {};
