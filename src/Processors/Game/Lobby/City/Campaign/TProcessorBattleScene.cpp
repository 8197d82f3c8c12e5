/*
 * Runs a stage: the team walks over the ground, fights the groups of enemies one after the other,
 * and leaves by the door to a next layer or by the window of a passed stage. Enter builds model
 * and figures, MountPerform shows them, and LogicsPerform moves them until contact asks for a
 * battle. StopUpdata then holds them still until a refusal or TurnBackBattleScene.
 * FGroupMonsterVect[0] is the nearest group and the one that fights. FIsPass keeps the news of a
 * pass until the player is back from the battle.
 */
#include "Processors/Game/Lobby/City/Campaign/TProcessorBattleScene.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Campaign/TNodal.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Processors/Game/Battle/SBattleConfig.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_BATTLESCENE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_BATTLE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/TGameUtil.h"

#include <ranges>

using namespace CONST_BATTLESCENE;
using namespace CONST_COMMON;
using namespace CONST_MODULES;
using namespace CONST_NETWORK;

namespace {
constexpr double WIDTH_RunMax = 2500;
constexpr double DISTANCE_StepBack = 250, DISTANCE_Door = 250;
constexpr quint32 GUIDE_Ready = 301, GUIDE_Passed = 303, GUIDE_Fight = 308;

// A group's point is where its slot 1 stands, so slot 1 of a battle gives each side its starting
// point.
constexpr double Start(qint32 camp, SBattleConfig::TAxis axis) {
    return SBattleConfig::GetPostionByCamyPos(camp, 1, axis);
}
constexpr double X_Own = Start(TGroupMonster::CAMP_LEFT, SBattleConfig::Type_PostionX);
constexpr double Y_Own = Start(TGroupMonster::CAMP_LEFT, SBattleConfig::Type_PostionY);
constexpr double X_Enemy = Start(TGroupMonster::CAMP_RIGNT, SBattleConfig::Type_PostionX);
constexpr double Y_Enemy = Start(TGroupMonster::CAMP_RIGNT, SBattleConfig::Type_PostionY);

TNodal& Nodal() { return *SLogicsCore->Nodal(); }
bool IsInStage() { return SLogicsCore->Character()->RoleSencePosition == SCENEPOSITION_BATTLESENCE; }

template <class Row> QString NameOf(Ptr<Row> row) { return row ? row->Name : QString(STRING_COMMON::COMMON_NONE); }
} // namespace

void TProcessorBattleScene::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SLobbyNews->MainHeroQuality.Hear<&TProcessorBattleScene::MainHeroQualityOnChange>(this);
    SetUIModuleID(MODULE_Campaign);
    FBackGround = Create<TLayerBackGround>(this, MODULE_Campaign);
    FBackGround->SetIsNeedSmallPic(false);
    // Ends the hiding that SwitchScene begins. UpdateGroups tests the same layer, so no battle
    // starts before the ground shows.
    FBackGround->OnLoadCompleted = [this](auto*) { FMonsterLayer->SetVisible(true); };
    FMonsterLayer = Create<TUIComponent>(this);
    FLittleScript = Create<TLayerLittleScript>(this);
    FLittleScript->SetMouseEventObject(FBackGround);
}

void TProcessorBattleScene::PacketRegisterRoutines() {
    using T = TProcessorBattleScene;
    TProcessorLobbyPlate::PacketRegisterRoutines();
    FPacketRoutines.Register<&T::PacketPerform_SC_Assessment>(PACKETID_SC_LOBBY_Hurdle_Assessment, this);
    // Both replies about the chest go to one routine, which hands them to the pass window; its own
    // table tells them apart.
    FPacketRoutines.Register<&T::PacketPerform_SC_ChestRet>(PACKETID_SC_LOBBY_Hurdle_QueryChestRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_ChestRet>(PACKETID_SC_LOBBY_Hurdle_ReceiveChestRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_MoveToNextLayerRet>(PACKETID_SC_LOBBY_Hurdle_MoveToNextLayerRet,
                                                                      this);
    FPacketRoutines.Register<&T::PacketPerform_SC_FightOk>(PACKETID_SC_LOBBY_Hurdle_FightOk, this);
}

void TProcessorBattleScene::ResourcesPerform_UIRequest() {
    // Loaded just when the class isn't there yet; ResourcesPerform_UIDispatch makes the arrow from
    // it.
    if (!TUtilityReflection::GetClass(RESOURCE_ClassName_GoTip))
        SResourcesCore->TexturesSwfLobby()->LoadPrimary(RESOURCESID_BATTLESCENE);
    SResourcesCore->TexturesModel()->LoadPrimary(CONST_BATTLE::CITY_DOOR, MODULE_Campaign);
    TProcessorLobbyPlate::ResourcesPerform_UIRequest();
}

void TProcessorBattleScene::ResourcesPerform_UIDispatch() {
    const auto go = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_GoTip);
    FSceneGo = &dynamic_cast<TimelineClip&>(*go);
    FSceneGo->SetTakesPointer(false);
    FSceneGo->SetChildrenTakePointer(false);
    FSceneGo->SetVisible(false);
    FSceneGo->Move(STAGE_Width, (STAGE_Height - FSceneGo->Height()) / 2);
    AddChild(FSceneGo);
    TProcessorLobbyPlate::ResourcesPerform_UIDispatch();
}

// What shows beside it.

void TProcessorBattleScene::ShortcutModesSetup(TLobbyShortcutModes& modes) {
    if (FVisibleNavigation) TProcessorLobbyPlate::ShortcutModesSetup(modes);
    else modes.ShortcutModesReset(TLobbyShortcutModes::SHORTCUTMODE_Hidden);
}

void TProcessorBattleScene::ChatOptionsSetup(TChatOptions& options) {
    TProcessorLobbyPlate::ChatOptionsSetup(options);
    if (!FVisibleNavigation) options.ChatStatus = CONST_CHAT::MODE_Hidden;
}

void TProcessorBattleScene::SetVisibleNavigation(bool visible) {
    // Set before the updates below, since the setups of shortcuts and chat read it.
    FVisibleNavigation = visible;
    ShortcutModesNotifyUpdate();
    ChatOptionsNotifyUpdate();
    PopTipsNotifyUpdate();
}

// Coming in. A stage is read at once, whatever has loaded by then: after a battle the player comes back without one.

void TProcessorBattleScene::Unmount() { // all of it stays
    SetVisible(false);
    MountCancel();
    FVisibleNavigation = true;
}

void TProcessorBattleScene::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // Nothing to show until Enter has read a stage.
    if (!FSceneModel) return;
    TutorialNextStep(GUIDE_Ready);
    if (FSceneModel->EnterType == ENTER_TYPE_NODAL)
        SLobbyNews->Story.Tell({CONST_PLOT::PLOT_TYPE_Nodal, CONST_PLOT::PLOT_POS_Befor, FSceneModel->MissionId, {}});
    ProcessorEnterHurdle();
    MusicPlay();
    SLobbyNews->Tips.Tell();
}

void TProcessorBattleScene::Enter(ByteBuffer& reply) {
    const auto packet = ReadRecord<TNodalScenePacket>(reply);
    // The groups of the former stage are discarded here; SetMonster, between the layers of one
    // stage, puts them aside for reuse.
    for (const auto& group : std::exchange(FGroupMonsterVect, {})) group->Discard();
    // A new model, because Assign keeps the team when a packet has none. The next layer relies on
    // that and assigns to the model it has; here the team of the former stage would be left over.
    FSceneModel.emplace().Assign(packet);
    FIsPass = false;
    InitMonster();
    ReadMission();
    SwitchScene();
    // After InitMonster and ReadMission, as it shows the number of groups and the name of the
    // mission.
    UpdateReturnHomePanel();
    Call(&TLobbyParameters::SetStatusType,
         TLobbyParameters::TBattleStatus{quint32(FSceneModel->EnterType), FSceneModel->MissionId});
}

void TProcessorBattleScene::ReadMission() {
    const quint32 mission = FSceneModel->MissionId;
    FLostPopTipsId.clear();
    switch (FSceneModel->EnterType) {
    case ENTER_TYPE_NODAL: {
        const auto row = FindRow<TBlockPoint>(mission);
        FMissionName = NameOf(row);
        if (row) FLostPopTipsId = row->PopTipIds;
        return;
    }
    case ENTER_TYPE_CAMP: {
        FMissionName = NameOf(FindRow<TSingle>(mission));
        const auto camp = Nodal().GetCampaignById(FSceneModel->CityId);
        // Only a campaign with a negative Diffculty starts over here: its layer and enemy go back
        // to 0 and the entry is counted.
        if (!camp || camp->Diffculty >= 0) return;
        camp->LayerIndex = camp->EnemyIndex = 0;
        ++camp->EnterCount;
        return;
    }
    default:
        // The types not named above have their rows in the table of daily raids.
        FMissionName = NameOf(FindRow<TRaidersDailyConfig>(mission));
    }
}

void TProcessorBattleScene::SwitchScene() {
    // If the ground stays the same, the figures stay visible and don't depend on a load being
    // reported.
    const bool other = FBackGround->Scene() != FSceneModel->ResourceBgId;
    if (other) FMonsterLayer->SetVisible(false); // until the ground is there
    FBackGround->SwitchScene(FSceneModel->ResourceBgId);
}

void TProcessorBattleScene::ProcessorEnterHurdle() {
    qint32& position = SLogicsCore->Character()->RoleSencePosition;
    // Tested before the position is overwritten; afterwards the condition could never hold. A
    // window left from an earlier stage goes when the player arrives from elsewhere, but stays
    // when he was in a stage already.
    if (FPassNodalWindow && position != SCENEPOSITION_BATTLESENCE) FPassNodalWindow->SetVisible(false);
    position = SCENEPOSITION_BATTLESENCE;
    // A layer without enemies has its door where the first group would stand.
    if (FSceneModel->Monsters.isEmpty()) ShowDoor(X_Enemy);
    else if (FPassDoor) FPassDoor->SetVisible(false);
    FSceneGo->SetVisible(!FIsPass);
    FSceneGo->GoToAndPlay(1);
    FControlGroupRole->SetVisible(true);
    FOutBattleScene = false;
}

void TProcessorBattleScene::MusicPlay() {
    if (!FSceneModel) return;
    constexpr quint32 music[] = {0, CONST_MUSIC::PLAY_SCENE_Nodal, CONST_MUSIC::PLAY_SCENE_Campaign,
                                 CONST_MUSIC::PLAY_SCENE_KillHeros};
    // A negative type becomes a huge size_t, so the one test below catches it too. Type 2 gives
    // the campaign's music, a type past the table gives 0.
    const auto type = size_t(FSceneModel->EnterType);
    MusicPlayNext(CONST_SIGNAL::SIGNALDESTINATION_SOUND, type < std::size(music) ? music[type] : 0,
                  FSceneModel->MissionId);
}

void TProcessorBattleScene::UpdateReturnHomePanel() {
    // Groups are counted, not figures: three groups of five show as 3.
    const auto left = FGroupMonsterVect.size();
    if (const auto bars = Feature<TProcessorShortcuts>())
        bars->UpdateReturnHomePanel(FMissionName, STRING_BATTLE::STRINGS_MonsterCount + QString::number(left));
    if (FParameters && FParameters->SetMonsterCount) FParameters->SetMonsterCount(quint32(left));
}

// Who is there.

void TProcessorBattleScene::InitMonster() {
    // Made once and kept for all later stages; ResetRole changes its figures.
    if (!FControlGroupRole)
        FControlGroupRole = Create<TGroupMonster>(FMonsterLayer.Get(), MODULE_Common, TGroupMonster::CAMP_LEFT);
    FControlGroupRole->ResetRole(FSceneModel->Heros);
    FBackGround->SetScreenRole(FControlGroupRole.Get());
    FLittleScript->SetMainRole(FControlGroupRole.Get());
    SetMonster();
}

Ref<TGroupMonster> TProcessorBattleScene::FreeGroup() {
    // A group from the free list still has AutoMove and its click handler, since SaveRole and
    // ResetRole leave both alone. They are set just once, at creation.
    if (!FFreeGroupMonsterVect.isEmpty()) return FFreeGroupMonsterVect.takeLast();
    const auto group = Create<TGroupMonster>(FMonsterLayer.Get(), MODULE_Campaign, TGroupMonster::CAMP_RIGNT);
    group->AutoMove = true;
    group->SetControlGroupRole = Bind<&TProcessorBattleScene::SetMove>(this);
    return group;
}

void TProcessorBattleScene::SetMonster() {
    StopUpdata = false;
    // SetPos alone would let the team walk on to its old target, so StopMove follows.
    FControlGroupRole->SetPos(X_Own, Y_Own);
    FControlGroupRole->StopMove();
    // Releases the figures and hides the groups before they go to the free list.
    for (const auto& group : FGroupMonsterVect) group->SaveRole();
    FFreeGroupMonsterVect += std::exchange(FGroupMonsterVect, {});
    for (qsizetype i = 0; i < FSceneModel->Monsters.size(); ++i) {
        const auto group = FreeGroup();
        group->ResetRole(FSceneModel->Monsters[i]);
        // The first group stands at X_Enemy and each further one a MonsterGroup_Stamp behind it.
        // This order makes index 0 the nearest, on which contact and battle rely.
        group->SetPos(X_Enemy + MonsterGroup_Stamp * i, Y_Enemy);
        const auto army = FindRow<TEnemyArmy>(FSceneModel->EnemyArmyId[i]);
        // Set even when there is no text, because a reused group still has the words of its former
        // army.
        group->TalkInfo = army ? army->Text : QString();
        FGroupMonsterVect += group;
    }
    // Half a gap beyond the first group, but not used until a battle is won; until then the team
    // has the width of the stage. A win adds a whole gap: after the first it is X_Enemy + 1.5
    // gaps, half a gap beyond the second group, and it ends at 2500.
    FRunAreaWidth = X_Enemy + MonsterGroup_Stamp / 2;
    FBackGround->SetRoleControlWidth(STAGE_Width);
}

void TProcessorBattleScene::ProcessorsOnChangePosition() {
    // The model stands for the team as well: Enter makes both, so FControlGroupRole exists below.
    if (!FSceneModel) return;
    TMonsters team;
    const THeros& heros = SLogicsCore->Character()->Heros;
    for (const THero* hero : heros) {
        // Heroes without a place in the formation aren't in the team. The first of all heroes
        // counts as the player's own character.
        if (hero->FightPosition <= 0) continue;
        const auto member = SLogicsCore->PoolCampaign()->AcquireMonster(hero->Identifier());
        member->IsChar = hero == heros.At(0).Get();
        member->MonsterPos = hero->FightPosition;
        team.Add(member);
    }
    FSceneModel->Heros = team;
    // ResetRole makes the group visible, which would bring back a team that is hidden for a
    // battle.
    const bool visible = FControlGroupRole->Visible();
    FControlGroupRole->ResetRole(team);
    FControlGroupRole->SetVisible(visible);
}

// Walking.

void TProcessorBattleScene::SetMove(double x, double y) {
    FControlGroupRole->SetupTargetPosition(x, y, CONST_MainScene::RoleMoveSpeed);
}

void TProcessorBattleScene::SetGotoTarget() {
    if (!FSceneModel || FSceneModel->EnterType == ENTER_TYPE_TRIALS) return;
    // Null when no group is left; then the door is the target, if it shows. With neither, the team
    // stays where it is.
    const TGroupMonster* target = FGroupMonsterVect.value(0);
    if (!target && FPassDoor && FPassDoor->Visible()) target = FPassDoor;
    if (target) SetMove(target->MapX(), target->MapY());
}

void TProcessorBattleScene::LogicsPerform() {
    TProcessorLobbyPlate::LogicsPerform();
    // The ground goes on even while the plate is hidden, as long as the player is in a stage.
    if (IsInStage()) FBackGround->Update();
    if (!Visible() || FOutBattleScene || !FSceneModel) return;
    // Before CheckDoor: if contact starts a battle in this frame, StopUpdata already keeps the
    // door from acting.
    UpdateGroups();
    CheckDoor();
    CheckMouseIn();
}

// The battle begins with the nearest group, whoever is touched.
void TProcessorBattleScene::UpdateGroups() {
    if (!StopUpdata) {
        FControlGroupRole->UpdataRole();
        for (const auto& group : FGroupMonsterVect) group->UpdataRole();
        if (FPassDoor) FPassDoor->UpdataRole();
    }
    // Also while the figures are held still, because the ground may scroll beneath them.
    FControlGroupRole->UpdateRolePosition();
    for (const auto& group : FGroupMonsterVect) group->UpdateRolePosition();
    if (FPassDoor) FPassDoor->UpdateRolePosition();
    // StopUpdata makes this fire once per battle. Only group 0 is tested, so touching one further
    // back starts nothing.
    if (!StopUpdata && FMonsterLayer->Visible() && FControlGroupRole->Visible() && !FGroupMonsterVect.isEmpty() &&
        CheckContact(*FControlGroupRole, *FGroupMonsterVect[0]))
        StartFight();
}

bool TProcessorBattleScene::CheckContact(const TGroupMonster& own, const TGroupMonster& enemies) {
    for (qint32 i = 0; i < own.Count(); ++i)
        for (qint32 j = 0; j < enemies.Count(); ++j) {
            const DisplayNode *one = own.GetActiveByIndex(i)->Display(),
                              *other = enemies.GetActiveByIndex(j)->Display();
            // A figure whose picture isn't there yet touches nobody.
            if (one && other && one->Overlaps(other)) return true;
        }
    return false;
}

void TProcessorBattleScene::StartFight() {
    // Set at once, so the next frame doesn't ask for the same battle again.
    StopUpdata = true;
    FGroupMonsterVect[0]->SetVisible(false);
    FControlGroupRole->SetVisible(false);
    SNetworkCore->PacketSend(PACKETID_CS_BattleStart, qint16(0)); // of those that stand
    if (FParameters && FParameters->SetSceneBitmapData) FParameters->SetSceneBitmapData(FBackGround->Snapshot());
    // Puts the team 250 back, so that after a refusal or a lost battle it doesn't touch the group
    // again in the first frame. StopMove is needed too, or it would walk on to its old target.
    FControlGroupRole->SetMapX(FControlGroupRole->MapX() - DISTANCE_StepBack);
    FControlGroupRole->StopMove();
}

void TProcessorBattleScene::PacketPerform_SC_FightOk(TPacket& packet) {
    if (!FSceneModel) return;
    // Refused: both sides come back and may move again. On success StopUpdata stays set until
    // TurnBackBattleScene.
    if (!Succeeded(packet)) {
        if (!FGroupMonsterVect.isEmpty()) FGroupMonsterVect[0]->SetVisible(true);
        FControlGroupRole->SetVisible(true);
        StopUpdata = false;
        return;
    }
    FTip.Hide();
    Call(&TLobbyParameters::OnInitBattle);
    FControlGroupRole->StopMove();
    TutorialNextStep(GUIDE_Fight);
}

void TProcessorBattleScene::CheckMouseIn() {
    if (FPassNodalWindow && FPassNodalWindow->Visible()) return;
    Ptr<TActive> found;
    const auto look = [&](TGroupMonster& group) {
        // The team is asked first, then the groups from the nearest on. The first hit wins, and
        // the groups after it are no longer asked.
        if (found || !group.Visible()) return;
        found = group.CheckMouseIn();
        if (!found) group.SetShowHighLight(false);
    };
    look(*FControlGroupRole);
    for (const auto& group : FGroupMonsterVect) look(*group);
    if (!found) return FTip.Hide();
    found->SetShowHighLight(true);
    const auto lobby = Feature<TProcessorLobby>();
    // A missing lobby counts as one without open windows. Whether the figure is the player's own
    // is told by its parent.
    if (found->HasTip() && !(lobby && lobby->IsOpenWindows()))
        FTip.Show(this, *found, found->Parent() == FControlGroupRole);
}

// After a battle the lobby opens the plate, and then says how it went.

void TProcessorBattleScene::TurnBackBattleScene(bool won) {
    if (!FSceneModel) return;
    if (won && !FGroupMonsterVect.isEmpty()) {
        // Index 0 is the group that StartFight sent into the battle, as the list doesn't change in
        // between.
        FGroupMonsterVect.takeFirst()->Discard();
        if (FSceneModel->EnterType == ENTER_TYPE_CAMP) {
            Nodal().AddCampaignEnemyIndex(FSceneModel->CityId, FSceneModel->MissionId);
            // The assessment of a passed stage arrives before this and sets FIsPass, so the door
            // appears just when another layer follows. It stands 250 beyond the team.
            if (FGroupMonsterVect.isEmpty() && !FIsPass) ShowDoor(FControlGroupRole->MapX() + DISTANCE_Door);
        }
        FRunAreaWidth = std::min(FRunAreaWidth + MonsterGroup_Stamp, WIDTH_RunMax);
        FBackGround->SetRoleControlWidth(FRunAreaWidth);
    } else if (!FGroupMonsterVect.isEmpty()) {
        FGroupMonsterVect[0]->SetVisible(true);
        CheckPopTip();
    }
    FControlGroupRole->SetVisible(true);
    StopUpdata = false;
    UpdateReturnHomePanel();
    if (!FGroupMonsterVect.isEmpty()) return MusicPlay();
    // With a listener for the story, the end is told first and the window follows as its callback.
    // Otherwise it comes at once.
    if (FSceneModel->EnterType == ENTER_TYPE_NODAL && SLobbyNews->Story.Heard())
        return SLobbyNews->Story.Tell({CONST_PLOT::PLOT_TYPE_Nodal, CONST_PLOT::PLOT_POS_End, FSceneModel->CityId,
                                       Bind<&TProcessorBattleScene::ShowPassWindow>(this)});
    ShowPassWindow();
    MusicPlay();
}

void TProcessorBattleScene::CheckPopTip() {
    // The list of tips follows the groups beaten: with 3 lists, 3 groups left give list 0 and 2
    // left give list 1. With more groups than lists the number is negative and nothing is told.
    const qsizetype list = FLostPopTipsId.size() - FGroupMonsterVect.size();
    if (FSceneModel->EnterType != ENTER_TYPE_NODAL || list < 0) return;
    for (const quint32 tip : FLostPopTipsId.value(list) | std::views::reverse) SLobbyNews->Tip.Tell(tip);
}

// The door to the next layer.

void TProcessorBattleScene::ShowDoor(double x) {
    // Made at the first need and then just moved. It belongs to the plate, not to FMonsterLayer,
    // so it isn't hidden while a ground loads.
    if (!FPassDoor) {
        FPassDoor = Create<TGroupMonster>(this, MODULE_Campaign, TGroupMonster::CAMP_RIGNT, true);
        TGameUtil::setSpriteButton(FPassDoor, true);
        FPassDoor->SetControlGroupRole = Bind<&TProcessorBattleScene::SetMove>(this);
        // The packet's MonsterPos is 1 by default, which puts the door exactly on the group's
        // point.
        FPassDoor->ResetRole(TNodalSceneModel::Members({{CONST_BATTLE::CITY_DOOR}}));
    }
    FPassDoor->SetVisible(true);
    FPassDoor->SetPos(x, Y_Enemy);
}

void TProcessorBattleScene::CheckDoor() {
    if (StopUpdata || !FPassDoor || !FPassDoor->Visible()) return;
    const auto door = FPassDoor->GetActiveByIndex(0);
    for (qint32 i = 0; i < FControlGroupRole->Count(); ++i) {
        if (!FControlGroupRole->GetActiveByIndex(i)->Overlaps(door)) continue;
        // Hidden before the request goes out, so the next frames don't send it again.
        FPassDoor->SetVisible(false);
        return SNetworkCore->PacketSend(PACKETID_CS_LOBBY_Hurdle_EnterNextLayer);
    }
}

void TProcessorBattleScene::PacketPerform_SC_MoveToNextLayerRet(TPacket& packet) {
    if (!Succeeded(packet) || !IsInStage() || !FSceneModel) return;
    // Assigned to the model in use: a packet without heroes leaves the team as it is, and its
    // figures aren't built anew.
    FSceneModel->Assign(ReadRecord<TNodalScenePacket>(packet.Data()));
    SetMonster();
    // After SetMonster, whose StopMove would otherwise put the plain idle action over this one.
    FControlGroupRole->ActivePlay(TActive::TYPE_ACTIVE_FIGHT_IDLE);
    SwitchScene();
    UpdateReturnHomePanel();
    Nodal().AddCampaignLayerIndex(FSceneModel->CityId, FSceneModel->MissionId);
}

// The stage is passed. It comes before the player is back from the last battle.

void TProcessorBattleScene::PacketPerform_SC_Assessment(TPacket& packet) {
    if (!IsInStage() || !Succeeded(packet)) return;
    const auto passed = ReadRecord<TAssessmentPacket>(packet.Data());
    const auto city = FindRow<TCity>(passed.CityId);
    // The city's row decides the type; without one the stage in hand does, and without a stage it
    // is 0, which matches neither branch below.
    const qint32 type = city ? city->Type : FSceneModel ? FSceneModel->EnterType : 0;
    if (!FPassNodalWindow) FPassNodalWindow = Create<TPassNodalWindow>(this);
    FPassNodalWindow->SetPassNodalWindow(type, passed.MissionId, passed.Stars, [this](auto*) { EnterCityScene(); });
    // Only noted here. ShowPassWindow opens the window when the player is back.
    FIsPass = true;
    SLobbyNews->Won.Tell(passed.MissionId, 1);
    if (type == ENTER_TYPE_NODAL) {
        Nodal().SetMissionStarByID(passed.MissionId, passed.Stars);
        // A NextPoint of 0 means that none follows, and the current mission stays.
        if (const auto row = FindRow<TBlockPoint>(passed.MissionId); row && row->NextPoint != 0)
            Nodal().CurMissionID = row->NextPoint;
    } else if (type == ENTER_TYPE_CAMP) Nodal().SetCampStarByID(passed.MissionId, passed.Stars);
    FSceneGo->SetVisible(false);
    FSceneGo->Stop();
}

void TProcessorBattleScene::PacketPerform_SC_ChestRet(TPacket& packet) {
    // Before the first pass there is no window, and the reply is dropped.
    if (FPassNodalWindow) FPassNodalWindow->PacketProcess(&packet);
}

void TProcessorBattleScene::ShowPassWindow() {
    // Taking the flag back shows the window once per pass. The flag also vouches for
    // FPassNodalWindow, as the assessment creates it before setting FIsPass.
    if (!std::exchange(FIsPass, false)) return;
    FTip.Hide();
    FPassNodalWindow->ShowWindows();
    // Added again on each showing, to lie above what was added since.
    AddChild(FPassNodalWindow);
    SetVisibleNavigation(false);
    TutorialNextStep(GUIDE_Passed);
}

// Back to the city.

void TProcessorBattleScene::SetTurnBackDialog() {
    const bool camp = FSceneModel && FSceneModel->EnterType == ENTER_TYPE_CAMP;
    Ask(camp ? STRING_BATTLE::STRINGS_ReturnFromCamp : STRING_BATTLE::STRINGS_ReturnCityTipInfo,
        [this] { EnterCityScene(); });
}

void TProcessorBattleScene::EnterCityScene() {
    // There is no team before the first Enter.
    if (FControlGroupRole) FControlGroupRole->StopMove();
    TProcessorLobbyPlate::BackTownDialog();
    // Keeps LogicsPerform from moving the figures until ProcessorEnterHurdle clears it.
    FOutBattleScene = true;
    if (FParameters && FParameters->OnUnLoadResource) FParameters->OnUnLoadResource();
    FBackGround->Reset();
    // The base's version, because the override above is meant for leaving with everything kept.
    TProcessorLobbyPlate::Unmount();
}
