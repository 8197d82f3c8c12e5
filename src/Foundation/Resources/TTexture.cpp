/*
 * Picks the frame for a tick and works out boxes and pixels relative to an anchor. A texture owns
 * sequences and a sequence owns frames. A lookup by tick first applies the timing mode, then
 * Search adds up durations until it reaches the tick.
 */
#include "Foundation/Resources/TTexture.h"

void TAnimationFrame::CoerceProperties(Ref<Picture> surface, qint32 duration) {
    // A null surface or a negative duration leaves the old value; a duration of 0 is stored.
    if (surface) FSurface = std::move(surface);
    if (duration >= 0) FDuration = duration;
}

TBounds TAnimationFrame::Evaluate(const TCoordinate& anchor) const {
    return {anchor.X() - FPivot.X(), anchor.Y() - FPivot.Y(), FBounds.Width(), FBounds.Height()};
}

quint32 TAnimationFrame::GetPixelByCoordinatePivotBased(const TCoordinate& fromAnchor) const {
    // With the pivot at (10, 20), an offset of (-3, 5) means column 7, row 25 of the picture. The
    // range check comes before the bounds' origin is added, so a neighbouring picture on the same
    // surface is not read.
    const qint32 column = FPivot.X() + fromAnchor.X(), row = FPivot.Y() + fromAnchor.Y();
    if (!FSurface || column < 0 || row < 0 || column >= FBounds.Width() || row >= FBounds.Height()) return 0;
    return FSurface->Pixel(FBounds.X() + column, FBounds.Y() + row);
}

void TAnimationSequence::FrameAppend(Ref<TAnimationFrame> frame) {
    // The duration is taken now; changing it on the frame later does not alter this sum.
    FDuration += frame->Duration();
    FAnimationFrames.append(std::move(frame));
}

void TAnimationSequence::FramesClear() {
    FAnimationFrames.clear();
    FDuration = 0;
}

void TAnimationSequence::Clear() {
    // Empties the shared frame objects themselves, whereas FramesClear just drops this sequence's
    // references to them.
    for (const auto& frame : FAnimationFrames) frame->Clear();
    FramesClear();
}

Ptr<TAnimationFrame> TAnimationSequence::GetAnimationFrameByIndex(qint32 index) const {
    return index >= 0 && index < Count() ? FAnimationFrames[index].Get() : nullptr;
}

Ptr<TAnimationFrame> TAnimationSequence::GetAnimationFrameByTick(qint32 tick) {
    if (FAnimationFrames.isEmpty()) return nullptr;
    switch (FTiming) {
    case TIMING_Manual:
        return FAnimationFrames.first();
    case TIMING_Once:
        // The end is excluded here, although Search would still accept it: with a total of 150,
        // tick 150 gives no frame.
        return tick < FDuration ? Search(tick) : nullptr;
    case TIMING_Loop:
        // A total of 0 cannot be a divisor, so tick 0 is searched instead and finds the first
        // frame.
        return Search(FDuration > 0 ? tick % FDuration : 0);
    default:
        return nullptr;
    }
}

// A frame shows up to and including the moment at which it ends.
Ptr<TAnimationFrame> TAnimationSequence::Search(qint32 tick) {
    qint32 end = 0;
    for (qint32 i = 0; i < Count(); ++i) {
        end += FAnimationFrames[i]->Duration();
        // With durations 100 and 50, ticks 0 to 100 find the first frame and 101 to 150 the
        // second.
        if (end < tick) continue;
        FIndex = i;
        return FAnimationFrames[i];
    }
    return nullptr;
}

TBounds TAnimationSequence::Evaluate(const TCoordinate& anchor) const {
    if (FAnimationFrames.isEmpty()) return {anchor.X(), anchor.Y(), 0, 0};
    // Starting from a real box keeps the origin out of the union. Boxes from 2 to 10 and from -5
    // to 8 give left -5 and width 15.
    const TBounds first = FAnimationFrames.first()->Evaluate(anchor);
    qint32 left = first.X(), top = first.Y(), right = first.XEnd(), bottom = first.YEnd();
    if (FTiming != TIMING_Manual) {
        for (const auto& frame : FAnimationFrames) {
            const TBounds box = frame->Evaluate(anchor);
            left = std::min(left, box.X());
            top = std::min(top, box.Y());
            right = std::max(right, box.XEnd());
            bottom = std::max(bottom, box.YEnd());
        }
    }
    return {left, top, right - left, bottom - top};
}

void TTexture::Clear() {
    // The sequences are emptied while the list still holds them. The texture's own surface is
    // kept.
    for (qint32 i = 0; i < Count(); ++i) FAnimationSequences.GetEntityByIndex(i)->Clear();
    FAnimationSequences.Clear();
}

Ptr<TAnimationSequence> TTexture::GetAnimationSequenceByIndex(qint32 index) const {
    return FAnimationSequences.GetEntityByIndex(index);
}

Ptr<TAnimationSequence> TTexture::GetAnimationSequenceByIdentifier(quint32 identifier) const {
    return FAnimationSequences.GetEntityByIdentifier(identifier);
}
