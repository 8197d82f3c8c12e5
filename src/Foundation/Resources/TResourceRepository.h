#pragma once

#include "Foundation/Resources/TResourceLoader.h"

#include <QHash>

// The resources of one folder of the content server. Each is downloaded once, however often it is asked for. One that
// can't be had may be asked for all the time: it is tried again after a pause, and until then asking does nothing.
class TResourceRepository : public Object {
public:
    void Construct(const QString& path, quint32 priority);

    void Process(); // once a frame

    // Asks for a resource. Screens wait for the primary ones; the secondary ones come after them, in the background.
    void LoadPrimary(quint32 identifier, quint32 module = 0) { Load(*FLoaderPrimary, identifier, module); }
    void LoadSecondary(quint32 identifier, quint32 module = 0) { Load(*FLoaderSecondary, identifier, module); }
    // Forgets what was asked for. What is on its way still comes.
    virtual void DeleteLoadingByIdentifier(quint32 identifier);
    // Lets go of what has come. False when there is nothing.
    virtual bool DeleteByIdentifier(quint32 identifier);
    virtual void PerformAutoReleaseResource(quint32 /*module*/) {}

    // How many are still to come.
    qint32 PrimaryCount() const { return FLoaderPrimary->Count(); }
    qint32 SecondaryCount() const { return FLoaderSecondary->Count(); }
    bool LoadingPrimary() const { return PrimaryCount() != 0; }
    bool LoadingSecondary() const { return SecondaryCount() != 0; }
    bool Loading() const { return LoadingPrimary() || LoadingSecondary(); }

    quint32 Priority() const { return FPriority; }
    const QString& InstanceType() const { return FResourcePath; }
    // For the diagnostics: what was asked for and has not been released.
    const QList<quint32>& KnownIdentifiers() const { return FKnownIdentifiers; }

protected:
    // Calls ConstructLoadersOf with the loader of its kind and the suffix of the files.
    virtual void ConstructLoaders() = 0;
    template <class Loader> void ConstructLoadersOf(const QString& suffix) {
        FLoaderPrimary =
            Create<Loader>(FResourcePath, suffix, FPoolResourceRequest, TResourceLoader::TYPE_Primary, FPriority);
        FLoaderSecondary = Create<Loader>(FResourcePath, suffix, FPoolResourceRequest, TResourceLoader::TYPE_Secondary,
                                          FPriority + 100);
    }
    virtual void Load(TResourceLoader& loader, quint32 identifier, quint32 module);

    TEntityListOf<TResource> FResources; // what has come

private:
    void LoadersOnResourceUnstreamized(TResourceLoader* sender, TResource* resource);
    void ProcessorLoadFailedResources(TResourceLoader* sender, quint32 identifier);

    struct TPause {
        qint64 Length = 0, End = 0;
    };
    QString FResourcePath;
    quint32 FPriority = 0;
    Ref<TPoolResourceRequest> FPoolResourceRequest;
    Ref<TResourceLoader> FLoaderPrimary, FLoaderSecondary;
    QList<quint32> FKnownIdentifiers;
    QHash<quint32, TPause> FPauses;
};
