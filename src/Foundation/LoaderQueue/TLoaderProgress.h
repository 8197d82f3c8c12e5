#pragma once

#include "Foundation/LoaderQueue/ILoaderAdapter.h"
#include "Platform/Session.h"

// The foreground downloads as one bar, for whichever loading screen is up. Each file counts with its size, and with a
// fixed part more that it earns when it has been decoded.
class TLoaderProgress {
public:
    static constexpr qint64 SIZE_DefaultFile = 1024 * 1024; // that part; also what a file of unknown size counts

    // Told in turn: `SLoaderProgress->OnChange += Bind<&TLoadingPanel::ProgressOnChange>(this);`
    QList<std::function<void()>> OnChange;
    QList<std::function<void()>> OnComplete; // all is decoded and nothing is pending; may come more than once

    bool Refuses = false; // it has given nothing since one file that it was asked for often: others are not, then
    bool Retries() const; // it refuses one just now

    // For the loaders.
    void AddItem(ILoaderAdapter* adapter);
    void RemoveItem(ILoaderAdapter* adapter);

    void Start(); // from here on every Update counts anew
    void Stop();
    void Update();
    void Clear(); // stops, and lets go of the files that have been decoded

    // How many loads the screen has seen at most, and how many are left: those without a download yet count too.
    void SetMax(quint32 max) { FMax = max; }
    void SetPendings(quint32 pendings) { FPendings = pendings; }

    quint32 Count() const { return quint32(FItems.size()); }
    double TotalProgress() const { return FTotalProgress; } // the mean over the files, 0 to 1
    qint64 BytesLoaded() const { return FBytesLoaded; }
    qint64 BytesTotal() const { return FBytesTotal; }

private:
    void UpdateProgress();

    QList<Ref<ILoaderAdapter>> FItems;
    double FTotalProgress = 0;
    qint64 FBytesLoaded = 0, FBytesTotal = 0;
    quint32 FMax = 0, FPendings = 0;
    bool FIsStarted = false;
};

inline constexpr Single<TLoaderProgress> SLoaderProgress;
