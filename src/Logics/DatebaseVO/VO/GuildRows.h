#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A level of the guild. Its number is OrgLevel, not the row's id.
struct TOrganizationBase : TRow<CONST_DATEBASEVO::RESOURCEID_OrganizationBase> {
    quint32 OrgLevel = 0, OrgMaxNumber = 0; // the members that it can have
    quint32 GetMoreSiv = 0, GetMoreExp = 0;
    quint32 CampUpgradeMoney = 0;
    quint32 BrindelbattleUpgradeMoney = 0, BrindelbattleUpgradeAddition = 0; // guild war: the next level's cost, bonus
    quint32 BrindelguardUpgradeMoney = 0, BrindelguardUpgradeAddition = 0;   // city defence
    quint32 OrgMinSumBossNumber = 0;
    void Fields(FieldVisitor& v) override;
};

// The bonuses that a guild of that level gives on attributes, and what they cost.
struct TOrganizationAddition : TRow<CONST_DATEBASEVO::RESOURCEID_OrganizationAddition> {
    quint32 OrgLevel = 0;
    quint32 AtkAddition = 0, AtkConsume = 0;
    quint32 PhysDefAddition = 0, PhysDefConsume = 0;
    quint32 MagDefAddition = 0, MagDefConsume = 0;
    quint32 LifeAddition = 0, LifeConsume = 0;
    quint32 SpeedAddition = 0, SpeedConsume = 0;
    void Fields(FieldVisitor& v) override;
};

// How much silver a player of that level can give to the guild.
struct TOrganizationDevotion : TRow<CONST_DATEBASEVO::RESOURCEID_OrganizationDevotion> {
    quint32 PlayerLevel = 0, DevotionSivMax = 0;
    void Fields(FieldVisitor& v) override;
};

// A fruit of the guild's tree.
struct TKamiTree : TRow<CONST_DATEBASEVO::RESOURCEID_KamiTree> {
    QString Name;
    quint32 Level = 0, Kind = 0;
    void Fields(FieldVisitor& v) override;
};
