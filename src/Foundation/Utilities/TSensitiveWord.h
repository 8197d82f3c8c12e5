#pragma once

#include "Platform/Session.h"

#include <QSet>

// Masks the banned words in what other players write.
//
//     for (const TMaskword* row : AllRows<TMaskword>()) SSensitiveWord->AddKey(row->Name);
//     SSensitiveWord->Init();
class TSensitiveWord {
public:
    void AddKey(const QString& word);
    void Init(); // the words count from here on
    // Asterisks in place of each word, in small or capital letters. Between other Latin letters it is none.
    QString Filter(const QString& text) const;

private:
    qsizetype Match(QStringView folded, qsizetype from) const;

    QSet<QString> FKeys, FWords;
    qsizetype FLongest = 0;
};
inline constexpr Single<TSensitiveWord> SSensitiveWord;
