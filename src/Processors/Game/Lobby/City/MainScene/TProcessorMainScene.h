#pragma once

#include "Processors/Game/Lobby/City/MainScene/TLayerNpc.h"
#include "Processors/Game/Lobby/City/MainScene/TLayerNpcDialog.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerBackGround.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerCanMove.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerLittleScript.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Windows/TUIWindowDailyActivityNotify.h"

// The main city: the player walks about among its people and the other players, and talks to them.
class TProcessorMainScene : public TProcessorLobbyPlate {
public:
    static constexpr quint32 BaseDailyActivityID = 70200000, AutoEnterTime = 30;
    static constexpr qint32 MainRoleAndNpcYOffset = 20;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Mount(const QByteArray& arguments = {}) override;
    void Unmount() override; // all of it stays
    void LogicsPerform() override;

    // At the start: the player's figure, the people of the city, then the marks of their quests.
    void CreateMainRole();
    void InitAllNpc();
    void InitNpcQuest();

    // Quests.
    void AddNewQuest(TQuest* quest);
    void UpdateQuesteState(TQuest* quest);
    void UpdateNpc() { FLayerNpc->UpdataCurrentCityNpc(); }
    void AutoSearchWay(TQuest* quest);
    void GotoCityDoor();

    // What the player looks like.
    void ChangeShape(quint32 hero); // 0: his own
    void UpdateTitle(quint32 title);
    void UpdateLittlePet(quint32 pet);
    void UpdateWing(quint32 transform, qint32 hide);
    void UpdateBadge(const QList<qint32>& badges);
    void UpdateJade(qint32 jade);
    void UpdateMilitaryRank();
    void ChangeMainHeroQuality();
    void LevelUp();
    void UpdatePet();

    void SetActivityStatus(quint32 type, quint32 status); // of a guild: CONST_ORGANIZATION
    void ShowAndHideMainSceneRoles(bool show) { FLayerCanMove->SwitchMode(show); }
    void CloseNpcDialog() {
        if (FLayerNpcDialog->Visible()) FLayerNpcDialog->HideDialog();
    }

    TCoordinate MainPlayerCoordinate() const; // on the screen
    TLayerNpcDialog* LayerNpcDialog() const { return FLayerNpcDialog; }
    TLayerNpc* LayerNpc() const { return FLayerNpc; }
    TLayerCanMove* LayerCanMove() const { return FLayerCanMove; }
    Ptr<TUIRoleNpc> FreshGuideNpc() const { return FLayerNpc->FreshGuideNpc(); }
    Ptr<TUIRoleCanMovePlayerRoleMainRole> MainRole() const { return FMainRole.Get(); }

protected:
    void PacketRegisterRoutines() override;
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;
    void MountPerform(ByteBuffer& arguments) override;
    void Enter(ByteBuffer& reply) override;

private:
    void ConstructLayers();
    void NpcOnClick(TUIRoleNpc* npc);
    QPointF PlaceBeside(const TUIRoleNpc& npc) const;
    void WalkToNpc(QPointF place);
    void WalkOnToNpc();
    void GroundOnWalk();
    void StageOnDown();
    void StageOnClick();
    quint32 FSearchBefore = 0; // as the pointer was pressed
    void PlayerClicked(TUIRoleCanMovePlayerRole* role);
    void HidePlayerPanel();
    void MainRoleOnArrive();
    void NpcOnArrive(TUIRoleNpc* npc);
    void OpenNpcFeature(qint32 function); // CONST_NPC::NPC_FUNCTION_*
    void CityDoorOnArrive();
    void TellPosition(qint32 x, qint32 y);
    void StopSearching();
    void SearchEffect(bool on);
    void PlayEnterCityEffect(bool show);
    bool CanBeInvited() const;
    void ActivityCountdown();
    void ActivityOnAccept(TUIWindowDailyActivityNotify* sender, bool ranOut);
    void ActivityDecline();
    void ActivityForget();
    template <class Change> void ChangeRecord(Change change);

    Ref<TLayerBackGround> FBackGround;
    Ref<TLayerNpc> FLayerNpc;
    Ref<TLayerCanMove> FLayerCanMove;
    Ref<TLayerLittleScript> FLayerLittleScript;
    Ref<TLayerNpcDialog> FLayerNpcDialog;
    Ref<TUIRoleCanMovePlayerRoleMainRole> FMainRole;
    Weak<TUIRoleNpc> FMainRoleTargetNpc;               // whom he walks to
    qint32 FPreMainRoleMapX = 0, FPreMainRoleMapY = 0; // as the server knows it
    quint32 FTown = 0;                                 // that he has been in last
    bool FAlreadyInitNpcQuest = false;

    Ref<TimelineClip> FEnterNotificationEffect; // the name of the city
    Ptr<TimelineClip> FMC_CityName[2];
    Ref<TUIWindowDailyActivityNotify> FUIWindowDailyActivityNotify;
    quint32 FEnterDailyActivityTime = 0, FActivityType = 0; // 0: none
};
