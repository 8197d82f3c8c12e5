/*
 * Adds the eight welfare windows to the lobby features, one call for each.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Welfare/TProcessorActivityData.h"
#include "Processors/Game/Lobby/Welfare/TProcessorDailySign.h"
#include "Processors/Game/Lobby/Welfare/TProcessorGiftBag.h"
#include "Processors/Game/Lobby/Welfare/TProcessorOffers.h"
#include "Processors/Game/Lobby/Welfare/TProcessorOnLineLiBao.h"
#include "Processors/Game/Lobby/Welfare/TProcessorWonderfulActivity.h"

void FeatureWelfare(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorDailySign>());
    features.Add(LobbyFeature<TProcessorGiftBag>());
    features.Add(LobbyFeature<TProcessorWonderfulActivity>());
    // This window, the next one and TProcessorMicrologinLibao have no header of their own name
    // among the includes; they come in through the others, so an include that looks unneeded may
    // still be required.
    features.Add(LobbyFeature<TProcessorRechargeCashback>());
    features.Add(LobbyFeature<TProcessorVipWelfare>());
    features.Add(LobbyFeature<TProcessorActivityData>());
    features.Add(LobbyFeature<TProcessorOnLineLiBao>());
    features.Add(LobbyFeature<TProcessorMicrologinLibao>());
}
