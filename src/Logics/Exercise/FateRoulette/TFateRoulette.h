/*
 * Keeps the state of a wheel whose draws give MyScore. Gifts, the hero and the shop are measured
 * by that score, the boxes by the gold spent. ChangeStatus opens the boxes and gifts from these
 * two counters, so it has to run after they change.
 */
#pragma once

#include "Logics/Exercise/TActivityTaskData.h"
#include "Platform/Value.h"

class TFateRoulette : public TBaseActivity {
public:
    qint32 MyScore = 0, FreeCount = 0;
    qint32 ScorePrice = 0, AutoPrice = 0;
    QList<qint32> BallList;
    qint32 GameValue = 0, GameStatus = 0; // of the running game
    QList<Value> GameReward;              // in the window's own form
    // Ten empty values from the start, so the indexes 0 to 9 exist before a log has come.
    QList<Value> AutoLog = QList<Value>(10);
    qint32 RewardIndex = 0;
    Ref<TBaseBox> Hero;
    TBoxes BoxList;  // for the gold spent
    TBoxes GiftList; // for the score
    TBoxes ExchangeItems;
    TInventories ShowItems;
    QList<quint32> TitleList;
    // Made together with the event, since Parts dereferences it without a check.
    Ref<TActivityTaskData> ActivityTaskData = Create<TActivityTaskData>(); // its own

    void ChangeStatus() override;
    // GameReward, AutoLog and the score stay as they are.
    void Reset() { GameValue = GameStatus = 0; }

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Draw(ShowItems).Free(FreeCount).Costs(ScorePrice, AutoPrice).Gives(MyScore);
        parts.Gifts(GiftList).For(UNIT_Points, MyScore);
        parts.Gifts(BoxList).For(UNIT_Spent, TotalConsumeGold);
        parts.Heroes(Hero).For(UNIT_Points, MyScore);
        parts.Shop(ExchangeItems).For(UNIT_Points, MyScore);
        parts.Tasks(*ActivityTaskData);
    }
};
