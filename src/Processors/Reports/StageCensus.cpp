#include "Processors/Reports/StageCensus.h"

#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/TimelineClip.h"

namespace {
constexpr int DEPTH = 60;
constexpr qsizetype LARGEST = 10, OPENED = 3, IN_OPENED = 5;
constexpr qint32 WORTH_OPENING = 50; // objects

void CountInto(StageCensus::TCount& count, const DisplayNode& node, int depth, bool visible) {
    visible = visible && node.Visible();
    ++count.Objects;
    count.Visible += visible;
    if (const auto* clip = dynamic_cast<const TimelineClip*>(&node); clip && clip->IsPlaying() && clip->TotalFrames() > 1) {
        ++count.Playing;
        count.PlayingHidden += !visible;
    }
    const auto* container = dynamic_cast<const DisplayContainer*>(&node);
    if (!container || depth > DEPTH) return;
    for (const auto& child : container->Children()) CountInto(count, *child, depth + 1, visible);
}

QString NameOf(const DisplayNode& node) {
    QString name = ClassName(node).section(u"::"_s, -1);
    if (!dynamic_cast<const TUIComponent*>(&node) && !node.Name().isEmpty()) name += u'(' + node.Name() + u')';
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
TCount Count(const DisplayNode& root) {
    TCount count;
    CountInto(count, root, 0, true);
    return count;
}

TEntries ChildrenBySize(const DisplayNode& parent) {
    TEntries entries;
    const auto* container = dynamic_cast<const DisplayContainer*>(&parent);
    if (!container) return entries;
    for (const auto& child : container->Children()) {
        const auto* inner = dynamic_cast<const DisplayContainer*>(child.Get());
        entries += {NameOf(*child), Count(*child).Objects, inner ? inner->Count() : 0, child};
    }
    std::stable_sort(entries.begin(), entries.end(),
                     [](const TEntry& a, const TEntry& b) { return a.Objects > b.Objects; });
    return entries;
}

QString Describe(const TEntry& layer) {
    const TEntries entries = ChildrenBySize(*layer.Node);
    QString text = u" | dentro %1:"_s.arg(layer.Name) + List(entries, LARGEST);
    for (const TEntry& entry : entries.first(std::min(entries.size(), OPENED)))
        if (entry.Children > 0 && entry.Objects > WORTH_OPENING)
            text += u" | em %1:"_s.arg(entry.Name) + List(ChildrenBySize(*entry.Node), IN_OPENED);
    return text;
}
} // namespace StageCensus
