/*
 * Plugs the clan beast's packets and questions into the shared beast scene. EnterFightPetReq asks
 * to be let in, and EnterScene hands the entry record to EnterBeast. From then on the routines
 * registered here pass the beast's health, the ranking and the player count to the Show methods of
 * TBeastScene. Revival and inspiration run the other way: each is asked through FQuestions, and
 * the answer calls Revived or Inspired.
 */
#include "Processors/Game/Lobby/Guild/FightPet/TProcessorFightPet.h"

#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_FIGHTPET.h"

using namespace CONST_NETWORK;

void TProcessorFightPet::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    // Designated initializers have to follow the order in which TKind declares its members, and
    // those not named keep their defaults.
    TBeastScene::Construct(parent, parameters,
                           {.Module = CONST_MODULES::MODULE_FightPet,
                            .Looks = u"MC_FightPet",
                            .Position = CONST_COMMON::SCENEPOSITION_FightPet,
                            .BattleType = CONST_BATTLE::BattleType_FightPet,
                            .TellsWalks = true},
                           STRING_FIGHTPET::STRING_FightPet);
}

void TProcessorFightPet::PacketRegisterRoutines() {
    // This override replaces the base's method, so the base's own routines are registered only
    // through this call.
    TBeastScene::PacketRegisterRoutines();
    FPacketRoutines.Register(PACKETID_SC_FightPet_MonsterInfo, [this](TPacket& packet) {
        const auto monster = packet.Read<TFightPetMonster>();
        ShowMonster(monster.MonsterID, monster.MonsterHP, monster.MonsterName);
    });
    FPacketRoutines.Register(PACKETID_SC_FightPet_RankUpdate,
                             [this](TPacket& packet) { ShowRanking(packet.Read<TFightPetRanking>()); });
    FPacketRoutines.Register(PACKETID_SC_FightPet_PlayerCount,
                             [this](TPacket& packet) { ShowPlayerCount(packet.Read<quint32>()); });
    FPacketRoutines.Register(PACKETID_SC_FightPet_IsDie, [this](TPacket&) { Fallen(); });
    FPacketRoutines.Register(PACKETID_SC_FightPet_RebornNotify,
                             [this](TPacket& packet) { RunAtEnemies(packet.Read<TScenePlayer>()); });
    FPacketRoutines.Register(PACKETID_SC_FightPet_GameOver, [this](TPacket&) { GameOver(); });
}

void TProcessorFightPet::EnterFightPetReq(quint8 clan) { SNetworkCore->PacketSend(PACKETID_CS_Enter_FightPet, clan); }

void TProcessorFightPet::EnterScene(ByteBuffer& data) {
    const auto entry = ReadRecord<TFightPetEntry>(data);
    // The last two arguments are both quint32, so the compiler would not notice if cooldown and
    // revivals changed places.
    EnterBeast(entry.InspireCount, entry.CDTime, entry.ReviveTimes);
}

void TProcessorFightPet::AskForLife() {
    FQuestions.Once(FightPetResurrection, {}, [this] { Revived(); });
}

void TProcessorFightPet::AskForInspiration() {
    // The answer brings the count itself, which is passed on as it is, with nothing added here.
    FQuestions.Once(FightPetInspire, {}, [this](qint8 count) { Inspired(count); });
}

void TProcessorFightPet::GameOver() {
    // LeaveScene calls ReleaseMonster too, so that method has to bear a second call once the scene
    // is left.
    ReleaseMonster();
    EndEvent();
}
