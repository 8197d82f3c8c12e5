#pragma once

#include "Foundation/UI/TUIComponent.h"
#include "Foundation/UI/TZoom9Grid.h"
#include "Platform/Display/BitmapNode.h"
#include "Resources/FixedList.h"

class TPainterTextEffect;

inline constexpr quint32 COLOR_ContextDefault = 0xFFFFDC51;

// A text of a tooltip. Its label, so many characters at its begin, has a colour and a size of its own.
struct TOverlayerText {
    QString Text;
    quint32 Color = COLOR_ContextDefault;
    qsizetype Label = 0;
    qint32 Size = 12;
    qint32 WordWrapWidth = 256;
    bool Bold = false;
    bool Centered = false; // each line, within the text's own width
    quint32 Leading = 1;
    quint32 LabelColor = 0xFFFFFFFF;
    qint32 LabelSize = Size;
};

// The base of all tooltips: texts, dividing lines and pictures on a panel beside the pointer. A kind adds them from top
// to bottom, and is asked again only when its context has changed:
//
//     void TTabooTip::EvaluationPerform_Context() {
//         AddText(BoundsAlignDown(), {.Text = config->Name, .Color = COLOR_Context_BLUE});
//         AddText(BoundsAlignDown(), {.Text = config->Description, .Color = COLOR_Context_YELLOW});
//     }
//
// Screens don't choose among the kinds: see TOverlayers.
class TOverlayer : public TUIComponent {
public:
    void Construct(TUIComponent* parent);

    // The panel's picture and the line between sections, from the common interface module (TUtilityUIOverlayer).
    void SetAnimationSubstrate(Ref<Picture> substrate) { FZoom9Grid.SetSource(std::move(substrate)); }
    void SetDividingLine(Ref<Picture> line) { FDividingLine = std::move(line); }

    // Without a context these do nothing.
    void Render(const TCoordinate& point); // beside it; where the stage ends, on its other side
    virtual void Show();                   // fades in, above all that lies beside it
    virtual void Hide();
    const TBounds& BoundsSubstrate() const { return FBoundsSubstrate; } // where it came to lie

protected:
    virtual bool HasContext() const = 0;
    virtual bool ContextModified() { return false; } // the same one, but other contents: asked at each Render
    void Modify() { FModified = true; }

    // What it shows. Places are those of the content, whose corner is 0, 0; what is added becomes the reference for the
    // next two.
    virtual void EvaluationPerform_Context() = 0;
    TCoordinate BoundsAlignDown(qint32 gap = 0) const { return {FBoundsOffset.X(), FBoundsOffset.YEnd() + gap}; }
    TCoordinate BoundsAlignRight(qint32 gap = 0) const { return {FBoundsOffset.XEnd() + gap, FBoundsOffset.Y()}; }
    void AddText(const TCoordinate& corner, const TOverlayerText& text);
    void AddDividingLine(qint32 gap); // below, from edge to edge
    void AddBounds(const TBounds& bounds);
    TBounds FBoundsOffset; // the reference

    virtual Ref<TPainterTextEffect> ConstructPainterTextEffect();

    QMargins FMargins{14, 8, 14, 10};
    qint32 FDividingLineWidth = 270; // with one, the content is at least as wide

private:
    void Evaluate();
    void FadeOnEnd() { SetVisible(false); }

    BitmapNode* FOverlaySubstrate = nullptr;
    TZoom9Grid FZoom9Grid{Create<Picture>(1, 1)};
    Ref<Picture> FDividingLine;
    QList<TPainterTextEffect*> FPainters;
    QList<BitmapNode*> FDividingLines;
    qsizetype FPaintersUsed = 0, FDividingLinesUsed = 0;
    TBounds FBoundsContext, FBoundsSubstrate;
    bool FModified = true;
};
