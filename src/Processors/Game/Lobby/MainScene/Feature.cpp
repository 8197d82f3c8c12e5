/*
 * Connects the city scene to the rest of the lobby and adds it to the feature list. WireMainScene
 * fills callbacks in both directions: changes of wings, jade and badge go into the city, while its
 * requests for the world map, a character's window or the panel of a clicked player go out to the
 * lobby and its features. A character arrives as a function number, which OpenNpcFeature turns
 * into a name to open. A command from the player panel goes through PerformCommand.
 */
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/MasterRoad/TMasterRoad.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Friends/TProcessorFriend.h"
#include "Processors/Game/Lobby/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/MainScene/Role/TPoolUIRoleCanMove.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/MasterRoad/TProcessorMasterRoad.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/SpecialJade/TSpecialJade.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Wing/TProcessorWing.h"
#include "Processors/Game/Lobby/WorldMap/TProcessorWorldMap.h"
#include "Resources/Constants/CONST_NPC.h"
#include "Resources/Strings/STRING_CHAT.h"
#include "Resources/Strings/STRING_SHORTCUTS.h"

using namespace CONST_NPC;

namespace {
// The feature that somebody in the city stands for.
constexpr struct {
    // Compared with the number that the city passes to OpenNpcUserTypeWindow.
    qint32 Function;
    // The name under which the lobby opens the feature.
    Text Class;
} NpcFeatures[] = {
    {NPC_FUNCTION_PUB, u"TProcessorTavern"},
    {NPC_FUNCTION_MADE, u"TProcessorSmithy"},
    {NPC_FUNCTION_STONE, u"TProcessorJade"},
    {NPC_FUNCTION_COPY, u"TProcessorCopyClassroom"},
    {NPC_FUNCTION_SANTACLAUS, u"TProcessorSantaClaus"},
    {NPC_FUNCTION_GODEQUIP, u"TProcessorGodEquip"},
    {NPC_FUNCTION_YUELAO, u"TProcessorMarried"},
    {NPC_FUNCTION_WAREHOUSE, u"TProcessorWarehouse"},
};
constexpr quint32 TAB_Make = 5; // of the smithy

// A function that is neither the road nor in the table opens nothing and gives no message. The
// argument counts for NPC_FUNCTION_YUELAO alone and is dropped for the others.
void OpenNpcFeature(TProcessorLobby& lobby, qint32 function, qint32 argument) {
    if (function == NPC_FUNCTION_MASTERROAD) { // the road, for who is on it already
        if (SLogicsCore->MasterRoad()->IsFirst != 0) lobby.OpenPlate(u"TProcessorMasterRoad"_s);
        else lobby.OpenWindow(u"TProcessorMasterRoadOld"_s);
        return;
    }
    for (const auto& [each, name] : NpcFeatures) {
        if (each != function) continue;
        // The smithy is mounted with tab 5 and NPC_FUNCTION_YUELAO with the caller's argument,
        // cast to quint32, so that -1 would arrive as 4294967295. The rest get an empty array.
        const QByteArray arguments = function == NPC_FUNCTION_MADE     ? MountArguments(TAB_Make)
                                     : function == NPC_FUNCTION_YUELAO ? MountArguments(quint32(argument))
                                                                       : QByteArray();
        // The table does not record whether a name belongs to a plate or a window, so both openers
        // get it, with the same arguments.
        lobby.OpenPlate(name, arguments);
        lobby.OpenWindow(name, arguments);
    }
}

// What the player wants of another one, whom he has clicked.
void PerformCommand(TProcessorLobby& lobby, const QString& command, const TFriendDigest& player) {
    using namespace STRING_SHORTCUTS;
    // A player is identified by two numbers together; the hero request and the friend lookup both
    // need the pair.
    const quint32 identifier0 = player.Identifier0(), identifier1 = player.Identifier1();
    const auto friends = lobby.Feature<TProcessorFriend>();
    // The last two branches catch any command but the three named ones and treat it as a wish to
    // add the player to the whitelist. If the friend digests already hold him, only a prompt
    // appears and no request goes out.
    if (command == Command_LookInfor) lobby.Feature<TProcessorInspector>()->RequestShowHero(identifier0, identifier1);
    else if (command == Command_StartChat) lobby.Feature<TProcessorChat>()->ChatWhisperByDigest(player);
    else if (command == Command_SendEmail) friends->OnMail(player);
    else if (SLogicsCore->Friends()->GetDigestByIdentifier(identifier0, identifier1))
        lobby.Effect().ImportText(STRING_CHAT::STRING_AddWhitelistPrompt);
    else friends->ProcessorInterpersonalRelationshipsReq(CONST_FRIEND::TYPE_Whitelist_Add, player);
}

// The lambdas keep the lobby by reference and the hero panel as a plain pointer, so both must live
// as long as these callbacks can be called. A feature that the lookup does not yield is skipped,
// and its callbacks are left as they were.
void WireMainScene(TProcessorMainScene& city, TProcessorLobby& lobby) {
    // What changes how the player looks.
    if (const auto wings = lobby.Feature<TProcessorWing>())
        wings->OnUpdateWing = Bind<&TProcessorMainScene::UpdateWing>(&city);
    if (const auto jade = lobby.Feature<SpecialJade::TSpecialJade>())
        jade->OnUpdateJade = Bind<&TProcessorMainScene::UpdateJade>(&city);
    if (const auto road = lobby.Feature<TProcessorMasterRoad>())
        road->OnUpdateBadge = Bind<&TProcessorMainScene::UpdateBadge>(&city);
    lobby.CloseNpcDialog = Bind<&TProcessorMainScene::CloseNpcDialog>(&city);
    city.OnEnterWorldMap = [&lobby](auto*) { lobby.OpenPlate(u"TProcessorWorldMap"_s); };
    // This only sets where to go; opening the map is the separate OnEnterWorldMap callback above.
    if (const auto map = lobby.Feature<TProcessorWorldMap>())
        city.SetupWorldMapTarget = [map](quint32 kind, quint32 place, quint32 stage) {
            map->SetGotoTarget(qint32(kind), place, stage);
        };
    city.OpenNpcUserTypeWindow = [&lobby](qint32 function, qint32 argument) {
        OpenNpcFeature(lobby, function, argument);
    };
    // Without the shortcuts the city gets no callbacks for showing and hiding the hero panel, and
    // so no player commands arrive through it.
    if (const auto bars = lobby.Feature<TProcessorShortcuts>()) {
        bars->OnSwitchDisplay = Bind<&TProcessorMainScene::ShowAndHideMainSceneRoles>(&city);
        TWindowHeroInfor* panel = bars->WindowHeroInfor();
        panel->OnClick = [&lobby](const QString& command, const TFriendDigest& player) {
            PerformCommand(lobby, command, player);
        };
        city.ShowHeroContorlPanle = [panel](auto*, TUIRoleCanMovePlayerRole* role) {
            panel->ShowHeroInforPanle(*role);
        };
        city.HideHeroContorlPanle = [panel](auto*) { panel->HideHeroInforPanle(); };
    }
}
} // namespace

void FeatureMainScene(TFeatures& features) {
    // The role pool in TLogicsCore has an entry of its own, added ahead of the scene.
    features.Add(Fills(&TLogicsCore::PoolUIRoleCanMove));
    features.Add(LobbyFeature<TProcessorMainScene>(WireMainScene));
}
