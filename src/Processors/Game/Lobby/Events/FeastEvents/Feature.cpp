/*
 * Adds the three feast windows to the lobby's features: the daily recharge gift, the Christmas
 * event and Santa Claus.
 */
#include "Processors/Game/Lobby/Events/FeastEvents/TProcessorChristmasDay.h"
#include "Processors/Game/Lobby/Events/FeastEvents/TProcessorDayRechargeGift.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureFeastEvents(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorDayRechargeGift>());
    features.Add(LobbyFeature<TProcessorChristmasDay>());
    features.Add(LobbyFeature<TProcessorSantaClaus>());
}
