/*
 * Runs the city scene: it builds the background, the townspeople, the moving players and the
 * dialog, and keeps the player's figure up to date from the lobby news. A click on an NPC picks a
 * free place beside him, walks the player there, tells the server, and on arrival opens the
 * dialog, a feature or the world map. The state of a quest search lives in SLogicsCore, so it
 * outlasts a change of town. Each tick moves the scene first, then corrects the walk, then counts
 * down an open guild invitation. The main role is made later than the layers, so code that touches
 * it checks for it or runs on its behalf.
 */
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/Unlocks/TUnlocks.h"
#include "Logics/WorldTree/TTheWorldTreeLogicData.h"
#include "Platform/Display/Stage.h"
#include "Platform/Store.h"
#include "Processors/Game/Lobby/City/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Daily/DailyActivity/TProcessorDailyActivity.h"
#include "Processors/Game/Lobby/Shell/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TProcessorFreshGuide.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_ACCOUNT.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_NPC.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_MAINSCENE.h"

using namespace CONST_COMMON;
using namespace CONST_MainScene;
using namespace CONST_MODULES;
using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;
using namespace CONST_SHORTCUTS;

namespace {
constexpr quint32 GUIDE_EnterTown = 400;
constexpr double NOTIFICATION_X = 476.5, NOTIFICATION_Y = 150;
constexpr double BESIDE_Npc = 80, BESIDE_Player = 70; // neither stands on the other
// Four places on each side: the furthest lies 80 + 3 * 70 = 290 from the NPC.
constexpr int CAPACITY_Listeners = 8;                 // on both sides
constexpr quint32 TIME_Declined = 600;                // seconds, in which he isn't invited again

// Dereferenced without a check, so the character must be there before anything here runs.
TCharacter& Character() { return *SLogicsCore->Character(); }
bool IsInMainCity() { return Character().RoleSencePosition == SCENEPOSITION_MAINCITY; }
// Without world tree data he counts as not meditating.
bool IsMeditating() {
    const auto tree = SLogicsCore->TheWorldTreeLogicData();
    return tree && tree->CurPenetrateState == TTheWorldTreeLogicData::STATE_Meditating;
}
Store& Declined() { return Store::Named(u"Invitations"_s); } // it outlives a new login
// One entry for each character and activity: character 12 refusing activity 3 gives "12.3", so
// another character on the same machine is still invited.
QString DeclinedKey(quint32 activity) { return u"%1.%2"_s.arg(Character().Identifier1()).arg(activity); }
} // namespace

void TProcessorMainScene::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(MODULE_MainScene);
    // The layers must exist before the news is heard, since handlers such as
    // ShowAndHideMainSceneRoles use them unchecked. Those that change the player's figure test
    // FMainRole themselves, and may be called before CreateMainRole.
    ConstructLayers();
    SLobbyNews->Level.Hear<&TProcessorMainScene::LevelUp>(this);
    SLobbyNews->MainHeroQuality.Hear<&TProcessorMainScene::ChangeMainHeroQuality>(this);
    SLobbyNews->MilitaryRank.Hear<&TProcessorMainScene::UpdateMilitaryRank>(this);
    SLobbyNews->Pet.Hear<&TProcessorMainScene::UpdatePet>(this);
    SLobbyNews->HeroShape.Hear<&TProcessorMainScene::ChangeShape>(this);
    SLobbyNews->Title.Hear<&TProcessorMainScene::UpdateTitle>(this);
    SLobbyNews->LittlePet.Hear<&TProcessorMainScene::UpdateLittlePet>(this);
    SLobbyNews->Wing.Hear<&TProcessorMainScene::UpdateWing>(this);
    SLobbyNews->Jade.Hear<&TProcessorMainScene::UpdateJade>(this);
    SLobbyNews->Badges.Hear<&TProcessorMainScene::UpdateBadge>(this);
    SLobbyNews->Activity.Hear<&TProcessorMainScene::SetActivityStatus>(this);
    SLobbyNews->Others.Hear<&TProcessorMainScene::ShowAndHideMainSceneRoles>(this);
    Stage::Main().On<&TProcessorMainScene::StageOnDown>(Pointer::Down, this);
    Stage::Main().On<&TProcessorMainScene::StageOnClick>(Pointer::Click, this);
    Load();
}

void TProcessorMainScene::ConstructLayers() {
    FBackGround = Create<TLayerBackGround>(this, MODULE_MainScene);
    FBackGround->SetLoadType(TLayerBackGround::LOADTYPE_Secondary);
    // The NPCs and the players are both children of the background, while the dialog further down
    // hangs on the window mount point if the lobby gives one.
    FLayerNpc = Create<TLayerNpc>(FBackGround.Get());
    FLayerCanMove = Create<TLayerCanMove>(FBackGround.Get(), MODULE_MainScene);
    FLayerCanMove->RoleClicked = Bind<&TProcessorMainScene::PlayerClicked>(this);
    SUIRoleNpc->FOnNpcClicked = Bind<&TProcessorMainScene::NpcOnClick>(this);

    FLayerLittleScript = Create<TLayerLittleScript>(this);
    FLayerLittleScript->SetMouseEventObject(FBackGround);
    FLayerLittleScript->ChangeRolePositionByMouse = Bind<&TProcessorMainScene::GroundOnWalk>(this);
    FLayerLittleScript->Load();

    FLayerNpcDialog = Create<TLayerNpcDialog>(FParameters ? FParameters->MountPointWindow() : this);
    TLayerNpcDialog& dialog = *FLayerNpcDialog;
    dialog.Load();
    dialog.TaskOnClick = [this](TQuest* quest, quint32 npc) {
        if (const auto quests = Feature<TProcessorQuest>()) quests->NotifyNpcTaskClick(quest, npc);
    };
    dialog.OpenNpcUserTypeWindow = Bind<&TProcessorMainScene::OpenNpcFeature>(this);
    // Counterpart of BarrierActuate in NpcOnArrive. Without it the barrier would stay up after the
    // dialog has closed.
    dialog.AfterHideDialog = [this](TLayerNpcDialog* sender) { BarrierDeactuate(sender); };
    dialog.OnEffectText = Bind<&TProcessorMainScene::ProcessorsOnEffectText>(this);
    dialog.OnEffectAcquireInventory = [this](auto*, TInventory* item, const TEffectCoordinateParameters* flight) {
        Call(&TLobbyParameters::OnEffectAcquireInventory, item, flight);
    };
    dialog.OnQueryShortcutCoordinate = [this](quint32 type, TCoordinate& coordinate) {
        // Without lobby parameters or without a handler the answer is false, and the coordinate is
        // left as it was.
        return FParameters && FParameters->OnQueryShortcutCoordinate &&
               FParameters->OnQueryShortcutCoordinate(POSITION_Function, type, coordinate);
    };
}

void TProcessorMainScene::ResourcesPerform_UIRequest() {
    // The banner's class may be loaded already. If not, it is requested here, because
    // ResourcesPerform_UIDispatch creates an instance of it.
    if (!TUtilityReflection::GetClass(RESOURCE_ClassName_MC_Notification))
        SResourcesCore->TexturesSwfLobby()->LoadPrimary(RESOURCESID_EnterNotification);
    TProcessorLobbyPlate::ResourcesPerform_UIRequest();
}

void TProcessorMainScene::ResourcesPerform_UIDispatch() {
    const auto banner = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_Notification);
    // The cast is to a reference, so a banner of another type throws std::bad_cast here instead of
    // leaving a null pointer for later.
    FEnterNotificationEffect = &dynamic_cast<TimelineClip&>(*banner);
    FEnterNotificationEffect->Move(NOTIFICATION_X, NOTIFICATION_Y);
    FEnterNotificationEffect->SetCachedAsPicture(true);
    // The banner lies over the scene, and clicks have to go through it and its children to the
    // ground and the people below.
    FEnterNotificationEffect->SetTakesPointer(false);
    FEnterNotificationEffect->SetChildrenTakePointer(false);
    FEnterNotificationEffect->SetVisible(false);
    AddChild(FEnterNotificationEffect);
    const Skin names = Skin(FEnterNotificationEffect, this).In(RESOURCE_Link_MC_CityNames);
    for (int i = 0; i < 2; ++i) names.Clip(RESOURCE_Link_MC_CityName + QString::number(i), FMC_CityName[i]);

    // The invitation is hung one level above this module's parent if there is one. It is therefore
    // no child of this scene, and hiding the scene doesn't hide it: Unmount does that by itself.
    TUIComponent* lobby = Parent()->Parent() ? Parent()->Parent() : Parent();
    FUIWindowDailyActivityNotify = Create<TUIWindowDailyActivityNotify>(lobby);
    FUIWindowDailyActivityNotify->OnOK = Bind<&TProcessorMainScene::ActivityOnAccept>(this);
    FUIWindowDailyActivityNotify->OnCancel = [this](auto*) { ActivityDecline(); };
    TUtilityUIWindow::SetupWindowActivityNotify(FUIWindowDailyActivityNotify);
    FUIWindowDailyActivityNotify->Centre();
    TProcessorLobbyPlate::ResourcesPerform_UIDispatch();
}

void TProcessorMainScene::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    // Town packets aren't told apart here: the whole range goes to the layer of moving players.
    FPacketRoutines.RegisterRange(PACKETID_SC_LOBBY_TOWN_Base, PACKETID_SC_LOBBY_TOWN_End,
                                  [this](TPacket& packet) { FLayerCanMove->PacketPerform(packet); });
}

// The player.

void TProcessorMainScene::CreateMainRole() {
    FMainRole = FLayerCanMove->CreateMainRole();
    FMainRole->OnArriveTarget = Bind<&TProcessorMainScene::MainRoleOnArrive>(this);
    FBackGround->SetScreenRole(FMainRole.Get());
    FLayerLittleScript->SetMainRole(FMainRole.Get());
}

// The change is made in the role's own record, then Init takes it up. Without a main role it is
// dropped. The change runs before this returns, so a caller may capture by reference, as
// UpdateBadge does.
template <class Change> void TProcessorMainScene::ChangeRecord(Change change) {
    if (!FMainRole) return;
    change(*FMainRole->RoleData());
    FMainRole->Init();
}

void TProcessorMainScene::ChangeShape(quint32 hero) {
    if (FMainRole) FMainRole->ChangeHeroShape(hero != 0, hero);
}
void TProcessorMainScene::UpdateTitle(quint32 title) {
    ChangeRecord([=](TRoleCanControl& record) { record.TitleID = title; });
}
void TProcessorMainScene::UpdateLittlePet(quint32 pet) {
    ChangeRecord([=](TRoleCanControl& record) { record.LittlePetID = pet; });
}
void TProcessorMainScene::UpdateWing(quint32 transform, qint32 hide) {
    // Both values go into one change, so that Init runs once and doesn't see the new wing with the
    // old hide flag.
    ChangeRecord([=](TRoleCanControl& record) {
        record.Wing().TransformID = transform;
        record.Wing().HideWing = hide;
    });
}
void TProcessorMainScene::UpdateBadge(const QList<qint32>& badges) {
    ChangeRecord([&](TRoleCanControl& record) { record.BadgeList = badges; });
}
void TProcessorMainScene::UpdateJade(qint32 jade) {
    ChangeRecord([=](TRoleCanControl& record) { record.JadeID = jade; });
}

void TProcessorMainScene::UpdateMilitaryRank() {
    if (!FMainRole) return;
    // The news carries no value: the rank is read from the character, so that has to be updated
    // before the news is told.
    FMainRole->RoleData()->MilitaryRank = Character().MilitaryRank;
    FMainRole->UpdateMilitaryRank();
}

// Somebody comes to the city at this level.
void TProcessorMainScene::LevelUp() {
    if (Character().GetMainLevel() == Character().ConfigNpc().value(1)) UpdateNpc();
}

void TProcessorMainScene::ChangeMainHeroQuality() {
    if (FMainRole) FMainRole->UpdateQuality();
}
void TProcessorMainScene::UpdatePet() {
    if (FMainRole) FMainRole->UpdatePet();
}

TCoordinate TProcessorMainScene::MainPlayerCoordinate() const {
    if (!FMainRole) return {};
    return {Numbers::ToInt(FMainRole->ScreenX()), Numbers::ToInt(FMainRole->ScreenY())};
}

// Coming in. The position counts at once: who else is there is told next.

void TProcessorMainScene::Enter(ByteBuffer&) {
    // The roles of the last visit go first, then the scene and its NPCs are set for the new town.
    // The main role is put back at the end by InitNewRole.
    FLayerCanMove->ClearAllRole();
    FBackGround->SwitchScene(Character().TownID);
    FLayerNpc->UpdataCurrentCityNpc();
    // Has to be compared before FTown is overwritten on the next line. FTown starts at 0, so the
    // first entry into a town with another number counts as an arrival.
    const bool arrives = FTown != Character().TownID; // else he comes back to where he stood
    FTown = Character().TownID;
    FLayerCanMove->SetNeedInitPos(arrives);
    if (arrives) FPreMainRoleMapX = FPreMainRoleMapY = 0; // the others see him at the entry until he walks
    if (!FMainRole) return;
    FMainRole->ChangeDirection(DIRECTION_RIGHT);
    FMainRole->Pet()->ChangeDirection(DIRECTION_RIGHT);
    FMainRole->Reload();
    FLayerCanMove->InitNewRole(FMainRole);
}

void TProcessorMainScene::Mount(const QByteArray& arguments) {
    // A negative position means that no scene has been entered yet. It is tested before the city
    // is written into it below, so coming back from another scene doesn't report the login again.
    if (Character().RoleSencePosition < 0) {
        SExternalCore->GameStatistical(CONST_ACCOUNT::STATISTICALSETP_EnterMainScene);
        SExternalCore->LoginIn();
        SExternalCore->BrazilLog(6);
    }
    // Whoever comes home from an event has been there: he isn't invited to it once more, and taken back.
    const qint32 there =
        FActivityType == TYPE_ORGACTIVITY_TRAITORATTACK ? SCENEPOSITION_TraitorAttack : SCENEPOSITION_FightPet;
    // Needs the old position, so it must stand before the next assignment. An invitation to some
    // other activity than the one he returns from is kept.
    if (FActivityType != 0 && Character().RoleSencePosition == there) ActivityForget();
    Character().RoleSencePosition = SCENEPOSITION_MAINCITY;
    TProcessorLobbyPlate::Mount(arguments);
}

void TProcessorMainScene::Unmount() {
    // LogicsPerform does nothing while the scene is hidden, so an open invitation isn't counted
    // down. FActivityType is kept, and the window comes back with a full countdown once he can be
    // invited again.
    SetVisible(false);
    if (FUIWindowDailyActivityNotify) FUIWindowDailyActivityNotify->SetVisible(false);
    MountCancel();
}

void TProcessorMainScene::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // The search flag has outlasted the change of scene. The effect is turned off first, and
    // AutoSearchWay turns it on again if there is a quest to go on with; without one it stays off.
    if (SLogicsCore->AutoSearching()) {
        SearchEffect(false);
        if (const auto quest = SLogicsCore->AutoSearchQuest()) AutoSearchWay(quest);
    }
    MusicPlayNext(CONST_SIGNAL::SIGNALDESTINATION_SOUND, CONST_MUSIC::PLAY_SCENE_MainCity, Character().TownID);
    TutorialNextStep(GUIDE_EnterTown);
    SLobbyNews->Tips.Tell();
    PlayEnterCityEffect(true);
}

void TProcessorMainScene::PlayEnterCityEffect(bool show) {
    // Both names are hidden first, or the name of the last town would show together with the new
    // one.
    for (const auto& name : FMC_CityName) name->SetVisible(false);
    if (!show) return;
    const auto& name = FMC_CityName[Character().TownID == TOWNID_Second ? 1 : 0];
    name->SetVisible(true);
    name->GoToAndPlay(1);
    FEnterNotificationEffect->SetVisible(true);
    FEnterNotificationEffect->GoToAndPlay(1);
}

void TProcessorMainScene::LogicsPerform() {
    TProcessorLobbyPlate::LogicsPerform();
    // Another scene may have taken the position over while this one is still visible, so both are
    // tested. The resources are needed too, as ActivityCountdown uses the invitation window
    // without a check.
    if (!Visible() || !IsResourcesLoadCompleted() || !IsInMainCity()) return;
    FBackGround->Update();
    FLayerCanMove->Update();
    // Comes after the players have moved, so that a place which was taken in this very tick is
    // already seen as taken.
    WalkOnToNpc();
    FLayerNpc->Update();
    if (Visible()) ActivityCountdown(); // the last step may have led out of the town
}

// Walking.

void TProcessorMainScene::PlayerClicked(TUIRoleCanMovePlayerRole* role) {
    if (const auto bars = Feature<TProcessorShortcuts>()) bars->WindowHeroInfor()->ShowHeroInforPanle(*role);
}
void TProcessorMainScene::HidePlayerPanel() {
    if (const auto bars = Feature<TProcessorShortcuts>()) bars->WindowHeroInfor()->HideHeroInforPanle();
}

void TProcessorMainScene::NpcOnClick(TUIRoleNpc* npc) {
    if (!FMainRole || !npc) return;
    // MainRoleOnArrive and WalkOnToNpc both work from this target. It is weak, so an NPC that is
    // gone in the meantime reads as null, and the walk simply ends.
    FMainRoleTargetNpc = npc;
    WalkToNpc(PlaceBeside(*npc));
    HidePlayerPanel();
}

// The others hear of it at once, or two who set out together would stand in each other.
void TProcessorMainScene::WalkToNpc(QPointF place) {
    FMainRole->SetupTargetPosition(place.x(), place.y(), RoleMoveSpeed);
    TellPosition(Numbers::ToInt(place.x()), Numbers::ToInt(place.y()));
}

// On the side from which he comes; if others stand there on the other one, and then further out. In a crowd he stands
// among them.
QPointF TProcessorMainScene::PlaceBeside(const TUIRoleNpc& npc) const {
    const QPointF feet(npc.MapX(), npc.MapY() + MainRoleAndNpcYOffset);
    // A door has no sides to choose from: everybody goes to the same spot, taken or not.
    if (TUIRoleNpc::IfCityDoor(&npc)) return feet;
    const int side = FMainRole->MapX() < npc.MapX() ? -1 : 1;
    // Even numbers lie on his own side, odd ones opposite, and i / 2 is cut to a whole number, so
    // each pair lies 70 further out. With the NPC at x 500 and the player at 300, side is -1 and
    // the places are 420, 580, 350, 650, 280, and so on.
    const auto place = [=](int i) {
        return feet + QPointF((i % 2 ? -side : side) * (BESIDE_Npc + i / 2 * BESIDE_Player), 0);
    };
    for (int i = 0; i < CAPACITY_Listeners; ++i)
        if (!FLayerCanMove->IsTaken(place(i))) return place(i);
    return place(0);
}

// Somebody may get there before him.
void TProcessorMainScene::WalkOnToNpc() {
    const TUIRoleNpc* npc = FMainRoleTargetNpc.Get();
    // The target is kept after the arrival, so the idle test is what stops him from being sent off
    // again while he stands and talks.
    if (!FMainRole || !npc || FMainRole->RoleState() == INDEX_IDLE) return;
    const QPointF place = PlaceBeside(*npc);
    // The height is the same for every place beside one NPC, so x is enough to compare. Passing
    // the NPC doesn't upset the goal: on the way from 300 to 580 past an NPC at 500 the side turns
    // from -1 to 1, and the first place tried is then 580 itself.
    if (place.x() != FMainRole->TargetMapX()) WalkToNpc(place);
}

void TProcessorMainScene::GotoCityDoor() {
    // Outside the city nothing happens. A town without a door gives null, which NpcOnClick
    // ignores.
    if (IsInMainCity()) NpcOnClick(FLayerNpc->CityDoor());
}

void TProcessorMainScene::GroundOnWalk() {
    // Otherwise WalkOnToNpc would lead him back to the NPC, and his arrival on the ground would
    // open the dialog.
    FMainRoleTargetNpc = nullptr;
    HidePlayerPanel();
}

// Any click calls off a walk that the game leads.
void TProcessorMainScene::StageOnDown() { FSearchBefore = SLogicsCore->AutoSearch(); }

// The click that has just begun the search doesn't end it.
void TProcessorMainScene::StageOnClick() {
    // AutoSearch is compared with its value at the press: if it has changed, the search was
    // started by this same click, and goes on.
    if (!SLogicsCore->AutoSearching() || SLogicsCore->AutoSearch() != FSearchBefore) return;
    StopSearching();
    FMainRoleTargetNpc = nullptr;
    // His own place becomes the new goal, which ends the walk where he is.
    if (FMainRole) FMainRole->SetupTargetPosition(FMainRole->MapX(), FMainRole->MapY(), RoleMoveSpeed);
}

void TProcessorMainScene::MainRoleOnArrive() {
    // Told before the NPC is dealt with, since that may open the map and lead out of the town.
    TellPosition(Numbers::ToInt(FMainRole->MapX()), Numbers::ToInt(FMainRole->MapY()));
    if (FMainRoleTargetNpc) NpcOnArrive(FMainRoleTargetNpc.Get());
}

// Also a short walk's end, or others would see him elsewhere, and walk into him.
void TProcessorMainScene::TellPosition(qint32 x, qint32 y) {
    // WalkToNpc has already told the goal of the walk, so arriving exactly there sends nothing
    // more. If he was stopped on the way, the place differs and is told.
    if (x == FPreMainRoleMapX && y == FPreMainRoleMapY) return;
    FPreMainRoleMapX = x;
    FPreMainRoleMapY = y;
    // Sent as 16 bits each, so map coordinates have to stay within -32768 to 32767.
    SNetworkCore->PacketSend(PACKETID_CS_LOBBY_Town_Move, qint16(x), qint16(y));
}

void TProcessorMainScene::NpcOnArrive(TUIRoleNpc* npc) {
    // The door returns before StopSearching below, because CityDoorOnArrive still needs the search
    // to know where the map should lead.
    if (TUIRoleNpc::IfCityDoor(npc)) return CityDoorOnArrive();
    if (npc->RoleData().UserType == CONST_NPC::NPC_FUNCTION_YUELAO)
        return OpenNpcFeature(CONST_NPC::NPC_FUNCTION_YUELAO);
    BarrierActuate(FLayerNpcDialog);
    // ShowDialog speaks for the NPC that is set, so he has to be set first.
    FLayerNpcDialog->SetUINpc(npc);
    FLayerNpcDialog->ShowDialog();
    StopSearching();
}

// On the way to a fight the world map leads on; to somebody in another town the search goes on there.
void TProcessorMainScene::CityDoorOnArrive() {
    const auto quest = SLogicsCore->AutoSearchQuest();
    const auto map = Feature<TProcessorWorldMap>();
    // Both are asked for, since StopSearching clears the flag and leaves the quest alone: a quest
    // by itself doesn't mean that a search is on.
    if (map && SLogicsCore->AutoSearching() && quest) {
        if (quest->TaskState == CONST_QUEST::STATE_TASKING &&
            quest->EventType == CONST_QUEST::QuestEventTypeKillMonster) {
            map->SetGotoTarget(TProcessorWorldMap::SELECT_CITY, quint32(quest->CityID), quint32(quest->CampId));
            StopSearching();
        } else {
            // The flag stays set here, and MountPerform takes the search up again in the next
            // town. In the other case the map's target is the fight itself, and the search is
            // over.
            map->SetGotoTarget(TProcessorWorldMap::SELECT_HOME, FLayerNpc->SearchRelationTownIDByQuest(*quest));
        }
    }
    Open<TProcessorWorldMap>();
}

// Quests.

void TProcessorMainScene::InitAllNpc() {
    FLayerNpc->InitNPC();
    if (const auto guide = Feature<TProcessorFreshGuide>()) guide->SetRelationModule(FLayerNpc->FreshGuideNpc());
}

void TProcessorMainScene::InitNpcQuest() {
    FLayerNpc->InitNpcQuest();
    // From here on AddNewQuest and UpdateQuesteState pass quests on. Before that they drop them,
    // as the NPCs have no quest marks yet to be changed.
    FAlreadyInitNpcQuest = true;
    FLayerNpc->UpdataCurrentCityNpc();
}

void TProcessorMainScene::AddNewQuest(TQuest* quest) {
    if (!FAlreadyInitNpcQuest) return;
    // The NPC layer learns of the quest before the dialog, which rebuilds its list at once.
    FLayerNpc->AddNewQuest(quest);
    FLayerNpcDialog->AddNewQuest(quest);
}

void TProcessorMainScene::UpdateQuesteState(TQuest* quest) {
    if (!FAlreadyInitNpcQuest) return;
    FLayerNpc->UpdateQuestState(quest);
    FLayerNpcDialog->UpdateQuestState(quest);
}

void TProcessorMainScene::AutoSearchWay(TQuest* quest) {
    // Quest and flag are set before the walk begins, because the arrival at an NPC or at the door
    // reads them.
    SLogicsCore->SetAutoSearchQuest(quest);
    SLogicsCore->SetAutoSearching(true);
    SearchEffect(true);
    FLayerNpc->AutoSearchWay(*quest);
}

void TProcessorMainScene::StopSearching() {
    SLogicsCore->SetAutoSearching(false);
    SearchEffect(false);
}

void TProcessorMainScene::SearchEffect(bool on) {
    if (const auto effects = Feature<TProcessorLobbyEffect>()) effects->ImportUserAutomaticallyFind(on);
}

// Activities of the guild: the player is taken along after half a minute, unless he refuses.

void TProcessorMainScene::SetActivityStatus(quint32 type, quint32 status) {
    const auto icon = SLogicsCore->Unlocks()->Of(POSITION_Activity, TYPE_Activity_DailyActivity);
    if (icon && icon->State() != TUnlock::UNLOCKSTATE_Unlocked) return;
    // An end counts only for the activity he is invited to; the end of another one leaves the
    // invitation open.
    if (FActivityType == type && status == STATUS_ORGACTIVITY_End) ActivityForget();
    if (status != STATUS_ORGACTIVITY_Battle) return;

    const quint32 country = Character().Country;
    quint32 row = BaseDailyActivityID;
    switch (type) {
    case TYPE_ORGACTIVITY_AnimalSeal:
    case TYPE_ORGACTIVITY_BRINDELGUARD:
    case TYPE_ORGACTIVITY_BRINDELBATTLE:
        return;
    case TYPE_ORGACTIVITY_TRAITORATTACK:
        row += 6;
        break;
    case TYPE_ORGACTIVITY_PELMOR:
    case TYPE_ORGACTIVITY_TESSAL:
    case TYPE_ORGACTIVITY_OLVAR:
        // The first of the three belongs to country 1, the next to 2, and so on. Country 1 passes
        // with PELMOR and gets row 70200001; the traitor attack has row 70200006 for everybody.
        if (type - TYPE_ORGACTIVITY_PELMOR + 1 != country) return; // another clan's
        row += country;
        break;
    default:
        // Any other type is turned into the one of the player's own country. This has to happen
        // before the refusal is looked up, since ActivityDecline stores it under the type kept in
        // FActivityType.
        type = TYPE_ORGACTIVITY_PELMOR + country - 1;
        row += country;
    }
    const auto activity = FindRow<TDailyActivity>(row);
    if (!activity || !FUIWindowDailyActivityNotify) return;
    // Refused at second 1000, he is passed over up to 1599 and invited again from 1600 on.
    if (STimingCore->GetServerTick() - Declined()[DeclinedKey(type)].ToUInt() < TIME_Declined) return;
    // This only notes the invitation. ActivityCountdown shows the window, as soon as CanBeInvited
    // allows it.
    FActivityType = type;
    FUIWindowDailyActivityNotify->SetText(
        TUtilityString::Format(STRING_MAINSCENE::FormatString_ActivityInfo, activity->ActivityName));
}

// He neither fights nor listens to anybody, has no window open, and is on no quest's way.
bool TProcessorMainScene::CanBeInvited() const {
    // Without lobby parameters no window can be counted, and none is taken to be open.
    const bool isInWindow = FParameters && FParameters->ActuatorBarrier().Count() > 0;
    return !BattleQueryActive() && !isInWindow && !IsMeditating() && !FLayerNpcDialog->Visible() &&
           !SLogicsCore->AutoSearching() && SLogicsCore->PlayPlotState() == CONST_PLOT::PLOT_MODE_None;
}

void TProcessorMainScene::ActivityCountdown() {
    const bool invited = FActivityType != 0 && CanBeInvited();
    // The deadline is set anew whenever the window appears, so an interruption by a dialog or a
    // fight gives him the full 30 seconds again. Hiding sets it too, which has no effect, as the
    // next showing replaces it.
    if (invited != FUIWindowDailyActivityNotify->Visible()) {
        FUIWindowDailyActivityNotify->SetVisible(invited);
        FEnterDailyActivityTime = STimingCore->GetServerTick() + AutoEnterTime;
    }
    if (!invited) return;
    // The unsigned difference is read as signed, so a tick that jumps past the deadline gives a
    // small negative number: deadline 1030 at 1031 gives -1, and not some four billion seconds
    // left.
    const auto left = qint32(FEnterDailyActivityTime - STimingCore->GetServerTick());
    if (left > 0)
        FUIWindowDailyActivityNotify->UpdataEnterTime(
            TUtilityString::Format(STRING_MAINSCENE::FormatString_AutoEnterTime, left));
    else FUIWindowDailyActivityNotify->TimeOutAutoEnter();
}

// Whoever doesn't answer the invitation is taken along, and his team fights by itself.
void TProcessorMainScene::ActivityOnAccept(TUIWindowDailyActivityNotify*, bool ranOut) {
    // The type is read before ActivityForget sets it to 0. Without the schedule the invitation is
    // just closed.
    if (const auto schedule = Feature<TProcessorDailyActivity>()) schedule->EnterActivity(FActivityType);
    if (const auto bars = Feature<TProcessorShortcuts>(); bars && ranOut)
        bars->SetAutoStatus({true, false, Character().VipData.ArenaSkip});
    ActivityForget();
}

void TProcessorMainScene::ActivityDecline() {
    // Stored before ActivityForget, which clears the type that the key is made of. The flush
    // writes it out at once, so that the refusal still counts after a new login.
    Declined().Set(DeclinedKey(FActivityType), STimingCore->GetServerTick());
    Declined().Flush();
    ActivityForget();
}

void TProcessorMainScene::ActivityForget() {
    // Both go to 0 together. As the window is hidden here too, the next ActivityCountdown finds
    // nothing to change, and sets no new deadline.
    FEnterDailyActivityTime = FActivityType = 0;
    FUIWindowDailyActivityNotify->SetVisible(false);
}
