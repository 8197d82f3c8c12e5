/*
 * Adds the recharge ranking and the consume ranking to the feature list, each as an event.
 */
#include "Processors/Game/Lobby/RankEvents/TProcessorRankEvent.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureRankEvents(TFeatures& features) {
    features.Add(EventFeature<TProcessorRechargeRank>());
    features.Add(EventFeature<TProcessorConsumeRank>());
}
