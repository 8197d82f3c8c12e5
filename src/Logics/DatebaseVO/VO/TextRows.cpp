#include "Logics/DatebaseVO/VO/TextRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TSystemLanguage::Fields(FieldVisitor& v) { v("IdKey", IdKey)("Desc", Desc); }

void TMaskword::Fields(FieldVisitor& v) { v("Name", Name); }

void TConfigValue::Fields(FieldVisitor& v) {
    v("IsClient", IsClient);
    if (IsClient) v("ValueType", ValueType)("Value", ValueText);
}

void TConfigValue::Derive() {
    if (ValueType == u"int") Value = Numbers::ToUInt(Numbers::LeadingWhole(ValueText));
    else if (ValueType == u"float") Value = Numbers::FromText(ValueText);
    else if (ValueType == u"String") Value = Cells::Json(ValueText);
}

void FeatureTextRows(TFeatures& features) { AddRows<TSystemLanguage, TMaskword, TConfigValue>(features); }
