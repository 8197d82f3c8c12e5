#pragma once

#include <QString>

// What a player may type or paste into a field. Text that the game sets is free.
struct InputRules {
    QString Allowed;   // characters and ranges: "0-9", "a-zA-Z0-9\-", "[a-z ]" without the brackets; empty: all
    int MaxLength = 0; // 16-bit units; 0: none
    bool Multiline = false;

    bool Allows(QChar character) const;
    // What remains of a typed text that goes into one of the given length.
    QString Accept(const QString& typed, qsizetype length) const;
};
