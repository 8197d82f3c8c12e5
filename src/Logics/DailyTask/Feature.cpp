/*
 * Adds the character's DailyTask member to the features.
 */
#include "Logics/Characters/TCharacter.h"
#include "Logics/DailyTask/TDailytask.h"

void FeatureDailyTask(TFeatures& features) { features.Add(Fills(&TCharacter::DailyTask)); }
