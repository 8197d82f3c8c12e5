#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMainScene(TFeatures& features) { features.Add(LobbyFeature<TProcessorMainScene>()); }
