/*
 * Turns an item's type and code into the name shown to the player. The type decides which table
 * the code is looked up in, and an unknown type or a missing row ends in an empty string.
 */
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/TitleRows.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_SOULFORMATION.h"

namespace {
QString NameOfArticle(quint32 identifier) {
    const auto article = FindRow<TArticle>(identifier);
    return article ? article->Name : u""_s;
}
QString NameOfTitle(quint32 identifier) {
    const auto title = FindRow<TTitleConfig>(identifier);
    return title ? title->Title : u""_s;
}
} // namespace

QString STRING_COMMON::GetItemNameByType(qint32 type, qint32 code) {
    // A fixed name wins over the tables; an empty one falls through to the switch.
    if (const QString fixed = GetFixedItemName(type, code); !fixed.isEmpty()) return fixed;
    switch (type) {
    case 1:
        return NameOfArticle(quint32(code));
    case 12:
        return NameOfTitle(quint32(code));
    // These four types share one article's name, so the code is ignored.
    case 17:
    case 21:
    case 24:
    case 25:
        return NameOfArticle(14111276);
    default:
        return u""_s;
    }
}

QString STRING_SOULFORMATION::Wings_GeneralItemName() {
    const auto item = FindRow<TConfigValue>(1);
    return item ? STRING_COMMON::GetItemNameByType(1, item->Value.ToIntOrZero()) : u""_s;
}
