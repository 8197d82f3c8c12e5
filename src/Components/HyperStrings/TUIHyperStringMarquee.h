#pragma once

#include "Components/Standard/TUIButton.h"
#include "Foundation/Movements/TMovementCartisian.h"
#include "Rendering/HyperStrings/TSketcherHyperString.h"

class BitmapNode;

// A banner with one rich-text message, which passes from right to left or stands in the middle. Its owner draws it on
// each frame in the one way or the other.
class TUIHyperStringMarquee : public TUIComponent {
public:
    static constexpr qint32 SIZE_Width = 800, SIZE_Height = 40;

    std::function<void()> OnHideMarquee; // the player has closed it

    void Construct(TUIComponent* parent);

    void Animate(const THyperString* message); // in place of the one before; none: nothing
    bool Animating() const { return FAnimating; }
    TCoordinate TextCorner() const { return {qint32(FSketcher->X()), qint32(FSketcher->Y())}; }

    void UpdateRenderingPerform();            // one that passes; with its close button
    void RenderingPerform_HyperString_Copy(); // one that stands

    void SetFontSheet(THyperStringFontSheet* sheet) { FSketcher->SetFontSheet(sheet); }
    void SetAnimationSubstrate(const Ref<Picture>& picture); // the background
    void SetTextureExpression(TTexture* texture) { FTextureExpression = texture; }
    void SetBtnCloseVisible(bool visible);

private:
    void ConstructButtonClose();
    void ButtonCloseOnClick();
    void SketcherOnQuerySequence(TSketcherHyperString* sender, THyperStringElementGraphical* element,
                                 TQueryAnimationSequence& answer);

    BitmapNode* FOvarlaySubstrate = nullptr;
    Ref<TSketcherHyperString> FSketcher;
    Ref<TTexture> FTextureExpression;
    TUIButton BTN_Close;
    TMovementLinear FMovement;
    qint32 FHyperStringWidth = 0; // of all its lines, which stand behind each other
    qint32 FTickReference = 0;
    bool FAnimating = false;
};
