/*
 * Keeps the queued downloads in one list in order of urgency, and those that run in a second one.
 * AddItem files a download and sets a timer, and Sort then gives the places to the most urgent.
 * When a download ends, well or badly, DisposeItem frees its place and StartNext looks for another
 * to fill it. A second timer looks for downloads that have stalled, and sends them through
 * RemoveItem and AddItem again until their tries are used up.
 */
#include "Foundation/LoaderQueue/TLoaderQueue.h"

#include "Logging/TLogger.h"

#include <algorithm>

namespace {
constexpr qint64 BlockCheckPeriod = 10'000;
constexpr int BeforeAllOthers = 16'777'215; // the queue hears of a download's end before the loader does
} // namespace

void TLoaderQueue::Construct(quint32 threadLimit, qint32 sortDelay, bool jumpQueueIfCached) {
    FThreadLimit = threadLimit;
    FDelay = sortDelay;
    FJumpQueueIfCached = jumpQueueIfCached;
}

void TLoaderQueue::Tell(const EventType& type, ILoaderAdapter* adapter) {
    TLoaderQueueEvent event(type, adapter);
    Raise(event);
}

bool TLoaderQueue::MoreUrgent(const ILoaderAdapter* a, const ILoaderAdapter* b) const {
    return FReversePriority ? a->Priority() > b->Priority() : a->Priority() < b->Priority();
}

Ptr<ILoaderAdapter> TLoaderQueue::GetNextIdleItem() const {
    // The list is in order, so the first one that isn't started is the most urgent that waits.
    for (const auto& item : FItems)
        if (!item->IsStarted()) return item;
    return nullptr;
}

void TLoaderQueue::AddItem(ILoaderAdapter* adapter) {
    Tell(TLoaderQueueEvent::TASK_ADDED, adapter);
    // Such a download is in neither FItems nor FThreadLib: it takes no place from the others, and
    // removal by priority doesn't reach it.
    if (FJumpQueueIfCached && FCached.contains(adapter->Url())) {
        SLogger->TraceLoadRequest(TLogger::LEVEL_LoadStart, *adapter, true);
        adapter->Start();
        FJumped.emplace_back(adapter);
        WatchBlocks();
        return;
    }
    // Behind those of equal priority: among 1, 2, 2, 3 a new 2 goes just before the 3.
    const auto place = std::upper_bound(FItems.begin(), FItems.end(), adapter,
                                        [this](const auto* a, const auto& b) { return MoreUrgent(a, b); });
    FItems.insert(place, adapter);
    adapter->On<&TLoaderQueue::LoaderAdapterOnDispose>(TLoaderQueueEvent::TASK_DISPOSE, this);
    // A timer that runs already is left alone, so what is added in the meantime is sorted in the
    // same go.
    if (!FTimeOutToSort) FTimeOutToSort = Clock::After<&TLoaderQueue::Sort>(FDelay, this);
}

void TLoaderQueue::RemoveItem(ILoaderAdapter* adapter) {
    // The lists may hold the last reference, and the event below still needs the adapter.
    const Ref<ILoaderAdapter> alive = adapter;
    DisposeItem(adapter);
    Tell(TLoaderQueueEvent::TASK_REMOVED, adapter);
}

// Tells nobody; RemoveItem does that. The listeners come off and the lists let go before Stop, so
// nothing that Stop sets off finds the adapter still queued.
void TLoaderQueue::DisposeItem(ILoaderAdapter* adapter) {
    const Ref<ILoaderAdapter> alive = adapter;
    adapter->OffAll(TLoaderQueueEvent::TASK_COMPLETED, this);
    adapter->OffAll(TLoaderQueueEvent::TASK_ERROR, this);
    adapter->OffAll(TLoaderQueueEvent::TASK_DISPOSE, this);
    FThreadLib.removeOne(adapter);
    FItems.removeOne(adapter);
    std::erase_if(FJumped, [&](const auto& each) { return each.Get() == adapter; });
    if (adapter->IsStarted()) adapter->Stop();
}

template <class F> void TLoaderQueue::RemoveItems(F&& chosen) {
    // A copy, since RemoveItem takes items out of FItems during the walk.
    const TAdapters items = FItems;
    for (const auto& item : items)
        if (chosen(item->Priority())) RemoveItem(item);
}

void TLoaderQueue::RemoveItemByPriority(quint32 priority) {
    RemoveItems([&](quint32 each) { return each == priority; });
}

void TLoaderQueue::SaveItemByPriority(quint32 priority) {
    RemoveItems([&](quint32 each) { return each != priority; });
}

void TLoaderQueue::RemoveAllItem() {
    RemoveItems([](quint32) { return true; });
}

// The caller has put the adapter into FThreadLib before, so that it is counted and an end during
// Start can free its place.
void TLoaderQueue::StartItem(ILoaderAdapter* adapter) {
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadStart, *adapter);
    adapter->On<&TLoaderQueue::LoaderAdapterOnCompleted>(TLoaderQueueEvent::TASK_COMPLETED, this, {BeforeAllOthers});
    adapter->On<&TLoaderQueue::LoaderAdapterOnError>(TLoaderQueueEvent::TASK_ERROR, this, {BeforeAllOthers});
    adapter->Start();
    SLogger->State().Loading = CurrentStartedNum();
}

// A download that has to make room stays in the queue, and begins anew when its turn comes.
bool TLoaderQueue::ReplaceItem(qsizetype thread, ILoaderAdapter* waiting) {
    // An equal one doesn't give way, or two of the same priority could oust each other in turn.
    if (!MoreUrgent(waiting, FThreadLib[thread])) return false;
    std::exchange(FThreadLib[thread], waiting)->Stop();
    StartItem(waiting);
    return true;
}

void TLoaderQueue::Sort() {
    FTimeOutToSort = 0;
    std::stable_sort(FItems.begin(), FItems.end(), [this](const auto& a, const auto& b) { return MoreUrgent(a, b); });
    // With 5 and 7 running and 1 and 6 waiting, 1 takes the place of 5; then 5 is the first that
    // waits, and takes the place of 7.
    for (qsizetype thread = 0; thread < FThreadLib.size(); ++thread)
        if (const auto waiting = GetNextIdleItem()) ReplaceItem(thread, waiting);
    while (CurrentStartedNum() < FThreadLimit) {
        const auto waiting = GetNextIdleItem();
        if (!waiting) break;
        FThreadLib.append(waiting.Get());
        StartItem(waiting);
    }
    WatchBlocks();
}

void TLoaderQueue::StartNext() {
    if (FItems.isEmpty()) Tell(TLoaderQueueEvent::TASK_QUEUE_COMPLETED);
    if (const auto waiting = GetNextIdleItem()) {
        if (CurrentStartedNum() < FThreadLimit) {
            FThreadLib.append(waiting.Get());
            StartItem(waiting);
        } else {
            // Stops at the first running download that is less urgent, so at most one is replaced.
            for (qsizetype thread = 0; thread < FThreadLib.size() && !ReplaceItem(thread, waiting); ++thread) {
            }
        }
    }
    WatchBlocks();
    SLogger->State().Loading = CurrentStartedNum();
}

void TLoaderQueue::LoaderAdapterOnCompleted(TLoaderQueueEvent& event) {
    ++SLogger->State().Success;
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadEnd, *event.Adapter);
    if (FJumpQueueIfCached && !event.Adapter->PreventCache()) FCached.insert(event.Adapter->Url());
    // The place must be free before StartNext counts the running ones.
    DisposeItem(event.Adapter);
    StartNext();
}

void TLoaderQueue::LoaderAdapterOnError(TLoaderQueueEvent& event) {
    // Passed on as an event of the queue's own, for those who listen to the queue and not to the
    // adapter.
    TLoaderQueueEvent copy(event.Type, event.Adapter, event.ErrorMsg);
    Raise(copy);
    DisposeItem(event.Adapter);
    StartNext();
}

void TLoaderQueue::WatchBlocks() {
    std::erase_if(FJumped, [](const auto& each) { return !each || !each->IsStarted(); });
    if (!FTimeBlock && !(FThreadLib.isEmpty() && FJumped.empty()))
        FTimeBlock = Clock::After<&TLoaderQueue::CheckBlocks>(BlockCheckPeriod, this);
}

void TLoaderQueue::CheckBlocks() {
    // The timer fires once; with 0 here WatchBlocks can set it again.
    FTimeBlock = 0;
    TAdapters running = FThreadLib;
    for (const auto& each : FJumped)
        if (each) running.append(each.Get());
    // Asked again at each one, since giving up an earlier one can start or stop others.
    for (const auto& each : running)
        if (each->IsStarted()) CheckBlock(each);
    WatchBlocks();
}

void TLoaderQueue::CheckBlock(ILoaderAdapter* adapter) {
    if (adapter->Progressed()) return;
    TLoaderTries& tries = adapter->Tries();
    TState& state = SLogger->State();
    const bool nothingCame = adapter->BytesLoaded() == 0;
    // With a maximum of 3, the first three stalls of a kind lead to a retry and the fourth gives
    // up. Downloads that brought nothing and those that stuck halfway are counted apart.
    if (nothingCame ? ++tries.NumTimeOutTries > tries.MaxTimeOutTries : ++tries.NumBlockTries > tries.MaxBlockTries) {
        adapter->GiveUp();
        return;
    }
    ++(nothingCame ? state.TimeOut : state.Block);
    ++state.Retry;
    SLogger->TraceLoadRequest(nothingCame ? TLogger::LEVEL_LoadTimeOutRetry : TLogger::LEVEL_LoadBlockRetry, *adapter);
    // The list in CheckBlocks keeps the adapter alive between these two calls.
    RemoveItem(adapter);
    AddItem(adapter);
}
