/*
 * Binds the columns of four pet tables to members and parses the text cells that hold more than
 * one value. Fields pairs each column name with its member, and Derive then reads the filled
 * members, so it has to run after Fields. FeaturePetRows hands the row types to the feature set.
 */
#include "Logics/DatebaseVO/VO/PetRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TBasePet::Fields(FieldVisitor& v) {
    v("NextId", NextId)("ReviceCount", ReviceCount)("Star", Star)("CanRevive", CanRevive)("LevelLimit", LevelLimit);
    v("NormalExp", NormalExp)("GoldExp", GoldExp)("NeedExp", NeedExp)("Power", Power)("Agile", Agile);
    v("Intelligence", Intelligence)("Life", Life)("Images", Images)("Name", Name)("AddRate", AddRate);
    v("NeedTransLv", NeedTransLv)("Item", Item)("Special", Special);
}

// Images is read as plain numbers, while Item and Special stay lists of untyped values for their
// users to interpret.
void TBasePet::Derive() {
    ImagesVect = Cells::List<quint32>(Images, u"images");
    ItemArr = Cells::List(Item);
    SpecialArr = Cells::List(Special);
}

void TPetImage::Fields(FieldVisitor& v) {
    v("Name", Name)("Desc", Desc)("Level", Level)("LockDesc", LockDesc)("HeadPic", HeadPic);
}

void TPetMonster::Fields(FieldVisitor& v) { v("Name", Name)("LevelLimit", LevelLimit)("EffectName", EffectName); }

void TPetMonsterExp::Fields(FieldVisitor& v) {
    v("MonsterId", MonsterId)("MonsterLevel", MonsterLevel)("NeedExp", NeedExp)("GotExp", GotExp);
    v("AddValue", AddValue);
}

void TPetMonsterExp::Derive() {
    const Value bonus = Cells::Json(AddValue);
    if (bonus.Is() != Value::Record) throw Failure(u"Not a record"_s);
    // AddType is optional: when the key holds anything but a whole number, the member keeps its
    // initial 0.
    if (bonus[u"addType"].Is() == Value::Whole) AddType = bonus[u"addType"].ToUIntOrZero();
    AddValues = bonus[u"addValue"].ToUInt();
}

void FeaturePetRows(TFeatures& features) { AddRows<TBasePet, TPetImage, TPetMonster, TPetMonsterExp>(features); }
