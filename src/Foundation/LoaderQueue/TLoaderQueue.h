#pragma once

#include "Foundation/LoaderQueue/ILoaderAdapter.h"
#include "Platform/Clock.h"

#include <QSet>

// Runs a few downloads at a time, the most urgent first: a more urgent one takes the place of one that runs. Downloads
// on which nothing comes are begun again, and given up in the end.
class TLoaderQueue : public EventTarget {
public:
    void Construct(quint32 threadLimit = 2, qint32 sortDelay = 500, bool jumpQueueIfCached = true);

    void AddItem(ILoaderAdapter* adapter); // starts after the sort delay
    void RemoveItem(ILoaderAdapter* adapter);
    void RemoveItemByPriority(quint32 priority);
    void SaveItemByPriority(quint32 priority); // removes all others
    void RemoveAllItem();

    quint32 CurrentStartedNum() const { return quint32(FThreadLib.size()); }
    // The next change in the queue acts on these.
    quint32 ThreadLimit() const { return FThreadLimit; }
    void SetThreadLimit(quint32 limit) { FThreadLimit = limit; }
    bool ReversePriority() const { return FReversePriority; } // larger numbers are more urgent
    void SetReversePriority(bool reverse) { FReversePriority = reverse; }
    // What was downloaded before starts at once, beside the queue.
    bool JumpQueueIfCached() const { return FJumpQueueIfCached; }
    void SetJumpQueueIfCached(bool jump) { FJumpQueueIfCached = jump; }

private:
    using TAdapters = QList<Ref<ILoaderAdapter>>;

    bool MoreUrgent(const ILoaderAdapter* a, const ILoaderAdapter* b) const;
    Ptr<ILoaderAdapter> GetNextIdleItem() const;
    void StartItem(ILoaderAdapter* adapter);
    bool ReplaceItem(qsizetype thread, ILoaderAdapter* waiting);
    void DisposeItem(ILoaderAdapter* adapter);
    template <class F> void RemoveItems(F&& chosen);
    void Tell(const EventType& type, ILoaderAdapter* adapter = nullptr);

    void Sort();
    void StartNext();
    void WatchBlocks();
    void CheckBlocks();
    void CheckBlock(ILoaderAdapter* adapter);

    void LoaderAdapterOnCompleted(TLoaderQueueEvent& event);
    void LoaderAdapterOnError(TLoaderQueueEvent& event);
    void LoaderAdapterOnDispose(TLoaderQueueEvent& event) { RemoveItem(event.Adapter); }

    TAdapters FItems;                                 // waiting and running, the most urgent first, then as they came
    TAdapters FThreadLib;                             // those that run
    std::vector<Weak<ILoaderAdapter>> FJumped;        // those that run beside the queue
    QSet<QString> FCached;                            // addresses that were downloaded
    Clock::Handle FTimeOutToSort = 0, FTimeBlock = 0; // 0: doesn't run
    qint32 FDelay = 0;
    quint32 FThreadLimit = 0;
    bool FJumpQueueIfCached = false, FReversePriority = false;
};
