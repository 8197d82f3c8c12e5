#pragma once

#include "Platform/Display/Node.h"

#include <span>

// Counts what stands on the stage, for the reports. What a clip doesn't have on its present frame counts as hidden.
namespace StageCensus {
struct TCount {
    qint32 Objects = 0;
    qint32 Visible = 0;                    // with everything above them
    qint32 Playing = 0, PlayingHidden = 0; // clips
    // Of the visible ones.
    qint32 Filtered = 0, Cached = 0, Masked = 0, Texts = 0, Bitmaps = 0, Shapes = 0;
    double Pixels = 0; // of the bitmaps
};
TCount Count(const DisplayNode& root);
bool Shows(const DisplayNode& node);
std::span<const Ref<DisplayNode>> ChildrenOf(const DisplayNode& node); // none for one that can't have any

struct TEntry {
    QString Name; // its class, with the name of a part of a skin; "~" when it is hidden
    qint32 Index = 0, Objects = 0, Children = 0;
    const DisplayNode* Node = nullptr;
};
using TEntries = QList<TEntry>;
TEntries ChildrenBySize(const DisplayNode& parent); // the largest first

QString Describe(const TEntry& layer); // what is large in it, and in that
} // namespace StageCensus
