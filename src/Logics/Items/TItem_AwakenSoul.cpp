/*
 * Builds the text of the awaken soul reward from name and count; the last match in the list wins.
 */
#include "Logics/Items/TItem.h"
#include "Resources/Strings/STRING_COMMON.h"

QString TItems::AwakenSoul() const {
    constexpr qint32 TYPE_AwakenSoul = 25;
    QString text;
    for (const TItem* item : *this)
        if (item->Type == TYPE_AwakenSoul)
            text = STRING_COMMON::GetItemNameByType(item->Type, item->ID) + u"+%1"_s.arg(item->Count);
    return text;
}
