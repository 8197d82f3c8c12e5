#pragma once

#include "Logics/Streamization/TraitorAttack/TUnstreamizerTraitorAttack.h"
#include "Processors/Game/Lobby/City/Campaign/TGroupMonsterTip.h"
#include "Processors/Game/Lobby/Common/Scenes/TWalkableScene.h"
#include "Processors/Game/Lobby/Guild/TraitorAttack/TTraitorAttackActive.h"

// Traitors attack the city in waves of up to five. All who are there fight them, and share what they have left to beat.
class TProcessorTraitorAttack : public TWalkableScene {
public:
    static constexpr quint32 MonsterBaseId = 12500001, MonsterWaveBase = 100;
    static constexpr qint32 MAX_MONSTER_COUNT = 5;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void TraitorAttackEnd() { EndEvent(); } // the guild's schedule says so

    const TTraitorAttackData& Data() const { return FData; }
    TTraitorAttackActive* Monster(qint32 slot) const; // none: he isn't there

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void EnterScene(ByteBuffer& data) override;
    void Entered() override;
    void ScenePerform() override;
    void LeaveScene() override;
    bool TouchesEnemy(const TUIRoleCanMovePlayerRole& role) const override;
    void AutoPerform() override;
    void AskForLife() override;

private:
    static quint32 MonsterId(quint32 wave, qint32 slot) {
        return MonsterBaseId + wave * MonsterWaveBase + quint32(slot);
    }
    void EnterNextWaveMonster();
    void Leave(TTraitorAttackActive& monster);
    void UpdateUI();
    void UpdateTip();

    void PacketPerform_SC_MonsterInfo(TPacket& packet);
    void PacketPerform_SC_RoundUpdate(TPacket& packet);

    TTraitorAttackData FData;
    TUnstreamizerTraitorAttack FUnstreamizer;
    Ref<TUIComponent> FMonsterLayer;
    Ref<TTraitorAttackActive> FMonsters[MAX_MONSTER_COUNT];
    std::optional<quint32> FWaveShown; // the last one that came; they count from 0
    quint32 FWaveTime = 0;             // the second at which the current one does
    TGroupMonsterTip FTip;
    QList<Skin> FRanks;
    Ptr<TextField> FOwnDamage, FTotalDamage, FWave, FPlayers, FScores[3];
};
