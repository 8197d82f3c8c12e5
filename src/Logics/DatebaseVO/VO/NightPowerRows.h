#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A level of the privileges.
struct TNightPowerConfig : TRow<CONST_DATEBASEVO::RESOURCEID_NightPowerConfig> {
    qint32 Level = 0, Resource = 0;
    qint32 Exp = 0, AllExp = 0; // of this level, and up to it
    qint32 Deduction = 0, DailyReward = 0;
    QString DesLevelup, DesPrivilege, DesReward;
    void Fields(FieldVisitor& v) override;
};

// A privilege that one has from a level on.
struct TNightPowerPrivilege : TRow<CONST_DATEBASEVO::RESOURCEID_NightPowerPrivilege> {
    QString Name, Description;
    qint32 Price = 0, Needlevel = 0, Icon = 0, IsHold = 0, QuickLinks = 0;
    QString Type;
    QString AddAttr; // `[[16,120],[17,80]]`: attributes and values
    QString DescPrivilege;
    void Fields(FieldVisitor& v) override;

    QList<Value> TypeValueArr; // its kind and value
    void Derive() override;
};
