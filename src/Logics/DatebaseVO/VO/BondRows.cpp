/*
 * Pairs column names with members for two tables about hero bonds and adds both row types to the
 * features; neither derives anything, so text cells stay raw.
 */
#include "Logics/DatebaseVO/VO/BondRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TFetters::Fields(FieldVisitor& v) {
    // The names are plain text: renaming a member leaves the column it is matched with unchanged,
    // while a misspelt name still compiles.
    v("TeamId", TeamId)("FriendLevel", FriendLevel)("Combination", Combination)("Name", Name);
    v("Formation", Formation)("AddAttr", AddAttr)("AddAttrPercent", AddAttrPercent)("Description", Description);
    v("NeedExp", NeedExp)("ExpAll", ExpAll)("ExpTotal", ExpTotal)("IsMystical", IsMystical);
    v("LevelLimit", LevelLimit);
}

void TFettersTeam::Fields(FieldVisitor& v) {
    v("TeamId", TeamId)("TeamName", TeamName)("FormationOne", FormationOne)("TeamOne", TeamOne);
    v("DescriptionOne", DescriptionOne)("FormationDouble", FormationDouble)("TeamDouble", TeamDouble);
    v("DescriptionDouble", DescriptionDouble)("FormationTriple", FormationTriple)("TeamTriple", TeamTriple);
    v("DescriptionTriple", DescriptionTriple)("FormationUltra", FormationUltra)("TeamUltra", TeamUltra);
    v("DescriptionUltra", DescriptionUltra)("FormationPenta", FormationPenta)("TeamPenta", TeamPenta);
    v("DescriptionPenta", DescriptionPenta);
}

void FeatureBondRows(TFeatures& features) { AddRows<TFetters, TFettersTeam>(features); }
