#pragma once

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A quest of the story.
struct TTask : TRow<CONST_DATEBASEVO::RESOURCEID_Task> {
    qint32 Type = 0, EventType = 0, Point = 0;
    QString Rewards;
    qint32 Cancel = 0;
    QString Name;
    qint32 PreTaskId = 0, Accept = 0, TransLevel = 0, AutoAccept = 0, Instant = 0;
    QString Complete, Content, Plot, Description;
    QString GuideBefor, Guide, GuideEnd, TalkBefor, TalkEnd; // before it is accepted, on the way, once it is done
    qint32 StartNpcId = 0, FinishNpcId = 0;
    void Fields(FieldVisitor& v) override;

    QList<TTaskReward> TaskRewards;
    qint32 CampId = 0, InitKillTime = 0, NeedKillTime = 0; // whom to defeat, how many times at the start and in all
    void Derive() override;
};

// What one speaker says. #playername# stands for the player.
struct TTaskDramaDialogue : TRow<CONST_DATEBASEVO::RESOURCEID_TaskDramaDialogue> {
    QString Conversations;
    void Fields(FieldVisitor& v) override;
};

// One line of a conversation. An icon is a role model, 0 the main hero, and a negative one nobody.
struct TDialogueLine {
    static constexpr qint32 DIRECTION_Left = 1, DIRECTION_Right = 2;
    qint32 Direction = DIRECTION_Left; // who speaks
    qint32 LeftIcon = -1, RightIcon = -1;
    quint32 Info = 0; // what is said: a row of TTaskDramaDialogue
    template <class V> void Fields(V& v) {
        v("direction", Direction)("leftIcon", LeftIcon)("rightIcon", RightIcon)("info", Info);
    }
};

// A conversation of the story.
struct TDialogueScript : TRow<CONST_DATEBASEVO::RESOURCEID_DialogueScript> {
    QString Talk;
    void Fields(FieldVisitor& v) override;

    QList<TDialogueLine> GetDecode() const { return Cells::List<TDialogueLine>(Talk); }
};

// A step of the guide for new players.
struct TNewGuide : TRow<CONST_DATEBASEVO::RESOURCEID_NewGuide> {
    QString GuideMessage;
    bool IfKeyNode = false; // its completion is reported to the server, as SendIndex
    quint32 SendIndex = 0;
    qint32 TriggerIndex = 0, CompleteIndex = 0;
    bool AutoTrigger = false;
    qint32 ArrowX = 0, ArrowY = 0;
    quint32 NextTaskID = 0; // the next step
    qint32 RelationLayer = 0, RelationModule = 0;
    qint32 TelesportCode = 0, TelesportTargetID = 0, SpecialHandleID = 0;
    void Fields(FieldVisitor& v) override;
};
