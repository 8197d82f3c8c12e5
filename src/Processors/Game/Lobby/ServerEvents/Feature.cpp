/*
 * Adds TProcessorActivityManager, wrapped as an event feature, to the given feature list.
 */
#include "Processors/Game/Lobby/ServerEvents/TProcessorActivityManager.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureServerEvents(TFeatures& features) { features.Add(EventFeature<TProcessorActivityManager>()); }
