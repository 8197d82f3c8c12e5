/*
 * Whole-number value types for a point and a rectangle, with methods that write them into Qt's
 * floating-point counterparts. The rectangle is a point with a size added, so moving its corner
 * leaves the size alone.
 */
#pragma once

#include <QPointF>
#include <QRectF>

// A point of whole numbers.
class TCoordinate {
public:
    TCoordinate() = default;
    TCoordinate(qint32 x, qint32 y) : FX(x), FY(y) {}

    qint32 X() const { return FX; }
    qint32 Y() const { return FY; }
    void SetX(qint32 x) { FX = x; }
    void SetY(qint32 y) { FY = y; }

    void Reset() { *this = TCoordinate(); }
    void Assign(const TCoordinate& other) { *this = other; }
    void FlushPoint(QPointF& point) const { point = QPointF(FX, FY); }

    friend bool operator==(const TCoordinate&, const TCoordinate&) = default;

private:
    qint32 FX = 0, FY = 0;
};

// A rectangle of whole numbers; X and Y are its top left corner.
class TBounds : public TCoordinate {
public:
    TBounds() = default;
    TBounds(qint32 x, qint32 y, qint32 width, qint32 height) : TCoordinate(x, y), FWidth(width), FHeight(height) {}

    qint32 Width() const { return FWidth; }
    qint32 Height() const { return FHeight; }
    void SetWidth(qint32 width) { FWidth = width; }
    void SetHeight(qint32 height) { FHeight = height; }
    // The first column and row outside.
    qint32 XEnd() const { return X() + FWidth; }
    // With Y 10 and height 5 this is 15, while the last row inside is 14.
    qint32 YEnd() const { return Y() + FHeight; }

    // Hides the point's Reset and isn't virtual: called through a TCoordinate reference, Reset
    // clears the corner only.
    void Reset() { *this = TBounds(); }
    void Assign(const TBounds& other) { *this = other; }
    void Assign(const TCoordinate& corner) { TCoordinate::Assign(corner); } // the size stays
    void FlushRectangle(QRectF& rectangle) const { rectangle = QRectF(X(), Y(), FWidth, FHeight); }

    // The default comparison includes the base, so the corners must match as well as the sizes.
    friend bool operator==(const TBounds&, const TBounds&) = default;

private:
    qint32 FWidth = 0, FHeight = 0;
};
