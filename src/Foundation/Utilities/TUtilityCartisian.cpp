/*
 * Works out distances, unions and hits on whole-number points and rectangles, and finds where a
 * display node stands. The setters and the union write into the caller's object.
 */
#include "Foundation/Utilities/TUtilityCartisian.h"

#include "Platform/Display/Container.h"
#include "Platform/Numbers.h"

#include <cmath>

void TUtilityCartisian::CoordinateSet(TCoordinate& point, qint32 x, qint32 y) { point.Assign(TCoordinate(x, y)); }

double TUtilityCartisian::CoordinateDistance(const TCoordinate& a, const TCoordinate& b) {
    return std::hypot(a.X() - b.X(), a.Y() - b.Y());
}

void TUtilityCartisian::BoundsSet(TBounds& bounds, qint32 x, qint32 y, qint32 width, qint32 height) {
    bounds = TBounds(x, y, width, height);
}

void TUtilityCartisian::BoundsSetSize(TBounds& bounds, qint32 width, qint32 height) {
    bounds = TBounds(bounds.X(), bounds.Y(), width, height);
}

void TUtilityCartisian::BoundsUnion(TBounds& result, const TBounds& a, const TBounds& b) {
    const qint32 left = std::min(a.X(), b.X()), top = std::min(a.Y(), b.Y());
    // The right side is complete before the result is assigned, so it may be one of the inputs.
    // Spans from 0 to 10 and from 20 to 25 give left 0 and width 25.
    result = TBounds(left, top, std::max(a.XEnd(), b.XEnd()) - left, std::max(a.YEnd(), b.YEnd()) - top);
}

bool TUtilityCartisian::BoundsContainsCoordinate(const TBounds& bounds, const TCoordinate& point) {
    // The far edges are outside, so of two rectangles side by side only one holds a point on the
    // shared edge. An empty one holds none.
    return point.X() >= bounds.X() && point.X() < bounds.XEnd() && point.Y() >= bounds.Y() && point.Y() < bounds.YEnd();
}

TCoordinate TUtilityCartisian::GetScreenCoordinateByDisplayObject(const DisplayNode& node) {
    // The climb ends at the top node, whose own position is left out: a node at 5 in a panel at 10
    // in the top stands at 15.
    if (!node.Parent()) return {};
    const TCoordinate parent = GetScreenCoordinateByDisplayObject(*node.Parent());
    // Made whole at each level, so fractions don't add up on the way.
    return {Numbers::ToInt(parent.X() + node.X()), Numbers::ToInt(parent.Y() + node.Y())};
}
