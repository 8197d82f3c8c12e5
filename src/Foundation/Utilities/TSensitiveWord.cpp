/*
 * Masks listed words in a text, the longest match first at each place. AddKey gathers the words in
 * folded form, Init puts them in force, and Filter folds the text in the same way before it looks
 * them up. Words added after Init wait for the next Init.
 */
#include "Foundation/Utilities/TSensitiveWord.h"

namespace {
QString Folded(QString text) { // unit by unit: the length stays
    for (QChar& unit : text) unit = unit.toCaseFolded();
    return text;
}

// Whether one word goes on over this place.
bool Joined(QStringView text, qsizetype place) {
    const auto latin = [text](qsizetype at) {
        return at >= 0 && at < text.size() && text[at].isLetter() && text[at].script() == QChar::Script_Latin;
    };
    // Only Latin letters on both sides join. With "cat" listed, "concat" stays as it is and "a
    // cat!" becomes "a ***!", while words in other scripts are found inside longer runs too.
    return latin(place - 1) && latin(place);
}
} // namespace

void TSensitiveWord::AddKey(const QString& word) {
    const QString key = Folded(word.trimmed());
    if (!key.isEmpty()) FKeys.insert(key);
}

void TSensitiveWord::Init() {
    FWords = FKeys;
    // The longest length limits how many lengths Match has to try at each place.
    for (const QString& word : FWords) FLongest = std::max(FLongest, word.size());
}

// The length of the longest word that stands there, or 0.
qsizetype TSensitiveWord::Match(QStringView folded, qsizetype from) const {
    if (Joined(folded, from)) return 0;
    qsizetype length = std::min(FLongest, folded.size() - from);
    const auto stands = [&] {
        // The raw data spares a copy for each length tried; the string lives only for the lookup.
        return !Joined(folded, from + length) && FWords.contains(QString::fromRawData(folded.data() + from, length));
    };
    while (length > 0 && !stands()) --length;
    return length;
}

QString TSensitiveWord::Filter(const QString& text) const {
    const QString folded = Folded(text);
    QString masked = text;
    for (qsizetype i = 0; i < text.size(); ++i) {
        const qsizetype length = Match(folded, i);
        if (length == 0) continue;
        // One asterisk for each unit, so that places in the masked and the folded text stay the
        // same.
        masked.replace(i, length, QString(length, u'*'));
        // The loop adds the last step: a word of 3 at place 2 sets i to 4, and the search goes on
        // at 5.
        i += length - 1;
    }
    return masked;
}
