/*
 * Filters typed text against a pattern of single characters and ranges. Accept unifies line
 * breaks, drops what Allows refuses, then cuts the rest to the room left in the field.
 */
#include "Platform/Display/InputRules.h"

bool InputRules::Allows(QChar character) const {
    if (character == u'\n') return Multiline;
    if (character.category() == QChar::Other_Control) return false;
    if (Allowed.isEmpty()) return true;
    QStringView rest = Allowed;
    if (rest.startsWith(u'[') && rest.endsWith(u']')) rest = rest.sliced(1).chopped(1);
    const auto take = [&] {
        // A backslash makes the next character literal; at the very end it stands for itself.
        if (rest.front() == u'\\' && rest.size() > 1) rest = rest.sliced(1);
        const QChar taken = rest.front();
        rest = rest.sliced(1);
        return taken;
    };
    while (!rest.isEmpty()) {
        const QChar first = take();
        QChar last = first;
        // A hyphen makes a range only when something follows it: "a-" allows the letter and the
        // hyphen.
        if (rest.size() > 1 && rest.front() == u'-') {
            rest = rest.sliced(1);
            last = take();
        }
        if (character >= first && character <= last) return true;
    }
    return false;
}

QString InputRules::Accept(const QString& typed, qsizetype length) const {
    QString accepted = typed;
    // This comes before the filter, since Allows would drop a carriage return as a control
    // character.
    accepted.replace(QStringLiteral("\r\n"), QStringLiteral("\n")).replace(u'\r', u'\n');
    accepted.removeIf([this](QChar each) { return !Allows(each); });
    if (MaxLength > 0) accepted.truncate(std::max<qsizetype>(MaxLength - length, 0));
    // The cut may fall inside a surrogate pair, and half a character must not stay.
    if (!accepted.isEmpty() && accepted.back().isHighSurrogate()) accepted.chop(1);
    return accepted;
}
