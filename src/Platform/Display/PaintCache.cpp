/*
 * Keeps painted pictures for reuse and drops those unused for longest when they take too much
 * memory. Find, Keep and WholeOf stamp an entry with FTime, which Sweep moves on after a painting;
 * Sweep weighs the entries only once enough new bytes came in.
 */
#include "Platform/Display/PaintCache.h"

#include "Platform/Device.h"

#include <algorithm>

namespace {
constexpr qsizetype ManyNew = 16 << 20, BytesPerPixel = 46; // 384 MB in a window of 4K
constexpr quint64 PaintingsInSight = 30;
} // namespace

qsizetype PaintCache::SizeOf(const Raster& raster) {
    return raster.Picture.Image.sizeInBytes() + qsizetype(sizeof raster);
}

qsizetype PaintCache::SizeOf(const Whole& whole) {
    return whole.Content.Image().sizeInBytes() + whole.Result.Image.sizeInBytes() +
           qsizetype(whole.Memory.Silhouette.Values.size() * sizeof(quint32) + sizeof whole);
}

PaintCache& PaintCache::All() {
    static PaintCache cache;
    return cache;
}

PaintCache::PaintCache() { Device::OnTrimMemory(this, Bind<&PaintCache::Trim>(this)); }

void PaintCache::FitTo(QSize window) {
    // The limit never shrinks: 1920 by 1080 asks for some 95 million bytes, less than it starts
    // with.
    FMostBytes = std::max(FMostBytes, BytesPerPixel * window.width() * window.height());
}

// What shows stays, or all of it would have to be painted anew at once.
void PaintCache::Trim() { Forget(FTime - std::min(FTime, PaintingsInSight)); }

void PaintCache::Forget(quint64 oldest) {
    const auto unused = [&](const auto& entry) { return entry.second.LastUse < oldest; };
    std::erase_if(FRasters, unused);
    std::erase_if(FWholes, unused);
}

const PaintCache::Raster* PaintCache::Find(quint64 look) {
    const auto found = FRasters.find(look);
    if (found == FRasters.end()) return nullptr;
    found->second.LastUse = FTime;
    return &found->second;
}

const PaintCache::Raster* PaintCache::Keep(quint64 look, PlacedImage picture) {
    Raster& raster = FRasters[look] = {std::move(picture), FTime};
    FNew += SizeOf(raster);
    return &raster;
}

PaintCache::Whole& PaintCache::WholeOf(const DisplayNode& node) {
    // Makes an empty entry for a new node; its bytes reach FNew through Grown.
    Whole& whole = FWholes[&node];
    whole.LastUse = FTime;
    return whole;
}

void PaintCache::Sweep() {
    // From here on, what the last painting used carries FTime - 1, which the loop below spares
    // even over the limit.
    ++FTime;
    if (FNew < ManyNew) return;
    FNew = 0;
    struct Entry {
        quint64 LastUse;
        qsizetype Size;
    };
    std::vector<Entry> entries;
    qsizetype size = 0;
    const auto count = [&](const auto& all) {
        for (const auto& [key, each] : all) {
            entries.push_back({each.LastUse, SizeOf(each)});
            size += entries.back().Size;
        }
    };
    count(FRasters);
    count(FWholes);
    if (size <= FMostBytes) return;

    std::sort(entries.begin(), entries.end(), [](const Entry& a, const Entry& b) { return a.LastUse < b.LastUse; });
    quint64 oldest = 0;
    for (auto entry = entries.begin(); size > FMostBytes * 3 / 4 && entry->LastUse < FTime - 1; ++entry) {
        size -= entry->Size;
        // Forget goes by time alone, so entries of one age go together: with uses at 5, 5 and 9,
        // stopping after the first gives 6, and both fives go.
        oldest = entry->LastUse + 1;
    }
    Forget(oldest);
}
