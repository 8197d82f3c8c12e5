#pragma once

#include "Logics/GroupBattle/BattlePackets.h"
#include "Processors/Game/Battle/Lines/TBattleLinesWindow.h"

// Of the top teams: each member's name and level, and where both teams come from.
class TTopTeamWindow : public TBattleLinesWindow {
public:
    static constexpr qint32 MAX_ENEMY_COUNT = 3;

    void Construct(TUIComponent* parent);
    void SetScene(TimelineClip* scene) override;
    void SetTeams(const TTeamSide& players, const TTeamSide& enemies);

private:
    void ShowTeams();
    void ShowTeam(const TTeamSide& team, const QString& info, const QList<TSeat>& seats);

    TTeamSide FPlayerTeam, FEnemyTeam;
};
