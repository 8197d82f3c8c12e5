#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Growth/Magic/MagicPackets.h"
#include "Processors/Game/Lobby/Growth/Magic/TMagicPanels.h"

// Energy practice, and the mountain whose stages lead to its higher levels.
class TProcessorMagic : public TProcessorLobbyWindows {
public:
    enum : quint32 {
        VIEW_Magic = 0,
        VIEW_Moutain = 1,
    };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    bool ShortcutOpens(Object* /*context*/) override { return Data().IsCanDown; }
    void BattleEnd(const TBattleResult& /*result*/) override { PlayTextEffect(); }
    void LevelUpRequestData(); // the main hero has another level
    void PlayTextEffect();     // what the stage that was won has brought

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    static TMagicData& Data();
    void WirePanels();
    void ShowMagic();
    void ShowMoutain(bool levels);
    void UpdatePanels();

    void EnergiesCame(const TMagicEnergies& energies);
    void StageCame(quint32 stage);
    void Practised(const TMagicPractised& practised);
    void TellPractised(const TMagicPractised& practised, const TMagic& magic);
    void WasReset();
    void Fought(const TMagicFought& fought);

    quint32 FView = VIEW_Magic;
    bool FReturns = false; // from a battle: to the stages that show now
    bool FWon = false;
    qint32 FLevelIndex = 0;       // whose stages were shown last
    quint32 FChallengedStage = 0; // a TMewBattle
    Ref<TProcessorWindowMagic> FMagic;
    Ref<TProcessorWindowMoutainMap> FMoutain;
    Ref<TProcessorWindowLevels> FLevels;
};
