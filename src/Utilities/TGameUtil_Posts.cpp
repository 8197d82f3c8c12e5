/*
 * Turns a pattern and its data into markup for a post. The pattern is cut at each dollar sign; a
 * piece that is a key in the data becomes a link, another piece plain text. One TLink lives
 * through the whole loop, so links depend on the order of the pieces.
 */
#include "Utilities/TGameUtil.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Platform/Display/Markup.h"
#include "Resources/Constants/CONST_POST.h"
#include "Resources/Strings/STRING_Mentorship.h"

using namespace CONST_POST;

namespace {
// A piece that doesn't set one of these takes it over from the piece before.
struct TLink {
    QString Color, Name;
    quint32 Identifier0 = 0, Identifier1 = 0;

    void Take(const QString& key, const Value& record) {
        const auto& known = CLASSNAMECOMBAT_VEC;
        // The part before the first underscore is looked up in one list, and the kind is read at
        // the same index of the other. An unknown key gives the index just past the first list, so
        // CLASSNAME_VEC has to hold an entry there.
        const TClassName kind =
            CLASSNAME_VEC[std::find(known.begin(), known.end(), key.section(u'_', 0, 0)) - known.begin()];
        if (kind == TNone) return;
        // A colour of 0 counts as not set.
        if (const quint32 color = record[0].ToUInt()) Color = QString::number(color, 16);
        Name = Markup::Escaped(record[1].ToText());
        if (kind == TReward) Name += u'*' + record[2].ToText();
        if (CLASSNAME_UNDERLINE_VEC.Contains(kind)) Identifier0 = record[2].ToUInt();
        if (kind == TPlayerQualityUnderline || kind == TPlayerCountryUnderline) Identifier1 = record[3].ToUInt();
    }
};
} // namespace

QString TGameUtil::MakeHtmlTextStr(const Value& data, quint32 color, const QString& pattern, const QString& event) {
    if (data.IsNone()) return {};
    const QString plain = QString::number(color, 16);
    QString markup;
    TLink link{plain};
    for (const QString& piece : pattern.split(u'$', Qt::SkipEmptyParts)) {
        if (data.Has(piece)) {
            link.Take(piece, data[piece]);
            markup += TUtilityString::Format(STRING_Mentorship::FORMAT_MentorshipPost, link.Color, event,
                                             link.Identifier0, link.Identifier1, link.Name);
        } else {
            // After plain text a link without a colour starts from the plain one again, while the
            // identifiers carry on.
            link.Color = plain;
            markup += TUtilityString::Format(STRING_Mentorship::FORMAT_CommonText, plain, piece);
        }
    }
    return markup;
}
