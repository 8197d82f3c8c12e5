#include "Platform/Display/Surface.h"

#include <QPainter>

#include <bit>

std::vector<QRect> Surface::Show(const Pieces& pieces, const QRect& area) {
    if (area != FArea) {
        FArea = area;
        FColumns = (area.width() + Tile - 1) / Tile;
        FRows = (area.height() + Tile - 1) / Tile;
        FTiles.clear();
        if (FImage.size() != area.size()) FImage = QImage(area.size(), FFormat);
    }
    std::vector<quint64> tiles(size_t(FColumns) * FRows, 1);
    for (const Piece& piece : pieces) {
        const QRect seen = (piece.Area & area).translated(-area.topLeft());
        if (seen.isEmpty()) continue;
        const quint64 look =
            MixLooks(piece.Look, std::bit_cast<quint64>(piece.Origin), std::bit_cast<quint64>(piece.Area.topLeft()),
                     std::bit_cast<quint64>(piece.Area.size()), std::bit_cast<quint64>(piece.Opacity));
        for (int y = seen.top() / Tile; y <= seen.bottom() / Tile; ++y) {
            quint64* row = tiles.data() + size_t(y) * FColumns;
            for (int x = seen.left() / Tile; x <= seen.right() / Tile; ++x) row[x] = MixLooks(row[x], look);
        }
    }
    const std::vector<QRect> changes = Changes(tiles);
    FTiles = std::move(tiles);
    if (!changes.empty()) Paint(pieces, changes);
    return changes;
}

// Runs of changed tiles, joined with equal ones above.
std::vector<QRect> Surface::Changes(const std::vector<quint64>& tiles) const {
    if (FTiles.empty()) return {FArea};
    std::vector<QRect> changes;
    size_t above = 0; // the first run that ends where this row begins
    for (int y = 0; y < FRows; ++y) {
        const size_t row = size_t(y) * FColumns, begin = changes.size();
        for (int x = 0; x < FColumns; ++x) {
            if (tiles[row + x] == FTiles[row + x]) continue;
            const int from = x;
            while (x < FColumns && tiles[row + x] != FTiles[row + x]) ++x;
            changes.emplace_back(from * Tile, y * Tile, (x - from) * Tile, Tile);
        }
        for (size_t i = begin; i < changes.size(); ++i)
            for (size_t j = above; j < begin; ++j)
                if (changes[j].left() == changes[i].left() && changes[j].width() == changes[i].width() &&
                    changes[j].bottom() + 1 == changes[i].top()) {
                    changes[i].setTop(changes[j].top());
                    changes[j] = {};
                }
        above = begin;
    }
    std::erase(changes, QRect());
    for (QRect& each : changes) each = each.translated(FArea.topLeft()) & FArea;
    return changes;
}

void Surface::Paint(const Pieces& pieces, const std::vector<QRect>& where) {
    QPainter painter(&FImage);
    painter.translate(-FArea.topLeft());
    for (const QRect& rect : where) {
        painter.setOpacity(1);
        painter.setCompositionMode(QPainter::CompositionMode_Source);
        painter.fillRect(rect, FImage.hasAlphaChannel() ? Qt::transparent : Qt::black);
        painter.setCompositionMode(QPainter::CompositionMode_SourceOver);
        for (const Piece& piece : pieces) {
            const QRect seen = piece.Area & rect;
            if (seen.isEmpty()) continue;
            painter.setOpacity(piece.Opacity);
            painter.drawImage(seen.topLeft(), *piece.Image, seen.translated(-piece.Origin));
        }
    }
}
