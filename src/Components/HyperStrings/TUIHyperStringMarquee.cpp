/*
 * Lays a message out once in Animate and then moves or centres the finished sketch on each frame.
 * A passing message gets its place from the time since Animate, and ends itself when it has left
 * at the left edge. The text sits in a masked layer above the background, while the close button
 * is made later, in the parent. Construct must come before everything else, since the other
 * methods use the sketcher and the background unchecked.
 */
#include "Components/HyperStrings/TUIHyperStringMarquee.h"

#include "Foundation/Resources/TTexture.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Platform/Display/BitmapNode.h"
#include "Resources/Constants/CONST_COMMON.h"

namespace {
constexpr QRect Grid(22, 22, 12, 12); // the part of the background that is stretched
constexpr double Opacity = 0.6;
constexpr qint32 Margin = 5; // at both ends, where no text shows
constexpr qint32 WidestLine = 1920;
constexpr qint32 Lead = 30; // by which the message stands out at the right when it sets off
constexpr double VelocityX = -100;
constexpr qint32 CloseX = 770;
} // namespace

void TUIHyperStringMarquee::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetNominalBounds(QRectF(0, 0, SIZE_Width, SIZE_Height));
    SetTakesPointer(false);
    SetChildrenTakePointer(false);

    const auto substrate = Create<BitmapNode>();
    FOvarlaySubstrate = substrate;
    FOvarlaySubstrate->SetAlpha(Opacity);
    AddChild(substrate);

    const auto mask = Create<DisplayContainer>();
    mask->Graphics().BeginFill(Qt::black);
    // Leaves x from 5 to 795 open, so the text vanishes shortly before both ends of the
    // background.
    mask->Graphics().DrawRect(Margin, 0, SIZE_Width - 2 * Margin, SIZE_Height);
    mask->Graphics().EndFill();
    const auto layer = Create<DisplayContainer>();
    layer->SetMask(mask);
    AddChild(layer);
    AddChild(mask);

    FSketcher = Create<TSketcherHyperString>(this);
    FSketcher->SetAlignmentLineVertical(TAlignment::VERTICAL_Center);
    FSketcher->SetWrapTrailingSpaces(true);
    FSketcher->OnQuerySequence = Bind<&TUIHyperStringMarquee::SketcherOnQuerySequence>(this);
    layer->AddChild(FSketcher);
}

void TUIHyperStringMarquee::SetAnimationSubstrate(const Ref<Picture>& picture) {
    // Rows and columns 22 to 33 of the picture stretch to fill 800 by 40; the borders around them
    // keep their size, so the corners aren't distorted.
    FOvarlaySubstrate->SetPicture(
        Create<Picture>(StretchNinePieces(picture->Image(), Grid, QSize(SIZE_Width, SIZE_Height))));
}

// The old sketch is dropped even when there is no new message, so null clears the banner.
void TUIHyperStringMarquee::Animate(const THyperString* message) {
    FAnimating = message;
    FSketcher->Reset();
    if (!message) return;
    // A message wider than this breaks into several lines, which are then drawn in one row.
    FSketcher->Sketch(*message, WidestLine);
    qint32 height = FHyperStringWidth = 0;
    for (qint32 i = 0; i < FSketcher->LineCount(); ++i) {
        FHyperStringWidth += FSketcher->GetLineWidthByIndex(i);
        height = std::max(height, FSketcher->GetLineHeightByIndex(i));
    }
    // Centres by the tallest line: a height of 20 gives y = 10.
    FSketcher->SetY((SIZE_Height - height) / 2);
    // The right end starts at 830 whatever the width: a message of 300 sets off at x = 530, one of
    // 1000 at -170. As it ends at minus its width, each message travels the same 830.
    FMovement.SetupRay(SIZE_Width - FHyperStringWidth + Lead, 0, VelocityX, 0);
    FTickReference = STimingCore->TickCount();
}

void TUIHyperStringMarquee::UpdateRenderingPerform() {
    // Tried again on each frame until the button's class can be created.
    if (!BTN_Close) ConstructButtonClose();
    if (BTN_Close) BTN_Close->Move(X() + CloseX, Y());
    if (!FAnimating) return;
    // Takes the whole time since Animate, not the time since the last frame, so the reference must
    // stay as it is during a pass.
    FMovement.Move(STimingCore->TickCount() - FTickReference);
    // The message has run out by itself. OnHideMarquee isn't called, as it is kept for the
    // player's click.
    if (FMovement.X() < -FHyperStringWidth) return Animate(nullptr);
    FSketcher->SetX(FMovement.X());
    // Each line starts where the one before ends: with widths of 1900 and 300, the second is drawn
    // at x = 1900.
    for (qint32 i = 0, x = 0; i < FSketcher->LineCount(); x += FSketcher->GetLineWidthByIndex(i++))
        FSketcher->RenderLine({x, 0}, i);
}

void TUIHyperStringMarquee::RenderingPerform_HyperString_Copy() {
    if (!FAnimating) return;
    // A sketch 300 wide stands at x = 250. No time is involved, so this message stays until
    // Animate replaces or clears it.
    FSketcher->SetX((SIZE_Width - FSketcher->SketchWidth()) / 2);
    FSketcher->RenderCopy();
}

// Beside this component, which lets the pointer through.
void TUIHyperStringMarquee::ConstructButtonClose() {
    const auto button = TUtilityReflection::CreateDisplayObjectInstance(CONST_COMMON::RESOURCE_ClassName_Btn_ClosePost);
    if (!button) return;
    BTN_Close = button.Get();
    BTN_Close.SetEnabled(true);
    BTN_Close->OnPress<&TUIHyperStringMarquee::ButtonCloseOnClick>(this);
    BTN_Close->SetVisible(FAnimating);
    Parent()->AddChild(button);
}

void TUIHyperStringMarquee::SetBtnCloseVisible(bool visible) {
    // Without a button the wish is not remembered; a button made later takes its visibility from
    // whether a message is running.
    if (BTN_Close) BTN_Close->SetVisible(visible);
}

void TUIHyperStringMarquee::ButtonCloseOnClick() {
    // The message is cleared before the owner is told, so a new one that the owner starts in
    // OnHideMarquee survives.
    Animate(nullptr);
    SetBtnCloseVisible(false);
    if (OnHideMarquee) OnHideMarquee();
}

void TUIHyperStringMarquee::SketcherOnQuerySequence(TSketcherHyperString*, THyperStringElementGraphical* element,
                                                    TQueryAnimationSequence& answer) {
    const auto* icon = dynamic_cast<THyperStringElementIcon*>(element);
    // For other elements, or without a texture, the answer is left as it came.
    if (icon && FTextureExpression)
        answer.SetValue(FTextureExpression->GetAnimationSequenceByIdentifier(icon->IDIcon()));
}
