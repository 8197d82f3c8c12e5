/*
 * Hands out quests and their objectives, each class registered together with its Reset.
 */
#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/Quests/TQuest.h"

class TPoolQuest : public TPoolAutomatic {
public:
    Ref<TQuest> AcquireQuest(quint32 identifier = 0) { return InstanceAcquire<TQuest>(identifier); }
    Ref<TQuestObjective> AcquireQuestObjective() { return InstanceAcquire<TQuestObjective>(); }

protected:
    void RegisterClasses() override {
        /* This Reset restores the quest's state but leaves its identifier alone, which
           AcquireQuest passes anew. */
        RegisterClass<TQuest, &TQuest::Reset>();
        RegisterClass<TQuestObjective, &TQuestObjective::Reset>();
    }
};
