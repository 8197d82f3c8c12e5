/*
 * Sums up the progress of a set of downloads and tells its listeners. Adding, removing and Update
 * lead to UpdateProgress, which counts everything afresh.
 */
#include "Foundation/LoaderQueue/TLoaderProgress.h"

#include <algorithm>

void TLoaderProgress::AddItem(ILoaderAdapter* adapter) {
    if (FItems.contains(adapter)) return;
    FItems.append(adapter);
    UpdateProgress();
}

void TLoaderProgress::RemoveItem(ILoaderAdapter* adapter) {
    if (FItems.removeOne(adapter)) UpdateProgress();
}

bool TLoaderProgress::Retries() const {
    return std::any_of(FItems.begin(), FItems.end(),
                       [](const auto& item) { return item->IsStarted() && item->Tries().NumTries > 0; });
}

void TLoaderProgress::Start() { FIsStarted = true; }

void TLoaderProgress::Stop() {
    FMax = FPendings = 0;
    FIsStarted = false;
}

void TLoaderProgress::Update() {
    if (FIsStarted) UpdateProgress();
}

// Keeps what is not decoded yet. The list is emptied first, because Dispose tells listeners, who
// may change it.
void TLoaderProgress::Clear() {
    Stop();
    const auto items = std::exchange(FItems, {});
    for (const auto& item : items) {
        if (item->IsAnalyticed()) item->Dispose();
        else FItems.append(item);
    }
}

void TLoaderProgress::UpdateProgress() {
    FBytesLoaded = 0;
    // Files expected but not yet added count with the default size: FMax 5 with 3 items adds two.
    FBytesTotal = (std::max(FMax, Count()) - Count()) * SIZE_DefaultFile;
    double parts = 0;
    bool allDecoded = true;
    for (const auto& item : FItems) {
        // The default size on top is credited once the file is decoded, so loading alone doesn't
        // fill the total.
        FBytesTotal += SIZE_DefaultFile + item->BytesTotal();
        if (item->BytesTotal() > 0) {
            const qint64 loaded = std::min(item->BytesLoaded(), item->BytesTotal());
            FBytesLoaded += loaded;
            parts += double(loaded) / double(item->BytesTotal());
        }
        if (item->IsAnalyticed()) FBytesLoaded += SIZE_DefaultFile;
        else allDecoded = false;
    }
    // The mean of the fractions: one file done and one half done give 0.75. An empty list gives 0
    // and so can't complete.
    FTotalProgress = FItems.isEmpty() ? 0 : parts / Count();

    // A copy, so listeners may change OnChange while it is gone through.
    for (const auto& told : QList(OnChange)) told();
    // The exact comparison works: finished files add exactly 1 each.
    if (FTotalProgress != 1 || !allDecoded || FPendings != 0) return;
    for (const auto& told : QList(OnComplete)) told();
}
