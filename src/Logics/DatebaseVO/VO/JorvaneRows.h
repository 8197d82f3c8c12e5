#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A node of a Jorvane gate. The first is 10000001, and each next one has the next id.
struct TJorvane_Attr : TRow<CONST_DATEBASEVO::RESOURCEID_Jorvane_Attr> {
    qint32 MajorType = 0; // the gate
    qint32 Sequence = 0;
    qint32 Consumption = 0; // what it costs to open
    QString Name, AddAttr;
    qint32 Background = 0;
    qint32 Label = 0; // the page that shows it, from 1
    void Fields(FieldVisitor& v) override;

    QList<Value> AddAttrArr; // pairs of attribute and value
    void Derive() override;
};

// A Jorvane gate.
struct TJorvane_Mission : TRow<CONST_DATEBASEVO::RESOURCEID_Jorvane_Mission> {
    qint32 MajorType = 0;
    QString Name;
    qint32 Level = 0; // that the main hero needs
    QString AddAttr, HeroTalent;
    void Fields(FieldVisitor& v) override;

    QList<Value> AddAttrArr;          // pairs of attribute and value
    QList<QList<qint32>> HeroTalents; // pairs of profession and talent
    // What this gate gives to a main hero of that profession; -1 for nothing.
    qint32 MainHeroTalent(qint32 profession) const;
    void Derive() override;
};

// A box of the Jorvane training.
struct TJorvane_Obtain : TRow<CONST_DATEBASEVO::RESOURCEID_Jorvane_Obtain> {
    qint32 Quality = 0, Type = 0, RewardType = 0;
    QString BaseAward, Name;
    void Fields(FieldVisitor& v) override;

    QList<Value> BaseAwardObjectArr;
    QList<TFixedAward> BaseAwards;
    void Derive() override;
};
