#pragma once

#include "Foundation/Common/TCoordinate.h"
#include "Foundation/Common/TEntityList.h"
#include "Platform/Display/Picture.h"

// Something that was downloaded.
class TResource : public TEntity {};

// One picture of a sequence, drawn with its top left corner at the anchor minus the pivot.
class TAnimationFrame : public Object {
public:
    void Construct(Ref<Picture> surface) { FSurface = std::move(surface); }
    void CoerceProperties(Ref<Picture> surface = nullptr, qint32 duration = -1);
    void Clear() { FSurface = nullptr; }

    const Ref<Picture>& Surface() const { return FSurface; }
    TBounds& Bounds() { return FBounds; } // where its picture lies in the surface
    TCoordinate& Pivot() { return FPivot; }
    qint32 Duration() const { return FDuration; } // milliseconds

    TBounds Evaluate(const TCoordinate& anchor) const;                           // the box that it covers
    quint32 GetPixelByCoordinatePivotBased(const TCoordinate& fromAnchor) const; // 0 outside

private:
    Ref<Picture> FSurface;
    TBounds FBounds;
    TCoordinate FPivot;
    qint32 FDuration = 0;
};

class TAnimationSequence : public TResource {
public:
    enum : qint32 {
        TIMING_Manual = 0, // the first frame, at every tick
        TIMING_Once = 1,   // none after its end
        TIMING_Loop = 2,
    };
    void CoerceProperties(qint32 timing) { FTiming = timing; }
    void FrameAppend(Ref<TAnimationFrame> frame);
    void FramesClear();
    void Clear(); // the frames too, for everybody who holds them

    qint32 Count() const { return qint32(FAnimationFrames.size()); }
    qint32 Timing() const { return FTiming; }
    qint32 Duration() const { return FDuration; }
    qint32 Index() const { return FIndex; } // of the frame that was last found by a tick
    Ptr<TAnimationFrame> GetAnimationFrameByIndex(qint32 index) const;
    Ptr<TAnimationFrame> GetAnimationFrameByTick(qint32 tick);
    TBounds Evaluate(const TCoordinate& anchor) const; // of all its frames; of the first one for a manual sequence

private:
    Ptr<TAnimationFrame> Search(qint32 tick);

    QList<Ref<TAnimationFrame>> FAnimationFrames;
    qint32 FTiming = TIMING_Manual, FDuration = 0, FIndex = 0;
};

class TTexture : public TResource {
public:
    void CoerceProperties(Ref<Picture> surface) { FSurface = std::move(surface); }
    void SequenceAppend(TAnimationSequence* sequence) { FAnimationSequences.Add(sequence); }
    void Clear(); // the sequences too, for everybody who holds them

    const Ref<Picture>& Surface() const { return FSurface; } // of the whole texture; files have none
    qint32 Count() const { return FAnimationSequences.Count(); }
    Ptr<TAnimationSequence> GetAnimationSequenceByIndex(qint32 index) const;
    Ptr<TAnimationSequence> GetAnimationSequenceByIdentifier(quint32 identifier) const;

private:
    TEntityListOf<TAnimationSequence> FAnimationSequences;
    Ref<Picture> FSurface;
};
