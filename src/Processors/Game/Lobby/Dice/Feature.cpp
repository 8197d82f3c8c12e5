#include "Processors/Game/Lobby/Dice/TProcessorDice.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureDice(TFeatures& features) { features.Add(EventFeature<TProcessorDice>()); }
