/*
 * Helps with texts in two ways: it moves them in and out of byte buffers, and it formats, trims,
 * cleans and compares them. The UTF pair leaves the layout to Wire, while the other buffer methods
 * handle a count themselves and pass the 16-bit units through ReadUnits and WriteUnits. Reading
 * moves the buffer's cursor, so calls must follow the order of the data.
 */
#include "Foundation/Utilities/TUtilityString.h"

#include "Platform/Fields.h"

namespace {
bool IsDigit(QChar unit) { return unit >= u'0' && unit <= u'9'; }
// Control characters such as tabs and line ends count as blank, but a no-break space doesn't.
bool IsBlank(QChar unit) { return unit <= u' '; }

// The count says how many units matter, the width how many the field fills. Count 3 and width 8
// take 16 bytes and keep 3 units, so the cursor ends behind the padding.
QString ReadUnits(ByteBuffer& from, qsizetype count, qsizetype width) {
    const qsizetype all = std::max(count, width);
    // Checked before the text is made, so a count that goes beyond the data throws before any unit
    // is read.
    if (all > from.BytesAvailable() / 2) throw EndOfData();
    QString text(all, Qt::Uninitialized);
    for (QChar& unit : text) unit = QChar(from.Read<quint16>());
    // Line ends are joined after the cut, so the text may be shorter than the count.
    return text.left(count).replace(u"\r\n"_s, u"\n"_s);
}

void WriteUnits(ByteBuffer& to, QStringView text) {
    for (const QChar unit : text) to.Write<quint16>(unit.unicode());
}
} // namespace

// Numbers start at 0: "%1 of %0" with "a" and "b" gives "b of a". Inserted texts aren't searched
// for further places.
QString TUtilityString::FormatWith(const QString& pattern, const Value::Items& args) {
    QString text;
    for (qsizetype i = 0; i < pattern.size();) {
        qsizetype end = i + 1;
        // Held at the number of arguments after each digit, so a long run of digits can't overflow
        // and ends up as "null".
        qsizetype index = 0;
        if (pattern[i] == u'%')
            for (; end < pattern.size() && IsDigit(pattern[end]); ++end)
                index = std::min<qsizetype>(index * 10 + pattern[end].digitValue(), args.size());
        // No digit was read, so this is a plain unit or a percent sign on its own, and it stays.
        if (end == i + 1) text += pattern[i];
        else if (index >= args.size() || args[index].IsNone()) text += u"null";
        else text += args[index].ToText();
        i = end;
    }
    return text;
}

QString TUtilityString::FetchUTF(ByteBuffer& from) {
    QString text;
    Wire<QString>::Read(from, text);
    return text;
}

void TUtilityString::FlushUTF(ByteBuffer& to, const QString& text) { Wire<QString>::Write(to, text); }

QString TUtilityString::Fetch(ByteBuffer& from) { return ReadUnits(from, from.Read<quint16>(), 0); }

void TUtilityString::Flush(ByteBuffer& to, const QString& text) {
    to.Write<quint32>(quint32(text.size()));
    WriteUnits(to, text);
}

QString TUtilityString::FetchFixed(ByteBuffer& from, qint32 width) {
    return ReadUnits(from, from.Read<quint16>(), width);
}

void TUtilityString::FlushFixed(ByteBuffer& to, const QString& text, qint32 width) {
    const QString cut = text.left(width);
    // The count is that of the text without its padding: "abc" at width 5 writes 3 and then five
    // units, 12 bytes in all. FetchFixed needs the same width to end at the same place.
    to.Write<quint16>(quint16(cut.size()));
    WriteUnits(to, cut.leftJustified(width, QChar(u'\0')));
}

bool TUtilityString::StringsAreEquals(const QString& a, const QString& b, bool caseSensitive) {
    return caseSensitive ? a == b : a.toUpper() == b.toUpper();
}

QString TUtilityString::LTrim(const QString& text) {
    const auto first = std::find_if_not(text.begin(), text.end(), IsBlank);
    return text.mid(first - text.begin());
}

QString TUtilityString::RTrim(const QString& text) {
    const auto last = std::find_if_not(text.rbegin(), text.rend(), IsBlank);
    // The distance from the last unit that isn't blank to the front is the length to keep; a text
    // of blanks gives 0.
    return text.left(text.rend() - last);
}

QString TUtilityString::Replace(const QString& text, const QString& search, const QString& replacement) {
    // Qt finds an empty search text at every place and would put the replacement between all
    // units.
    return search.isEmpty() ? text : QString(text).replace(search, replacement);
}

QString TUtilityString::HtmlTextConvertText(const QString& markup) {
    QString text;
    // Each piece after the first starts inside a tag, so only what follows its last > is kept; a
    // piece without one stays whole. "a<b>c</b>d" splits into "a", "b>c" and "/b>d" and gives
    // "acd".
    for (const QStringView piece : QStringView(markup).split(u'<')) text += piece.mid(piece.lastIndexOf(u'>') + 1);
    return text;
}

// Asks whether each unit of the longer text occurs in the shorter one. Order and repeats don't
// matter: "aab" and "ba" match, "abc" and "ab" don't. At equal length a is looked up in b.
bool TUtilityString::CompareArray(const QString& a, const QString& b) {
    const bool longer = a.size() >= b.size();
    const QString& all = longer ? a : b;
    const QString& known = longer ? b : a;
    return std::all_of(all.begin(), all.end(), [&](QChar unit) { return known.contains(unit); });
}
