/*
 * Adds seven activity processors to the given features, each as a lobby feature of its own.
 * TProcessorActivityData is the one that keeps the state of the activities up to date and posts
 * signals about changed groups.
 */
#include "Processors/Game/Lobby/Events/Activities/TProcessorActivityData.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorGiftBag.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorOffers.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorOnLineLiBao.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorWonderfulActivity.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureActivities(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorGiftBag>());
    features.Add(LobbyFeature<TProcessorWonderfulActivity>());
    features.Add(LobbyFeature<TProcessorRechargeCashback>());
    features.Add(LobbyFeature<TProcessorVipWelfare>());
    features.Add(LobbyFeature<TProcessorActivityData>());
    features.Add(LobbyFeature<TProcessorOnLineLiBao>());
    features.Add(LobbyFeature<TProcessorMicrologinLibao>());
}
