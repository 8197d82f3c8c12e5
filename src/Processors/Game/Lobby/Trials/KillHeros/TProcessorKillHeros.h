#pragma once

#include "Processors/Game/Lobby/Common/Scenes/TProcessorWindowCountdown.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Trials/KillHeros/TProcessorWindowKillHeros.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"

// The daily trial: a chain of stages, each harder than the one before. What was passed can be swept: its rewards come
// without a battle.
class TProcessorKillHeros : public TProcessorLobbyWindows {
public:
    static constexpr quint32 SECONDS_Sweep = 10;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    void BattleBack(const TBattleResult& result) override;
    void BattleBegins(); // the player stands before the enemies of a stage

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void Enter(ByteBuffer& reply) override;

private:
    void LevelUpUpdateKillHero();
    void UpdateKillHero(quint32 stage);

    void Fight(quint32 stage);
    void Reset(quint32 stage);
    void Sweep();
    void Swept(const TKillHeroSwept& swept);
    void CountdownEnded();
    void Updata();

    TKillHero FKillHeroInfo;
    bool FIsInBattle = false;
    QList<quint32> FSweptStages;
    QString FRewards; // of the last sweep

    Ref<TProcessorWindowKillHeros> FProcessorWindowKillHeros;
    Ref<TProcessorWindowCountdown> FCountdown;
    Ref<TUIWindowInformation> FUIWindowNotify;
};
