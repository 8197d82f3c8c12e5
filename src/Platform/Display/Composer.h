#pragma once

#include "Platform/Display/Node.h"
#include "Platform/Display/PaintCache.h"

#include <functional>

// Finds out what a tree shows: a list of pictures with their places in device pixels. Contents are painted once at the
// size they show at; nodes with filters, a mask of any shape or a common alpha become one picture.
class Composer {
public:
    Composer(double scale, bool smooth) : FScale(scale), FSmooth(smooth) {} // of the stage
    ~Composer() { FCache.Sweep(); }

    // A whole tree, whose new drawings are made by several threads.
    void AddTree(const DisplayNode& root, const QTransform& parent, const QRect& clip);
    void Add(const DisplayNode& node, const QTransform& parent, const QRect& clip);
    // Without the node's own place, visibility, alpha and colours.
    void AddAlone(const DisplayNode& node, const QTransform& matrix, const QRect& clip) {
        AddNode(node, matrix, clip, 1, {});
    }
    Pieces Take() { return std::move(FPieces); }

private:
    void AddNode(const DisplayNode& node, const QTransform& matrix, QRect clip, double alpha,
                 const ColorTransform& colors);
    void AddContent(const DisplayNode& node, const QTransform& matrix, const QRect& clip);
    void AddRaster(const DisplayNode& node, quint64 look, const QTransform& matrix, const QRect& clip);
    void AddPicture(const QImage& image, quint64 look, const QTransform& matrix, const QRect& clip);
    void AddPiece(const QImage& image, QPoint origin, const QRect& clip, quint64 look);
    QImage Draw(const DisplayNode& node, const QTransform& matrix, const QRect& area) const;
    void DrawMissing();
    void Merge(const DisplayNode& node, size_t first, const QTransform& matrix, const QRect& clip,
               const ColorTransform& colors, const DisplayNode* mask, const QTransform& maskMatrix);
    bool Overlap(size_t first) const;

    // A drawing that isn't kept yet.
    struct TMissing {
        quint64 Look;
        const DisplayNode* Node;
        QTransform Matrix;
        QRect Area;
        QImage Image;
    };

    PaintCache& FCache = PaintCache::All();
    std::function<void()> FLook; // through the whole tree for what is missing, once something is
    bool FLooking = false;
    std::vector<TMissing> FMissing;
    Pieces FPieces;
    double FScale;
    bool FSmooth;
};
