#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TTournamentScreen.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TournamentReports.h"

// The local round: its battles as they are fought, afterwards all reports, and where the guilds have come to stand.
class TProcessorWindowSeeReport : public TTournamentScreen {
public:
    enum : quint32 { REPORT_Guilds, REPORT_Players }; // as the server knows them

    std::function<void()> OnOpenRankingUI;
    std::function<void(quint32 type)> OnReportReqest;

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void Reset(); // a new week, or its battles are about to begin
    void BattleEnd();

private:
    enum : qint32 { TAB_Live, TAB_Guilds, TAB_Players };
    void ShowReports();
    QString News() const;
    void TabOnSwitch(qint32 tab);
    void ButtonOnRanking() { OnOpenRankingUI(); }

    Ref<TUITab> FTab;
    Ref<TUIList> FReports, FOrganizations;
    Ptr<TextField> FMessage;
    bool FIsOver = false;
};
