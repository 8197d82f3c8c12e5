/*
 * Binds the columns of the privilege level and privilege tables to row members and registers both
 * row types. Only the privilege row has a Derive, which needs Type to be filled.
 */
#include "Logics/DatebaseVO/VO/NightPowerRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TNightPowerConfig::Fields(FieldVisitor& v) {
    v("Level", Level)("Resource", Resource)("Exp", Exp)("AllExp", AllExp)("Deduction", Deduction);
    v("DailyReward", DailyReward)("DesLevelup", DesLevelup)("DesPrivilege", DesPrivilege)("DesReward", DesReward);
}

void TNightPowerPrivilege::Fields(FieldVisitor& v) {
    v("Name", Name)("Description", Description)("Price", Price)("Needlevel", Needlevel)("Icon", Icon);
    v("IsHold", IsHold)("QuickLinks", QuickLinks)("Type", Type)("AddAttr", AddAttr)("DescPrivilege", DescPrivilege);
}

// Only Type is parsed; AddAttr stays JSON text although it holds a list as well.
void TNightPowerPrivilege::Derive() { TypeValueArr = Cells::List(Type); }

void FeatureNightPowerRows(TFeatures& features) { AddRows<TNightPowerConfig, TNightPowerPrivilege>(features); }
