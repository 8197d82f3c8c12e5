#include "Logics/Characters/TCharacter.h"
#include "Logics/Pet/TPet.h"

void FeaturePet(TFeatures& features) { features.Add(Fills(&TCharacter::Pet)); }
