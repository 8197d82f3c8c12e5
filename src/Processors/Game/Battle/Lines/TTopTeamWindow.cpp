/*
 * Keeps the two teams last given and writes them into the window's scene when either the teams or
 * the scene arrives. SetTeams and SetScene may therefore come in any order: ShowTeams does nothing
 * while there is no scene, and the call that comes second fills the fields.
 */
#include "Processors/Game/Battle/Lines/TTopTeamWindow.h"

#include "Logics/Characters/THero.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Utilities/Skin.h"

void TTopTeamWindow::Construct(TUIComponent* parent) {
    TBattleLinesWindow::Construct(parent, CONST_MODULES::MODULE_TopTeam, MAX_ENEMY_COUNT);
}

void TTopTeamWindow::SetScene(TimelineClip* scene) {
    TBattleLinesWindow::SetScene(scene);
    ShowTeams();
}

void TTopTeamWindow::SetTeams(const TTeamSide& players, const TTeamSide& enemies) {
    FPlayerTeam = players;
    FEnemyTeam = enemies;
    ShowTeams();
}

void TTopTeamWindow::ShowTeams() {
    if (!FScene) return;
    ShowTeam(FPlayerTeam, u"MC_PlayerInfo"_s, FPlayers);
    ShowTeam(FEnemyTeam, u"MC_EnemyInfo"_s, FEnemies);
}

void TTopTeamWindow::ShowTeam(const TTeamSide& team, const QString& info, const QList<TSeat>& seats) {
    const Skin origin = Skin(FScene, this).In(info);
    origin.Text(u"TF_Plate"_s)->SetText(team.Platform);
    origin.Text(u"TF_ServerName"_s)->SetText(team.Server);
    // Stops at the shorter list: with three seats and two fighters, seats 0 and 1 are written and
    // the third keeps its text.
    for (qsizetype i = 0; i < seats.size() && i < team.Fighters.size(); ++i) {
        const Skin head = Skin(seats[i].Clip, this).In(u"MC_Head"_s);
        head.Text(u"TF_Level"_s)->SetText(THero::GetLevelStrByLevel(team.Fighters[i].Level));
        head.Text(u"TF_Name"_s)->SetText(team.Fighters[i].Name);
    }
}
