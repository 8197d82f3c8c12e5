/*
 * Looks up a row's text and replaces its three marks in turn, wherever they occur.
 */
#include "Resources/Strings/STRING_SOULFORMATION.h"

#include "Foundation/Utilities/TUtilityString.h"

QString STRING_SOULFORMATION::GetMarkedText(quint32 key) {
    QString text = TUtilityString::GetText(key);
    return text.replace(u"%L"_s, u"<"_s).replace(u"%R"_s, u">"_s).replace(u"%X"_s, u"/"_s);
}
