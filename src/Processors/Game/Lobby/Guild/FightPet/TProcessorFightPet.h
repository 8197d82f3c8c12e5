/*
 * Fixes kind, title, packets and questions for the clan's beast, and leaves the scene itself to
 * TBeastScene.
 */
#pragma once

#include "Processors/Game/Lobby/Guild/FightPet/TBeastScene.h"

// The beast of a clan, out of its den.
class TProcessorFightPet : public TBeastScene {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    static void EnterFightPetReq(quint8 clan); // 1 to 3

protected:
    void PacketRegisterRoutines() override;
    void EnterScene(ByteBuffer& data) override;
    // Only the question differs between beasts; AskFight does the rest.
    void AskForFight() override { AskFight(FightPetFight); }
    void AskForLife() override;
    void AskForInspiration() override;

private:
    void GameOver();
};
