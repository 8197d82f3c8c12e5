/*
 * Adds the day recharge gift, Christmas day and Santa Claus features to the lobby, and lets the
 * Christmas window open the shop through the lobby that owns both.
 */
#include "Processors/Game/Lobby/FeastEvents/TProcessorChristmasDay.h"
#include "Processors/Game/Lobby/FeastEvents/TProcessorDayRechargeGift.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureFeastEvents(TFeatures& features) {
    features.Add(EventFeature<TProcessorDayRechargeGift>());
    features.Add(EventFeature<TProcessorChristmasDay>([](TProcessorChristmasDay& window, TProcessorLobby& lobby) {
        window.GoToOpenShop = [&lobby] { lobby.OpenWindow(u"TProcessorWindowShop"_s); };
    }));
    features.Add(LobbyFeature<TProcessorSantaClaus>());
}
