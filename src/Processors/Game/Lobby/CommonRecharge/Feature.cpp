#include "Processors/Game/Lobby/CommonRecharge/TProcessorCommonRecharge.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureCommonRecharge(TFeatures& features) { features.Add(EventFeature<TProcessorCommonRecharge>()); }
