/*
 * Runs the guild's sealed beast on top of the shared beast scene and decides how its event ends.
 * Packets feed health, ranking, player count and the state of the reward into the scene. The end
 * can come while the player is still in a battle, so BossKilled and Returned work together through
 * FGameOver: the first notes the end, the second takes it up after the battle.
 */
#include "Processors/Game/Lobby/Guild/FightPet/TProcessorFightPetCopy.h"

#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_FIGHTPET.h"

using namespace CONST_NETWORK;
using namespace STRING_FIGHTPET;

void TProcessorFightPetCopy::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TBeastScene::Construct(parent, parameters,
                           {.Module = CONST_MODULES::MODULE_FightPetCopy,
                            .Looks = u"MC_FightPetCopy",
                            .Position = CONST_COMMON::SCENEPOSITION_FightAnimal,
                            .BattleType = CONST_BATTLE::BattleType_OrganizationBoss,
                            .HoldsBattle = true},
                           STRING_AnimalSeal);
}

void TProcessorFightPetCopy::PacketRegisterRoutines() {
    TBeastScene::PacketRegisterRoutines();
    FPacketRoutines.Register(PACKETID_SC_AnimalSeall_BossState_Ret, [this](TPacket& packet) {
        const auto boss = packet.Read<TAnimalSealBoss>();
        ShowMonster(boss.MonsterID, boss.MonsterHP);
    });
    FPacketRoutines.Register(PACKETID_SC_AnimalSeall_HurtTop_Ret,
                             [this](TPacket& packet) { ShowRanking(packet.Read<TFightPetRanking>()); });
    FPacketRoutines.Register(PACKETID_SC_AnimalSeall_PeopleCount_Ret,
                             [this](TPacket& packet) { ShowPlayerCount(packet.Read<quint32>()); });
    FPacketRoutines.Register(PACKETID_SC_AnimalSeall_RoleCoin_Ret,
                             [this](TPacket& packet) { ReflashRoleState(packet.Read<quint32>()); });
    FPacketRoutines.Register<&TProcessorFightPetCopy::Died>(PACKETID_SC_AnimalSeall_Revive_Ret, this);
    FPacketRoutines.Register(PACKETID_SC_AnimalSeall_BossKill_Ret, [this](TPacket&) { BossKilled(); });
}

void TProcessorFightPetCopy::EnterScene(ByteBuffer& data) {
    const auto entry = ReadRecord<TAnimalSealEntry>(data);
    // InspireCount is cast because EnterBeast takes it signed.
    EnterBeast(qint32(entry.InspireCount), entry.CDTime, entry.ReviveTimes);
    FRoleExpCoinState = entry.RoleExpCoinState;
    FGameOver = false;
}

void TProcessorFightPetCopy::Entered() {
    TBeastScene::Entered();
    // EnterScene only stores the state; the text is set here, after the base's own work on
    // entering.
    ReflashRoleState(FRoleExpCoinState);
}

void TProcessorFightPetCopy::ReflashRoleState(quint32 state) {
    // Stored before FCoin is tested, so a state that arrives while there is no text field is kept
    // for Entered to show.
    FRoleExpCoinState = state;
    if (FCoin) FCoin->SetText(state == 0 ? STRING_RewardOpen : STRING_RewardTaken);
}

void TProcessorFightPetCopy::Died(TPacket& packet) {
    const TCharacter& character = *SLogicsCore->Character();
    // The packet names who died, and both identifiers must match: the death of another player must
    // not make this one fall.
    if (packet.Read<TScenePlayer>() == TScenePlayer{character.Identifier0(), character.Identifier1()}) Fallen();
}

void TProcessorFightPetCopy::AskForLife() {
    FQuestions.Once(AnimalSealResurrection, {}, [this] { Revived(); });
}

void TProcessorFightPetCopy::AskForInspiration() {
    // This answer carries no count, so the new one is worked out from the known one: 2
    // inspirations become 3.
    FQuestions.Once(AnimalSealInspire, {}, [this] { Inspired(FightPetData().InspireCount + 1); });
}

void TProcessorFightPetCopy::BossKilled() {
    if (!IsHere()) return;
    // Set before the test of FInBattle, because Returned relies on it to call this method again.
    FGameOver = true;
    if (const auto bars = Feature<TProcessorShortcuts>()) bars->EndAutoBattle();
    if (FInBattle) return; // that one he still sees to its end
    ReleaseMonster();
    // Without a victory in the last battle, or without a reward clip in the skin, the event ends
    // at once. Otherwise the clip is shown and played from its first frame.
    if (!FIsWin || !FEndReward) return EndEvent();
    FEndReward->SetVisible(true);
    FEndReward->GoToAndPlay(1);
}

void TProcessorFightPetCopy::Returned(const TBattleResult& result) {
    // Must come before BossKilled, which chooses between reward and plain end by it.
    FIsWin = result.Won;
    TBeastScene::Returned(result);
    // Say the beast dies during a battle: BossKilled sets FGameOver and stops at FInBattle. Here
    // the flag is read as true and cleared, and BossKilled runs again, now with the result known.
    if (std::exchange(FGameOver, false)) BossKilled();
}
