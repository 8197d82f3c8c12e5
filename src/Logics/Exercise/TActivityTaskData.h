#pragma once

#include "Logics/Exercise/TDessertHouseTask.h"

// Tasks whose score unlocks reward boxes. Several events share the one of the logic core.
class TActivityTaskData : public TBaseActivity {
public:
    QList<Ref<TDessertHouseTask>> TaskList;
    qint32 Score = 0, MaxScore = 0;
    TBoxes BoxList; // each at its Price in score

    Ptr<TDessertHouseTask> GetTaskByIdentify(qint32 id) const;
    void ChangeStatus() override; // unlocks what the score has reached
    bool CheckStatus() const;     // is there a task to hand in?
    bool CanCollect() override;   // that, or a box, or whatever has put its red dot on
};
