/*
 * Stores textures and remembers in FOwners which module asked for which, so that they can be
 * released when a module closes. Load records the owner and lets the base class fetch the texture.
 * PerformAutoReleaseResource goes through the closing module's entries and deletes what no other
 * module owns, depending on battle models, worn models and memory.
 */
#include "Foundation/Resources/TResourceRepositoryTexture.h"

#include "Resources/Constants/CONST_MODULES.h"

#include <algorithm>

using namespace CONST_MODULES;

namespace {
constexpr Text INSTANCETYPE_TEXTURE_MODEL = u"Resources/Textures/Model/";

// These screens show the models of the battle that they come back from.
bool KeepsBattleModels(quint32 module) {
    return module == MODULE_FightPet || module == MODULE_FightPetCopy || module == MODULE_TraitorAttack;
}
} // namespace

void TResourceRepositoryTexture::ConstructLoaders() { ConstructLoadersOf<TResourceLoaderTexture>(u".TexClient"_s); }

Ptr<TTexture> TResourceRepositoryTexture::GetTextureByIdentifier(quint32 identifier) const {
    return static_cast<TTexture*>(FResources.GetEntityByIdentifier(identifier).Get());
}

Ptr<TAnimationSequence> TResourceRepositoryTexture::GetAnimationSequenceByIdentifiers(quint32 identifier,
                                                                                      quint32 sequence) const {
    const auto texture = GetTextureByIdentifier(identifier);
    return texture ? texture->GetAnimationSequenceByIdentifier(sequence) : nullptr;
}

void TResourceRepositoryTexture::Load(TResourceLoader& loader, quint32 identifier, quint32 module) {
    if (identifier == 0) return;
    // The owner is recorded even for a known texture, for which the base class then does nothing.
    if (module != 0) LoadAutoRelease(identifier, module);
    TResourceRepository::Load(loader, identifier, module);
}

// A module that owns other textures already is not added to one that has an owner.
void TResourceRepositoryTexture::LoadAutoRelease(quint32 identifier, quint32 module) {
    // With only texture 7 owned by module 1, module 2 is added to it, having no entry yet. Once
    // module 2 owns something, it isn't added to texture 8 of module 1. A pair that exists fails
    // both tests, so it is never entered twice and Shared counts different modules.
    const auto none = [this](auto matches) { return std::none_of(FOwners.begin(), FOwners.end(), matches); };
    if (none([&](const TOwner& owner) { return owner.Texture == identifier; }) ||
        none([&](const TOwner& owner) { return owner.Module == module; }))
        FOwners.append({identifier, module});
}

bool TResourceRepositoryTexture::Shared(quint32 identifier) const {
    return std::count_if(FOwners.begin(), FOwners.end(),
                         [&](const TOwner& owner) { return owner.Texture == identifier; }) > 1;
}

void TResourceRepositoryTexture::DeleteLoadingByIdentifier(quint32 identifier) {
    const auto found =
        std::find_if(FOwners.begin(), FOwners.end(), [&](const TOwner& owner) { return owner.Texture == identifier; });
    if (found != FOwners.end()) FOwners.erase(found);
    TResourceRepository::DeleteLoadingByIdentifier(identifier);
}

bool TResourceRepositoryTexture::DeleteByIdentifier(quint32 identifier) {
    // This Ref keeps the texture alive after FResources lets go of it, so that Clear can still
    // run.
    const Ref<TTexture> texture = GetTextureByIdentifier(identifier).Get();
    if (!texture) return false;
    FResources.DeleteByIdentifier(identifier);
    texture->Clear();
    return TResourceRepository::DeleteByIdentifier(identifier);
}

void TResourceRepositoryTexture::PerformAutoReleaseResource(quint32 module) {
    const bool models = INSTANCETYPE_TEXTURE_MODEL == InstanceType();
    const bool keepModels = module == MODULE_Battle && KeepsBattleModels(STextureRelease->CurModuleID());
    // Backwards, since entries are removed on the way, here or in DeleteLoadingByIdentifier.
    for (qsizetype i = FOwners.size(); i-- > 0;) {
        const quint32 texture = FOwners[i].Texture;
        if (FOwners[i].Module != module || Shared(texture)) continue;
        if (models && keepModels) {
            // The texture stays loaded without an owner, and the next module that gives itself
            // with a request becomes its owner.
            FOwners.removeAt(i);
            continue;
        }
        // An entry passed over here stays, so the next release for this module tries again.
        if (models ? STextureRelease->ModelWorn(texture) : !STextureRelease->MemoryCritical()) continue;
        if (DeleteByIdentifier(texture)) FOwners.removeAt(i);
        else DeleteLoadingByIdentifier(texture); // it has not come yet
    }
}
