#pragma once

#include "Components/Standard/TUIGaugeHorizontal.h"
#include "Processors/Game/Lobby/Common/Scenes/TWalkableScene.h"
#include "Processors/Game/Lobby/Guild/FightPet/FightPetPackets.h"

// What the players know of the beast and of each other.
struct TFightPet : TFightPetRanking {
    quint32 ReviveTimes = 0, AllplayerCount = 0;
    qint32 InspireCount = 0;
    quint32 MonsterID = 0; // an enemy
    QString MonsterName;
    double MonsterHP = 0, MonsterTotaleHP = 0;
    qint32 MonsterLV = 0;
};

// Many players against one beast, which wanders about. Who comes near it fights it.
class TBeastScene : public TWalkableScene {
public:
    const TFightPet& FightPetData() const { return FFightPetData; }
    Ptr<TUIRoleCanMoveMonster> Monster() const { return FMonster.Get(); }

protected:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters, const TKind& kind, const QString& title);

    // For the kind of beast: its questions to the server.
    virtual void AskForFight() = 0;
    virtual void AskForInspiration() = 0;

    void EnterBeast(qint32 inspired, quint32 cooldown, quint32 revived);
    void ShowMonster(quint32 identifier, double health, const QString& name = {}); // or the enemy's name
    void ReleaseMonster();
    void ShowRanking(const TFightPetRanking& ranking);
    void ShowPlayerCount(quint32 count);
    void Inspired(qint32 count);
    void Fallen();
    void Revived();
    void UpdateUI();

    void SkinDispatch(const Skin& skin) override;
    void Entered() override;
    void ScenePerform() override;
    void Returned(const TBattleResult& result) override;
    void LeaveScene() override { ReleaseMonster(); }
    bool TouchesEnemy(const TUIRoleCanMovePlayerRole& role) const override;
    void AutoPerform() override {
        if (FMonster) Walk(FMonster->MapX(), FMonster->MapY());
    }

    TFightPet FFightPetData;
    Ref<TUIRoleCanMoveMonster> FMonster;
    Ptr<TimelineClip> FEndReward;
    Ptr<TextField> FCoin;

private:
    void ButtonInspireOnClick();
    void ButtonCloseOnClick() { EnterCityScene(); }
    bool IsInReach() const;
    void MonsterMove();
    QStringList Bonuses() const; // what the inspirations give

    QString FTitle;
    quint32 FEntryCooldown = 0;
    qint32 FTime = 0; // since when it hasn't moved on
    TUIGaugeHorizontal FHealth;
    Ptr<TimelineClip> FMonsterPanel;
    Ptr<TextField> FName, FHealthText, FOwnDamage, FInspired;
    TUIButton FInspire; // while there is a beast
    QList<Skin> FRanks;
};
