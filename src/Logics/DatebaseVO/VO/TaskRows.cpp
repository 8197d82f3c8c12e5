/*
 * Binds the cells of quests, conversations and guide steps to fields. Only quests need a Derive
 * here: it takes the rewards and the kill goal out of JSON cells. TDialogueScript keeps its text
 * and decodes it on request in GetDecode.
 */
#include "Logics/DatebaseVO/VO/TaskRows.h"

#include "Logics/DatebaseVO/TRowClasses.h"

namespace {
// The task of a cell like `{"task":[{"campId":12,"value":30}]}`. Only the first one counts; a cell may have none.
Value FirstTask(const QString& cell) {
    const Value tasks = Cells::Json(cell)[u"task"];
    // A cell without "task" is allowed and gives none, so this test has to come before the next
    // one, which throws for an empty list or for anything but a list.
    if (tasks.IsNone()) return {};
    if (tasks.Count() == 0 || tasks.Is() != Value::List) throw Failure(u"No list of tasks"_s);
    return tasks[0];
}
} // namespace

void TTask::Fields(FieldVisitor& v) {
    v("Type", Type)("EventType", EventType)("Point", Point)("Rewards", Rewards)("Cancel", Cancel)("Name", Name);
    v("PreTaskId", PreTaskId)("Accept", Accept)("TransLevel", TransLevel)("AutoAccept", AutoAccept);
    v("Instant", Instant)("Complete", Complete)("Content", Content)("Plot", Plot)("Description", Description);
    v("GuideBefor", GuideBefor)("Guide", Guide)("GuideEnd", GuideEnd)("TalkBefor", TalkBefor)("TalkEnd", TalkEnd);
    v("StartNpcId", StartNpcId)("FinishNpcId", FinishNpcId);
}

void TTask::Derive() {
    TaskRewards = Cells::List<TTaskReward>(Rewards, u"rewards");
    // For the example above FirstTask, CampId becomes 12 and NeedKillTime 30. With no task both
    // become 0, since none counts as 0.
    const Value goal = FirstTask(Complete);
    CampId = goal[u"campId"].ToInt();
    NeedKillTime = goal[u"value"].ToInt();
    // The count at the start comes from Content, not from Complete, which holds the goal.
    InitKillTime = FirstTask(Content)[u"init"].ToInt();
}

void TTaskDramaDialogue::Fields(FieldVisitor& v) { v("Conversations", Conversations); }

void TDialogueScript::Fields(FieldVisitor& v) { v("Talk", Talk); }

void TNewGuide::Fields(FieldVisitor& v) {
    // No field keeps this first cell: the local takes its value and drops it on return.
    qint32 unused = 0;
    v("Unused", unused)("GuideMessage", GuideMessage)("IfKeyNode", IfKeyNode)("SendIndex", SendIndex);
    v("TriggerIndex", TriggerIndex)("CompleteIndex", CompleteIndex)("AutoTrigger", AutoTrigger)("ArrowX", ArrowX);
    v("ArrowY", ArrowY)("NextTaskID", NextTaskID)("RelationLayer", RelationLayer)("RelationModule", RelationModule);
    v("TelesportCode", TelesportCode)("TelesportTargetID", TelesportTargetID)("SpecialHandleID", SpecialHandleID);
}

void FeatureTaskRows(TFeatures& features) { AddRows<TTask, TTaskDramaDialogue, TDialogueScript, TNewGuide>(features); }
