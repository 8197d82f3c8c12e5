#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Talisman/TProcessorTalisman.h"

void FeatureTalisman(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTalisman>([](TProcessorTalisman& talisman, TProcessorLobby& lobby) {
        talisman.OnGoToKillHeros = [&lobby] { lobby.OpenWindow(u"TProcessorKillHeros"_s); };
        talisman.GoToLostPanelFunction = [&lobby] { lobby.OpenWindow(u"TProcessorLostShenQiMain"_s); };
    }));
}
