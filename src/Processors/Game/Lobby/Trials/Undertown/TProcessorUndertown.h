/*
 * Brings the boss ladder, the practice layers, the fight log, a ranking and a confirmation
 * together in one lobby window. The panels draw from a shared state and reach their owner through
 * std::function members such as OnFight, OnLayer and OnBack. They call those members without
 * testing them, and an empty std::function throws, so each must be set before the button or
 * countdown that calls it can act.
 */
#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"
#include "Processors/Game/Lobby/Trials/Undertown/TUndertownPanels.h"
#include "Processors/Game/Windows/TUIConfirmOnce.h"

// The undertown: a ladder of bosses, and layers on which players practise and which they take from one another.
class TProcessorUndertown : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void HearBosses();
    void HearPractice();

    void WireFighting();
    void WirePractice();
    void OpenPanel(quint32 panel);
    void OpenPanelByIndex();
    void CheckIcon();

    void Fought(const TUndertownFought& fought);
    void StartTowerBattle(quint32 music);
    void ShowRanking(const TUndertownRanking& ranking);
    void Reset();
    void Buy();
    void Stop(quint32 layer);
    void StopOwn();

    Ref<TProcessorUndertownFighting> FProcessorUndertownFighting;
    Ref<TProcessorUndertownPractice> FProcessorUndertownPractice;
    Ref<TProcessorUndertownFightingLog> FProcessorUndertownFightingLog;
    Ref<TProcessorLadderRank> FRank;
    Ref<TUIConfirmOnce> FConfirm; // before a practice is stopped
};
