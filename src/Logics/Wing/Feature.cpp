/*
 * Adds one entry to the given features, built from the pointer to the character's Wing member.
 */
#include "Logics/Characters/TCharacter.h"
#include "Logics/Wing/TWing.h"

void FeatureWing(TFeatures& features) { features.Add(Fills(&TCharacter::Wing)); }
