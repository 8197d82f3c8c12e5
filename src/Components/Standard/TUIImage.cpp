/*
 * Puts the picture of one frame of a sequence into a bitmap: the first when the sequence is set,
 * later the one for the current tick.
 */
#include "Components/Standard/TUIImage.h"

#include "Foundation/Timing/TTimingCore.h"

void TUIImage::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    const auto image = Create<BitmapNode>();
    AddChild(image);
    FImage = image;
}

void TUIImage::Dispose() {
    // Before the base class, while FImage can still be emptied.
    SetSequence(nullptr);
    TUIComponent::Dispose();
}

void TUIImage::SetSequence(TAnimationSequence* sequence) {
    // Setting the same sequence again does not go back to its first frame.
    if (FSequence == sequence) return;
    FSequence = sequence;
    Show(sequence ? sequence->GetAnimationFrameByTick(0) : nullptr);
}

void TUIImage::SetAnimationFrameByTick() {
    if (!FSequence) return;
    if (const auto frame = FSequence->GetAnimationFrameByTick(STimingCore->TickCount())) Show(frame);
}

void TUIImage::Show(Ptr<TAnimationFrame> frame) {
    FFrame = frame.Get();
    FImage->SetPicture(frame ? frame->Surface() : nullptr);
}
