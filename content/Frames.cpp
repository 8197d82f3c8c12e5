/*
 * Walks a display tree to find its longest clip and to set all its clips to one frame, counted
 * from 1.
 */
#include "content/Frames.h"

#include "Platform/Display/TimelineClip.h"

int FrameCount(const DisplayNode& node) {
    int count = 1;
    if (const auto* clip = dynamic_cast<const TimelineClip*>(&node)) count = clip->TotalFrames();
    if (const auto* container = dynamic_cast<const DisplayContainer*>(&node))
        for (const auto& child : container->Children()) count = std::max(count, FrameCount(*child));
    return count;
}

void ShowFrame(DisplayNode& node, int frame) {
    // Frame 6 of a clip with 4 frames is (6 - 1) % 4 + 1 = 2.
    if (auto* clip = dynamic_cast<TimelineClip*>(&node)) clip->GoToAndStop((frame - 1) % clip->TotalFrames() + 1);
    if (const auto* container = dynamic_cast<const DisplayContainer*>(&node))
        for (const auto& child : container->Children()) ShowFrame(*child, frame);
}
