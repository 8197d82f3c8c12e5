#pragma once

#include "Logics/Campaign/TPoolCampaign.h"
#include "Processors/Game/Lobby/City/Campaign/TNodalWindow.h"
#include "Processors/Game/Lobby/City/WorldMap/WorldMapPackets.h"

// What a sweep of a mission will meet.
struct TNodalAutoMonsterInfo {
    QList<Held<TMonster>> HootMonster; // each kind of enemy once
    quint32 CurAutoMissionId = 0, CurAutoCityId = 0;
    qint32 CostTime = 180; // seconds for each run
};

// The sweep of a mission: the player says how many times, and reads what it yields. It goes on while the window is
// small.
class TAutoNodal : public TNodalWindow {
public:
    static constexpr qint32 COUNT_Max = 99;

    void Construct(TProcessorLobbyModule* plate);

    void OpenWindow(const TNodalAutoMonsterInfo& info);
    bool IsAutoBattle() const { return FRunning; }
    qint32 TotleTimer() const;                                             // seconds until all runs are done
    void ContinueAutoBattleCount(quint16 count, quint32 start, bool fast); // it runs since then
    void AutoBattleInfo(const TAutoBattlePacket& report);
    void LogicsPerform() override;

    std::function<void()> OnSmallAutoBattle;
    std::function<void(bool on)> OnTurnBackWorldMap;

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void SetRunning(bool running);
    void Update();
    void Count(qint32 count);
    void ButtonOnMinus() { Count(FCount - 1); }
    void ButtonOnPlus() { Count(FCount + 1); }
    void ButtonOnStart();
    void ButtonOnStop();
    void ButtonOnFast();
    void ButtonOnSmall();
    void ButtonOnClose();

    quint32 FMission = 0, FStart = 0;
    qint32 FCostTime = 180, FCount = 1;
    bool FRunning = false;
    Ptr<TextField> FName, FEnemies, FCountText, FReport;
    TUIButton FMinus, FPlus, FStartButton, FStop, FFast;
};
