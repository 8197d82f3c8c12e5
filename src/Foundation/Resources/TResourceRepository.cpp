/*
 * Keeps the known identifiers, the delivered resources and the pauses after failures in step. Load
 * passes a request to one of two loaders unless the identifier is known or its pause still runs.
 * The loaders' callbacks then either store the resource and drop its pause, or forget the
 * identifier and lengthen the pause.
 */
#include "Foundation/Resources/TResourceRepository.h"

#include "Foundation/Utilities/TUtilityHexadecimal.h"
#include "Logging/TLogger.h"
#include "Platform/Clock.h"

namespace {
// Between two attempts at a resource that can't be had, in milliseconds. Each pause is twice as long as the last.
constexpr qint64 FirstPause = 30'000;
constexpr qint64 LongestPause = 16 * FirstPause;
constexpr qint64 PrimaryPause = 3'000; // the player opens the window again
} // namespace

void TResourceRepository::Construct(const QString& path, quint32 priority) {
    FResourcePath = path;
    FPriority = priority;
    // ConstructLoaders hands this pool to both loaders, so it has to exist first.
    FPoolResourceRequest = Create<TPoolResourceRequest>();
    ConstructLoaders();
    for (const auto& loader : {FLoaderPrimary, FLoaderSecondary}) {
        loader->OnResourceUnstreamized = Bind<&TResourceRepository::LoadersOnResourceUnstreamized>(this);
        loader->OnLoadFailedResource = Bind<&TResourceRepository::ProcessorLoadFailedResources>(this);
    }
}

void TResourceRepository::Process() {
    FLoaderPrimary->Process();
    FLoaderSecondary->Process();
}

void TResourceRepository::Load(TResourceLoader& loader, quint32 identifier, quint32) {
    const TPause pause = FPauses.value(identifier);
    const qint64 waits = &loader == FLoaderPrimary.Get() ? std::min(pause.Length, PrimaryPause) : pause.Length;
    // End - Length is the moment of the last failure. With a pause of 60000 a secondary request
    // waits 60000 from then, a primary one min(60000, 3000) = 3000. Without a failure all the
    // values are 0 and nothing waits.
    if (FKnownIdentifiers.contains(identifier) || Clock::Now() < pause.End - pause.Length + waits) return;
    FKnownIdentifiers.append(identifier);
    // One that was forgotten on its way comes nevertheless, or has come.
    const bool comes = FResources.GetEntityByIdentifier(identifier) ||
                       FLoaderPrimary->ResourceRequestedByIdentifier(identifier) ||
                       FLoaderSecondary->ResourceRequestedByIdentifier(identifier);
    if (!comes) loader.Load(identifier);
}

void TResourceRepository::LoadersOnResourceUnstreamized(TResourceLoader*, TResource* resource) {
    FPauses.remove(resource->Identifier());
    FResources.Add(resource);
}

void TResourceRepository::ProcessorLoadFailedResources(TResourceLoader*, quint32 identifier) {
    FKnownIdentifiers.removeOne(identifier);
    TPause& pause = FPauses[identifier];
    // From 0 the lengths go 30000, 60000, 120000, 240000, 480000 and stay there.
    pause.Length = std::clamp(2 * pause.Length, FirstPause, LongestPause);
    pause.End = Clock::Now() + pause.Length;
}

void TResourceRepository::DeleteLoadingByIdentifier(quint32 identifier) {
    FKnownIdentifiers.removeOne(identifier);
    FLoaderPrimary->UnLoad(identifier);
    FLoaderSecondary->UnLoad(identifier);
}

bool TResourceRepository::DeleteByIdentifier(quint32 identifier) {
    // Once the identifier is forgotten, a later Load can fetch it again.
    if (!FKnownIdentifiers.removeOne(identifier)) return false;
    SLogger->TraceInformation(TLogger::LEVEL_UnLoad,
                              u"Deleted Resource ID: "_s + FResourcePath + TUtilityHexadecimal::Format(identifier));
    return true;
}
