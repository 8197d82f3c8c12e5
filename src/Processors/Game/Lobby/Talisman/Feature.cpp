#include "Processors/Game/Lobby/Smithy/WearThroughHeros.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Talisman/TProcessorTalisman.h"

void FeatureTalisman(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTalisman>([](TProcessorTalisman& talisman, TProcessorLobby& lobby) {
        WearThroughHeros(talisman, lobby);
        if (const auto heros = lobby.Feature<TProcessorHeros>())
            talisman.OnUpdateHerosBaseAttributeReq = Bind<&TProcessorHeros::UpdateHerosBaseAttributeReq>(heros.Get());
        talisman.OnGoToKillHeros = [&lobby] { lobby.OpenWindow(u"TProcessorKillHeros"_s); };
        talisman.GoToLostPanelFunction = [&lobby] { lobby.OpenWindow(u"TProcessorLostShenQiMain"_s); };
    }));
}
