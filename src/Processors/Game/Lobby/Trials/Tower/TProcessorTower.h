#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Trials/Tower/TTowerPanels.h"

// The towers: ladders of floors, each with its guards and its awards.
class TProcessorTower : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void BattleEnd(const TBattleResult& /*result*/) override { PlayTextEffect(); }
    void PlayTextEffect(); // the guard goes, and the player is told what the floor has brought

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void Enter(qint32 index); // of an open tower, from 0
    void Leave();
    void Challenge();
    void Fought(const TTowerFought& fought);
    void SendGuardOff();
    void Explore();
    void BuyHP();
    void Climb(quint32 index, quint32 floor); // the tower has got there

    TTowerData FTowerData;
    bool FIsWin = false;                   // the last fight
    bool FGuardStays = false;              // he was beaten, and is still to be seen
    bool FIsShowTowerLevel = false;        // a fight has begun: the player comes back to its tower
    quint32 FIndex = 0;                    // of the tower that was entered last, from 1
    quint32 FTowerIndex = 0, FTowerID = 0; // what the last fight was about
    Ref<TProcessorWindowTower> FTowers;
    Ref<TProcessorWindowTowerLevel> FLevel;
};
