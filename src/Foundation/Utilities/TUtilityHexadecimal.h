#pragma once

#include <QString>

// Numbers as file names, logs and dumps show them.
class TUtilityHexadecimal {
public:
    TUtilityHexadecimal() = delete;
    // Upper-case, filled up with zeros; a longer number is not cut.
    static QString Format(quint32 value, int digits = 8) {
        return QString::number(value, 16).toUpper().rightJustified(digits, u'0');
    }
};
