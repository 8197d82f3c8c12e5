#include "Processors/Game/Lobby/TEventFeature.h"
#include "Processors/Game/Lobby/VipEvents/TProcessorVipEvents.h"

void FeatureVipEvents(TFeatures& features) {
    features.Add(EventFeature<TProcessorVipShop>());
    features.Add(EventFeature<TProcessorVIPFreeBuy>());
}
