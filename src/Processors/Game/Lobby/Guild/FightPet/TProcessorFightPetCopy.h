#pragma once

#include "Processors/Game/Lobby/Guild/FightPet/TBeastScene.h"

class TProcessorOrganization;

// The beast that the player's guild has sealed, and now calls. Whoever beats it is honoured, the others go home.
class TProcessorFightPetCopy : public TBeastScene {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void EnterScene(ByteBuffer& data) override;
    void Entered() override;
    void Returned(const TBattleResult& result) override;
    void AskForFight() override { AskFight(AnimalSealFight); }
    void AskForLife() override;
    void AskForInspiration() override;

private:
    void Died(TPacket& packet);
    void BossKilled();
    void ReflashRoleState(quint32 state);

    quint32 FRoleExpCoinState = 0;
    bool FIsWin = false, FGameOver = false;
};
