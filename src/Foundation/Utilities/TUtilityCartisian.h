#pragma once

#include "Foundation/Common/TCoordinate.h"

class DisplayNode;

// Geometry of whole numbers.
class TUtilityCartisian {
public:
    TUtilityCartisian() = delete;
    static void CoordinateSet(TCoordinate& point, qint32 x, qint32 y);
    static double CoordinateDistance(const TCoordinate& a, const TCoordinate& b);
    static void BoundsSet(TBounds& bounds, qint32 x, qint32 y, qint32 width, qint32 height);
    static void BoundsSetSize(TBounds& bounds, qint32 width, qint32 height);
    // The smallest rectangle that holds both, an empty one's corner too. The result may be one of the two.
    static void BoundsUnion(TBounds& result, const TBounds& a, const TBounds& b);
    static bool BoundsContainsCoordinate(const TBounds& bounds, const TCoordinate& point);
    // Where a node stands in the top of its display tree. Scales and rotations on the way don't count.
    static TCoordinate GetScreenCoordinateByDisplayObject(const DisplayNode& node);
};
