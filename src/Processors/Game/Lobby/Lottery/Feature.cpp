#include "Processors/Game/Lobby/Lottery/TProcessorLottery.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureLottery(TFeatures& features) { features.Add(EventFeature<TProcessorLottery>()); }
