/*
 * Binds the cells of texts, names, hints and tuning values. TConfigValue and TRandomName also
 * convert their text in Derive, after Fields has filled it.
 */
#include "Logics/DatebaseVO/VO/TextRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TSystemLanguage::Fields(FieldVisitor& v) { v("IdKey", IdKey)("Desc", Desc); }

void TErrorCode::Fields(FieldVisitor& v) { v("Desc", Desc)("Type", Type); }

void TMaskword::Fields(FieldVisitor& v) { v("Name", Name); }

void TConfigValue::Fields(FieldVisitor& v) {
    v("IsClient", IsClient);
    // IsClient has to be read before this test, since it decides whether the row has further
    // cells. The "Value" cell goes to ValueText because Value is the name of the converted result.
    if (IsClient) v("ValueType", ValueType)("Value", ValueText);
}

void TConfigValue::Derive() {
    // With "int", the text "-1" is stored as 4294967295. The type names are compared exactly,
    // capital S included, and a type that matches none of them leaves Value at 0.
    if (ValueType == u"int") Value = Numbers::ToUInt(Numbers::LeadingWhole(ValueText));
    else if (ValueType == u"float") Value = Numbers::FromText(ValueText);
    else if (ValueType == u"String") Value = Cells::Json(ValueText);
}

void TRandomName::Fields(FieldVisitor& v) {
    v("Urname", Urname)("MenName", MenName)("MenName2", MenName2)("FemaleName", FemaleName)("FemaleName2", FemaleName2);
}

void TRandomName::Derive() {
    // "A,B" gives two names; an empty cell gives one empty name, not an empty list.
    LastNames = Urname.split(u',');
    MaleNames = MenName.split(u',');
    MaleNames2 = MenName2.split(u',');
    FemaleNames = FemaleName.split(u',');
    FemaleNames2 = FemaleName2.split(u',');
}

void TAgentStr::Fields(FieldVisitor& v) { v("AgentName", AgentName)("Pic", Pic); }

void TPopTips::Fields(FieldVisitor& v) {
    v("Image", Image)("Title", Title)("Tips", Tips)("Panel", Panel)("OpenButton", OpenButton);
    v("DownLevel", DownLevel)("UpLevel", UpLevel);
}

void FeatureTextRows(TFeatures& features) {
    AddRows<TSystemLanguage, TErrorCode, TMaskword, TConfigValue, TRandomName, TAgentStr, TPopTips>(features);
}
