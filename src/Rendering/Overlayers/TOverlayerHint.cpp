/*
 * Turns a hint into a text and a colour and calls Modify just when one of them differs from what
 * is held; the text is then added as one block, wrapped at 440.
 */
#include "Rendering/Overlayers/TOverlayerHint.h"

#include "Foundation/Painters/TPainterText.h"

namespace {
constexpr qint32 SIZE_WordWrapWidthDefault = 440;
constexpr qint32 COLOR_AsBefore = 7;
constexpr quint32 COLOR_Context_White = 0xFFFFFFFF;
} // namespace

void TOverlayerHint::SetContext(const THint& hint, qint32 whatColor) {
    // With 7 the colour of the call before stays, since one tooltip serves many hints.
    if (whatColor != COLOR_AsBefore) {
        const quint32 color = whatColor == 0 ? COLOR_Context_White : COLOR_ContextDefault;
        if (std::exchange(FColor, color) != color) Modify();
    }
    SetText(QString(hint.Caption()).replace(u"%n"_s, u"\n"_s));
}

void TOverlayerHint::SetText(const QString& text) {
    if (std::exchange(FText, text) != text) Modify();
}

void TOverlayerHint::EvaluationPerform_Context() {
    AddText({}, {.Text = FText, .Color = FColor, .WordWrapWidth = SIZE_WordWrapWidthDefault, .Centered = Centered()});
}

Ref<TPainterTextEffect> TOverlayerHelpTips::ConstructPainterTextEffect() {
    return Create<TPainterHtmlTextEffect>(this);
}
