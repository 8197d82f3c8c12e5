/*
 * Keeps the state of the report window for the round between servers; each change of state goes
 * through Set, which redraws at once.
 */
#pragma once

#include "Processors/Game/Lobby/Guild/TopOrganization/TTournamentScreen.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TournamentReports.h"

// The battles of the first round between servers.
class TProcessorWindowGVG2Report : public TTournamentScreen {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void Reset() { Set(STATE_Before); }
    // False means that the waiting is over and the battles are running, not that they have ended.
    void UpdateBattleStartTips(bool waits) { Set(waits ? STATE_Before : STATE_Battling); }
    void UpdateHistoryReport() { Set(STATE_Over); }

private:
    enum TState { STATE_Before, STATE_Battling, STATE_Over };
    void Set(TState state) {
        FState = state;
        UpdateUI();
    }

    Ref<TUIList> FReports;
    Ptr<TextField> FMessage;
    TState FState = STATE_Before;
};
