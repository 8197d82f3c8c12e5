/*
 * Turns marked-up text into plain text and runs of formats. Parser cuts its input into tags and
 * the text between them: text is unescaped and appended by Put, while tags change the stack of
 * open formats. Before the stack changes, EndRun closes the run so far with the format then in
 * force, so this order must be kept. Escaped goes the other way and makes a plain text fit to
 * stand within markup.
 */
#include "Platform/Display/Markup.h"

#include "Platform/Numbers.h"
#include "Platform/Text.h"

#include <QRegularExpression>

#include <vector>

namespace Markup {
namespace {
constexpr Text EventPrefix = u"event:";

struct {
    Text Name;
    TextFormat::Aligns Align;
} constexpr Aligns[] = {{u"left", TextFormat::Left}, {u"center", TextFormat::Centre}, {u"right", TextFormat::Right}};

struct {
    Text Name;
    char16_t Character;
} constexpr Entities[] = {{u"lt", u'<'},   {u"gt", u'>'},    {u"amp", u'&'},
                          {u"quot", u'"'}, {u"apos", u'\''}, {u"nbsp", 0xA0}};

bool IsLetter(QChar c) { return (c >= u'a' && c <= u'z') || (c >= u'A' && c <= u'Z'); }

// Where a tag ends that begins with the text's first character; -1 when it is none.
qsizetype TagEnd(QStringView text) {
    const qsizetype name = text.size() > 1 && text[1] == u'/' ? 2 : 1;
    // A letter must follow, so "a < b" and "<3" remain text.
    if (name >= text.size() || !IsLetter(text[name])) return -1;
    qsizetype quoted = -1; // an end inside quotes counts only when the quote is never closed
    QChar quote;
    // The search stops at the next "<", so a tag that is never closed cannot swallow the one after
    // it. In "<font color='red>Hi</font>" the quote stays open, and the ">" remembered after "red"
    // ends the tag.
    for (qsizetype i = name; i < text.size() && text[i] != u'<'; ++i) {
        const QChar c = text[i];
        if (c == u'>' && quote.isNull()) return i;
        if (c == u'>' && quoted < 0) quoted = i;
        if (c == quote) quote = QChar();
        else if (quote.isNull() && (c == u'\'' || c == u'"')) quote = c;
    }
    return quoted;
}

// The character that an entity at the beginning of the text stands for, and how long the entity is; 0: it is none.
std::pair<char32_t, qsizetype> Entity(QStringView text) {
    // An entity has at most 12 units with its "&" and ";", so a lone "&" does not pair up with a
    // semicolon far behind it.
    const qsizetype end = text.left(12).indexOf(u';');
    if (end < 0) return {};
    const QStringView name = text.sliced(1, end - 1);
    if (name.startsWith(u'#')) {
        const bool hexadecimal = name.sliced(1).startsWith(u'x', Qt::CaseInsensitive);
        const uint code = hexadecimal ? name.sliced(2).toUInt(nullptr, 16) : name.sliced(1).toUInt();
        // Unreadable digits come out as 0 and are refused like surrogates and numbers beyond
        // Unicode. Length 0 tells the caller to keep the text as it stands. "&#65;" and "&#x41;"
        // both give "A".
        const bool valid = code > 0 && code <= QChar::LastValidCodePoint && !QChar::isSurrogate(code);
        return {code, valid ? end + 1 : 0};
    }
    // Case counts here: "&LT;" is no entity.
    for (const auto& each : Entities)
        if (name == each.Name.View()) return {each.Character, end + 1};
    return {};
}

QString Unescaped(QStringView text) {
    QString plain;
    for (qsizetype i = 0; i < text.size();) {
        const auto [code, length] = text[i] == u'&' ? Entity(text.sliced(i)) : std::pair<char32_t, qsizetype>();
        // What an entity yields is not read again: "&amp;lt;" becomes "&lt;" and not "<". When
        // there is no entity, only the one character is copied and reading goes on right behind
        // it.
        if (length > 0) plain += QChar::fromUcs4(code);
        else plain += text[i];
        i += std::max<qsizetype>(length, 1);
    }
    return plain;
}

// A number after "#" or "0x", however many digits it has, or a colour's name.
std::optional<QColor> ColorOf(const QString& value) {
    const qsizetype prefix = value.startsWith(u'#') ? 1 : value.startsWith(u"0x"_s, Qt::CaseInsensitive) ? 2 : 0;
    if (prefix > 0) {
        bool valid;
        // Digits are read as one number, without the short form of style sheets: "#F00" is
        // 0x000F00, a very dark green. QColor ignores the alpha of a QRgb, so the colour is
        // opaque.
        const QRgb color = value.sliced(prefix).toUInt(&valid, 16);
        return valid ? std::optional(QColor(color)) : std::nullopt;
    }
    return QColor::isValidColor(value) ? std::optional(QColor(value)) : std::nullopt;
}

std::optional<double> SizeOf(const QString& value) {
    // Relative sizes such as "+2" are not worked out; they leave the size unset.
    if (value.startsWith(u'+') || value.startsWith(u'-')) return {};
    const double size = Numbers::LeadingNumber(value);
    return size >= 1 ? std::optional(size) : std::nullopt;
}

class Parser {
public:
    explicit Parser(QStringView marked) : FRest(marked) {}

    Parsed Run() {
        while (!FRest.isEmpty()) {
            if (FRest.front() == u'<') {
                if (const qsizetype end = TagEnd(FRest); end > 0) {
                    Tag(FRest.sliced(1, end - 1));
                    FRest = FRest.sliced(end + 1);
                    continue;
                }
            }
            // The search begins at 1 because the first character may be a "<" that opens no tag.
            // From 0 it would be found again, with length 0, and the loop would not end.
            const qsizetype next = FRest.indexOf(u'<', 1);
            const qsizetype length = next < 0 ? FRest.size() : next;
            // Entities are resolved only after the tags are cut out, so "&lt;b&gt;" shows as "<b>"
            // and does not turn bold.
            Put(Unescaped(FRest.first(length)));
            FRest = FRest.sliced(length);
        }
        EndRun();
        return std::move(FParsed);
    }

private:
    // Own is kept beside All so that All can be worked out anew when a tag further out closes
    // first.
    struct Open {
        QString Name;
        TextFormat Own, All; // All: with those around it
    };

    void Put(const QString& text) {
        // The break waits until more text comes. So a text that ends with a paragraph gets no
        // empty line, "</p><p>" makes one break and not two, and a line break in the text itself
        // serves as well.
        if (FAfterParagraph && !text.startsWith(u'\n')) {
            if (FRunBegin == FParsed.Text.size()) ++FRunBegin; // the break is not part of what follows
            FParsed.Text += u'\n';
        }
        FAfterParagraph = false;
        FParsed.Text += text;
    }

    // A paragraph has lines of its own: a break comes in where there is none.
    void BreakParagraph() { FAfterParagraph = !FParsed.Text.isEmpty() && !FParsed.Text.endsWith(u'\n'); }

    void Tag(QStringView tag) {
        const bool closing = tag.startsWith(u'/');
        if (closing) tag = tag.sliced(1);
        // TagEnd has made sure that a letter stands here.
        qsizetype length = 1;
        while (length < tag.size() && IsLetter(tag[length])) ++length;
        const QString name = tag.first(length).toString().toLower();
        // "<br>", "<br/>" and "</br>" all come here, and none of them touches the stack.
        if (name == u"br") Put(u"\n"_s);
        else if (closing) Close(name);
        else Begin(name, tag.sliced(length));
    }

    void Begin(const QString& name, QStringView attributes) {
        if (name == u"p") BreakParagraph();
        const TextFormat own = FormatOf(name, attributes);
        EndRun();
        FOpen.push_back({name, own, own.Over(Around(FOpen.size()))});
    }

    void Close(const QString& name) {
        // Looks for the innermost open tag of this name. A closing tag without one is ignored.
        size_t place = FOpen.size();
        while (place > 0 && FOpen[place - 1].Name != name) --place;
        if (place == 0) return;
        EndRun();
        FOpen.erase(FOpen.begin() + place - 1);
        // The tags above the removed one stay open but lose its format. They are redone from the
        // outside in, as each builds on the one below: in "<b>x<i>y</b>z" the z is italic only.
        for (size_t i = place - 1; i < FOpen.size(); ++i) FOpen[i].All = FOpen[i].Own.Over(Around(i));
        if (name == u"p") BreakParagraph();
    }

    static TextFormat FormatOf(const QString& name, QStringView attributes) {
        TextFormat format;
        if (name == u"b") format.Bold = true;
        if (name == u"i") format.Italic = true;
        if (name == u"u") format.Underline = true;
        // A value stands in single quotes, in double quotes or bare. The last form also takes a
        // quote that is never closed: "color='red" gives "red".
        static const QRegularExpression each(uR"~((\w+)\s*=\s*(?:'([^']*)'|"([^"]*)"|['"]?([^\s'"]+)))~"_s);
        for (auto found = each.globalMatch(attributes); found.hasNext();) {
            const auto match = found.next();
            const QString attribute = match.captured(1).toLower();
            // Just one of the three value groups takes part in a match, so the last one captured
            // is the value.
            const QString value = Unescaped(match.capturedView(match.lastCapturedIndex()));
            if (name == u"font" && attribute == u"color") format.Color = ColorOf(value.trimmed());
            if (name == u"font" && attribute == u"size") format.Size = SizeOf(value.trimmed());
            if (name == u"font" && attribute == u"face") format.Font = value;
            // Other addresses make no link; "event:shop" gives the link "shop".
            if (name == u"a" && attribute == u"href" && value.startsWith(EventPrefix.View()))
                format.Link = value.sliced(EventPrefix.Length());
            if (name == u"p" && attribute == u"align")
                for (const auto& align : Aligns)
                    if (value.compare(align.Name.View(), Qt::CaseInsensitive) == 0) format.Align = align.Align;
        }
        return format;
    }

    // The format that holds below a place in the stack. With the size of the stack as the place,
    // it is the one now in force; with 0, an empty one.
    TextFormat Around(size_t place) const { return place > 0 ? FOpen[place - 1].All : TextFormat(); }

    // Must run before FOpen changes, or the text so far would get the new format. Tags without
    // text between them, as in "<b><i>", pass an empty range.
    void EndRun() {
        FParsed.Runs.Append(FRunBegin, int(FParsed.Text.size()), Around(FOpen.size()));
        FRunBegin = int(FParsed.Text.size());
    }

    QStringView FRest;
    Parsed FParsed;
    std::vector<Open> FOpen;
    int FRunBegin = 0;
    bool FAfterParagraph = false;
};
} // namespace

Parsed Parse(const QString& marked) { return Parser(marked).Run(); }

QString Escaped(const QString& text) {
    QString escaped;
    escaped.reserve(text.size());
    // One pass over the characters: replacing sign after sign could escape the "&" of an entity
    // just written.
    for (const QChar c : text) {
        if (c == u'<') escaped += u"&lt;"_s;
        else if (c == u'>') escaped += u"&gt;"_s;
        else if (c == u'&') escaped += u"&amp;"_s;
        else if (c == u'"') escaped += u"&quot;"_s;
        else if (c == u'\'') escaped += u"&apos;"_s;
        else escaped += c;
    }
    return escaped;
}
} // namespace Markup
