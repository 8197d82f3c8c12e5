/*
 * Adds the pet to the features as a member of TCharacter.
 */
#include "Logics/Characters/TCharacter.h"
#include "Logics/Pet/TPet.h"

void FeaturePetData(TFeatures& features) { features.Add(Fills(&TCharacter::Pet)); }
