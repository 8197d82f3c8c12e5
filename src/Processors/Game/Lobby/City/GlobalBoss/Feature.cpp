/*
 * Registers the three processors of the global boss with the feature list it is given, each
 * wrapped as a lobby feature of its own.
 */
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalBoss.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalBossMain.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalbossChapter.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGlobalBoss(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorGlobalBoss>());
    features.Add(LobbyFeature<TProcessorGlobalBossMain>());
    features.Add(LobbyFeature<TProcessorGlobalbossChapter>());
}
