/*
 * Lays a text out whole but transparent, then gives its characters their own colours back one by
 * one.
 */
#include "Processors/Game/Plot/TPrinterEffect.h"

void TPrinterEffect::SetTextInfo(const QString& markedUp) {
    FText = markedUp;
    OnShowAllText();
    for (int i = 0; i < FField->Length(); ++i) FColors += FField->Format(i).Color.value_or(FField->Color());
    if (!IsPrinterEnd()) FField->SetFormat({.Color = Qt::transparent});
}

void TPrinterEffect::CheckTimingByFrame() {
    if (IsPrinterEnd()) return;
    // The colours left give the position: with 10 characters and 7 colours left, index 3 is next.
    const int next = FField->Length() - int(FColors.size());
    FField->SetFormat({.Color = FColors.takeFirst()}, next, next + 1);
}

void TPrinterEffect::OnShowAllText() {
    FField->SetMarkedUpText(FText);
    FColors.clear();
}
