#pragma once

#include "Platform/Object.h"

#include <QColor>
#include <QList>

#include <array>

// Filters are shared and constant; a node's list of them is replaced as a whole.
struct Filter : Object {};
using FilterList = QList<Ref<const Filter>>;

struct GlowFilter : Filter {
    void Construct(QColor color, double blurX, double blurY, double strength = 2, int quality = 1, bool inner = false,
                   bool knockout = false);
    QColor Color;
    double BlurX = 0, BlurY = 0, Strength = 0;
    int Quality = 1;
    bool Inner = false, Knockout = false;
};

struct BlurFilter : Filter {
    void Construct(double blurX, double blurY, int quality = 1);
    double BlurX = 0, BlurY = 0;
    int Quality = 1;
};

struct DropShadowFilter : Filter {
    void Construct(double distance, double angle, QColor color, double blurX, double blurY, double strength = 1,
                   int quality = 1);
    double Distance = 0, Angle = 0; // degrees, clockwise from the right
    QColor Color;
    double BlurX = 0, BlurY = 0, Strength = 0;
    int Quality = 1;
};

struct ColorMatrixFilter : Filter { // 4 rows of 5; the fifth column is an offset on 0..255
    using Rows = std::array<double, 20>;
    void Construct(const Rows& matrix) { Matrix = matrix; }
    Rows Matrix{};
};

// Multipliers and offsets of a node's colours, the offsets on 0..255.
struct ColorTransform {
    double Red = 1, Green = 1, Blue = 1, Alpha = 1;
    double RedOffset = 0, GreenOffset = 0, BlueOffset = 0, AlphaOffset = 0;
    bool operator==(const ColorTransform&) const = default;
    bool IsIdentity() const { return *this == ColorTransform(); }
};
