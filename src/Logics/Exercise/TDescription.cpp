/*
 * Turns a text that is only a number into the description of that row, and leaves other texts
 * alone. Assignment, GetStrByID and Resolve share the same test and lookup, and differ in what
 * they fall back on when the row is missing.
 */
#include "Logics/Exercise/TDescription.h"

#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Platform/Numbers.h"

namespace {
qint32 RowOf(const QString& text) { return Numbers::ToInt(Numbers::LeadingNumber(text)); }
// The number must be above 0 as well, because IsRealNumber also accepts an empty text or lone
// points.
bool NamesRow(const QString& text) { return TDescription::IsRealNumber(text) && RowOf(text) > 0; }

QString TextOfRow(const QString& text, const QString& otherwise) {
    const auto row = FindRow<TActivityDesc>(quint32(RowOf(text)));
    return row ? QString(row->Desc).replace(u"&lt;"_s, u"<"_s).replace(u"&gt;"_s, u">"_s) : otherwise;
}
} // namespace

bool TDescription::IsRealNumber(const QString& text) {
    return std::ranges::all_of(text, [](QChar unit) { return (unit >= u'0' && unit <= u'9') || unit == u'.'; });
}

TDescription& TDescription::operator=(const QString& text) {
    // The old text is the fallback, so a missing row changes nothing.
    FText = NamesRow(text) ? TextOfRow(text, FText) : text;
    return *this;
}

QString TDescription::GetStrByID(const QString& text) {
    return NamesRow(text) ? TextOfRow(text, {}) : u"ID = "_s + QString::number(RowOf(text));
}

void TDescription::Resolve(const QStringList& texts, QStringList& resolved) {
    // Grows the list but doesn't shrink it, which keeps the further places.
    if (resolved.size() < texts.size()) resolved.resize(texts.size());
    for (qsizetype i = 0; i < texts.size(); ++i)
        resolved[i] = NamesRow(texts[i]) ? TextOfRow(texts[i], texts[i]) : texts[i];
}
