/*
 * Compares today's silver practices with the configured number; reaching it gives false.
 */
#include "Logics/Magic/TMagicData.h"

#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"

bool TMagicData::CheckStatus() const { return SilverPracticeCount < Configured(CONST_CONFIGVALUE::Mew_Silver_number); }
