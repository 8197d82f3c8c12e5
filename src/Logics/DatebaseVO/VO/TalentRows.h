#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// The talent of a hero or an enemy.
struct THeroTalent : TRow<CONST_DATEBASEVO::RESOURCEID_HeroTalent> {
    QString TalentName, TalentDesc;
    // `{"talentEffect":[{"tType":203,"tValue":30001}]}`. Type 203 names the TSkillConfig with the talent's aura.
    QString TalentEffect;
    QString AwakeEffect1, AwakeEffect2, AwakeEffect3; // "[]": the talent can't awaken
    QString AwakeDesc;
    void Fields(FieldVisitor& v) override;

    Value TalentEffectObject; // none for an empty cell, like the others
    Value AwakeEffectObject1, AwakeEffectObject2, AwakeEffectObject3;
    void Derive() override;
};

// A talent that refreshing can bring.
struct TRefreshTalent : TRow<CONST_DATEBASEVO::RESOURCEID_RefreshTalent> {
    qint32 OrigionId = 0, Talent = 0;
    QString ActivateId;
    QString Name, Assess;
    void Fields(FieldVisitor& v) override;

    QList<Value> ActivateObj;
    void Derive() override;
};

// A level of the ninja talent.
struct TRefreshTalentConfig : TRow<CONST_DATEBASEVO::RESOURCEID_RefreshTalentConfig> {
    qint32 Class = 0, Classlevel = 0;
    qint32 NeedExp = 0, AllExp = 0; // to the next level, and where this one starts
    QString Porperty, Porpertyrate; // `[[101,500]]`: attributes, and what is added to each, or by how many percent
    void Fields(FieldVisitor& v) override;

    QList<Value> Porperties, Porpertyrates;
    void Derive() override;
    Ptr<TRefreshTalentConfig> NextRefreshTalentConfig() const { return NextRow(*this); }
};

// A talent of the transmigration.
struct TTransmigrationTalent : TRow<CONST_DATEBASEVO::RESOURCEID_TransmigrationTalent> {
    QString Name, Desc;
    qint32 MaxLevel = 0, CurLevel = 0;
    void Fields(FieldVisitor& v) override;
};
