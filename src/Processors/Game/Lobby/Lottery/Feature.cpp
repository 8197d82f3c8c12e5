/*
 * Adds the lottery window to the features of the lobby.
 */
#include "Processors/Game/Lobby/Lottery/TProcessorLottery.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureLottery(TFeatures& features) { features.Add(LobbyFeature<TProcessorLottery>()); }
