/*
 * Walks a display tree recursively and sums up what it holds, then words the largest parts for a
 * report. Count carries visibility down from the root, so a node under a hidden parent counts as
 * hidden; ChildrenBySize runs such a count for every direct child, and Describe goes two levels
 * deep with it. Nothing is kept between calls.
 */
#include "Processors/Reports/StageCensus.h"

#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Platform/Display/VectorNode.h"

namespace {
constexpr int DEPTH = 60;
constexpr qsizetype LARGEST = 10, OPENED = 3, IN_OPENED = 5;
constexpr qint32 WORTH_OPENING = 50; // objects

void CountVisible(StageCensus::TCount& count, const DisplayNode& node) {
    ++count.Visible;
    count.Filtered += !node.Filters().isEmpty();
    count.Cached += node.CachedAsPicture();
    count.Masked += node.Mask() || !node.ScrollRect().isEmpty();
    if (dynamic_cast<const TextField*>(&node)) {
        ++count.Texts;
    } else if (const auto* bitmap = dynamic_cast<const BitmapNode*>(&node)) {
        ++count.Bitmaps;
        // Widening to double first keeps the product of large sizes from overflowing.
        if (const auto& picture = bitmap->GetPicture()) count.Pixels += double(picture->Width()) * picture->Height();
    } else {
        count.Shapes += dynamic_cast<const VectorNode*>(&node) != nullptr;
    }
}

// Hidden nodes still count among Objects and are still descended into, since PlayingHidden needs
// the clips below them.
void CountInto(StageCensus::TCount& count, const DisplayNode& node, int depth, bool visible) {
    visible = visible && StageCensus::Shows(node);
    ++count.Objects;
    if (visible) CountVisible(count, node);
    if (const auto* clip = dynamic_cast<const TimelineClip*>(&node);
        clip && clip->IsPlaying() && clip->TotalFrames() > 1) {
        ++count.Playing;
        count.PlayingHidden += !visible;
    }
    // The root has depth 0, so nodes down to depth 61 are counted and deeper ones are left out.
    if (depth > DEPTH) return;
    for (const auto& child : StageCensus::ChildrenOf(node)) CountInto(count, *child, depth + 1, visible);
}

QString NameOf(const DisplayNode& node) {
    QString name = ClassName(node).section(u"::"_s, -1);
    if (!dynamic_cast<const TUIComponent*>(&node) && !node.Name().isEmpty()) name += u'(' + node.Name() + u')';
    // The mark goes by the node's own flag, not by its parents or the clip's frame.
    return node.Visible() ? name : name + u'~';
}

QString List(const StageCensus::TEntries& entries, qsizetype most) {
    QString text;
    for (const auto& entry : entries.first(std::min(entries.size(), most)))
        text += u" %1=%2/%3"_s.arg(entry.Name).arg(entry.Objects).arg(entry.Children);
    return text;
}
} // namespace

namespace StageCensus {
bool Shows(const DisplayNode& node) { return node.Visible() && node.OnFrame(); }

std::span<const Ref<DisplayNode>> ChildrenOf(const DisplayNode& node) {
    const auto* container = dynamic_cast<const DisplayContainer*>(&node);
    return container ? std::span(container->Children()) : std::span<const Ref<DisplayNode>>();
}

TCount Count(const DisplayNode& root) {
    TCount count;
    CountInto(count, root, 0, true);
    return count;
}

// Objects includes the child itself, and Index is its place among the siblings before sorting.
// Node is a plain pointer, so an entry must not outlive the tree it came from.
TEntries ChildrenBySize(const DisplayNode& parent) {
    TEntries entries;
    for (const auto& child : ChildrenOf(parent))
        entries +=
            {NameOf(*child), qint32(entries.size()), Count(*child).Objects, qint32(ChildrenOf(*child).size()), child};
    std::stable_sort(entries.begin(), entries.end(),
                     [](const TEntry& a, const TEntry& b) { return a.Objects > b.Objects; });
    return entries;
}

QString Describe(const TEntry& layer) {
    const TEntries entries = ChildrenBySize(*layer.Node);
    QString text = u" | dentro %1:"_s.arg(layer.Name) + List(entries, LARGEST);
    // The three largest are candidates; one with 50 objects is not opened, one with 51 and a child
    // is.
    for (const TEntry& entry : entries.first(std::min(entries.size(), OPENED)))
        if (entry.Children > 0 && entry.Objects > WORTH_OPENING)
            text += u" | em %1:"_s.arg(entry.Name) + List(ChildrenBySize(*entry.Node), IN_OPENED);
    return text;
}
} // namespace StageCensus
