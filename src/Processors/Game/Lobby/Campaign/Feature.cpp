/*
 * Adds TProcessorBattleScene to the features, with no hooks to connect.
 */
#include "Processors/Game/Lobby/Campaign/TProcessorBattleScene.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureCampaign(TFeatures& features) { features.Add(LobbyFeature<TProcessorBattleScene>()); }
