#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Campaign/TProcessorBattleScene.h"
#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/TacticalDeployment/TProcessorTacticalDeployment.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"

using namespace CONST_SHORTCUTS;

void FeatureTacticalDeployment(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::AutoChangeFormData));
    features.Add(
        LobbyFeature<TProcessorTacticalDeployment>([](TProcessorTacticalDeployment& window, TProcessorLobby& lobby) {
            window.OnEnterMilitary = [&lobby] { lobby.OpenShortcut(POSITION_Avatar, TYPE_Avatar_Military, 1); };
            if (const auto stage = lobby.Feature<TProcessorBattleScene>())
                window.OnChangePosition = Bind<&TProcessorBattleScene::ProcessorsOnChangePosition>(stage.Get());
            if (const auto heros = lobby.Feature<TProcessorHeros>())
                window.OnChangeSkill = Bind<&TProcessorHeros::UpdateMainHeroSkill>(heros.Get());
        }));
}
