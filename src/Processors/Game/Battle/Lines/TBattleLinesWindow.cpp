/*
 * Keeps the seats, pictures and reports of a battle as plain data and draws them onto a scene that
 * may be handed over later. The setters fill FPlayers, FEnemies and FReports with or without
 * FScene; ShowStatus, UpdataPlayerHead and UpdataReport copy that data to the clips and return at
 * once while there is no scene. SetScene binds the clips, then draws reports and statuses, so what
 * was told earlier appears. Construct has to run first, as it fixes the number of seats.
 */
#include "Processors/Game/Battle/Lines/TBattleLinesWindow.h"

#include "Externals/TExternalCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_GROUPBATTLE.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_GROUPBATTLE;

namespace {
constexpr double ROOM_Skip = 15; // below it

// The name is escaped, so one with angle brackets shows as text instead of acting as markup. Both
// values go into a single arg call, so a %1 or %2 inside a name is not filled in.
QString Coloured(const QString& name, const QString& color) {
    return u"<font color='%1'>%2</font>"_s.arg(color, name.toHtmlEscaped());
}
} // namespace

void TBattleLinesWindow::Construct(TUIComponent* parent, quint32 module, qint32 enemies) {
    TUIComponent::Construct(parent);
    FModule = module;
    FPlayers.resize(MAX_PLAYER_COUNT);
    FEnemies.resize(enemies);
    const auto background = Create<BitmapNode>();
    AddChild(background);
    FBackGroundBitmap = background;
}

void TBattleLinesWindow::SetScene(TimelineClip* scene) {
    using T = TBattleLinesWindow;
    FScene = scene;
    const Skin skin(scene, this), reports = skin.In(u"MC_Report"_s);
    BindSeats(skin, u"MC_Player"_s, FPlayers);
    BindSeats(skin, u"MC_Enemy"_s, FEnemies);
    for (size_t i = 0; i < FLines.size(); ++i) {
        FLines[i].Text = reports.Text(u"TF_FightReport_%1"_s.arg(i));
        reports.Button<&T::ReportOnClick>(u"BTN_FightReport_%1"_s.arg(i), FLines[i].Button);
    }
    skin.Button<&T::SkipOnClick>(u"BTN_Skip"_s, FSkip);
    UpdataReport();
    ShowStatus();
}

void TBattleLinesWindow::BindSeats(const Skin& skin, const QString& part, QList<TSeat>& seats) {
    for (qsizetype i = 0; i < seats.size(); ++i) {
        TSeat& seat = seats[i];
        seat.Clip = skin.Clip(part + QString::number(i));
        const Skin parts(seat.Clip, this);
        seat.Status = parts.Clip(u"MC_Status"_s);
        // The local reference ends with this pass, so the raw pointer in the seat relies on the
        // container to keep the node.
        const auto head = Create<BitmapNode>();
        parts.Part<DisplayContainer>(u"MC_Head/MC_Head"_s).AddChild(head);
        seat.Head = head;
    }
}

void TBattleLinesWindow::Reset() {
    FReports.clear();
    for (auto* seats : {&FPlayers, &FEnemies})
        for (TSeat& seat : *seats) seat.FightStatus = FightStatus_Waiting;
    UpdataReport();
    // FSkip is bound in SetScene, so it can't be touched before there is a scene.
    if (FScene) FSkip->SetVisible(true);
}

void TBattleLinesWindow::End() {
    if (FScene) FSkip->SetVisible(false);
}

void TBattleLinesWindow::SetPlayerHead(const QList<quint32>& players, const QList<quint32>& enemies,
                                       quint32 background) {
    // Past the end of a list, value gives 0, so leftover seats count as empty; ids beyond the last
    // seat are dropped.
    for (qsizetype i = 0; i < FPlayers.size(); ++i) FPlayers[i].HeadId = players.value(i);
    for (qsizetype i = 0; i < FEnemies.size(); ++i) FEnemies[i].HeadId = enemies.value(i);
    FBackGroundId = background;
}

void TBattleLinesWindow::SetPlayerStatus(qint32 player, qint32 playerStatus, qint32 enemy, qint32 enemyStatus) {
    if (player >= 0 && player < FPlayers.size()) FPlayers[player].FightStatus = playerStatus;
    if (enemy >= 0 && enemy < FEnemies.size()) FEnemies[enemy].FightStatus = enemyStatus;
    ShowStatus();
}

void TBattleLinesWindow::ShowStatus() {
    if (!FScene) return;
    // The status is itself the number of the frame to stop on.
    for (const auto* seats : {&FPlayers, &FEnemies})
        for (const TSeat& seat : *seats) seat.Status->GoToAndStop(seat.FightStatus);
    // Placed from the bottom edge of the stage: a button 40 high gets its top 55 above it.
    FSkip->SetY(CONST_COMMON::STAGE_Height - FSkip->Height() - ROOM_Skip);
}

void TBattleLinesWindow::UpdataPlayerHead() {
    if (!FScene) return;
    for (const auto* seats : {&FPlayers, &FEnemies})
        for (const TSeat& seat : *seats) {
            seat.Clip->SetVisible(seat.HeadId != 0);
            TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, seat.Head, FModule, seat.HeadId);
        }
    TGameUtil::ShowImageByID(TGameUtil::Type_BackgroundIcon, FBackGroundBitmap, FModule, FBackGroundId);
}

// FBackGroundId stays, so the next UpdataPlayerHead asks for the picture again.
void TBattleLinesWindow::UnLoadBackGround() { FBackGroundBitmap->SetPicture(nullptr); }

// How the last duels ended.

void TBattleLinesWindow::AddFightReport(const QString& player, const QString& enemy, bool lost, const QString& report) {
    const QString first = Coloured(player, u"#66FF33"_s), second = Coloured(enemy, u"#FF0000"_s);
    // The third argument is the winner's name: the enemy's if the player lost.
    FReports += {STRING_GROUPBATTLE::STRING_REPORT.Arg(first, second, lost ? second : first), report};
    UpdataReport();
}

void TBattleLinesWindow::UpdataReport() {
    if (!FScene) return;
    for (size_t i = 0; i < FLines.size(); ++i) {
        const qsizetype report = FirstReport() + qsizetype(i);
        const bool shown = report < FReports.size();
        FLines[i].Text->SetVisible(shown);
        FLines[i].Button->SetVisible(shown);
        if (shown) FLines[i].Text->SetMarkedUpText(FReports[report].Text);
    }
}

// Finds the line by its button and counts from FirstReport as UpdataReport does. The two must stay
// in step, or a click would open the report of another duel.
void TBattleLinesWindow::ReportOnClick(const Event& event) {
    for (size_t i = 0; i < FLines.size(); ++i)
        if (FLines[i].Button.Get() == event.CurrentTarget)
            return SExternalCore->NavigateToFightReport(FReports[FirstReport() + qsizetype(i)].Id);
}

void TBattleLinesWindow::SkipOnClick() {
    if (OnSkipBattle) OnSkipBattle();
}
