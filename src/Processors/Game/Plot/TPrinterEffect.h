#pragma once

#include "Platform/Display/TextField.h"

// Types a text out, one character a frame. The lines are those of the whole text from the beginning on.
class TPrinterEffect {
public:
    void SetTextContains(TextField* field) { FField = field; }
    void SetTextInfo(const QString& markedUp);
    void CheckTimingByFrame(); // once a frame
    void OnShowAllText();
    bool IsPrinterEnd() const { return FColors.isEmpty(); }
    void Clear() { SetTextInfo({}); }

private:
    Ptr<TextField> FField;
    QString FText;
    QList<QColor> FColors; // of the characters that don't show yet
};
