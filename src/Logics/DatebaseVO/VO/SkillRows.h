#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A skill, normal attacks included.
struct TSkillConfig : TRow<CONST_DATEBASEVO::RESOURCEID_SkillConfig> {
    QString Name, Desc;
    quint32 Icon = 0;
    quint32 SortId = 0; // in lists
    QString DescReincarnation, Effects, Screening;
    qint32 Type = 0;    // TSkill::SKILL_TYPE_*
    qint32 SkillId = 0; // under which a hero or an enemy has its effect script
    QString Awakecost, Awakedesc, AwakedescRe;
    void Fields(FieldVisitor& v) override;

    Value EffectsObject;           // none when there are no effects; its "effects" are rows of TSkillAura
    QList<qint32> ScreeningVector; // as in TSkill
    Value AwakecostObject;         // a list; not empty for a skill that can be awakened
    void Derive() override;
};

// An animated effect. Its frames are the exported classes GTRes_Skill_7_0, GTRes_Skill_7_1, …
struct TSkillEffectConfig : TRow<CONST_DATEBASEVO::RESOURCEID_SkillEffectConfig> {
    quint32 Timing = 0; // above 1: it loops
    qint32 PivotX = 0, PivotY = 0;
    QString Durations;
    void Fields(FieldVisitor& v) override;

    QList<quint32> DurationVect; // of each frame, in milliseconds
    quint32 TotleDuration = 0;
    qint32 Frame() const { return qint32(DurationVect.size()); }
    void Derive() override;

    static constexpr qint32 FRAME_End = 999;
    qint32 FrameAt(quint32 milliseconds) const; // FRAME_End once it is over
};

// What a fighter with such a talent shows throughout the battle.
struct TSkillAura : TRow<CONST_DATEBASEVO::RESOURCEID_SkillAura> {
    quint32 ResourceId = 0; // the effect
    void Fields(FieldVisitor& v) override;
};

// A change to a skill of the main hero.
struct TSkillReform : TRow<CONST_DATEBASEVO::RESOURCEID_SkillReform> {
    QString Name;
    qint32 Conditions = 0;
    QString Consume, Description;
    qint32 Icon = 0, GetSkillId = 0, ReplaceSkillID = 0, FrameEffect = 0;
    qint32 Professor = 0;  // the profession that it is for
    qint32 Subtype = 0;    // 1 attack, 2 support, 3 guard
    qint32 TalentType = 0; // 1 to 3: the first skill of each kind, 4 to 6: the second
    qint32 Level = 0, NextLevelId = 0, NeedLevel = 0;
    qint32 Position = 0; // 1 to 7
    void Fields(FieldVisitor& v) override;

    QList<Value> ConsumeVector; // what it costs, each a list
    void Derive() override;
};

struct TWeaponSkillConfig : TRow<CONST_DATEBASEVO::RESOURCEID_WeaponSkillConfig> {
    QString Name, Desc;
    qint32 Icon = 0;
    void Fields(FieldVisitor& v) override;
};

// A buff in battle.
struct TBuffEffect : TRow<CONST_DATEBASEVO::RESOURCEID_BuffEffect> {
    qint32 BuffType = 0;
    QString Alter;
    qint32 Buffkey = 0, Weight = 0, Continued = 0;
    QString Name, Description;
    qint32 IconUrl = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> AlterVect;
    void Derive() override;
};

// A level of one of the pet's soul formations. The next level has the next number.
struct TSoulArray : TRow<CONST_DATEBASEVO::RESOURCEID_SoulArray> {
    QString name;
    qint32 level = 0;
    QString levelDescription;
    qint32 needExp = 0, type = 0;
    qint32 resource = 0;                 // the frame of its picture
    QString active;                      // `[[n, skill], …]`
    QString attackEffect, attackEffect1; // effect scripts; the second for a side led by PROFESSION_Intellect
    QString condition;                   // `[kind, a, b]`
    QString forwardAddition, middleAddition, backAddition; // bonuses for the front, middle and back row
    QString skillName;
    void Fields(FieldVisitor& v) override;

    // The player's progress, which whoever shows the row shares.
    qint32 CurExp = 0, Status = 0;

    QString SkillDescByIndex(qint32 index) const; // of a skill that it activates
    QString OpenCondition() const;                // as a text; empty for an unknown kind
};
