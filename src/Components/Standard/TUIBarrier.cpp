/*
 * Paints a rectangle of the set size and colour, and starts out invisible.
 */
#include "Components/Standard/TUIBarrier.h"

#include "Platform/Numbers.h"

void TUIBarrier::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetVisible(false);
}

void TUIBarrier::SetWidth(double width) { FBoundsClient.SetWidth(Numbers::ToInt(width)); }
void TUIBarrier::SetHeight(double height) { FBoundsClient.SetHeight(Numbers::ToInt(height)); }

void TUIBarrier::Init() {
    Graphics().Clear();
    // The colour's upper byte becomes the opacity: 0x80 is 128, and 128 / 255 is about 0.5.
    Graphics().BeginFill(QColor(FColor), qAlpha(FColor) / 255.0);
    Graphics().DrawRect(0, 0, FBoundsClient.Width(), FBoundsClient.Height());
}
