#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Bonuses.h"

// The looks of a hero, an enemy or an NPC, by its role id.
struct TRoleModel : TRow<CONST_DATEBASEVO::RESOURCEID_RoleModel> {
    quint32 Model = 0;     // the texture of the moving figure
    quint32 RoleStyle = 0; // the large portrait
    quint32 RoleHead = 0;  // the small picture
    void Fields(FieldVisitor& v) override;
};

// A military rank of the main character.
struct TMilitary : TRow<CONST_DATEBASEVO::RESOURCEID_Military> {
    QString Name, PrefixBefor, PrefixEnd;  // the rank, and what stands round a name of this rank
    qint32 NeedCredit = 0, CostCredit = 0; // prestige that it takes to rise to it, and that it costs a day
    QString Salary;
    qint32 MaxHeroNum = 0, FightHeroNum = 0; // heroes in the team and in the formation
    QString AddOther;
    void Fields(FieldVisitor& v) override;

    qint32 RewardSiliverCoin = 0, RewardSpirit = 0; // the salary
    QList<TAddOther> AddOtherArray;
    void Derive() override;
};
