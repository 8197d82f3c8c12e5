#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// An item of the awakening bag.
struct TAwakenConfig : TRow<CONST_DATEBASEVO::RESOURCEID_AwakenConfig> {
    QString Name, Description;
    qint32 Type = 0; // 1 and 2 are materials, 3 and 4 skills
    qint32 Quality = 0, Icon = 0;
    qint32 Order = 0; // in the bag
    qint32 Decomposition = 0;
    qint32 StackNum = 0; // the most in one cell
    QString Name2;
    void Fields(FieldVisitor& v) override;
};

// A class of awakening skills.
struct TAwakenSkillClassification : TRow<CONST_DATEBASEVO::RESOURCEID_AwakenSkillClassification> {
    QString Name, Synthesis;
    qint32 Type = 0, Quality = 0;
    void Fields(FieldVisitor& v) override;

    QList<Value> HeChengNeedGodsArr; // what a synthesis takes
    void Derive() override;
};

// A level of an awakening skill.
struct TAwakenSkillConfig : TRow<CONST_DATEBASEVO::RESOURCEID_AwakenSkillConfig> {
    QString Name;
    qint32 Type = 0, Quality = 0, SkillID = 0;
    QString Synthesis;
    qint32 SilverSynthesis = 0;
    QString AddValue, Description;
    qint32 NextSkillID = 0; // the row of the next level, 0 after the last
    void Fields(FieldVisitor& v) override;

    QList<Value> SynthesisArr, AddValueArr; // what a synthesis takes, what the skill adds
    void Derive() override;
};

// A search for awakening items.
struct TAwakenExploration : TRow<CONST_DATEBASEVO::RESOURCEID_AwakenExploration> {
    // The last two only tell how many are left.
    enum TSubType : qint32 { SUBTYPE_Single = 1, SUBTYPE_Batch, SUBTYPE_Free, SUBTYPE_Ticket };
    QString Name;
    qint32 Type = 0; // its tier, 1 to 3
    qint32 SubType = 0;
    qint32 Round = 0;    // which one of the day, from 1
    qint32 CostType = 0; // 2 is asked for first
    qint32 Cost = 0;
    QString GeneralAward, SeniorAward;
    void Fields(FieldVisitor& v) override;
};
