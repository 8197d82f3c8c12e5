#pragma once

#include "Platform/Fields.h"

#include <QList>

// What the player does with a quest: CONST_QUEST::ACTIONID_*.
struct TQuestActionRequest {
    qint32 QuestID = 0;
    quint8 ActionID = 0;
    template <class V> void Fields(V& v) { v("QuestID", QuestID)("ActionID", ActionID); }
};
// And what came of it.
struct TTaskAction {
    quint32 ResultCode = 0; // 0: done
    quint8 ActionID = 0;
    qint32 QuestID = 0;
    template <class V> void Fields(V& v) { v("ResultCode", ResultCode)("ActionID", ActionID)("QuestID", QuestID); }
};

struct TAcceptedQuestPacket {
    quint32 QuestID = 0;
    qint32 KillTime = 0; // fights won so far
    template <class V> void Fields(V& v) { v("QuestID", QuestID)("KillTime", KillTime); }
};
