#pragma once

#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Lobby/Common/Widgets/TStageCards.h"
#include "Processors/Game/Lobby/Trials/KillHeros/KillHerosPackets.h"

// The chain of the daily trial, drawn from its state.
class TProcessorWindowKillHeros : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);

    std::function<void(quint32 stage)> OnFight, OnReset; // 0: all of them
    std::function<void()> OnSweep, OnClose;

    void Show(TKillHero& trial, quint32 stage = 0); // turns to this stage, or the present one
    void Updata();
    TStageCards& Cards() { return *FCards; }
    void SetSweeping(bool sweeping); // nothing else can be done meanwhile

private:
    TStageCard CardOf(const struct TRaidersDailyConfig& row);
    void ButtonOnSweep() { OnSweep(); }
    void ButtonOnResetAll() { OnReset(0); }
    void ButtonOnClose() { OnClose(); }

    TKillHero* FTrial = nullptr;
    bool FSweeping = false;
    Ref<TStageCards> FCards;
    Ptr<TextField> FResets;
    TUIButton FSweep, FResetAll;
};
