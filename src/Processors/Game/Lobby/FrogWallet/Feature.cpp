#include "Processors/Game/Lobby/FrogWallet/TProcessorFrogWallet.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureFrogWallet(TFeatures& features) { features.Add(EventFeature<TProcessorFrogWallet>()); }
