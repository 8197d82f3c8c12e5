/*
 * Puts TProcessorMorvath into the feature list, wrapped by EventFeature rather than LobbyFeature.
 */
#include "Processors/Game/Lobby/Morvath/TProcessorMorvath.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureMorvath(TFeatures& features) { features.Add(EventFeature<TProcessorMorvath>()); }
