#include "Processors/Game/Lobby/Campaign/TProcessorBattleScene.h"
#include "Processors/Game/Lobby/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureCampaign(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorBattleScene>([](TProcessorBattleScene& scene, TProcessorLobby& lobby) {
        scene.OnProcessorCheckPlot = [&lobby](qint32 type, qint32 position, quint32 identifier, auto end) {
            if (lobby.ProcessorCheckPlot) lobby.ProcessorCheckPlot(type, position, identifier, std::move(end));
            else if (end) end();
        };
        scene.IsOpenWindows = Bind<&TProcessorLobby::IsOpenWindows>(&lobby);
        if (const auto tips = lobby.Feature<TProcessorPopTips>())
            scene.AddPopTips = [tips](auto*, quint32 tip) { tips->AddPopTips(tip); };
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            scene.OnUpdateReturnHomePanel = Bind<&TProcessorShortcuts::UpdateReturnHomePanel>(bars.Get());
    }));
}
