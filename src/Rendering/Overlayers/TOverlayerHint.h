#pragma once

#include "Foundation/Common/THint.h"
#include "Rendering/Overlayers/TOverlayer.h"

// The plain text of a hint, its caption.
class TOverlayerHint : public TOverlayer {
public:
    void SetContext(const THint& hint, qint32 whatColor = 1); // 0: white, 7: as before, any other: yellow

protected:
    bool HasContext() const override { return !FText.isEmpty(); }
    void EvaluationPerform_Context() override;
    void SetText(const QString& text);
    virtual bool Centered() const { return true; }

private:
    QString FText;
    quint32 FColor = COLOR_ContextDefault;
};

// The marked-up content of a hint, for longer explanations.
class TOverlayerHelpTips : public TOverlayerHint {
public:
    void SetContext(const THint& hint) { SetText(hint.Content()); }

protected:
    Ref<TPainterTextEffect> ConstructPainterTextEffect() override;
    bool Centered() const override { return false; }
};
