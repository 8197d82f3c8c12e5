#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Trials/ChallengeCamp/TProcessorWindowChallengeCamp.h"

// The camp: battles with a few attempts a day, each with a reward.
class TProcessorChallengeCamp : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    void StartFight(quint32 battle);
    void GetReward(quint32 battle);
    void Buy(const TChallengeCampBattle& battle);

    TChallengeCamp FChallengeCamp;
    Ref<TProcessorWindowChallengeCamp> FProcessorWindow;
};
