#pragma once

#include "Processors/Game/Lobby/City/Campaign/TGroupMonster.h"
#include "Processors/Game/Lobby/City/Campaign/TGroupMonsterTip.h"
#include "Processors/Game/Lobby/City/Campaign/TNodalSceneModel.h"
#include "Processors/Game/Lobby/City/Campaign/TPassNodalWindow.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerBackGround.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerLittleScript.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Resources/Constants/CONST_BATTLE.h"

// A stage of the campaign. The player's team walks to groups of enemies; at the first touch with the nearest one a
// battle begins. Once all are beaten the stage is passed, or in a camp a door leads to the next layer.
class TProcessorBattleScene : public TProcessorLobbyPlate {
public:
    static constexpr qint32 MonsterGroup_Stamp = 600; // from one group to the next
    enum : qint32 {
        ENTER_TYPE_NODAL = CONST_BATTLE::BattleType_Nodal,
        ENTER_TYPE_CAMP = CONST_BATTLE::BattleType_Camp,
        ENTER_TYPE_TRIALS = CONST_BATTLE::BattleType_KillHero,
    };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void ShortcutModesSetup(TLobbyShortcutModes& modes) override;
    void ChatOptionsSetup(TChatOptions& options) override;
    void Unmount() override;
    void LogicsPerform() override;
    void BackTownDialog() override { SetTurnBackDialog(); }
    void BattleEnd(const TBattleResult& result) override { TurnBackBattleScene(result.Won); }

    void SetGotoTarget(); // walks to where the stage goes on
    void SetTurnBackDialog();
    void ProcessorsOnChangePosition(); // the formation has changed, or the main hero's looks
    void MainHeroQualityOnChange() { ProcessorsOnChangePosition(); }

    // Of the stage.
    TGroupMonster* ControlGroupRole() const { return FControlGroupRole; }
    const QList<Ref<TGroupMonster>>& GroupMonsters() const { return FGroupMonsterVect; } // that stand, nearest first
    TGroupMonster* PassDoor() const { return FPassDoor; }
    TPassNodalWindow* PassNodalWindow() const { return FPassNodalWindow; }

protected:
    void PacketRegisterRoutines() override;
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;
    void MountPerform(ByteBuffer& arguments) override;
    void Enter(ByteBuffer& reply) override;
    void MountLoad() override { FLittleScript->Load(); }

private:
    // The stage.
    void ReadMission();
    void InitMonster();
    void SetMonster();
    Ref<TGroupMonster> FreeGroup();
    void SwitchScene();
    void ProcessorEnterHurdle();
    void SetMove(double x, double y);
    void UpdateReturnHomePanel();
    void MusicPlay();

    // Touching.
    void UpdateGroups();
    static bool CheckContact(const TGroupMonster& own, const TGroupMonster& enemies);
    void StartFight();
    void ShowDoor(double x);
    void CheckDoor();

    // After a battle.
    void TurnBackBattleScene(bool won);
    void CheckPopTip();
    void ShowPassWindow();
    void SetVisibleNavigation(bool visible);
    void EnterCityScene();

    void PacketPerform_SC_Assessment(TPacket& packet);
    void PacketPerform_SC_ChestRet(TPacket& packet);
    void PacketPerform_SC_MoveToNextLayerRet(TPacket& packet);
    void PacketPerform_SC_FightOk(TPacket& packet);

    void CheckMouseIn(); // who the pointer is over

    // From back to front.
    Ref<TLayerBackGround> FBackGround;
    Ref<TUIComponent> FMonsterLayer;
    Ref<TLayerLittleScript> FLittleScript;
    Ref<TimelineClip> FSceneGo; // where it goes on
    Ref<TGroupMonster> FPassDoor;
    Ref<TPassNodalWindow> FPassNodalWindow;

    std::optional<TNodalSceneModel> FSceneModel;
    Ref<TGroupMonster> FControlGroupRole;
    QList<Ref<TGroupMonster>> FGroupMonsterVect, FFreeGroupMonsterVect;
    TGroupMonsterTip FTip;
    bool StopUpdata = false;        // from a touch on until its outcome
    bool FOutBattleScene = false;   // the player has left for the city
    bool FIsPass = false;           // the stage is passed, and not yet shown to be
    bool FVisibleNavigation = true; // the bars and the chat
    double FRunAreaWidth = 0;
    QString FMissionName;
    QList<QList<quint32>> FLostPopTipsId; // tips after a lost fight, by the groups beaten before
};
