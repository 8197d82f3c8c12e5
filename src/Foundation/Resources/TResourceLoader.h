#pragma once

#include "Foundation/Common/TEntityList.h"
#include "Foundation/LoaderQueue/ILoaderAdapter.h"
#include "Foundation/Resources/TResourceRequest.h"
#include "Foundation/Resources/TResourceUnstreamizer.h"

// Brings in the resources of one folder, one after another: downloads the file, has it decoded and hands the resource
// over. What can't be had is given up, and the next one follows. All loaders share one download queue.
class TResourceLoader : public Object {
public:
    enum : quint32 {
        TYPE_Primary = 0, // screens wait for it, and the loading screens show it
        TYPE_Secondary = 1,
    };

    std::function<void(TResourceLoader* sender, TResource* resource)> OnResourceUnstreamized;
    std::function<void(TResourceLoader* sender, quint32 identifier)> OnLoadFailedResource;

    void Construct(const QString& path, const QString& suffix, Ref<TPoolResourceRequest> pool, quint32 loadType,
                   quint32 priority);

    void Load(quint32 identifier);
    // Withdraws the request whose file is being decoded; its resource still comes. Others go on.
    void UnLoad(quint32 identifier);
    void Process(); // once a frame, and when the download has ended

    qint32 Count() const { return FRequests.Count(); }
    // Whether a resource is still to come.
    bool ResourceRequestedByIdentifier(quint32 identifier) const;
    quint32 Priority() const { return FPriority; }

protected:
    // What a kind of resource brings along.
    virtual std::unique_ptr<TResourceUnstreamizer> ConstructUnstreamizer() = 0;
    virtual Ref<TResource> ResourceInstantialize(quint32 identifier) = 0; // empty
    virtual Ref<ILoaderAdapter> ConstructLoaderAdapter(const QString& url);

private:
    enum : qint32 {
        LOADINGSTATE_Failure = -1,
        LOADINGSTATE_Idle = 0,
        LOADINGSTATE_Request = 1,
        LOADINGSTATE_Wait = 2,
        LOADINGSTATE_UnstreamizationRequest = 3,
        LOADINGSTATE_UnstreamizationWait = 4,
        LOADINGSTATE_Finalize = 5,
    };
    qint32 LoadingPerform(); // each gives the next state
    qint32 LoadingPerform_Request();
    qint32 LoadingPerform_Wait();
    qint32 LoadingPerform_UnstreamizationRequest();
    qint32 LoadingPerform_UnstreamizationWait();
    qint32 LoadingPerform_Finalize();
    qint32 LoadingPerform_Failure();

    QString RelativePath(quint32 identifier) const;
    void RequestDelete(quint32 identifier);
    void AdapterDispose();
    void PrepareUnstreamizer();
    void UnstreamizerOnResourceUnstreamized(TResourceUnstreamizer* sender, TResource* resource);

    QString FResourcePath, FResourceSuffix;
    Ref<TPoolResourceRequest> FPoolResourceRequest;
    quint32 FLoadType = TYPE_Primary, FPriority = 0;

    TEntityListOf<TResourceRequest> FRequests; // the first one is being served
    qint32 FLoadingState = LOADINGSTATE_Idle;
    quint32 FLoadingIdentifier = 0;
    Ref<ILoaderAdapter> FLoaderAdapter;
    std::unique_ptr<TResourceUnstreamizer> FUnstreamizer;
    ByteBuffer FLoadingStream;
    Ref<TResource> FLoadingResource;
    bool FDelivered = false;
};

// The loader of resources that are read by one class: `TResourceLoaderOf<TTexture, TResourceUnstreamizerTexture>`.
template <class Resource, class Unstreamizer> class TResourceLoaderOf : public TResourceLoader {
protected:
    std::unique_ptr<TResourceUnstreamizer> ConstructUnstreamizer() override { return std::make_unique<Unstreamizer>(); }
    Ref<TResource> ResourceInstantialize(quint32 identifier) override { return Create<Resource>(identifier); }
};
