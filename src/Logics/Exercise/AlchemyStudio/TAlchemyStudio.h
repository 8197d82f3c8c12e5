#pragma once

#include "Logics/Exercise/TActivityTaskData.h"

// A board of points to uncover, with gifts for a score and for the gold recharged.
class TAlchemyStudio : public TBaseActivity {
public:
    // In PointList, beside what the window puts there.
    static constexpr qint32 TYPE_NONE = 0;
    static constexpr qint32 TYPE_DOUBLE = -1;
    static constexpr qint32 TYPE_MINUS = -2;

    qint32 ScoreA = 0, ScoreB = 0;
    qint32 ScorePrice = 0, AutoPrice = 0, Price = 0;
    TBoxes Gift; // for the second score
    qint32 RechargeGold = 0;
    TBoxes RechargeList; // for that gold
    TInventories ShowItems;
    qint32 IsFirstPlay = 0;
    qint32 TitleID = 0;
    Ref<TActivityTaskData> ActivityTaskData; // its own

    // The running game.
    QList<qint32> PointList;
    qint32 GameStatus = 0, GameBuff = 0, GameValue = 0;
    void Reset();

    bool IsClick() const; // is no point uncovered yet?
    void ChangeStatus() override;
    bool CanCollect() override { return IsClick(); }

    void Parts(TEventParts& parts) override {
        parts.Board(ShowItems).Cells(PointList).Costs(Price, AutoPrice).Gives(ScoreB);
        parts.Gifts(Gift).For(UNIT_Points, ScoreB);
        parts.Gifts(RechargeList).For(UNIT_Recharged, RechargeGold);
        parts.SharedTasks();
    }
};
