#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// An enemy of battles. Identifiers lie between 12101000 and 18000000.
struct TEnemy : TRow<CONST_DATEBASEVO::RESOURCEID_Enemy> {
    QString Name;
    qint32 Type = 0, Profession = 0, Quality = 0, Level = 0, Sex = 0;
    qint32 Hp = 0, Speed = 0, Anger = 0, State = 0;
    qint32 Normal = 0, Skill = 0; // a TSkillConfig each
    QString Effects;              // `{"<Normal>":{…},"<Skill>":{…}}`: how they look in battle
    qint32 TalentId = 0;          // a THeroTalent
    bool IsBoss = false;
    quint32 Soundid = 0, Skillsound = 0;
    void Fields(FieldVisitor& v) override;
};

// Enemies that fight together.
struct TEnemyArmy : TRow<CONST_DATEBASEVO::RESOURCEID_EnemyArmy> {
    QString Name;
    QString Front, Middle, Back; // `{"front":[12101001]}`, `{"middle":[]}`, `{"back":[]}`; or empty
    QString Text;                // what they say on the map
    quint32 IsLeader = 0;        // the TEnemy that leads them
    void Fields(FieldVisitor& v) override;

    QList<quint32> EnemyIdVect;  // each of them once
    QList<quint32> EnemyPosVect; // where they stand: in front from 1, in the middle from 6, behind from 11
    void Derive() override;
};
