#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/MainScene/Role/TPoolUIRoleCanMove.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_NPC.h"

using namespace CONST_NPC;

namespace {
// The feature that somebody in the city stands for.
constexpr struct {
    qint32 Function;
    Text Class;
} NpcFeatures[] = {
    {NPC_FUNCTION_PUB, u"TProcessorTavern"},
    {NPC_FUNCTION_MADE, u"TProcessorSmithy"},
    {NPC_FUNCTION_STONE, u"TProcessorJade"},
    {NPC_FUNCTION_COPY, u"TProcessorCopyClassroom"},
    {NPC_FUNCTION_SANTACLAUS, u"TProcessorSantaClaus"},
    {NPC_FUNCTION_GODEQUIP, u"TProcessorGodEquip"},
    {NPC_FUNCTION_MASTERROAD, u"TProcessorMasterRoad"},
    {NPC_FUNCTION_YUELAO, u"TProcessorMarried"},
    {NPC_FUNCTION_WAREHOUSE, u"TProcessorWarehouse"},
};
constexpr quint32 TAB_Make = 5; // of the smithy

void OpenNpcFeature(TProcessorLobby& lobby, qint32 function, qint32 argument) {
    for (const auto& [each, name] : NpcFeatures) {
        if (each != function) continue;
        const QByteArray arguments = function == NPC_FUNCTION_MADE     ? MountArguments(TAB_Make)
                                     : function == NPC_FUNCTION_YUELAO ? MountArguments(quint32(argument))
                                                                       : QByteArray();
        lobby.OpenPlate(name, arguments);
        lobby.OpenWindow(name, arguments);
    }
}

void WireMainScene(TProcessorMainScene& city, TProcessorLobby& lobby) {
    city.OnEnterWorldMap = [&lobby](auto*) { lobby.OpenPlate(u"TProcessorWorldMap"_s); };
    city.OnAutoSearchWayEffect = [&lobby](auto*, bool on) { lobby.Effect().ImportUserAutomaticallyFind(on); };
    lobby.CloseNpcDialog = Bind<&TProcessorMainScene::CloseNpcDialog>(&city);
    city.OpenNpcUserTypeWindow = [&lobby](qint32 function, qint32 argument) {
        OpenNpcFeature(lobby, function, argument);
    };
    if (const auto inspector = lobby.Feature<TProcessorInspector>())
        city.ShowHeroContorlPanle = [inspector](auto*, TUIRoleCanMovePlayerRole* role) {
            inspector->RequestShowHero(role->RoleData()->Identifier0(), role->RoleData()->Identifier1());
        };
    if (const auto bars = lobby.Feature<TProcessorShortcuts>())
        bars->OnSwitchDisplay = Bind<&TProcessorMainScene::ShowAndHideMainSceneRoles>(&city);
}
} // namespace

void FeatureMainScene(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::PoolUIRoleCanMove));
    features.Add(LobbyFeature<TProcessorMainScene>(WireMainScene));
}
