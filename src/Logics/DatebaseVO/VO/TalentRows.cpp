/*
 * Binds the cells of the talent tables and parses those that hold JSON. The raw text stays in its
 * field beside the parsed value, and Derive needs Fields to have filled that text first.
 */
#include "Logics/DatebaseVO/VO/TalentRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void THeroTalent::Fields(FieldVisitor& v) {
    v("TalentName", TalentName)("TalentDesc", TalentDesc)("TalentEffect", TalentEffect)("AwakeEffect1", AwakeEffect1);
    v("AwakeEffect2", AwakeEffect2)("AwakeEffect3", AwakeEffect3)("AwakeDesc", AwakeDesc);
}

void THeroTalent::Derive() {
    // These cells are parsed whole, with no key taken out, so a reader still has to look up
    // "talentEffect" in the result.
    TalentEffectObject = Cells::Json(TalentEffect);
    AwakeEffectObject1 = Cells::Json(AwakeEffect1);
    AwakeEffectObject2 = Cells::Json(AwakeEffect2);
    AwakeEffectObject3 = Cells::Json(AwakeEffect3);
}

void TRefreshTalent::Fields(FieldVisitor& v) {
    v("OrigionId", OrigionId)("Talent", Talent)("ActivateId", ActivateId)("Name", Name)("Assess", Assess);
}

void TRefreshTalent::Derive() { ActivateObj = Cells::List(ActivateId); }

void TRefreshTalentConfig::Fields(FieldVisitor& v) {
    v("Class", Class)("Classlevel", Classlevel)("NeedExp", NeedExp)("AllExp", AllExp)("Porperty", Porperty);
    v("Porpertyrate", Porpertyrate);
}

void TRefreshTalentConfig::Derive() {
    // The entries stay untyped because each is a list itself: `[[101,500]]` gives one entry, the
    // list of 101 and 500.
    Porperties = Cells::List(Porperty);
    Porpertyrates = Cells::List(Porpertyrate);
}

void TTransmigrationTalent::Fields(FieldVisitor& v) {
    v("Name", Name)("Desc", Desc)("MaxLevel", MaxLevel)("CurLevel", CurLevel);
}

void FeatureTalentRows(TFeatures& features) {
    AddRows<THeroTalent, TRefreshTalent, TRefreshTalentConfig, TTransmigrationTalent>(features);
}
