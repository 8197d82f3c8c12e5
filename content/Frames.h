#pragma once

#include "Platform/Display/Node.h"

#include <QImage>

// How many frames a node has that stands still: those of the longest clip in it.
int FrameCount(const DisplayNode& node);
// Sets every clip in it to a frame; shorter ones begin anew.
void ShowFrame(DisplayNode& node, int frame);
