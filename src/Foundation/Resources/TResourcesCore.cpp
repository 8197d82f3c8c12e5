/*
 * Treats the repositories as one group by walking FRepositories, which the folder members fill as
 * they are constructed. Update moves the loads on; the counting and loading queries ask each
 * repository for its state.
 */
#include "Foundation/Resources/TResourcesCore.h"

#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Logics/Agent/TParametersCore.h"
#include "Resources/Strings/STRING_ERROR.h"

#include <algorithm>

// Called while ResourceBin is constructed, so the choice of folder is made once and does not
// follow later changes of the parameters.
QString TResourcesCore::BinFolder() {
    return SParametersCore->IsCombinServer() ? u"Bin/CombinServer"_s : u"Bin/NormalServer"_s;
}

Ptr<TResourceRepository> TResourcesCore::GetRepositoryByName(const QString& name) const {
    for (const auto& entry : FRepositories)
        if (entry.Name == name) return entry.Repository;
    return nullptr;
}

void TResourcesCore::Update() {
    for (const auto& entry : FRepositories) {
        entry.Repository->Process();
        // Inside the loop, so progress is refreshed after each repository's step and not just once
        // a pass.
        SLoaderProgress->Update();
    }
}

qint32 TResourcesCore::PrimaryCount() const {
    qint32 count = 0;
    for (const auto& entry : FRepositories) count += entry.Repository->PrimaryCount();
    return count;
}

bool TResourcesCore::LoadingPrimary() const {
    return std::any_of(FRepositories.begin(), FRepositories.end(),
                       [](const TEntry& entry) { return entry.Repository->LoadingPrimary(); });
}

bool TResourcesCore::LoadingSecondary() const {
    return std::any_of(FRepositories.begin(), FRepositories.end(),
                       [](const TEntry& entry) { return entry.Repository->LoadingSecondary(); });
}

void TResourcesCore::PerformAutoReleaseResources(quint32 module) {
    // Refused before the loop, so nothing has been released when this throws.
    if (module == 0) throw Failure(STRING_ERROR::TEXT_ERROR_ZERO);
    for (const auto& entry : FRepositories) entry.Repository->PerformAutoReleaseResource(module);
    // Comes after the loop, when every repository has already handled the module.
    if (OnGarbageCollector) OnGarbageCollector();
}
