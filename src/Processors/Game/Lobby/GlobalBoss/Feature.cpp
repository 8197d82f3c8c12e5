/*
 * Registers the three global boss processors, the boss itself, its main one and the chapter, as
 * separate lobby features; none is wired to another here.
 */
#include "Processors/Game/Lobby/GlobalBoss/TProcessorGlobalBoss.h"
#include "Processors/Game/Lobby/GlobalBoss/TProcessorGlobalBossMain.h"
#include "Processors/Game/Lobby/GlobalBoss/TProcessorGlobalbossChapter.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGlobalBoss(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorGlobalBoss>());
    features.Add(LobbyFeature<TProcessorGlobalBossMain>());
    features.Add(LobbyFeature<TProcessorGlobalbossChapter>());
}
