/*
 * Gives each reward row a panel, hides the panels left over and shows the heads separately.
 * SetGroupBattleWinRewards only notes each head's id, and LogicsPerform passes it to ShowImageByID
 * while the window is visible. Construct has to come first, since it finds the clips and heads
 * that both of them use.
 */
#include "Processors/Game/Battle/Lines/TTopTeamWindowWin.h"

#include "Logics/Characters/THero.h"
#include "Platform/Display/TextField.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_TOPTEAM.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

namespace {
constexpr quint32 RESULT_Won = 1;
constexpr int FRAME_Won = 1, FRAME_Lost = 2;
} // namespace

void TTopTeamWindowWin::Construct(TUIComponent* parent) {
    TBattleLinesEndWindow::Construct(parent, CONST_BATTLE::RESOURCE_ClassName_TopTeamBattle_Win);
    for (int i = 0; i < MAX_COUNT; ++i)
        FPanels[size_t(i)] = {Parts().Clip(u"MC_Player%1"_s.arg(i)), AddHead(Parts().In(u"MC_Player"_s, i))};
}

void TTopTeamWindowWin::SetGroupBattleWinRewards(const QList<TGroupBattleRewards>& rows, quint32 result) {
    // A result other than 1 shows the frame for a loss, 0 included.
    Parts().Clip(u"MC_Title"_s)->GoToAndStop(result == RESULT_Won ? FRAME_Won : FRAME_Lost);
    for (qsizetype i = 0; i < MAX_COUNT; ++i) {
        TPanel& panel = FPanels[size_t(i)];
        panel.Clip->SetVisible(i < rows.size());
        // With two rows, panel 2 is hidden and keeps its old HeadId. Rows after the third have no
        // panel and aren't shown.
        if (i >= rows.size()) continue;
        const TGroupBattleRewards& row = rows[i];
        panel.HeadId = row.ModelId; // a picture's number here
        const Skin skin(panel.Clip, this);
        skin.Text(u"TF_Name"_s)->SetText(row.UserName);
        skin.Text(u"TF_Level"_s)->SetText(THero::GetLevelStrByLevel(row.UserLevel));
        skin.Text(u"TF_Score"_s)->SetText(STRING_TOPTEAM::STRING_Score.Arg(row.Score, row.ExtraScore));
        skin.Text(u"TF_Point"_s)->SetText(STRING_TOPTEAM::STRING_Point.Arg(row.Point));
    }
}

void TTopTeamWindowWin::LogicsPerform() {
    TBattleLinesEndWindow::LogicsPerform();
    if (!Visible()) return;
    for (const TPanel& panel : FPanels)
        TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, panel.Head, CONST_MODULES::MODULE_TopTeam, panel.HeadId);
}
