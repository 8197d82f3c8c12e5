#include "Externals/TExternalCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/Shell/DialogMsg/TProcessorDialogMsg.h"
#include "Processors/Game/Lobby/Shell/Unlock/SlowMovingAnyResource.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_COMMON.h"

using namespace CONST_COMMON;
using namespace CONST_NETWORK;

namespace {
constexpr Text StagePlate = u"TProcessorBattleScene";

// Where the server lets the player in. Each reply but the city's begins with a result.
constexpr struct {
    quint32 Packet;
    Text Class;
    bool LeadsToStages = false; // and asks only while it is open
} Scenes[] = {
    {PACKETID_SC_Enter_Town, u"TProcessorMainScene"},
    {PACKETID_SC_Enter_WorldMap, u"TProcessorWorldMap", true},
    {PACKETID_SC_Enter_Hurdle, StagePlate},
    {PACKETID_SC_Enter_KillHeros, u"TProcessorKillHeros", true}, // a window
    {PACKETID_SC_Enter_Tavern, u"TProcessorTavern"},
    {PACKETID_SC_Enter_Arena, u"TProcessorArena"},
    {PACKETID_SC_Enter_TreasureMap, u"TProcessorTreasureMap"},
    {PACKETID_SC_Enter_CityDefend, u"TProcessorCityDefend"},
    {PACKETID_SC_Enter_FightPet, u"TProcessorFightPet"},
    {PACKETID_SC_Enter_OrganizationWar, u"TProcessorOrganizationalWar"},
    {PACKETID_SC_Enter_TraitorAttack, u"TProcessorTraitorAttack"},
    {PACKETID_SC_Enter_OrganizeBossStage, u"TProcessorFightPetCopy"},
};
constexpr Text SevenKing = u"TProcessorSevenKing"; // open already: it hears of it as of any other packet

// Who else is in the scene is told to the scene that is open.
constexpr struct {
    qint32 Position;
    Text Class;
} Walkable[] = {
    {SCENEPOSITION_MAINCITY, u"TProcessorMainScene"},
    {SCENEPOSITION_FightPet, u"TProcessorFightPet"},
    {SCENEPOSITION_TraitorAttack, u"TProcessorTraitorAttack"},
    {SCENEPOSITION_FightAnimal, u"TProcessorFightPetCopy"},
};
} // namespace

// Runs before any feature is made: they are looked up when a packet comes.
void TProcessorLobby::PacketRegisterRoutines() {
    TProcessorGame::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorLobby::PacketPerform_SC_KickErrorCode>(PACKETID_KickErrorCodeRet, this);
    for (const auto& scene : Scenes)
        FPacketRoutines.Register<&TProcessorLobby::PacketPerform_SC_Enter>(scene.Packet, this);
    FPacketRoutines.RegisterRange<&TProcessorLobby::PacketPerform_SC_SceneRoleContorl>(
        PACKETID_SC_LOBBY_TOWN_Base, PACKETID_SC_LOBBY_TOWN_End, this);
    FPacketRoutines.RegisterRange<&TProcessorLobby::PacketPerform_ProcessorCommon>(PACKETID_SC_COMMON_Base,
                                                                                   PACKETID_SC_COMMON_End, this);
    FPacketRoutines.Register<&TProcessorLobby::PacketPerform_ProcessorCrossUser>(PACKETID_SC_CrossUser_Ret, this);
    FPacketRoutines.Register(PACKETID_SC_Enter_SevenKing, [this](TPacket& packet) { Forward({SevenKing}, packet); });
    for (const TLobbyRoute& route : LobbyRoutes())
        FPacketRoutines.RegisterRange(route.Lower, route.Upper,
                                      [this, &route](TPacket& packet) { Forward(route.Targets, packet); });
}

void TProcessorLobby::Forward(const QList<Text>& targets, TPacket& packet) {
    const qsizetype start = packet.Data().Position();
    for (const Text& target : targets) {
        const auto feature = FeatureByName(target);
        if (!feature) continue;
        packet.Data().SetPosition(start);
        feature->PacketProcess(&packet);
    }
}

void TProcessorLobby::PacketPerform_SC_SceneRoleContorl(TPacket& packet) {
    for (const auto& scene : Walkable)
        if (scene.Position == SLogicsCore->Character()->RoleSencePosition) Forward({scene.Class}, packet);
}

// The glow of buttons.
void TProcessorLobby::PacketPerform_ProcessorCommon(TPacket& packet) {
    ByteBuffer& data = packet.Data();
    for (qint32 left = data.Read<qint16>(); left > 0 && data.BytesAvailable() > 0; --left) {
        const auto position = data.Read<quint32>(), type = data.Read<quint32>();
        const bool on = data.Read<qint32>() == 1;
        ShowEffectNotification(position, type, on);
    }
}

// A player of another server is shown in place of the window that is open.
void TProcessorLobby::PacketPerform_ProcessorCrossUser(TPacket& packet) {
    Forward({u"TProcessorInspector"}, packet);
    ProcessorWindowsSwitch(nullptr);
}

void TProcessorLobby::PacketPerform_SC_Enter(TPacket& packet) {
    const auto* scene = std::ranges::find(Scenes, packet.Identifier(), [](const auto& each) { return each.Packet; });
    const quint32 result = scene->Packet == PACKETID_SC_Enter_Town ? 0 : packet.Data().Read<quint32>();
    const QString name = scene->Class;
    auto* feature = dynamic_cast<TProcessorLobbyModule*>(FeatureByName(name).Get());
    if (result != 0) {
        EffectGenerateTextByErrorCode(result);
        // There is nothing to see yet, not even a way out.
        if (!feature || feature->IsInit()) return;
        if (feature == FProcessorPlateActive) ProcessorOnReturnMainScene();
        if (feature == FProcessorWindowsActive) ProcessorWindowsSwitch(nullptr);
        return;
    }
    if (feature) feature->LetIn(packet.Data());
    // It has asked anew, as on each new day, while he was on his way into the stage that is open now.
    if (scene->LeadsToStages && feature && !feature->Visible() && FProcessorPlateActive &&
        FProcessorPlateActive == FeatureByName(StagePlate))
        return;
    if (scene->Packet == PACKETID_SC_Enter_Town && FReturns > 0) {
        --FReturns; // he is there, or has gone on meanwhile
    } else {
        OpenPlate(name);
        OpenWindow(name);
    }
    if (scene->Packet == PACKETID_SC_Enter_Town) {
        SlowMovingAnyResource::EnterTown(this);
        SExternalCore->LoadFinish();
    }
    SLobbyNews->Scene.Tell(scene->Packet);
}

void TProcessorLobby::PacketPerform_SC_KickErrorCode(TPacket& packet) {
    const auto row = FindRow<TErrorCode>(packet.Data().Read<quint32>());
    const QString text = STRING_COMMON::COMMON_DROPPED;
    SLogicsCore->SetIsKicked(true); // the loss of the connection needs no other notice
    if (OnKicked) OnKicked(row ? row->Desc + u'\n' + text : text);
}
