/*
 * Keeps the scores and prices of one activity and describes them to TEventParts as a board of
 * cells with a gift.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"

class TTrassel : public TBaseActivity {
public:
    static constexpr qint32 TYPE_NONE = 0;
    static constexpr qint32 TYPE_DOUBLE = 5;

    qint32 ScoreA = 0, ScoreB = 0;
    qint32 NeedScore = 0, ConsumeScore = 0;
    qint32 Double = 0;
    qint32 AutoPrice = 0, ScorePrice = 0;
    Ref<TBaseBox> Gift;
    TInventories ShowItems;
    QList<qint32> IceList, ScoreList;

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Board(ShowItems).Called(TAB_Ice).Cells(IceList).Free(ScoreA).Costs(ScorePrice, AutoPrice).Gives(ScoreB);
        // The gift is measured by ScoreB, the same value the board above shows as its gain, so
        // both move together.
        parts.Gifts(Gift).For(UNIT_Points, ScoreB);
    }
};
