// The release of textures looks at the player.
#include "Foundation/Resources/TResourceRepositoryTexture.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"

quint32 TTextureRelease::CurModuleID() { return SLogicsCore->Character()->CurModuleID; }

bool TTextureRelease::ModelWorn(quint32 model) {
    // Only mounted heroes count: a model that just an unmounted hero has is not worn and may be
    // released.
    return SLogicsCore->Character()->Heros.First(
        [&](const THero& hero) { return hero.Mounted && hero.ModelID == model; });
}
