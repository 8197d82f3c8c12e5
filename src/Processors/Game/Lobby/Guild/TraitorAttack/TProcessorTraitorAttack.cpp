/*
 * Runs the scene in which waves of traitors are fought. Packets fill FData, and UpdateUI writes
 * ranks, scores and counts from it to the skin. Entered and PacketPerform_SC_RoundUpdate set
 * FWaveTime; ScenePerform brings the wave in through EnterNextWaveMonster once that second has
 * come, moves the traitors and asks for a fight when the player's role touches one. Slots keep
 * their objects from wave to wave, and IsDie tells whether one counts as present. Times are server
 * seconds, compared by signed difference.
 */
#include "Processors/Game/Lobby/Guild/TraitorAttack/TProcessorTraitorAttack.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Guild/TraitorAttack/TraitorAttackPackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_TRAITORATTACK.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_MODULES;
using namespace CONST_NETWORK;
using namespace STRING_TRAITORATTACK;

namespace {
// Slot 0 starts at X_First, Y_First, and each further slot STEP to the left and STEP lower: slot 4
// at 1190, 560. HEALTH_Unknown is for traitors who aren't in FData.MonsterList.
constexpr qint32 X_First = 1350, Y_First = 400, STEP = 40, HEALTH_Unknown = 10'000'000;
constexpr quint32 TIME_First = 1800, TIME_Soon = 1; // seconds: with fewer left the wave is on its way already
} // namespace

void TProcessorTraitorAttack::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TWalkableScene::Construct(parent, parameters,
                              {.Module = MODULE_TraitorAttack,
                               .Looks = u"MC_TraitorAttack",
                               .Position = CONST_COMMON::SCENEPOSITION_TraitorAttack,
                               .BattleType = CONST_BATTLE::BattleType_TraitorAttack,
                               .TellsWalks = true,
                               .Width = CONST_COMMON::STAGE_Width});
    // Needs FBackGround, so it comes after the base's Construct. The layer and the traitors on it
    // let the pointer through; UpdateTip looks for the one under the mouse by itself.
    FMonsterLayer = Create<TUIComponent>(FBackGround.Get());
    FMonsterLayer->SetTakesPointer(false);
    FMonsterLayer->SetChildrenTakePointer(false);
}

void TProcessorTraitorAttack::PacketRegisterRoutines() {
    using T = TProcessorTraitorAttack;
    TWalkableScene::PacketRegisterRoutines();
    FPacketRoutines.Register<&T::PacketPerform_SC_MonsterInfo>(PACKETID_SC_TraitorAttack_MonsterInfo, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_RoundUpdate>(PACKETID_SC_TraitorAttack_RoundUpdate, this);
    FPacketRoutines.Register(PACKETID_SC_TraitorAttack_RankUpdate, [this](TPacket& packet) {
        FUnstreamizer.UnstreamizeTraitorAttackRankUpdate(packet.Data(), FData.RankList);
        UpdateUI();
    });
    FPacketRoutines.Register(PACKETID_SC_TraitorAttack_ScoreUpdate, [this](TPacket& packet) {
        FUnstreamizer.UnstreamizeTraitorAttackScoreUpdate(packet.Data(), FData);
        UpdateUI();
    });
    FPacketRoutines.Register(PACKETID_SC_TraitorAttack_PlayerCount, [this](TPacket& packet) {
        FData.EnterHeroCount = packet.Read<quint32>();
        UpdateUI();
    });
    FPacketRoutines.Register(PACKETID_SC_TraitorAttack_RebornNotify,
                             [this](TPacket& packet) { RunAtEnemies(packet.Read<TScenePlayer>()); });
    // The price of coming back depends on how often he has done so: ResurrectionTimes picks it.
    FPacketRoutines.Register(PACKETID_SC_TraitorAttack_DeathNotify, [this](TPacket&) {
        Die(Configured(TraitorAttack_Deathtime), Configured(TraitorAttack_Revivecost, FData.ResurrectionTimes));
    });
}

void TProcessorTraitorAttack::SkinDispatch(const Skin& skin) {
    TWalkableScene::SkinDispatch(skin);
    for (int i = 0; i < 10; ++i) FRanks += skin.In(u"mc_Ranking/MC_Row_"_s, i);
    skin.Text(u"mc_Ranking/TF_Own"_s, FOwnDamage);
    skin.Text(u"mc_Ranking/TF_Total"_s, FTotalDamage);
    skin.Text(u"mc_Wave/TF_Wave"_s, FWave);
    skin.Text(u"mc_Wave/TF_Players"_s, FPlayers);
    for (int i = 0; i < 3; ++i) skin.Text(u"mc_Scores/TF_Score_%1"_s.arg(i), FScores[i]);
}

// Coming in. What the traitors had left at an earlier event doesn't count any more.

void TProcessorTraitorAttack::EnterScene(ByteBuffer& data) {
    // Clears FWaveShown too. Without that, coming back during the same wave would find it shown
    // already, and no traitor would appear.
    LeaveScene();
    FData.MonsterList.clear();
    FUnstreamizer.Unstreamize(data, FData);
    SwitchScene(Configured(TraitorAttack_Mapid));
}

void TProcessorTraitorAttack::Entered() {
    const quint32 now = STimingCore->GetServerTick();
    if (FData.CDTime > 0) FCountdown->StartCountdown(FData.CDTime, STRING_Start);
    // With 2000 seconds left the wave waits for CDTime, with 1500 it comes after 1 second. Once
    // EndTime has passed, the signed difference is negative, which gives 1 second too.
    FWaveTime = now + (qint32(FData.EndTime - now) > qint32(TIME_First) ? FData.CDTime : TIME_Soon);
    UpdateUI();
}

void TProcessorTraitorAttack::UpdateUI() {
    // Before the skin is loaded there are no fields to write to. FData has the values all the
    // same, and Entered calls this again.
    if (!IsResourcesLoadCompleted()) return;
    for (qint32 i = 0; i < qint32(FRanks.size()); ++i) {
        const auto hero = FData.RankList.At(i);
        FRanks[i].Text(u"TF_Rank"_s)->SetText(hero ? QString::number(i + 1) : QString());
        FRanks[i].Text(u"TF_Name"_s)->SetText(hero ? hero->HeroName : QString());
        FRanks[i].Text(u"TF_Damage"_s)->SetText(hero ? hero->HeroHarm.ToString() : QString());
    }
    FOwnDamage->SetText(FData.RankList.MySelfHarm.ToString());
    FTotalDamage->SetText(FData.RankList.TotleHarm.ToString());
    FWave->SetText(FORMAT_Wave.Arg(FData.CurWave));
    FPlayers->SetText(FORMAT_Players.Arg(FData.EnterHeroCount));
    for (size_t i = 0; i < FData.ScoreList.size(); ++i) FScores[i]->SetText(QString::number(FData.ScoreList[i]));
}

// The traitors.

TTraitorAttackActive* TProcessorTraitorAttack::Monster(qint32 slot) const {
    // The slot has to be 0 to 4. A traitor who has left keeps his object here, so the pointer
    // alone doesn't show that he is present.
    const auto& monster = FMonsters[slot];
    return monster && !monster->IsDie ? monster.Get() : nullptr;
}

void TProcessorTraitorAttack::EnterNextWaveMonster() {
    // ScenePerform calls this on every pass after FWaveTime, but a wave may come in only once.
    // FWaveShown is empty at first, which keeps wave 0 apart from none.
    if (FWaveShown == FData.CurWave) return;
    FWaveShown = FData.CurWave;
    for (qint32 slot = 0; slot < MAX_MONSTER_COUNT; ++slot) {
        // Wave 2, slot 3 gives 12500001 + 200 + 3 = 12500204.
        const quint32 id = MonsterId(FData.CurWave, slot);
        const qint32 health = FData.MonsterList.value(id, HEALTH_Unknown);
        // Beaten already, as can happen for someone who comes in the middle of a wave: he isn't
        // put on the stage.
        if (health <= 0) continue;
        auto& monster = FMonsters[slot];
        if (!monster)
            monster = Create<TTraitorAttackActive>(FMonsterLayer.Get(), id, MODULE_TraitorAttackMonster, true);
        // Needed for a new one as well: IsDie starts as true, and Monster would pass him over
        // until ResetActive clears it.
        monster->ResetActive(FMonsterLayer, id, MODULE_TraitorAttackMonster, true);
        FMonsterLayer->AddChild(monster);
        monster->InitPos(X_First - STEP * slot, Y_First + STEP * slot);
        monster->SetHp(health);
        monster->RunToStage();
    }
}

// Takes him off the stage but leaves him in FMonsters for a later wave to use again.
void TProcessorTraitorAttack::Leave(TTraitorAttackActive& monster) {
    monster.IsDie = true;
    monster.Releasing();
    monster.RemoveFromParent();
}

void TProcessorTraitorAttack::PacketPerform_SC_MonsterInfo(TPacket& packet) {
    FUnstreamizer.UnstreamizeTraitorAttackMonsterInfo(packet.Data(), FData);
    for (qint32 slot = 0; slot < MAX_MONSTER_COUNT; ++slot) {
        TTraitorAttackActive* monster = Monster(slot);
        // A traitor of whom the list says nothing keeps his bar. The health of those not on stage
        // stays in FData, where EnterNextWaveMonster finds it.
        if (!monster || !FData.MonsterList.contains(monster->Id())) continue;
        const qint32 health = FData.MonsterList[monster->Id()];
        if (health > 0) monster->SetHp(health);
        else Leave(*monster);
    }
}

// The next wave is on its way. Whoever is there goes back to his place.
void TProcessorTraitorAttack::PacketPerform_SC_RoundUpdate(TPacket& packet) {
    FData.CurWave = packet.Read<quint32>();
    UpdateUI();
    if (!IsHere() || !FMainRole) return;
    const quint32 delay = Configured(TraitorAttack_Appearcd);
    // A countdown with more than the delay left runs on; a shorter one starts again.
    if (FCountdown->GetLastTime() < delay) FCountdown->StartCountdown(delay, STRING_NextWave);
    // Has to move with CurWave: with the old time already past, the next ScenePerform would bring
    // the new wave at once.
    FWaveTime = STimingCore->GetServerTick() + delay;
    const TRolesUI& roles = FCanMove->RolesUI();
    for (qint32 i = 0; i < roles.Count(); ++i) FCanMove->InitNewRole(roles.GetRoleByIndex(i));
    FCanMove->InitNewRole(FMainRole);
    for (qint32 slot = 0; slot < MAX_MONSTER_COUNT; ++slot)
        if (TTraitorAttackActive* monster = Monster(slot)) Leave(*monster);
    // After Leave, when no traitor is on the layer any more. During a battle the resources stay.
    if (!FInBattle) SResourcesCore->PerformAutoReleaseResources(MODULE_TraitorAttackMonster);
}

void TProcessorTraitorAttack::ScenePerform() {
    const auto left = std::max(0, qint32(FData.EndTime - STimingCore->GetServerTick()));
    UpdateReturnHomePanel(STRING_Activity_Name, STRING_COMMON::STRING_EndTime + TGameUtil::fomatTime(left));
    // The traitors' places are those of the map, so the layer goes against its scrolling: 200 on
    // the map moves it to -200.
    FMonsterLayer->SetX(-SLogicsCore->ScreenMapX());
    if (qint32(STimingCore->GetServerTick() - FWaveTime) >= 0) EnterNextWaveMonster();
    // One request per pass, even when the role touches several at once: the lowest slot gets it.
    // The others still get their UpdateActive.
    bool asked = false;
    for (qint32 slot = 0; slot < MAX_MONSTER_COUNT; ++slot) {
        TTraitorAttackActive* monster = Monster(slot);
        if (!monster) continue;
        monster->UpdateActive();
        if (asked || !MayFight() || !monster->Display() || !monster->Display()->Overlaps(FMainRole)) continue;
        AskFight(TraitorAttackBattle, monster->Id());
        asked = true;
    }
    UpdateTip();
}

// Slot 4 stands lowest on the screen and is added to the layer last, so where figures overlap it
// covers the others and has to be asked first.
void TProcessorTraitorAttack::UpdateTip() {
    for (qint32 slot = MAX_MONSTER_COUNT - 1; slot >= 0; --slot) // the foremost first
        if (TTraitorAttackActive* monster = Monster(slot); monster && Visible() && monster->CheckMouseInColor())
            return FTip.Show(this, *monster);
    FTip.Hide();
}

bool TProcessorTraitorAttack::TouchesEnemy(const TUIRoleCanMovePlayerRole& role) const {
    for (qint32 slot = 0; slot < MAX_MONSTER_COUNT; ++slot)
        if (const auto* monster = Monster(slot); monster && monster->Display() && monster->Display()->Overlaps(&role))
            return true;
    return false;
}

// To the one who stands furthest in front.
void TProcessorTraitorAttack::AutoPerform() {
    // Touching him on arrival lets ScenePerform ask for the fight. With no traitor present nobody
    // walks.
    for (qint32 slot = MAX_MONSTER_COUNT - 1; slot >= 0; --slot)
        if (const auto* monster = Monster(slot)) return Walk(monster->X(), monster->Y());
}

void TProcessorTraitorAttack::AskForLife() {
    FQuestions.Once(TraitorAttackRevive, {}, [this] {
        // Counted in the callback and not on asking, since the next death takes its price from it.
        ++FData.ResurrectionTimes;
        FResurrection->ResurrectionOk();
    });
}

void TProcessorTraitorAttack::LeaveScene() {
    FTip.Hide();
    for (qint32 slot = 0; slot < MAX_MONSTER_COUNT; ++slot)
        if (TTraitorAttackActive* monster = Monster(slot)) Leave(*monster);
    FWaveShown.reset();
    SResourcesCore->PerformAutoReleaseResources(MODULE_TraitorAttackMonster);
}
