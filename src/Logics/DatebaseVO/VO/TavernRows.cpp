/*
 * Binds the cells of the tavern and hero-drawing tables and parses their JSON cells. Derive
 * methods read text that Fields has stored, so Fields comes first. The parsed form depends on the
 * cell: one typed record, a list, or a Value left open for cells of varying shape.
 */
#include "Logics/DatebaseVO/VO/TavernRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TTavernWarrior::Fields(FieldVisitor& v) {
    v("Grade", Grade)("AwardId", AwardId)("ReturnType", ReturnType)("ReturnValue", ReturnValue);
    v("RecruitSoul", RecruitSoul)("RecruitName", RecruitName)("WinDialogue", WinDialogue);
    v("LoseDialogue", LoseDialogue)("Awardsoul", Awardsoul);
}

// The cell holds a single record, not a list, so one kind of soul and one amount come out.
void TTavernWarrior::Derive() { Awardsouls = Cells::To<TTavernWarriorAwardSoul>(Cells::Json(Awardsoul)); }

void TTavernGrade::Fields(FieldVisitor& v) {
    v("Level", Level)("Page", Page)("WineLv", WineLv)("PayConfigs", PayConfigs)("Vips", Vips)("Preview", Preview);
    v("Tips", Tips)("IsTavern", IsTavern)("IsViolent", IsViolent);
}

void TTavernGrade::Derive() {
    // The levels are the list under "wineLv"; the two cells below are kept whole, without taking
    // out a key.
    WineLvs = Cells::List<qint32>(WineLv, u"wineLv");
    PayConfigsVect = Cells::Json(PayConfigs);
    VipsVect = Cells::Json(Vips);
}

void TTavernPayConfig::Fields(FieldVisitor& v) { v("Key", Key)("Types", Types)("Value", Value)("Desc", Desc); }

// One record despite the plural name: only its "type" is read.
void TTavernPayConfig::Derive() { TypesVect = Cells::To<TTavernPayConfigTypes>(Cells::Json(Types)); }

void TExchangeExpCard::Fields(FieldVisitor& v) { v("Grade", Grade)("Item", Item)("Quality", Quality)("Value", Value); }

void TDrawNinja::Fields(FieldVisitor& v) {
    v("Ninjaid", Ninjaid)("Type", Type)("Star1", Star1)("Star2", Star2)("Star3", Star3)("Star4", Star4);
    v("Star5", Star5)("Assess", Assess)("Name", Name);
}

// The digit is the number of stars in both names, so Star3 must go to StarVec3; a mix-up would
// still compile, as the types are all the same.
void TDrawNinja::Derive() {
    StarVec1 = Cells::List(Star1);
    StarVec2 = Cells::List(Star2);
    StarVec3 = Cells::List(Star3);
    StarVec4 = Cells::List(Star4);
    StarVec5 = Cells::List(Star5);
}

void TDrawNinjaConfig::Fields(FieldVisitor& v) {
    v("ActivationNum", ActivationNum)("AddAttribute", AddAttribute)("Topupgifts", Topupgifts)("Gifts", Gifts);
}

void TDrawNinjaConfig::Derive() {
    AddAttributeVector = Cells::List(AddAttribute);
    TopupgiftArr = Cells::List(Topupgifts);
    GiftArr = Cells::List(Gifts);
}

void TDrawNinjaArchive::Fields(FieldVisitor& v) { v("Name", Name)("AddAttribute", AddAttribute)("Assess", Assess); }

// Parsed as a whole and then taken as a list, so an empty cell, which parses to none, gives an
// empty list.
void TDrawNinjaArchive::Derive() { AddAttributeVector = Cells::Json(AddAttribute).AsList(); }

void FeatureTavernRows(TFeatures& features) {
    AddRows<TTavernWarrior, TTavernGrade, TTavernPayConfig, TExchangeExpCard, TDrawNinja, TDrawNinjaConfig,
            TDrawNinjaArchive>(features);
}
