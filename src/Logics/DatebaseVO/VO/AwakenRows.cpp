/*
 * Lists the columns of the awakening tables and parses their synthesis and added-value cells into
 * lists of Values. This happens as each row is read, so a bad cell makes that row fail. The award
 * cells of the exploration table stay texts.
 */
#include "Logics/DatebaseVO/VO/AwakenRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TAwakenConfig::Fields(FieldVisitor& v) {
    v("Name", Name)("Description", Description)("Type", Type)("Quality", Quality)("Icon", Icon)("Order", Order);
    v("Decomposition", Decomposition)("StackNum", StackNum)("Name2", Name2);
}

void TAwakenSkillClassification::Fields(FieldVisitor& v) {
    v("Name", Name)("Synthesis", Synthesis)("Type", Type)("Quality", Quality);
}

// An empty cell means an empty list; any other cell must hold a JSON list.
void TAwakenSkillClassification::Derive() { HeChengNeedGodsArr = Cells::List(Synthesis); }

void TAwakenSkillConfig::Fields(FieldVisitor& v) {
    v("Name", Name)("Type", Type)("Quality", Quality)("SkillID", SkillID)("Synthesis", Synthesis);
    // A number between texts: in another place it would make the reading of all later columns go
    // wrong.
    v("SilverSynthesis", SilverSynthesis)("AddValue", AddValue)("Description", Description);
    v("NextSkillID", NextSkillID);
}

void TAwakenSkillConfig::Derive() {
    // When both cells are broken, the error tells of this one, as the next is not reached.
    SynthesisArr = Cells::List(Synthesis);
    AddValueArr = Cells::List(AddValue);
}

void TAwakenExploration::Fields(FieldVisitor& v) {
    v("Name", Name)("Type", Type)("SubType", SubType)("Round", Round)("CostType", CostType)("Cost", Cost);
    v("GeneralAward", GeneralAward)("SeniorAward", SeniorAward);
}

void FeatureAwakenRows(TFeatures& features) {
    AddRows<TAwakenConfig, TAwakenSkillClassification, TAwakenSkillConfig, TAwakenExploration>(features);
}
