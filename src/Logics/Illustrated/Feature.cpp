/*
 * Adds one feature, made by Fills from the character's Illustrated member.
 */
#include "Logics/Characters/TCharacter.h"
#include "Logics/Illustrated/TIllustrated.h"

void FeatureIllustratedData(TFeatures& features) { features.Add(Fills(&TCharacter::Illustrated)); }
