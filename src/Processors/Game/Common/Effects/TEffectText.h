#pragma once

#include "Foundation/Painters/TPainterText.h"
#include "Platform/Tween.h"
#include "Processors/Game/Common/Effects/TEffectLinear.h"
#include "Processors/Game/Common/Effects/TEffectParameters.h"

// Shows a text. An empty one ends at once.
class TEffectText : public TEffect {
public:
    void Construct(TUIComponent* parent);
    void SetupResources(const QString& text, const TEffectTextParameters& parameters);
    void Reset() override;

    const QString& ResourcesText() const { return FRenderingPainterText->Text(); }
    qint32 TextHeight() const { return FRenderingPainterText->TextHeight(); }
    // How the text sits on its point: centred, unless it is told otherwise.
    qint32 AlignmentHorizontal() const { return FAlignmentHorizontal; }
    qint32 AlignmentVertical() const { return FAlignmentVertical; }
    void SetAlignmentHorizontal(qint32 alignment) { FAlignmentHorizontal = alignment; }
    void SetAlignmentVertical(qint32 alignment) { FAlignmentVertical = alignment; }

protected:
    void RenderingPerform() override;

    TPainterTextEffect* FRenderingPainterText = nullptr;

private:
    qint32 FAlignmentHorizontal = TAlignment::HORIZONTAL_Center;
    qint32 FAlignmentVertical = TAlignment::VERTICAL_Center;
};

class TEffectTextLinear : public TEffectLinear<TEffectText> {};

// The floating text: it may shake when it comes, as a short blur to the sides.
class TEffectTextLinearCrossfade : public TEffectLinearCrossfade<TEffectText> {
public:
    void Construct(TUIComponent* parent);
    void SetupMovement(const TCoordinate& source, qint32 referenceTick, qint32 fadeInTicks, qint32 fadeOutTicks,
                       qint32 sustainTicks, double velocityX, double velocityY, qint32 pauseTicks,
                       qint32 pauseSustainTicks, bool shakes, bool scales, bool parallel);
    void TerminateMovement(); // it vanishes at once, and ends on its next frame
    void Reset() override;

private:
    void Shake(double blur);
    Ref<MotionSequence> FShaking;
};
