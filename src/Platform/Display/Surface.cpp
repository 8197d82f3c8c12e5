/*
 * Keeps a painted picture and the pieces it was made from, and repaints only the tiles where a new
 * list of pieces differs. Show() runs the steps in a fixed order: Compare() marks tiles against
 * the old pieces, the new ones take their place, TakeMarked() turns marks into rectangles, and
 * Paint() fills these from the new pieces. A changed area skips the comparison and is painted
 * whole. Painting is split into strips that several threads can take.
 */
#include "Platform/Display/Surface.h"

#include "Platform/Threads.h"

#include <QPainter>

#include <atomic>

namespace {
constexpr char Marked = 1;
constexpr int StripHeight = 64;
constexpr qint64 PixelsForAThread = 1 << 19; // less is painted sooner than a thread begins

bool Same(const Piece& a, const Piece& b) {
    // The images aren't compared, so pieces whose pixels differ must differ in Look, or the old
    // pixels stay.
    return a.Look == b.Look && a.Origin == b.Origin && a.Area == b.Area && a.Opacity == b.Opacity;
}
} // namespace

void PaintPieces(QPainter& painter, const Pieces& pieces, const QRect& area) {
    for (const Piece& piece : pieces) {
        const QRect seen = Common(piece.Area, area);
        if (seen.isEmpty()) continue;
        painter.setOpacity(piece.Opacity);
        // Takes the part in the image's own coordinates: with an origin at x 100, what is seen
        // from 130 is read from 30.
        painter.drawImage(seen.topLeft(), *piece.Image, seen.translated(-piece.Origin));
    }
}

std::vector<QRect> Surface::Show(Pieces pieces, const QRect& area) {
    const bool anew = area != FArea;
    if (anew) {
        FArea = area;
        // Rounds up, so an area of Tile + 1 pixels gets two columns, the last sticking out.
        FColumns = (area.width() + Tile - 1) / Tile;
        FRows = (area.height() + Tile - 1) / Tile;
        FMarked.assign(size_t(FColumns) * FRows, 0);
        if (FImage.size() != area.size()) FImage = QImage(area.size(), FFormat);
    } else {
        Compare(pieces);
    }
    FPieces = std::move(pieces);
    const std::vector<QRect> changes = anew ? std::vector{area} : TakeMarked();
    if (!changes.empty()) Paint(changes);
    return changes;
}

// Marks what differs. What was added or taken away is found where the rest goes on as before.
void Surface::Compare(const Pieces& pieces) {
    constexpr size_t farthest = 16;
    size_t now = 0, before = 0;
    const auto skip = [&](const Pieces& all, size_t& at, const Piece& wanted) {
        // The limit keeps long lists cheap. A match farther off is missed, which marks more than
        // needed but not less.
        const size_t end = std::min(at + farthest, all.size());
        size_t found = at;
        while (found < end && !Same(all[found], wanted)) ++found;
        if (found == end) return false;
        while (at < found) Mark(all[at++]);
        return true;
    };
    // With A, B, C before and A, X, B, C now, B is found one further on and only X is marked. With
    // A, C now, the second search finds C among the old pieces and marks B. If both fail, one
    // piece has replaced another and both are marked.
    while (now < pieces.size() && before < FPieces.size()) {
        if (!Same(pieces[now], FPieces[before]) && !skip(pieces, now, FPieces[before]) &&
            !skip(FPieces, before, pieces[now])) {
            Mark(pieces[now]);
            Mark(FPieces[before]);
        }
        ++now;
        ++before;
    }
    while (now < pieces.size()) Mark(pieces[now++]);
    while (before < FPieces.size()) Mark(FPieces[before++]);
}

void Surface::Mark(const Piece& piece) {
    const QRect seen = (piece.Area & FArea).translated(-FArea.topLeft());
    if (seen.isEmpty()) return;
    for (int y = seen.top() / Tile; y <= seen.bottom() / Tile; ++y)
        for (int x = seen.left() / Tile; x <= seen.right() / Tile; ++x) FMarked[size_t(y) * FColumns + x] = Marked;
}

// Runs of marked tiles, joined with equal ones above.
std::vector<QRect> Surface::TakeMarked() {
    std::vector<QRect> runs;
    size_t above = 0; // the first run of the row above
    for (int y = 0; y < FRows; ++y) {
        const auto row = FMarked.begin() + qsizetype(y) * FColumns, end = row + FColumns;
        const size_t begin = runs.size();
        for (auto from = std::find(row, end, Marked); from != end;) {
            const auto to = std::find(from, end, 0);
            runs.emplace_back(int(from - row) * Tile, y * Tile, int(to - from) * Tile, Tile);
            from = std::find(to, end, Marked);
        }
        // A run as wide as one right above takes over its top and empties it, so one column marked
        // in three rows ends as a single rectangle three tiles high. Emptied runs are erased after
        // the loop.
        for (size_t i = begin; i < runs.size(); ++i)
            for (size_t j = above; j < begin; ++j)
                if (runs[j].left() == runs[i].left() && runs[j].right() == runs[i].right()) {
                    runs[i].setTop(runs[j].top());
                    runs[j] = {};
                }
        above = begin;
    }
    std::fill(FMarked.begin(), FMarked.end(), 0);
    std::erase(runs, QRect());
    // Tiles at the right and bottom edge may reach past the area and are cut here.
    for (QRect& run : runs) run = run.translated(FArea.topLeft()) & FArea;
    return runs;
}

void Surface::Paint(const std::vector<QRect>& where) {
    std::vector<QRect> strips;
    // A height of 150 gives strips of 64, 64 and 22.
    for (const QRect& rect : where)
        for (int y = rect.top(); y <= rect.bottom(); y += StripHeight)
            strips.emplace_back(rect.left(), y, rect.width(), std::min(StripHeight, rect.bottom() + 1 - y));
    qint64 pixels = 0;
    for (const QRect& strip : strips) pixels += qint64(strip.width()) * strip.height();

    // Each thread paints into the same picture through one of its own: strips don't overlap.
    uchar* const bits = FImage.bits();
    std::atomic<size_t> next = 0;
    const auto paint = [&] {
        // Wraps the bits without copying. They were fetched once beforehand, as bits() can detach
        // the image and mustn't do so from several threads.
        QImage image(bits, FImage.width(), FImage.height(), FImage.bytesPerLine(), FImage.format());
        QPainter painter(&image);
        painter.translate(-FArea.topLeft());
        // The atomic counter gives each strip to one thread, and whoever is done early takes more.
        for (size_t i; (i = next++) < strips.size();) {
            painter.setOpacity(1);
            // Source replaces what is there; blending transparent over it would leave the old
            // pixels. Opacity is set back because the last piece painted leaves its own.
            painter.setCompositionMode(QPainter::CompositionMode_Source);
            painter.fillRect(strips[i], image.hasAlphaChannel() ? Qt::transparent : Qt::black);
            painter.setCompositionMode(QPainter::CompositionMode_SourceOver);
            PaintPieces(painter, FPieces, strips[i]);
        }
    };
    // 1250 x 650 is 812500 pixels and gives 1, twice the scale 3250000 and 6. The lambda refers to
    // locals, so no run of it may outlast this call.
    Threads::Together(pixels / PixelsForAThread, paint);
}
