#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A task of an event, in steps.
class TDessertHouseTask : public Object {
public:
    void Construct(qint32 id = 0) { Identify = id; }

    qint32 Identify = 0;
    QString TaskName, TaskDesc;
    // One entry for each step.
    QList<qint32> TaskReq, ClientTaskReq; // how far one must come; the red dot goes by the second
    QList<qint32> TaskPoint;
    QList<TInventories> TaskAward;
    qint32 MaxReset = 0, Reset = 0;
    qint32 Consume = 0;
    qint32 Go = 0; // where the button leads
    // How far the player is.
    qint32 Step = 0, Process = 0;
    qint32 Status = TBaseActivity::STATUS_CANNOTGET;

    template <class V> void Fields(V& v) {
        v("Identify", Identify)("TaskName", TaskName)("TaskDesc", TaskDesc)("TaskReq", TaskReq);
        v("ClientTaskReq", ClientTaskReq)("TaskPoint", TaskPoint)("TaskAward", TaskAward)("Go", Go)("Step", Step);
        v("Process", Process)("Status", Status);
    }

    void ChangeStatus() {
        if (Status == TBaseActivity::STATUS_CANNOTGET && Step >= 0 && Step < TaskReq.size() && Process >= TaskReq[Step])
            Status = TBaseActivity::STATUS_CANGET;
    }
};
