#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Vip/TProcessorConsumeVip.h"
#include "Processors/Game/Lobby/Vip/TProcessorVIP.h"

void FeatureVip(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorVIP>([](TProcessorVIP& vip, TProcessorLobby& lobby) {
        vip.OnConsumeVip = [&lobby] { lobby.OpenWindow(u"TProcessorConsumeVip"_s); };
    }));
    features.Add(LobbyFeature<TProcessorConsumeVip>([](TProcessorConsumeVip& vip, TProcessorLobby& lobby) {
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            vip.OnInitConsumeVip = Bind<&TProcessorShortcuts::UserUpdateConsumeVip>(bars.Get());
    }));
}
