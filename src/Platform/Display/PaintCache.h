#pragma once

#include "Platform/Display/Filters.h"
#include "Platform/Display/Surface.h"
#include "Platform/Owner.h"

#include <unordered_map>

class DisplayNode;

// What painting made and can use again: contents at the sizes they show at, and nodes that are painted as a whole. An
// entry stays in its place until Sweep.
class PaintCache : public Owner {
public:
    struct Raster {
        PlacedImage Picture; // without an image: nothing shows
        quint64 LastUse = 0;
    };
    // What a node is as a whole, from its own origin.
    struct Whole {
        Surface Content;
        quint64 ContentLook = 0;
        // The content with its effects, and what they were.
        PlacedImage Result;
        quint64 ResultLook = 0, SourceLook = 0, MaskLook = 0;
        double Scale = 0;
        FilterList Filters;
        ColorTransform Colors;
        FilterMemory Memory;
        quint64 LastUse = 0;
    };

    static PaintCache& All();
    void FitTo(QSize window); // a larger one shows larger pictures

    const Raster* Find(quint64 look);
    const Raster* Keep(quint64 look, PlacedImage picture);
    Whole& WholeOf(const DisplayNode& node);
    void Grown(const Whole& whole) { FNew += SizeOf(whole); } // it has other pictures now
    // Once all is painted: what was not used for long makes room.
    void Sweep();

private:
    PaintCache();
    void Trim();
    void Forget(quint64 oldest); // what was last used before
    static qsizetype SizeOf(const Raster& raster);
    static qsizetype SizeOf(const Whole& whole);

    std::unordered_map<quint64, Raster> FRasters;
    std::unordered_map<const DisplayNode*, Whole> FWholes; // a stranger at an old address finds other looks there
    quint64 FTime = 1;
    qsizetype FMostBytes = 128 << 20;
    qsizetype FNew = 0; // bytes since all were counted
};
