/*
 * Turns a reward's type and code into the id of the item that shows it, by two separate routes: a
 * search through the header's parallel tables, or fixed rules that consult no table.
 */
#include "Resources/Constants/CONST_COMMON.h"

namespace CONST_COMMON {
quint32 RewardIDToTemplateID(quint32 type, quint32 code) {
    for (int i = 0; i < REWARDID_DATA.Count(); ++i)
        if (REWARDID_TOMAINCODE[i] == type && REWARDID_TOSUBCODE[i] == code) return REWARDID_DATA[i];
    return 0;
}

// All types but 4, whose code only the table knows.
quint32 GetFixedItemID(qint32 type, qint32 code) {
    constexpr FixedList currencies{14100022u, 14100023u, 14100024u};
    constexpr quint32 experience = 14100025, jorvane = 14111273;
    switch (type) {
    case 0:
        // Codes outside 0 to 2 fall back to the experience item.
        return code >= 0 && code < currencies.Count() ? currencies[code] : experience;
    case 2:
        return experience;
    case 3:
        return 14100028;
    case 4:
        return 0;
    case 5:
        return 14100026;
    case 6:
        return 14100027;
    case 7:
        // Codes 3 to 6 map to consecutive ids: code 5 gives 14100061 + 5 - 3 = 14100063.
        return code >= 3 && code <= 6 ? 14100061 + code - 3 : code;
    case 13:
        if (code == 8) return 14101021;
        return code >= 9 && code <= 15 ? 14111283 + code - 9 : jorvane;
    case 21:
        return jorvane;
    case 23:
        return 14107166;
    case 25:
        return 14111276;
    default:
        return code;
    }
}
} // namespace CONST_COMMON
