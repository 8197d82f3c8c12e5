/*
 * Registers the window as an event, so that the shortcuts are updated when its period opens or
 * closes.
 */
#include "Processors/Game/Lobby/SystemActivity/TProcessorSystemActivity.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureSystemActivity(TFeatures& features) { features.Add(EventFeature<TProcessorSystemActivity>()); }
