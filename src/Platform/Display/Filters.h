#pragma once

#include "Platform/Object.h"

#include <QColor>
#include <QImage>
#include <QList>
#include <QMargins>

#include <array>
#include <vector>

// A picture and where its top left corner lies.
struct PlacedImage {
    QImage Image; // ARGB32_Premultiplied
    QPoint Origin;
    QRect Rect() const { return {Origin, Image.size()}; }
};

// A channel of a picture, each value the sum of all above and to the left: the sum over any box takes four of them.
struct ChannelSums {
    int Width = 0, Height = 0;
    std::vector<quint32> Values; // one more each way than pixels; they may wrap
    const quint32* Row(int y) const { return Values.data() + size_t(y) * (Width + 1); }
    quint32* Row(int y) { return Values.data() + size_t(y) * (Width + 1); }
};

// What a node's filters keep from one frame to the next: the silhouette that was measured last. While the picture stays
// the same, a glow whose blur changes on every frame needs no other look at it.
struct FilterMemory {
    qint64 ImageKey = 0;
    ChannelSums Silhouette;
};

// Filters are shared and constant; a node's list of them is replaced as a whole. Lengths are pixels at scale 1. A blur
// is the width of a box that is laid over the picture `Quality` times; up to 1 it changes nothing.
struct Filter : Object {
    virtual bool Equals(const Filter& other) const = 0;
    virtual QMargins Margins(double scale) const = 0; // by how much the picture grows
    virtual PlacedImage Apply(const PlacedImage& source, double scale, FilterMemory& memory) const = 0;
};
using FilterList = QList<Ref<const Filter>>;

bool SameFilters(const FilterList& a, const FilterList& b); // by their values
QMargins FilterMargins(const FilterList& filters, double scale = 1);
PlacedImage ApplyFilters(const FilterList& filters, PlacedImage source, double scale = 1,
                         FilterMemory* memory = nullptr);

// The blurred silhouette in one colour, its coverage multiplied by the strength: around the picture, or inside it.
// Knockout leaves the glow alone. An outline is a glow of blur 2 to 4 and a high strength.
struct GlowFilter : Filter {
    void Construct(QColor color, double blurX, double blurY, double strength = 2, int quality = 1, bool inner = false,
                   bool knockout = false);
    bool Equals(const Filter& other) const override;
    QMargins Margins(double scale) const override;
    PlacedImage Apply(const PlacedImage& source, double scale, FilterMemory& memory) const override;

    QColor Color;
    double BlurX = 0, BlurY = 0, Strength = 0;
    int Quality = 1;
    bool Inner = false, Knockout = false;
};

struct BlurFilter : Filter {
    void Construct(double blurX, double blurY, int quality = 1);
    bool Equals(const Filter& other) const override;
    QMargins Margins(double scale) const override;
    PlacedImage Apply(const PlacedImage& source, double scale, FilterMemory& memory) const override;

    double BlurX = 0, BlurY = 0;
    int Quality = 1;
};

struct DropShadowFilter : Filter {
    void Construct(double distance, double angle, QColor color, double blurX, double blurY, double strength = 1,
                   int quality = 1);
    bool Equals(const Filter& other) const override;
    QMargins Margins(double scale) const override;
    PlacedImage Apply(const PlacedImage& source, double scale, FilterMemory& memory) const override;

    double Distance = 0, Angle = 0; // degrees, clockwise from the right
    QColor Color;
    double BlurX = 0, BlurY = 0, Strength = 0;
    int Quality = 1;

private:
    QPoint Offset(double scale) const;
};

struct ColorMatrixFilter : Filter { // rows for red, green, blue and alpha; the fifth column is an offset on 0..255
    using Rows = std::array<double, 20>;
    void Construct(const Rows& matrix) { Matrix = matrix; }
    bool Equals(const Filter& other) const override;
    QMargins Margins(double) const override { return {}; }
    PlacedImage Apply(const PlacedImage& source, double scale, FilterMemory& memory) const override;

    Rows Matrix{};
};

// Multipliers and offsets of a node's colours, the offsets on 0..255.
struct ColorTransform {
    double Red = 1, Green = 1, Blue = 1, Alpha = 1;
    double RedOffset = 0, GreenOffset = 0, BlueOffset = 0, AlphaOffset = 0;
    bool operator==(const ColorTransform&) const = default;
    bool IsIdentity() const { return *this == ColorTransform(); }
    QImage Apply(const QImage& image) const;
};
