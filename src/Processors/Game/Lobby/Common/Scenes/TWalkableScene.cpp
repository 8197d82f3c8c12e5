/*
 * Runs the player's stay on a shared event map, from coming in through walking and fighting to
 * being taken home. Enter reads the answer, MountPerform then makes his figure if there is none,
 * and LogicsPerform moves everything each frame while he is here. FInBattle, FIsOver and
 * FIsLeaving, with the two waiting windows, decide through MayFight whether he may fight. Leaving
 * only marks the scene: its contents go at the next Unmount, or at the next Enter if that comes
 * first. The windows exist only after SkinDispatch, so several methods test for them first.
 */
#include "Processors/Game/Lobby/Common/Scenes/TWalkableScene.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Battle/TBattleHandle.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Resources/Strings/STRING_WALKABLESCENES.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_COMMON;
using namespace CONST_MainScene;
using namespace CONST_NETWORK;
using namespace STRING_WALKABLESCENES;

namespace {
constexpr quint32 RESOURCESID_Base = 0x07000000; // the lobby's modules, by their numbers
constexpr double ALPHA_Mask = 0.2;
constexpr QPointF PLACE_Enemies{1200, 480};

TCharacter& Character() { return *SLogicsCore->Character(); }
} // namespace

void TWalkableScene::Construct(TUIComponent* parent, TLobbyParameters* parameters, const TKind& kind) {
    FKind = kind;
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(kind.Module);
    SetLooks(RESOURCESID_Base + kind.Module, kind.Looks);
    FBackGround = Create<TLayerBackGround>(this, kind.Module);
    FBackGround->SetIsNeedSmallPic(false);
    FBackGround->SetRoleControlWidth(kind.Width);
    // FCanMove is read when the handler runs, so the layer made below must exist before a map is
    // loaded; until then the figures stay hidden.
    FBackGround->OnLoadCompleted = [this](auto*) { FCanMove->SetVisible(true); };
    FCanMove = Create<TLayerCanMove>(FBackGround.Get(), kind.Module);
    FCanMove->SetVisible(false);
    FCanMove->SetTakesPointer(false); // one walks, whoever stands there
    FCanMove->SetChildrenTakePointer(false);
    FLittleScript = Create<TLayerLittleScript>(this);
    FLittleScript->SetMouseEventObject(FBackGround);
    FLittleScript->LongClickMove = false;
    FLittleScript->ChangeRolePositionByMouse = Bind<&TWalkableScene::GroundOnWalk>(this);
    FBackLayerMask = Create<DisplayContainer>();
    FBackLayerMask->Graphics().BeginFill(Qt::black, ALPHA_Mask);
    FBackLayerMask->Graphics().DrawRect(0, 0, STAGE_Width, STAGE_Height);
    FBackLayerMask->Graphics().EndFill();
    FBackLayerMask->SetTakesPointer(false);
    FBackLayerMask->SetVisible(false);
    AddChild(FBackLayerMask);
    SLobbyNews->AutoBattle.Hear<&TWalkableScene::SetAutoBattle>(this);
    SLobbyNews->Pet.Hear<&TWalkableScene::UpdatePet>(this);
}

void TWalkableScene::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    FPacketRoutines.RegisterRange(PACKETID_SC_LOBBY_TOWN_Base, PACKETID_SC_LOBBY_TOWN_End,
                                  [this](TPacket& packet) { FCanMove->PacketPerform(packet); });
}

void TWalkableScene::SkinDispatch(const Skin& skin) {
    FCountdown = Create<TProcessorWindowCountdown>(this, skin.Clip(u"mc_Countdown"_s), TIME_COOLDOWN_FightPet_BACKTOWN);
    FResurrection =
        Create<TProcessorWindowResurrection>(this, skin.Clip(u"mc_Resurrection"_s), TIME_COOLDOWN_FightPet_EnterCD);
    // The setting may have come before the panel did; SetAutoBattle then only keeps it in FAuto,
    // and it is handed on here.
    FResurrection->FIsAutoGoldResurgence = FAuto.GoldResurrection;
    FResurrection->ShowBack = Bind<&TWalkableScene::ShowBack>(this);
    FResurrection->OnResurrection = [this] { AskForLife(); };
    FResurrection->Goldlack = [this] {
        if (const auto bars = Feature<TProcessorShortcuts>()) bars->EndGoldResurrection();
        ShowRecharge();
    };
    skin.Clip(u"mc_AutoBattle"_s, FAutoFire);
    FAutoFire->SetVisible(false);
}

bool TWalkableScene::IsHere() const { return Character().RoleSencePosition == FKind.Position; }

// Coming in. What he comes into is read at once: who else is there is told next. After a battle there is nothing to
// read.

void TWalkableScene::Enter(ByteBuffer& reply) {
    // He can come in again before Unmount has emptied the scene he left. Whichever comes first
    // clears the flag, so Empty runs once for each leaving.
    if (std::exchange(FIsLeaving, false)) Empty();
    FInBattle = FIsOver = false;
    FPreTargetMapX = FPreTargetMapY = 0;
    FCanMove->ClearAllRole();
    EnterScene(reply);
    Character().RoleSencePosition = FKind.Position;
    FComesIn = true;
}

// The pictures of those who fight are needed in the battle, and after it.
void TWalkableScene::Unmount() {
    // The base unmounts with module 0 in place of this one's, and the number is put back for the
    // next mount. Releasing by module is left to Empty, which runs here only when he really goes.
    SetUIModuleID(0);
    TProcessorLobbyPlate::Unmount();
    SetUIModuleID(FKind.Module);
    if (std::exchange(FIsLeaving, false)) Empty();
}

void TWalkableScene::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    if (!IsHere()) return;
    if (!FMainRole) {
        FMainRole = FCanMove->CreateMainRole();
        FBackGround->SetScreenRole(FMainRole.Get());
        FLittleScript->SetMainRole(FMainRole.Get());
        FollowCharacter();
    }
    FCanMove->SwitchMode(SLogicsCore->IsShowAllUser());
    // Set by Enter alone, so coming back from a battle stops here and leaves the countdown and the
    // wait as they are.
    if (!std::exchange(FComesIn, false)) return;
    FCountdown->Stop();
    FResurrection->Stop();
    ShowAutoBattle();
    Entered();
}

// Each frame, also behind a battle.

void TWalkableScene::LogicsPerform() {
    TProcessorLobbyPlate::LogicsPerform();
    if (!IsResourcesLoadCompleted() || !IsHere() || !FMainRole) return;
    FollowCharacter();
    FBackGround->Update();
    FCanMove->Update();
    ScenePerform();
    CheckTouchRoles();
    // Before AutoPerform, so that in the frame his wait ends MayFight can already allow the next
    // fight.
    FResurrection->Update();
    if (FMainRole && FAuto.On && MayFight()) AutoPerform();
    FCountdown->Update(); // it may take him home
}

void TWalkableScene::UpdatePet() {
    if (FMainRole) FMainRole->UpdatePet();
}

// His heroes can be changed here.
void TWalkableScene::FollowCharacter() {
    const auto hero = Character().MainHero();
    // The exchange keeps the new quality even as it compares, so UpdateQuality runs once for each
    // change. FMainRole must be there; both callers see to it.
    if (hero && std::exchange(FQuality, quint32(hero->Quality)) != quint32(hero->Quality)) FMainRole->UpdateQuality();
}

void TWalkableScene::GroundOnWalk() {
    WalksByHand();
    const auto x = Numbers::ToInt(FLittleScript->TargetMapX()), y = Numbers::ToInt(FLittleScript->TargetMapY());
    const qint32 dx = x - FPreTargetMapX, dy = y - FPreTargetMapY;
    // Only a target more than 300 away from the last one told is sent. From 0,0 a walk to 180,240
    // gives 32400 + 57600 = 90000 and isn't; 200,240 gives 97600 and is.
    if (!FKind.TellsWalks || FIsLeaving || dx * dx + dy * dy <= SendToServerPositionMinimumSpacing) return;
    FPreTargetMapX = x;
    FPreTargetMapY = y;
    SNetworkCore->PacketSend(PACKETID_CS_LOBBY_Town_Move, qint16(x), qint16(y));
    Stage::Main().ClickCounts(false); // he may click on, or hold the button, to be led further
}

// Fighting.

bool TWalkableScene::MayFight() const {
    return !FInBattle && !FIsOver && !FIsLeaving && FMainRole && !FCountdown->getBoo() && !FResurrection->getBoo();
}

void TWalkableScene::PrepareFight() {
    FCanMove->InitNewRole(FMainRole);
    // He is back at the entry, so the last target told no longer holds; the next one is measured
    // from 0,0.
    FPreTargetMapX = FPreTargetMapY = 0;
    if (FParameters && FParameters->SetSceneBitmapData) FParameters->SetSceneBitmapData(FBackGround->Snapshot());
}

void TWalkableScene::StartFight() {
    // Things can change between the question and its answer: he may have gone, or, where the kind
    // holds battles, another battle may already run.
    if (!IsHere() || FIsLeaving || FQuestions.Late() || (FKind.HoldsBattle && TBattleHandle::IsInBattle())) return;
    FInBattle = true;
    FMainRole->StopMove();
    // Those still running at the enemies are put back at the entry, and the emptied list keeps
    // CheckTouchRoles from doing it again during the battle.
    for (const TScenePlayer& player : std::exchange(FCheckTouchRoles, {}))
        if (const auto role = FCanMove->RolesUI().GetRoleByIdentifier(player.Identifier0, player.Identifier1))
            FCanMove->InitNewRole(role);
    BattleStart({quint32(FKind.BattleType), 0, FAuto.On, FAuto.GoldResurrection, FAuto.SkipResurrection});
    if (FKind.HoldsBattle) TBattleHandle::SetIsInBattle(true);
}

void TWalkableScene::RunAtEnemies(const TScenePlayer& player) {
    if (!FCanMove->RolesUI().GetRoleByIdentifier(player.Identifier0, player.Identifier1)) return;
    FCanMove->PlayerMove(player.Identifier0, player.Identifier1, PLACE_Enemies.x(), PLACE_Enemies.y());
    FCheckTouchRoles += player;
}

void TWalkableScene::CheckTouchRoles() {
    // A copy is walked through, since entries are removed on the way.
    for (const TScenePlayer& player : QList(FCheckTouchRoles)) {
        const auto role = FCanMove->RolesUI().GetRoleByIdentifier(player.Identifier0, player.Identifier1);
        // At 900 without a touch he runs on; at 1200, or touching sooner, he begins anew. One who
        // is no longer there is just dropped.
        if (role && role->MapX() < PLACE_Enemies.x() && !TouchesEnemy(*role)) continue;
        FCheckTouchRoles.removeOne(player);
        if (role) FCanMove->InitNewRole(role);
    }
}

void TWalkableScene::BattleEnd(const TBattleResult& result) {
    FInBattle = false;
    // EndEvent leaves the return to this place when the event ends during a battle.
    if (FIsOver) StartReturn();
    Returned(result);
}

void TWalkableScene::Die(quint32 seconds, quint32 cost, bool dead) {
    if (IsHere() && FResurrection) FResurrection->StartCountdown(seconds, cost, dead);
}

void TWalkableScene::ShowBack(bool dead) {
    FBackGround->SetFilters(dead ? FilterList{TGameUtil::GetFilter(TGameUtil::rBlackFilters)} : FilterList());
}

void TWalkableScene::SetAutoBattle(const TAutoBattle& status) {
    FAuto = status;
    if (!FResurrection) return;
    FResurrection->FIsAutoGoldResurgence = status.GoldResurrection;
    if (!IsHere() || !FMainRole) return;
    ShowAutoBattle();
    // Stopping drops a walk AutoPerform may have begun. Switched on with gold, payment for a wait
    // already running is asked at once; without a wait the click does nothing.
    if (!status.On) FMainRole->StopMove();
    else if (status.GoldResurrection) FResurrection->ResurrectionClick();
}

void TWalkableScene::ShowAutoBattle() {
    FBackLayerMask->SetVisible(FAuto.On);
    FAutoFire->SetVisible(FAuto.On);
    FAutoFire->GoToAndPlay(1);
}

// The way home.

void TWalkableScene::EndEvent() {
    if (!IsHere()) return;
    FIsOver = true;
    if (const auto bars = Feature<TProcessorShortcuts>()) bars->EndAutoBattle();
    if (!FResurrection) return EnterCityScene(); // he has hardly come in
    FResurrection->Stop();
    FCountdown->Stop();
    if (!FInBattle) StartReturn();
}

void TWalkableScene::StartReturn() {
    FCountdown->StartCountdown(TIME_Return, STRING_Return, [this] { EnterCityScene(); });
}

void TWalkableScene::BackTownDialog() {
    if (const auto bars = Feature<TProcessorShortcuts>()) bars->EndAutoBattle();
    if (FIsOver) return EnterCityScene();
    Ask(STRING_BackTown, [this] { EnterCityScene(); });
}

// Until the town is there he still sees where he was.
void TWalkableScene::EnterCityScene() {
    // Called by its class, as this one's own BackTownDialog would come back here or ask again.
    TProcessorLobbyPlate::BackTownDialog();
    FIsLeaving = true;
    if (!FCountdown) return;
    FCountdown->Stop();
    FResurrection->Stop();
}

void TWalkableScene::Empty() {
    // LeaveScene comes first, while the players and his figure can still be reached.
    LeaveScene();
    FCheckTouchRoles.clear();
    FCanMove->ClearAllRole();
    // FMainRole is null before the release, so tests for it fail at once and the next MountPerform
    // makes a new figure.
    if (FMainRole) std::exchange(FMainRole, nullptr)->Release();
    FBackGround->Reset();
    SResourcesCore->PerformAutoReleaseResources(FKind.Module);
}

void TWalkableScene::UpdateReturnHomePanel(const QString& title, const QString& detail) {
    if (const auto bars = Feature<TProcessorShortcuts>()) bars->UpdateReturnHomePanel(title, detail);
}
