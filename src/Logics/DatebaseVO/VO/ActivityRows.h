#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Bonuses.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// An entry of an activity, with an award of its own.
struct TActiveList : TRow<CONST_DATEBASEVO::RESOURCEID_ActiveList> {
    QString ClientAward, Tip;
    quint32 Price = 0;
    QString Condition;
    quint32 LvLimit = 0;
    bool IsOn = false;
    quint32 Type = 0, AddAwardNum = 0, GetType = 0, Sort = 0;
    QString DayTime;
    void Fields(FieldVisitor& v) override;

    QList<quint32> ClientAwardVect;
    QStringList Tips;
    QList<Value> ConditionVect, DayTimeVect;
    void Derive() override;
};

// An activity.
struct TActivity : TRow<CONST_DATEBASEVO::RESOURCEID_Activity> {
    QString Name, TName, Desc;
    quint32 IconType = 0, SecondIconType = 0;
    QString StartIndex, EndIndex;
    quint32 Sort = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> StartIndexVect, EndIndexVect;
    void Derive() override;
};

// A text that activities name by its id.
struct TActivityDesc : TRow<CONST_DATEBASEVO::RESOURCEID_ActivityDesc> {
    QString Desc;
    void Fields(FieldVisitor& v) override;

protected:
    QString FromXml(const QString& text) const override;
};

// A task of an activity. There are two tables of them.
struct TActivityTask : TRow<CONST_DATEBASEVO::RESOURCEID_ActivityTask> {
    qint32 Tasktype = 0;
    QString TaskName, TaskDesc, TaskReq, TaskPoint, TaskAward;
    qint32 Reset = 0, Consume = 0, Go = 0, Switch = 0;
    QString ClientTaskReq;
    void Fields(FieldVisitor& v) override;

    QList<qint32> Requirements, Points, ClientReq;
    QList<QList<TTaskReward>> Rewards;
    void Derive() override;
};

// A little pet that walks beside a hero.
struct TActivityPetConfig : TRow<CONST_DATEBASEVO::RESOURCEID_ActivityPetConfig> {
    QString Title, TitleDesc;
    quint32 VipLv = 0, UsrLv = 0;
    QString Time;
    quint32 Type = 0, ImageId = 0;
    QString AddValue, Title2Desc, Title3Desc;
    void Fields(FieldVisitor& v) override;

    QList<quint32> LastTime; // how long it can last
    QList<TAddValue> AddValues;
    quint32 TitleType = 0; // set by screens
    void Derive() override;
};

// What joining activities automatically brings at a main hero's level.
struct TAutoActivityGain : TRow<CONST_DATEBASEVO::RESOURCEID_AutoActivityGain> {
    quint32 MonsterCoin = 0, MonsterExp = 0, TraitorCoin = 0, TraitorExp = 0;
    void Fields(FieldVisitor& v) override;
};
