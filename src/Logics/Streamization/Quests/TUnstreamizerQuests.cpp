/*
 * Builds the quests from the tables, then marks on them the progress that the server reports. The
 * table pass has to come first, since the two stream readers create nothing: they look quests up
 * by number and change the objects in place. Numbers found in neither list are skipped.
 */
#include "Logics/Streamization/Quests/TUnstreamizerQuests.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TaskRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/Quests/QuestPackets.h"
#include "Logics/Quests/TPoolQuest.h"
#include "Logics/Quests/TQuests.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_QUEST.h"

using namespace CONST_QUEST;

namespace {
// A missing NPC row gives city 0, so a quest that names no known NPC is still built.
qint32 CityOf(qint32 npc) {
    const auto row = FindRow<TNPC>(quint32(npc));
    return row ? row->Cityid : 0;
}

// Copies a row into a pooled quest and resolves what the row gives only as a number, such as the
// cities of its two NPCs.
Ref<TQuest> QuestOf(const TTask& row) {
    const Ref<TQuest> quest = SLogicsCore->PoolQuest()->AcquireQuest(quint32(row.Identifier()));
    quest->Category = quint32(row.Type);
    quest->EventType = row.EventType;
    quest->Name = row.Name;
    quest->Description = row.Description;
    quest->PreQuestId = row.PreTaskId;
    quest->CanCancle = row.Cancel != 0;
    quest->AutoAccept = row.AutoAccept != 0;
    quest->CanInstant = row.Instant != 0;
    quest->SetRequirementLevelMin(row.Accept);
    quest->RequirementLevelMinCopy = row.TransLevel;
    quest->CampId = row.CampId;
    // CampId is tried among the TBlockPoint rows first, then among the TSingle rows. If neither
    // has it, CityID stays as it came from the pool.
    if (const auto stage = FindRow<TBlockPoint>(quint32(row.CampId))) quest->CityID = qint32(stage->Campaign);
    else if (const auto camp = FindRow<TSingle>(quint32(row.CampId))) quest->CityID = camp->Campaign;
    // Only a starting value: for an accepted quest, Unstreamize overwrites it with the count from
    // the server.
    quest->CurrentfKillTime = row.InitKillTime;
    quest->KillTime = row.NeedKillTime;
    quest->GuideBefor = row.GuideBefor;
    quest->Guiding = row.Guide;
    quest->GuideEnd = row.GuideEnd;
    quest->TalkBefor = row.TalkBefor;
    quest->TalkEnd = row.TalkEnd;
    quest->AcceptTaskNpc = row.StartNpcId;
    quest->AcceptTaskNpcCityID = CityOf(row.StartNpcId);
    quest->BackTaskNpc = row.FinishNpcId;
    quest->BackTaskNpcCityID = CityOf(row.FinishNpcId);
    quest->Plot = row.Plot;
    quest->RewardsInventory = RowItems::Make(row.TaskRewards);
    return quest;
}

// The main list wins if both hold the number. The result is null when neither does, which both
// callers check.
Ptr<TQuest> Find(const TQuests& main, const TQuests& sub, quint32 identifier) {
    const auto quest = main.GetQuestByIdentifier(identifier);
    return quest ? quest : sub.GetQuestByIdentifier(identifier);
}
} // namespace

void TUnstreamizerQuests::UnstreamizeQuestsByDatabases(TQuests& main, TQuests& sub) {
    for (const TTask* row : AllRows<TTask>()) {
        // Rows of other categories end up in neither list, and no quest is made for them.
        if (quint32(row->Type) == QuestCategory_Main) main.Add(QuestOf(*row));
        if (quint32(row->Type) == QuestCategory_Branch) sub.Add(QuestOf(*row));
    }
    main.Sort();
    sub.Sort();
}

void TUnstreamizerQuests::Unstreamize(ByteBuffer& data, TQuests& main, TQuests& sub) {
    QList<TAcceptedQuestPacket> accepted;
    // The whole list is read before the first lookup, so an unknown quest can't leave the stream
    // out of step.
    Wire<QList<TAcceptedQuestPacket>>::Read(data, accepted);
    for (const TAcceptedQuestPacket& each : accepted) {
        const auto quest = Find(main, sub, each.QuestID);
        if (!quest) continue;
        quest->TaskState = STATE_TASKING;
        quest->CurrentfKillTime = each.KillTime;
    }
}

// Sets the state alone and leaves the kill count as it is. For a quest named in both messages, the
// one read later decides the state.
void TUnstreamizerFinishedQuests::Unstreamize(ByteBuffer& data, TQuests& main, TQuests& sub) {
    QList<quint32> finished;
    Wire<QList<quint32>>::Read(data, finished);
    for (const quint32 identifier : finished)
        if (const auto quest = Find(main, sub, identifier)) quest->TaskState = STATE_ALREADYBACK;
}
