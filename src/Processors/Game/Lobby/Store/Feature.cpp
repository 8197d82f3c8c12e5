#include "Processors/Game/Lobby/Store/TPressorWindowNewMall.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureStore(TFeatures& features) {
    features.Add(LobbyFeature<TPressorWindowNewMall>([](TPressorWindowNewMall& mall, TProcessorLobby& lobby) {
        mall.GoToOpenShop = [&lobby] { lobby.OpenWindow(u"TProcessorWindowShop"_s); };
    }));
}
