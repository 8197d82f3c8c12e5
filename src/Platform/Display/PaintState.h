#pragma once

#include <QImage>

// What the painter remembers of a node between two frames.
struct PaintState {
    QImage Cached;
    quint64 Revision = 0;
};
