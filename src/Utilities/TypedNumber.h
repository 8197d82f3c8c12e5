#pragma once

#include "Platform/Display/TextField.h"

// Puts right what the player types into a field for a number. Where he has deleted all of it, the next digit takes the
// place of what stands there then.
inline void ShowTypedNumber(TextField& field, qint64 number) {
    const bool emptied = field.Text().isEmpty();
    field.SetText(QString::number(number));
    if (emptied) field.Select(0, field.Length());
}
