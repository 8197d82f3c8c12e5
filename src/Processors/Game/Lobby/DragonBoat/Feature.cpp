/*
 * Adds TProcessorDragonBoat as an event feature, not a plain lobby one.
 */
#include "Processors/Game/Lobby/DragonBoat/TProcessorDragonBoat.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureDragonBoat(TFeatures& features) { features.Add(EventFeature<TProcessorDragonBoat>()); }
