/*
 * Binds the cells of a title row and parses two of them in Derive: Time into unsigned numbers and
 * AddValue into bonuses. Fields has to fill both texts first.
 */
#include "Logics/DatebaseVO/VO/TitleRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TTitleConfig::Fields(FieldVisitor& v) {
    v("Title", Title)("TitleDesc", TitleDesc)("TitleType", TitleType)("VipLv", VipLv)("UsrLv", UsrLv)("Time", Time);
    v("Type", Type)("ImageId", ImageId)("AddValue", AddValue)("IsHide", IsHide);
}

void TTitleConfig::Derive() {
    LastTime = Cells::ListOrEmpty<quint32>(Time);
    AddValues = Cells::List<TAddValue>(AddValue);
}

void FeatureTitleRows(TFeatures& features) { AddRows<TTitleConfig>(features); }
