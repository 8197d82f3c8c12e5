/*
 * Registers the filling of five members of the logics core: the character, its pool, the NPCs, the
 * role digests and the friends.
 */
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/Characters/TNPCs.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/Characters/TRoleDigests.h"
#include "Logics/TLogicsCore.h"

void FeatureCharacters(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::Character));
    features.Add(Fills(&TLogicsCore::PoolCharacter));
    features.Add(Fills(&TLogicsCore::NPCs));
    features.Add(Fills(&TLogicsCore::RoleDigests));
    features.Add(Fills(&TLogicsCore::Friends));
}
