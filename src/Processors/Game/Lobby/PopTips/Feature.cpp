#include "Processors/Game/Lobby/KestorRoad/TProcessorPopKestorRoad.h"
#include "Processors/Game/Lobby/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeaturePopTips(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorPopTips>([](TProcessorPopTips& tips, TProcessorLobby& lobby) {
        TLobbyParameters& services = lobby.Parameters();
        services.OnUpdatePopTipsModes = [&tips](auto*) { tips.Hide(); };
        services.OnCheckPopTipsModes = [&tips](auto*, qint32 panel) { tips.CheckPopTipsByPanelId(panel); };
        lobby.GameStateExternalize = [&tips, road = lobby.Feature<TProcessorPopKestorRoad>()](bool city) {
            if (!city) tips.Hide();
            if (road) road->SetViewVisible(city);
        };
        if (services.OnOpenModel)
            tips.OpenPlantWindowByIndex = [&services](qint32 panel) { services.OnOpenModel(quint32(panel)); };
    }));
}
