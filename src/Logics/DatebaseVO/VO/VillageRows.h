#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// An entry of the village event.
struct TNinjaVillage : TRow<CONST_DATEBASEVO::RESOURCEID_NinjaVillage> {
    QString Name;
    qint32 BigType = 0, SmallType = 0;
    QString CzText, Desc1, Desc2, Desc3, Desc4, ActAward, ClientAward, LvBag;
    qint32 Price = 0;
    QString DayTime;
    qint32 IsOn = 0, ReturnRate = 0, MaxTime = 0, ReturnGold = 0;
    QString GoldRate, Region;
    qint32 ReturnType = 0;
    void Fields(FieldVisitor& v) override;

    qint32 Cz = 0; // written as `[120]`
    QList<quint32> AwardVect, LimitLevel, GoldRegion;
    void Derive() override;
};

// An activity for inviting friends.
struct TNinjafeed : TRow<CONST_DATEBASEVO::RESOURCEID_NinjaFeed> {
    QString Name;
    qint32 BigType = 0, SmallType = 0;
    QString Desc1, ActAward1, ClientAward1, DayTime;
    qint32 IsOn = 0, InviteNum = 0, NumAcun = 0;
    void Fields(FieldVisitor& v) override;

    QList<TTaskReward> InviteAward;
    void Derive() override;
};

// A hero that the tutor recommends.
struct TNinjiaRecommend : TRow<CONST_DATEBASEVO::RESOURCEID_NinjiaRecommend> {
    QString Ninjia;
    qint32 Avatar = 0, Level = 0;
    QString Desc, Source;
    quint32 Jump = 0, Page = 0;
    void Fields(FieldVisitor& v) override;
};

// A lesson of the tutor.
struct TNinjiaClassroom : TRow<CONST_DATEBASEVO::RESOURCEID_NinjiaClassroom> {
    QString Name;
    qint32 Level = 0;
    QString Desc;
    void Fields(FieldVisitor& v) override;
};

// A question of the tutor.
struct TNinjiaQuestions : TRow<CONST_DATEBASEVO::RESOURCEID_NinjiaQuestions> {
    qint32 Level = 0;
    QString Questions;
    quint32 RightAnswer = 0;
    QString Answerone, Feedbackone, Answertwo, Feedbacktwo, Answerthree, Feedbackthree;
    void Fields(FieldVisitor& v) override;

    QStringList Answers, Feedbacks; // of the right one, its place from 1 is RightAnswer
    void Derive() override;
};
