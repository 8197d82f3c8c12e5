/*
 * Adds the processor of the campaign stages to the lobby's list of features.
 */
#include "Processors/Game/Lobby/City/Campaign/TProcessorBattleScene.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureCampaign(TFeatures& features) { features.Add(LobbyFeature<TProcessorBattleScene>()); }
