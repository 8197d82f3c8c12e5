#pragma once

#include "Components/Standard/TUIImage.h"
#include "Foundation/Common/Stubs/Held.h"
#include "Foundation/Painters/TPainterText.h"
#include "Logics/HyperStrings/THyperStringElement.h"

class THyperStringElementMonolithic;

// A laid-out piece of a rich-text message. It comes from TPoolHyperString and belongs to no component: it outlives
// those under which it is shown. The pointer goes through it.
class THyperStringAtom : public TPooled<TUIComponent> {
public:
    void Construct();
    virtual void Reset(); // it leaves the screen, and lets go of its element
    virtual void Render() {}

    qint32 LineIndex() const { return FLineIndex; } // -1: none
    void SetLineIndex(qint32 line) { FLineIndex = line; }
    THyperStringElement* Element() const { return FElement; }
    void SetElement(THyperStringElement* element) { FElement = element; }
    TBounds& Bounds() { return FBounds; } // in the layout
    const TBounds& Bounds() const { return FBounds; }

private:
    Held<THyperStringElement> FElement;
    TBounds FBounds;
    qint32 FLineIndex = -1;
};

// A run of text.
class THyperStringAtomTextual : public THyperStringAtom {
public:
    void Construct();
    void Reset() override;

    TPainterTextEffect* Painter() const { return FRenderingPainterText; }
    TFont& Font() const { return FRenderingPainterText->Font(); }
    TFontEffect& FontEffect() const { return FRenderingPainterText->FontEffect(); }
    const QString& Text() const { return FRenderingPainterText->Text(); }
    void SetText(const QString& text) { FRenderingPainterText->SetText(text); }

private:
    TPainterTextEffect* FRenderingPainterText = nullptr;
};

// A picture.
class THyperStringAtomGraphical : public THyperStringAtom {
public:
    void Construct();
    void Reset() override;
    void Render() override;

    TCoordinate& Pivot() { return FPivot; } // where the anchor of its frames lies
    TAnimationSequence* Sequence() const { return FUIImage->Sequence(); }
    void SetSequence(TAnimationSequence* sequence) { FUIImage->SetSequence(sequence); }

private:
    TUIImage* FUIImage = nullptr;
    TCoordinate FPivot;
};

// A block that draws itself.
class THyperStringAtomMonolithic : public THyperStringAtom {
public:
    void Construct();
    void Render() override;

private:
    class TBlock;
    TBlock* FBlock = nullptr;
};
