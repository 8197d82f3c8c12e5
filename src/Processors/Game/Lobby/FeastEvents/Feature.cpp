#include "Processors/Game/Lobby/FeastEvents/TProcessorChristmasDay.h"
#include "Processors/Game/Lobby/FeastEvents/TProcessorDayRechargeGift.h"
#include "Processors/Game/Lobby/TEventFeature.h"

void FeatureFeastEvents(TFeatures& features) {
    features.Add(EventFeature<TProcessorDayRechargeGift>());
    features.Add(LobbyFeature<TProcessorChristmasDay>([](TProcessorChristmasDay& window, TProcessorLobby& lobby) {
        window.GoToOpenShop = [&lobby] { lobby.OpenWindow(u"TProcessorWindowShop"_s); };
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            window.OnOpenActivity = Bind<&TProcessorShortcuts::UpdateShortcutsState>(bars.Get());
    }));
    features.Add(LobbyFeature<TProcessorSantaClaus>());
}
