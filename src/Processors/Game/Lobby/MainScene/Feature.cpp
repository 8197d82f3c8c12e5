#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureMainScene(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorMainScene>([](TProcessorMainScene& scene, TProcessorLobby& lobby) {
        scene.OnOpenWindow = [&lobby](const QString& className) { lobby.OpenWindow(className); };
    }));
}
