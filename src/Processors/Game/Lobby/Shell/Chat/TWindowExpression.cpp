/*
 * Shows a strip of animated pictures and reports the number of the one clicked through
 * OnImageClick. SetTextureExpression fills the strip, Update moves the pictures while it is
 * visible, and ImageOnClick finds the number from the place in FImages.
 */
#include "Processors/Game/Lobby/Shell/Chat/TWindowExpression.h"

#include "Resources/Constants/CONST_CHAT.h"

namespace {
constexpr int SIZE_Cell = 28, SIZE_Border = 4;
}

void TWindowExpression::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    Graphics().BeginFill(QColor(0x1d, 0x12, 0x10), 0.95);
    Graphics().LineStyle(1, QColor(0xe8, 0xb8, 0x58));
    Graphics().DrawRoundRect(0, 0, CONST_CHAT::CAPACITY_Expression * SIZE_Cell + 2 * SIZE_Border,
                             SIZE_Cell + 2 * SIZE_Border, 8, 8);
    Graphics().EndFill();
    SetVisible(false);
}

void TWindowExpression::SetTextureExpression(TTexture* texture) {
    // The number i is both the animation's identifier and the place in FImages, so the order must
    // stay. A second call would append pictures with higher places.
    for (int i = 0; i < int(CONST_CHAT::CAPACITY_Expression); ++i) {
        const auto image = Create<TUIImage>(this);
        image->SetSequence(texture->GetAnimationSequenceByIdentifier(quint32(i)));
        // Centred in its cell, once the sequence is set: picture 2, if 24 wide, goes to 4 + 2.5 *
        // 28 - 12 = 62.
        image->Move(SIZE_Border + (i + 0.5) * SIZE_Cell - image->Width() / 2,
                    SIZE_Border + (SIZE_Cell - image->Height()) / 2);
        image->SetButtonMode(true);
        image->On<&TWindowExpression::ImageOnClick>(Pointer::Click, this);
        FImages += image;
    }
}

void TWindowExpression::Update() {
    if (!Visible()) return;
    for (const auto& image : FImages) image->SetAnimationFrameByTick();
}

void TWindowExpression::ImageOnClick(Event& event) {
    for (qsizetype i = 0; i < FImages.size(); ++i)
        if (FImages[i].Get() == event.CurrentTarget && OnImageClick) return OnImageClick(quint32(i));
}
