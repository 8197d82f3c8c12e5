/*
 * Builds a tooltip's panel piece by piece and keeps it beside the pointer. Render checks whether
 * the contents still hold, runs Evaluate if not, and then places and paints the panel with the
 * size found there. Evaluate lets the kind add its texts and lines; what is added widens the
 * content's bounds and becomes the reference for the next piece, so the order of calls makes the
 * layout. Text painters and line pictures are kept and used again by later evaluations.
 */
#include "Rendering/Overlayers/TOverlayer.h"

#include "Foundation/Fonts/TFontCore.h"
#include "Foundation/Painters/TPainterText.h"
#include "Foundation/Utilities/TUtilityCartisian.h"
#include "Platform/Tween.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_OVERLAYER.h"

using namespace CONST_COMMON;
using namespace CONST_OVERLAYER;

namespace {
constexpr qint32 SIZE_MinWidth = 60, SIZE_OutlineSize = 2;
constexpr qint32 SIZE_DividingLineOffset = 3; // from the panel's edge
constexpr qint32 GAP_Pointer = 20, GAP_Right = 50, GAP_Bottom = 30;
constexpr double TIME_Fade = 300;
} // namespace

void TOverlayer::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    FZoom9Grid.SetGridRect({22, 22, 12, 12});
    const auto substrate = Create<BitmapNode>();
    AddChild(FOverlaySubstrate = substrate);
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
    SetVisible(false);
}

void TOverlayer::Render(const TCoordinate& point) {
    if (!HasContext()) return;
    if (ContextModified()) FModified = true;
    if (FModified) Evaluate();
    const qint32 width = FBoundsSubstrate.Width(), height = FBoundsSubstrate.Height();
    qint32 x = point.X() + GAP_Pointer, y = point.Y();
    // The right side must have 50 free beyond the panel's width, though the panel stands only 20
    // from the pointer. Otherwise it goes to the left and ends at the pointer's x.
    if (point.X() + GAP_Right + width > STAGE_Width) x = point.X() - width;
    if (y + height + GAP_Bottom > STAGE_Height) y -= height;
    // With no room above the pointer either, the panel is set against the bottom, 30 above the
    // stage's end, wherever the pointer is.
    if (y < 0) y = STAGE_Height - GAP_Bottom - height;
    FBoundsSubstrate = {x, y, width, height};
    FZoom9Grid.SetWidth(width);
    FZoom9Grid.SetHeight(height);
    FOverlaySubstrate->SetPicture(FZoom9Grid.ImageData());
    Move(x, y);
}

void TOverlayer::Evaluate() {
    FBoundsContext = FBoundsOffset = {};
    FPaintersUsed = FDividingLinesUsed = 0;
    EvaluationPerform_Context();
    // Painters and lines left from a longer evaluation stay in their lists, so they have to be
    // hidden or their old contents would show through.
    for (qsizetype i = FPaintersUsed; i < FPainters.size(); ++i) FPainters[i]->SetVisible(false);
    for (qsizetype i = FDividingLinesUsed; i < FDividingLines.size(); ++i) FDividingLines[i]->SetVisible(false);
    FBoundsSubstrate.SetWidth(std::max(FBoundsContext.Width() + FMargins.left() + FMargins.right(), SIZE_MinWidth));
    FBoundsSubstrate.SetHeight(FBoundsContext.Height() + FMargins.top() + FMargins.bottom());
    // Lines get their width last, since it depends on the finished panel: content of 270 with side
    // margins of 14 makes a panel of 298 and lines of 292.
    for (BitmapNode* line : FDividingLines) line->SetWidth(FBoundsSubstrate.Width() - 2 * SIZE_DividingLineOffset);
    FModified = false;
}

void TOverlayer::AddBounds(const TBounds& bounds) {
    FBoundsOffset = bounds;
    TUtilityCartisian::BoundsUnion(FBoundsContext, FBoundsContext, bounds);
}

Ref<TPainterTextEffect> TOverlayer::ConstructPainterTextEffect() { return Create<TPainterTextEffect>(this); }

void TOverlayer::AddText(const TCoordinate& corner, const TOverlayerText& text) {
    // A new painter is made only when all kept ones are in use. The settings in this block are
    // made once; whatever differs between texts must be set again below, or the previous text's
    // value would remain.
    if (FPaintersUsed == FPainters.size()) {
        const Ref<TPainterTextEffect> painter = ConstructPainterTextEffect();
        painter->FontEffect().SetAntiAliased(true);
        painter->FontEffect().SetOutlined(true);
        painter->FontEffect().SetOutlineSize(SIZE_OutlineSize);
        painter->FontEffect().SetShadowed(true);
        SFontCore->FontSelect(painter->Font(), TEXT_ANTIALIAS_FontSetName);
        FPainters.append(painter);
    }
    TPainterTextEffect& painter = *FPainters[FPaintersUsed++];
    painter.SetText({});
    painter.Font().SetSize(text.Size);
    painter.Font().SetColor(text.Color);
    painter.Font().SetBold(text.Bold);
    painter.Font().SetLeading(text.Leading);
    painter.SetWordWrapWidth(text.WordWrapWidth);
    painter.SetWordWrap(true);
    painter.SetText(text.Text);
    // The label's format applies to the first characters of the text just set, so it has to follow
    // SetText.
    if (text.Label > 0)
        painter.SetTextFormat({.Size = text.LabelSize, .Color = QColor::fromRgb(text.LabelColor)}, 0,
                              qint32(text.Label));
    // The bounds are in the content's coordinates, as the corner is. Only the painter's own
    // position has the margins added.
    TBounds bounds(corner.X(), corner.Y(), 0, 0);
    painter.Evaluate(bounds);
    if (text.Centered) painter.RenderBounds(bounds, TAlignment::HORIZONTAL_Center);
    painter.Move(FMargins.left() + corner.X(), FMargins.top() + corner.Y());
    painter.SetVisible(true);
    AddBounds(bounds);
    // A long one keeps away from the edge, where the margin leaves no room for that.
    TUtilityCartisian::BoundsUnion(FBoundsContext, FBoundsContext,
                                   {bounds.XEnd() + FMargins.left() - FMargins.right(), bounds.Y(), 0, 0});
}

void TOverlayer::AddDividingLine(qint32 gap) {
    if (FDividingLinesUsed == FDividingLines.size()) {
        const auto line = Create<BitmapNode>();
        AddChild(line);
        FDividingLines.append(line);
    }
    BitmapNode& line = *FDividingLines[FDividingLinesUsed++];
    line.SetPicture(FDividingLine);
    const qint32 y = FBoundsOffset.YEnd() + gap;
    line.Move(SIZE_DividingLineOffset, FMargins.top() + y);
    line.SetVisible(true);
    // The bounds begin at x 0, so BoundsAlignDown leads back to the content's left edge after a
    // line, even from a column further right. Without a picture the line counts with height 0.
    AddBounds({0, y, FDividingLineWidth, FDividingLine ? FDividingLine->Height() : 0});
}

void TOverlayer::Show() {
    if (!HasContext()) return;
    if (DisplayParent()) DisplayParent()->AddChild(this);
    SetVisible(true);
    Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(this, 1, TIME_Fade, Curves::CubicOut);
}

void TOverlayer::Hide() {
    if (!Visible()) return;
    const auto fade = Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(this, 0, TIME_Fade, Curves::CubicIn);
    // The panel stays visible while it fades; the end of the fade hides it.
    fade->OnEnd = Bind<&TOverlayer::FadeOnEnd>(this);
}
