/*
 * Serves one request at a time as a small state machine. Load only adds a request to FRequests;
 * Process walks FLoadingState from idle through download and decoding to finalize or failure, and
 * back to idle, where the next request is taken. The bytes go from the adapter to FLoadingStream,
 * and from there through FUnstreamizer into resources. The unstreamizer's callback sets
 * FDelivered, which the waiting state reads to tell success from failure.
 */
#include "Foundation/Resources/TResourceLoader.h"

#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Foundation/LoaderQueue/TLoaderQueue.h"
#include "Foundation/LoaderQueue/TURLLoaderAdapter.h"
#include "Foundation/Utilities/TUtilityHexadecimal.h"
#include "Logics/Agent/TParametersCore.h"
#include "Resources/Constants/CONST_COMMON.h"

namespace {
// All loaders share it.
struct TDownloads {
    Ref<TLoaderQueue> Queue = Create<TLoaderQueue>(CONST_COMMON::MAX_LOADING_SYNC, 10, true);
};
constexpr Single<TDownloads> SDownloads;

constexpr qint32 MAX_PrimaryTries = 20; // half a minute, with their pauses
} // namespace

void TResourceLoader::Construct(const QString& path, const QString& suffix, Ref<TPoolResourceRequest> pool,
                                quint32 loadType, quint32 priority) {
    FResourcePath = path;
    FResourceSuffix = suffix;
    FPoolResourceRequest = std::move(pool);
    FLoadType = loadType;
    FPriority = priority;
    PrepareUnstreamizer();
}

void TResourceLoader::PrepareUnstreamizer() {
    FUnstreamizer = ConstructUnstreamizer();
    // Each new unstreamizer has to be bound again: without the callback FDelivered stays false,
    // and a good file ends as a failure.
    FUnstreamizer->OnResourceUnstreamized = Bind<&TResourceLoader::UnstreamizerOnResourceUnstreamized>(this);
}

Ref<ILoaderAdapter> TResourceLoader::ConstructLoaderAdapter(const QString& url) {
    return Create<TURLLoaderAdapter>(FPriority, url);
}

void TResourceLoader::Load(quint32 identifier) { FRequests.Add(FPoolResourceRequest->Acquire(identifier)); }

void TResourceLoader::UnLoad(quint32 identifier) {
    // FLoadingResource is set only while a file is being decoded, so a request that is queued or
    // still downloading is left alone. The state isn't touched either: decoding runs on from
    // FLoadingStream without the adapter.
    if (!FLoadingResource || FLoadingIdentifier != identifier) return;
    RequestDelete(identifier);
    AdapterDispose();
}

bool TResourceLoader::ResourceRequestedByIdentifier(quint32 identifier) const {
    // The second half covers a request that UnLoad has taken off the list while its resource is
    // still being decoded.
    return FRequests.GetEntityByIdentifier(identifier) || (FLoadingResource && FLoadingIdentifier == identifier);
}

void TResourceLoader::RequestDelete(quint32 identifier) {
    if (const auto request = FRequests.GetEntityByIdentifier(identifier))
        FPoolResourceRequest->Release(FRequests.Delete(FRequests.IndexOf(request)));
}

void TResourceLoader::AdapterDispose() {
    const auto adapter = std::exchange(FLoaderAdapter, nullptr);
    if (!adapter) return;
    if (FLoadType == TYPE_Primary) SLoaderProgress->RemoveItem(adapter);
    adapter->Dispose();
}

QString TResourceLoader::RelativePath(quint32 identifier) const {
    return FResourcePath + TUtilityHexadecimal::Format(identifier) + FResourceSuffix;
}

// As far as it goes without waiting.
void TResourceLoader::Process() {
    qint32 before;
    // The loop ends when a state gives itself. With a finished download, a file that decodes at
    // once and a second request waiting, it runs through 2, 3, 4, 5, 0, 1 and stops at the next 2,
    // whose download has just begun.
    do {
        before = FLoadingState;
        FLoadingState = LoadingPerform();
    } while (FLoadingState != before);
}

qint32 TResourceLoader::LoadingPerform() {
    switch (FLoadingState) {
    case LOADINGSTATE_Request:
        return LoadingPerform_Request();
    case LOADINGSTATE_Wait:
        return LoadingPerform_Wait();
    case LOADINGSTATE_UnstreamizationRequest:
        return LoadingPerform_UnstreamizationRequest();
    case LOADINGSTATE_UnstreamizationWait:
        return LoadingPerform_UnstreamizationWait();
    case LOADINGSTATE_Finalize:
        return LoadingPerform_Finalize();
    case LOADINGSTATE_Failure:
        return LoadingPerform_Failure();
    default:
        return FRequests.Count() > 0 ? LOADINGSTATE_Request : LOADINGSTATE_Idle;
    }
}

qint32 TResourceLoader::LoadingPerform_Request() {
    // The request stays in the list until finalize or failure, so Count() includes the one being
    // served.
    FLoadingIdentifier = FRequests.GetEntityByIndex(0)->Identifier();
    FLoaderAdapter = ConstructLoaderAdapter(SParametersCore->ResourceURL(RelativePath(FLoadingIdentifier)));
    FLoaderAdapter->SetIdentifier(FLoadingIdentifier);
    // Both events only run Process; LoadingPerform_Wait learns from the adapter how it ended. They
    // are bound before the queue gets the adapter, so neither is missed.
    FLoaderAdapter->On<&TResourceLoader::Process>(TLoaderQueueEvent::TASK_COMPLETED, this);
    FLoaderAdapter->On<&TResourceLoader::Process>(TLoaderQueueEvent::TASK_ERROR, this);
    if (FLoadType == TYPE_Primary) { // somebody waits for it, and can't do without
        // Once Refuses is set, primary files get 1 try instead of 20, until a file succeeds in one
        // of the loaders.
        FLoaderAdapter->Tries().MaxTries = SLoaderProgress->Refuses ? 1 : MAX_PrimaryTries;
        SLoaderProgress->AddItem(FLoaderAdapter);
    }
    SDownloads->Queue->AddItem(FLoaderAdapter);
    return LOADINGSTATE_Wait;
}

qint32 TResourceLoader::LoadingPerform_Wait() {
    if (FLoaderAdapter->State() == ILoaderAdapter::ERROR) return LOADINGSTATE_Failure;
    if (!FLoaderAdapter->IsCompleted()) return LOADINGSTATE_Wait;
    FLoadingStream = ByteBuffer(FLoaderAdapter->TakeData());
    // An empty file is a failure, so the unstreamizer never gets a stream of length 0.
    return FLoadingStream.Length() > 0 ? LOADINGSTATE_UnstreamizationRequest : LOADINGSTATE_Failure;
}

qint32 TResourceLoader::LoadingPerform_UnstreamizationRequest() {
    // Reset before decoding, since an unstreamizer may deliver within Unstreamize itself.
    FDelivered = false;
    FLoadingResource = ResourceInstantialize(FLoadingIdentifier);
    const auto decode = [this] { FUnstreamizer->Unstreamize(FLoadingStream, *FLoadingResource); };
    return Guarded(RelativePath(FLoadingIdentifier).toUtf8(), decode) ? LOADINGSTATE_UnstreamizationWait
                                                                      : LOADINGSTATE_Failure;
}

qint32 TResourceLoader::LoadingPerform_UnstreamizationWait() {
    const auto decode = [this] { FUnstreamizer->Process(); };
    if (!Guarded(RelativePath(FLoadingIdentifier).toUtf8(), decode)) return LOADINGSTATE_Failure;
    if (FUnstreamizer->Unstreamizing()) return LOADINGSTATE_UnstreamizationWait;
    // A file can be read to its end and still deliver nothing, such as a table file in which no
    // table has a row class.
    return FDelivered ? LOADINGSTATE_Finalize : LOADINGSTATE_Failure;
}

void TResourceLoader::UnstreamizerOnResourceUnstreamized(TResourceUnstreamizer*, TResource* resource) {
    FDelivered = true;
    if (OnResourceUnstreamized) OnResourceUnstreamized(this, resource);
}

// The download of a primary loader stays with the loading progress until a loading screen clears that.
qint32 TResourceLoader::LoadingPerform_Finalize() {
    RequestDelete(FLoadingIdentifier);
    SLoaderProgress->Refuses = false;
    // Null when UnLoad came during decoding.
    if (FLoaderAdapter) {
        FLoaderAdapter->SetIsAnalyticed(true);
        if (FLoadType == TYPE_Primary) FLoaderAdapter = nullptr;
        else AdapterDispose();
    }
    FLoadingStream.Clear();
    FLoadingResource = nullptr;
    return LOADINGSTATE_Idle;
}

qint32 TResourceLoader::LoadingPerform_Failure() {
    RequestDelete(FLoadingIdentifier);
    // What the server says it hasn't got is given up at the first try.
    if (const auto& adapter = FLoaderAdapter; FLoadType == TYPE_Primary && adapter &&
                                              adapter->State() == ILoaderAdapter::ERROR &&
                                              adapter->Tries().NumTries + adapter->Tries().NumTimeOutTries > 0)
        SLoaderProgress->Refuses = true;
    AdapterDispose();
    // The old unstreamizer may have stopped halfway and still hold pointers to the stream and the
    // resource, so it is replaced before both are let go.
    PrepareUnstreamizer();
    FLoadingStream.Clear();
    FLoadingResource = nullptr;
    // Told last, when the request and the resource are gone, so a listener can ask for the same
    // identifier again.
    if (OnLoadFailedResource) OnLoadFailedResource(this, FLoadingIdentifier);
    return LOADINGSTATE_Idle;
}
