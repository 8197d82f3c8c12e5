#pragma once

#include "Logics/Undertown/UndertownPackets.h"

// The undertown: a ladder of bosses, which can be reset a few times a day, and layers to practise on, which players
// take from one another.
class TUndertownLogicData {
public:
    quint32 NextWillOpenPanelIndex = 0; // 0: fights, 1: practice, 2: log
    bool IsAtDaoJiShiIng = false;       // a sweep is running
    quint32 SaoDangShenYuTime = 0;      // what is left of it
    // Of today: resets of the ladder, and challenges bought and used.
    quint32 RestCount = 0, BuyCount = 0, CostCount = 0;

    // The stage passed last, 0 for none, and the one to fight next, none after the last.
    void SetLastCustomsId(quint32 identifier);
    Ptr<TDungeonsBattle> LastCustomsData() const { return FLastCustomsData; }
    Ptr<TDungeonsBattle> CurCustomsData() const { return FCurCustomsData; }
    // The highest stage ever passed.
    void SetHistoricHighsCustomsId(quint32 identifier);
    Ptr<TDungeonsBattle> HistoricHighsCustomsData() const { return FHistoricHighsCustomsData; }
    QString TheHighestCustomsClearanceRecord() const; // 12/60

    quint32 GetRestCount() const; // resets left
    quint32 OpenVipLevel() const; // the first that allows a reset; behind the last when none does
    bool CheckLimitTimes() const; // a challenge is left

    QList<TUndertownRewardListData> UndertownRewardListDataVector;
    void UndertownRewardListDeleteDataByTime(quint32 time); // the first of that time

    QList<TUndertownPracticeListData>& UndertownPracticeListDataVector(); // one for each layer
    Ptr<TUndertownPracticeListData> GetTUndertownPracticeListDataByLayer(quint32 layer);
    Ptr<TUndertownPracticeListData> GetTUndertownPracticeListDataById64(quint32 identifier0, quint32 identifier1);

    // Values by which it is tuned. Of the costs, the first is that of the first reset or challenge bought.
    QList<quint32> Dungeons_Reset_Cost() const;
    quint32 FistZhanLingProtectTime() const;
    quint32 AttackProtectTime() const;
    qint32 SaoDangCostTime() const;
    quint32 DefaultCount() const; // free challenges a day
    QList<quint32> CountAndCost() const;

private:
    Ptr<TDungeonsBattle> FLastCustomsData, FCurCustomsData, FHistoricHighsCustomsData;
    QList<TUndertownPracticeListData> FUndertownPracticeListDataVector;
};
