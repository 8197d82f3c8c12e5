/*
 * Derives a team's level text and hero list from Pet and Heros, which must be filled in before.
 */
#include "Logics/Characters/TRival.h"

#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Resources/Strings/STRING_CROSSSERVERWAR.h"

void TRivalTeam::Complete() {
    TargetPetLevel = STRING_CROSSSERVERWAR::GetPetLevel(Pet);
    // Emptied first, so that a repeated call starts afresh.
    TargetHeros.Clear();
    TUnstreamizerCharacter().UnstreamizeGenerateHerosByIdentifiers(TargetHeros, Heros);
}
