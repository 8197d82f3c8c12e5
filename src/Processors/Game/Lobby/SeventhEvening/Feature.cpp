/*
 * Adds TProcessorSeventhEvening, wrapped as an event feature, to the given feature list.
 */
#include "Processors/Game/Lobby/SeventhEvening/TProcessorSeventhEvening.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureSeventhEvening(TFeatures& features) { features.Add(EventFeature<TProcessorSeventhEvening>()); }
