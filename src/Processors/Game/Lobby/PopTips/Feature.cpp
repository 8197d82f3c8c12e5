#include "Processors/Game/Lobby/Campaign/TProcessorBattleScene.h"
#include "Processors/Game/Lobby/GeneralStar/TProcessorGeneralStar.h"
#include "Processors/Game/Lobby/KestorRoad/TProcessorPopKestorRoad.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/Protagonist/TProcessorProtagonist.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

namespace {
// The way out of the city took them away: each entry into it or into a stage looks again.
void CheckOnEntry(TProcessorLobby& lobby) {
    const auto check = [star = lobby.Feature<TProcessorGeneralStar>(),
                        protagonist = lobby.Feature<TProcessorProtagonist>()](auto*) {
        if (star) star->CheckPopTip();
        if (protagonist) protagonist->UpdatePrestige();
    };
    if (const auto city = lobby.Feature<TProcessorMainScene>()) city->OnProcessorCheckPopTips = check;
    if (const auto stage = lobby.Feature<TProcessorBattleScene>()) stage->OnProcessorCheckPopTips = check;
}
} // namespace

void FeaturePopTips(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorPopTips>([](TProcessorPopTips& tips, TProcessorLobby& lobby) {
        TLobbyParameters& services = lobby.Parameters();
        tips.OnQueryBattle = services.OnQueryBattleActive;
        services.OnUpdatePopTipsModes = [&tips](auto*) { tips.Hide(); };
        services.OnCheckPopTipsModes = [&tips](auto*, qint32 panel) { tips.CheckPopTipsByPanelId(panel); };
        lobby.GameStateExternalize = [&tips, road = lobby.Feature<TProcessorPopKestorRoad>()](bool city) {
            if (!city) tips.Hide();
            if (road) road->SetViewVisible(city);
        };
        CheckOnEntry(lobby);
        if (services.OnOpenModel)
            tips.OpenPlantWindowByIndex = [&services](qint32 panel) { services.OnOpenModel(quint32(panel)); };
    }));
}
