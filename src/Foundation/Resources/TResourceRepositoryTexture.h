#pragma once

#include "Foundation/Resources/TResourceRepository.h"
#include "Foundation/Resources/TResourceUnstreamizerTexture.h"
#include "Platform/Session.h"
#include "Resources/Constants/CONST_COMMON.h"

using TResourceLoaderTexture = TResourceLoaderOf<TTexture, TResourceUnstreamizerTexture>;

// Pictures. A screen that gives its module with a request has the texture released when it closes, unless another
// module asked for it too, and only when memory is short. Models of roles go whether it is or not, but not while one of
// the player's heroes wears them.
class TResourceRepositoryTexture : public TResourceRepository {
public:
    // A look-up starts no download: who finds none asks for it, and looks again on a later frame.
    Ptr<TTexture> GetTextureByIdentifier(quint32 identifier) const;
    Ptr<TAnimationSequence> GetAnimationSequenceByIdentifiers(quint32 identifier, quint32 sequence) const;

    void DeleteLoadingByIdentifier(quint32 identifier) override;
    bool DeleteByIdentifier(quint32 identifier) override;
    void PerformAutoReleaseResource(quint32 module) override;

protected:
    void ConstructLoaders() override;
    void Load(TResourceLoader& loader, quint32 identifier, quint32 module) override;

private:
    void LoadAutoRelease(quint32 identifier, quint32 module);
    bool Shared(quint32 identifier) const;

    struct TOwner {
        quint32 Texture, Module;
    };
    QList<TOwner> FOwners;
};

// What the release of textures depends on besides who asked for them.
struct TTextureRelease {
    std::function<bool()> MemoryCritical = [] { return CONST_COMMON::GAME_MemCriticalUpperLimit(); };
    static quint32 CurModuleID();         // the screen that the lobby mounted last
    static bool ModelWorn(quint32 model); // by one of the player's heroes in the formation
};
inline constexpr Single<TTextureRelease> STextureRelease;
