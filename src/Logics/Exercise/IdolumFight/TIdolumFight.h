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
};
