#pragma once

#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerBackGround.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerCanMove.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerLittleScript.h"
#include "Processors/Game/Lobby/Common/Scenes/TProcessorWindowCountdown.h"
#include "Processors/Game/Lobby/Common/Scenes/TProcessorWindowResurrection.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Resources/Constants/CONST_MainScene.h"

// A player, by his number.
struct TScenePlayer {
    quint32 Identifier0 = 0, Identifier1 = 0;
    template <class V> void Fields(V& v) { v("Identifier0", Identifier0)("Identifier1", Identifier1); }
    bool operator==(const TScenePlayer&) const = default;
};

// An event on a map that its players share. The player walks among the others, fights whom he touches, and comes back
// to the same place. Who falls waits or pays. When the event is over he is taken home.
//
// An event adds its packets, whom there is to fight, and what its panel shows. All of it rests while he is elsewhere.
class TWalkableScene : public TProcessorLobbyPlate {
public:
    // What differs between them.
    struct TKind {
        quint32 Module;  // CONST_MODULES: with it its pictures go; its panel is in the lobby's module of that number
        Text Looks;      // the panel's class, with the parts of modules/Lobby/_event.svg
        qint32 Position; // CONST_COMMON::SCENEPOSITION_*
        qint32 BattleType = 0;    // CONST_BATTLE::BattleType_*
        bool HoldsBattle = false; // the report comes before the answer, and no other one takes its place
        bool TellsWalks = false;  // the server walks him for the others
        double Width = 0;         // as far as he can walk; 0: all of the map
    };
    static constexpr qint32 SendToServerPositionMinimumSpacing = 90000; // squared
    static constexpr quint32 TIME_Return = 5;                           // seconds

    void Construct(TUIComponent* parent, TLobbyParameters* parameters, const TKind& kind);
    void Unmount() override; // all of it stays
    void LogicsPerform() override;
    void BackTownDialog() override;
    void BattleEnd(const TBattleResult& result) override;
    void SetAutoBattle(const TAutoBattle& status);

    Ptr<TUIRoleCanMovePlayerRoleMainRole> MainRole() const { return FMainRole.Get(); }
    TLayerCanMove* LayerCanMove() const { return FCanMove; }
    bool IsHere() const; // the player is in this scene
    bool IsDead() const { return FResurrection && FResurrection->Dead(); }

protected:
    // For the event: what he comes into, and that he is there; each frame; he is back from a battle; he goes.
    virtual void EnterScene(ByteBuffer& data) = 0;
    virtual void Entered() {}
    virtual void ScenePerform() {}
    virtual void Returned(const TBattleResult& /*result*/) {}
    virtual void LeaveScene() {}
    virtual bool TouchesEnemy(const TUIRoleCanMovePlayerRole& /*role*/) const { return false; }
    // By itself, while he may fight: towards the next enemy.
    virtual void AutoPerform() {}
    virtual void AskForLife() {} // he pays for it
    virtual void WalksByHand() {}

    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void Enter(ByteBuffer& reply) override;
    void MountLoad() override { FLittleScript->Load(); }

    void SwitchScene(quint32 map) { FBackGround->SwitchScene(map); }
    bool MayFight() const; // he isn't in a battle, doesn't wait for anything, and the event goes on
    // He has touched somebody. He steps back, and the battle begins with the answer.
    template <class Q> void AskFight(const Exchange<Q>& exchange, const std::type_identity_t<Q>& whom = {}) {
        if (FQuestions.Waits(exchange)) return;
        PrepareFight();
        FQuestions.Ask(exchange, whom, [this] { StartFight(); });
    }
    void StartFight();
    // Another one goes to fight: he runs at the enemies, and begins anew at the first touch.
    void RunAtEnemies(const TScenePlayer& player);
    void Walk(double x, double y) { FMainRole->SetupTargetPosition(x, y, CONST_MainScene::RoleMoveSpeed); }
    void Die(quint32 seconds, quint32 cost, bool dead = true);
    void EndEvent(); // in five seconds he is taken home, or five seconds after his battle
    void EnterCityScene();
    void UpdateReturnHomePanel(const QString& title, const QString& detail);

    Ref<TLayerBackGround> FBackGround;
    Ref<TLayerCanMove> FCanMove;
    Ref<TLayerLittleScript> FLittleScript;
    Ref<TUIRoleCanMovePlayerRoleMainRole> FMainRole; // while he is here
    // As soon as it has loaded.
    Ref<TProcessorWindowCountdown> FCountdown;
    Ref<TProcessorWindowResurrection> FResurrection;
    TAutoBattle FAuto;
    bool FInBattle = false, FIsOver = false;

private:
    void CheckTouchRoles();
    void PrepareFight();
    void UpdatePet();
    void FollowCharacter();
    void GroundOnWalk();
    void ShowBack(bool dead);
    void ShowAutoBattle();
    void StartReturn();
    void Empty();

    TKind FKind{};
    Ref<DisplayContainer> FBackLayerMask; // dims the map while the battles are left to themselves
    Ptr<TimelineClip> FAutoFire;
    qint32 FPreTargetMapX = 0, FPreTargetMapY = 0; // as the server knows it
    QList<TScenePlayer> FCheckTouchRoles;
    bool FComesIn = false, FIsLeaving = false;
    quint32 FQuality = 0;
};
