/*
 * Looks a system text up in the language table by its number; Pro_5 without a row falls back to
 * Pro_5_Otherwise.
 */
#include "Foundation/Utilities/TUtilityString.h"

#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"

QString TUtilityString::GetText(quint32 id) {
    using namespace CONST_SYSTEMLANGUAGE;
    auto row = FindRow<TSystemLanguage>(id);
    if (!row && id == Pro_5) row = FindRow<TSystemLanguage>(Pro_5_Otherwise);
    return row ? row->Desc : QString();
}
