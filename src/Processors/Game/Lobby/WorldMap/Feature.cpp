#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/WorldMap/TProcessorWorldMap.h"

void FeatureWorldMap(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorWorldMap>([](TProcessorWorldMap& map, TProcessorLobby& lobby) {
        map.OnEnterWorldMap = [&lobby](auto* sender) { lobby.ProcessorPlateSwitch(sender); };
        map.OnAutoBattleMainUISet = [&lobby](auto*, bool on) { lobby.ProcessorOnAutoBattleMainUISet(on); };
        if (const auto bars = lobby.Feature<TProcessorShortcuts>()) {
            map.OnNotifyMainSceneIntoAutoBattle = [bars](auto*, bool on, quint32 end) {
                bars->SetIntoAutoBattle(on, end);
            };
            bars->OnEnterAutoBattle = [&map, &lobby] {
                if (lobby.ActivePlate() == &map) map.OnEnterAutoBattle();
                else lobby.ProcessorPlateSwitch(&map);
            };
        }
        if (const auto city = lobby.Feature<TProcessorMainScene>())
            city->SetupWorldMapTarget = [&map](quint32 kind, quint32 place, quint32 stage) {
                map.SetGotoTarget(qint32(kind), place, stage);
            };
    }));
}
