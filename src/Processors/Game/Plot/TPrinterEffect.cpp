#include "Processors/Game/Plot/TPrinterEffect.h"

void TPrinterEffect::SetTextInfo(const QString& markedUp) {
    FText = markedUp;
    Show(0);
}

void TPrinterEffect::CheckTimingByFrame() {
    if (!IsPrinterEnd()) Show(FShown + 1);
}

void TPrinterEffect::OnShowAllText() { Show(FField->Length()); }

void TPrinterEffect::Show(int characters) {
    FField->SetMarkedUpText(FText);
    FShown = characters;
    if (!IsPrinterEnd()) FField->SetFormat({.Color = Qt::transparent}, FShown);
}
