/*
 * Turns the condition cell, a list of a kind and its values, into a text for display. The kind
 * picks the pattern, and the values or names looked up by them fill it.
 */
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_SOULFORMATION.h"

QString TSoulArray::OpenCondition() const {
    using namespace STRING_SOULFORMATION;
    const Value kindAndValues = Cells::Json(condition);
    const Value &a = kindAndValues[1], &b = kindAndValues[2];
    const auto text = [](quint32 pattern, const auto&... values) {
        return TUtilityString::Format(GetMarkedText(pattern), values...);
    };
    switch (kindAndValues[0].ToIntOrZero()) {
    case 1:
        return text(STRING_0010, STRING_COMMON::GetLevelStrByLevelLineFeed(a.ToUInt()));
    case 2:
        // The one kind that needs both values: [2,5,10] puts the name of item 5 and then 10 into
        // the pattern.
        return text(STRING_0011, STRING_COMMON::GetItemNameByType(1, a.ToInt()), b);
    case 3:
        return text(STRING_0012, FindRow<TSevenHeroArmy>(a.ToUInt())->Name);
    case 4:
        return text(STRING_0013, a);
    case 5:
        return text(STRING_0014, a);
    // A kind outside 1 to 5, such as 0, gives an empty text.
    default:
        return {};
    }
}
