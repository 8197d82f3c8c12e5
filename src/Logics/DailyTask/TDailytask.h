#pragma once

#include "Platform/Fields.h"

// A task of the day. What it asks for and gives is in its row of the daily tasks.
struct TQuestDaily {
    quint32 Identifier = 0;
    template <class V> void Fields(V& v) { v("Identifier", Identifier); }
};

// What he wants to do with one.
struct TDailyTaskRequest {
    quint32 Task = 0;
    quint8 Action = 0;
    template <class V> void Fields(V& v) { v("Task", Task)("Action", Action); }
};

// The daily tasks of the player: he works on one at a time, and gathers points for rewards.
struct TDailytaskState {
    quint32 CurrentID = 0; // being worked on; 0: none
    quint8 CurrentProgress = 0;
    quint32 Points = 0;                  // of today
    quint16 FreshCount = 0;              // other tasks can still be had so many times
    quint16 IsAward = 0;                 // a bit for each reward that he has taken
    bool IsDouble = false;               // rewards count twice today
    bool IconIsLight = false;            // the server wants the button to glow
    quint32 Target = 0, TargetPoint = 0; // whoever finishes this task gets extra points
    QList<TQuestDaily> Tasks;
    template <class V> void Fields(V& v) {
        v("CurrentID", CurrentID)("CurrentProgress", CurrentProgress)("Points", Points)("FreshCount", FreshCount);
        v("IsAward", IsAward)("IsDouble", IsDouble)("IconIsLight", IconIsLight);
        v("Target", Target)("TargetPoint", TargetPoint)("Tasks", Tasks);
    }
};
class TDailytask : public Object, public TDailytaskState {
public:
    // What the player can do with a task, as the server counts it.
    enum : quint8 { ACTION_Accept = 1, ACTION_Cancel = 2, ACTION_Finish = 3, ACTION_Instant = 4, ACTION_Extra = 5 };

    bool IsReady() const; // to be handed in
};
