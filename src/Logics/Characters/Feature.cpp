#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/TLogicsCore.h"

void FeatureCharacters(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::Character));
    features.Add(Fills(&TLogicsCore::PoolCharacter));
}
