/*
 * Binds the three whole-number cells of a music row and registers its type.
 */
#include "Logics/DatebaseVO/VO/SoundRows.h"

#include "Logics/DatebaseVO/TRowClasses.h"

void TMusicConfig::Fields(FieldVisitor& v) { v("Fighting", Fighting)("Background", Background)("Istab", Istab); }

void FeatureSoundRows(TFeatures& features) { AddRows<TMusicConfig>(features); }
