#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// One boss to shoot at, bout by bout.
class TIdolumFight : public TBaseActivity {
public:
    qint32 ScoreA = 0, Price = 0;
    qint32 MaxHp = 0, CurHp = 0; // of the boss
    qint32 Round = 0;
    QList<qint32> CannonList;
    Ref<TBaseBox> KillBox;
    Ref<TBaseBox> BigBox; // for the rank points
    TBoxes BoxList;
    TInventories ShowItems;

    void ChangeStatus() override;
    bool CanCollect() override; // goes by the tasks that events share
    void Reset() { CurHp = MaxHp; }

    void Parts(TEventParts& parts) override {
        parts.Draw(ShowItems)
            .Called(TAB_Boss)
            .Free(ScoreA)
            .Costs(Price, PlayTenPrice)
            .Falls(CurHp, MaxHp, Round)
            .Gives(RankPoint);
        parts.Gifts(BoxList).For(UNIT_Points, RankPoint);
        parts.Gifts(KillBox).For(UNIT_Times, Round);
        parts.SharedTasks();
        parts.Gifts(BigBox).Called(TAB_Hot).For(UNIT_Points, RankPoint);
    }
};
