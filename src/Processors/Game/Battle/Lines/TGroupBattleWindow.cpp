/*
 * Lays out the faces on both sides of the report panel, closing up over empty seats. The measures
 * come from the scene and the faces from SetPlayerHead, in either order, so both end in
 * PlaceHeads.
 */
#include "Processors/Game/Battle/Lines/TGroupBattleWindow.h"

#include "Resources/Constants/CONST_MODULES.h"

namespace {
constexpr double ROOM = 3; // between two faces
}

void TGroupBattleWindow::Construct(TUIComponent* parent) {
    TBattleLinesWindow::Construct(parent, CONST_MODULES::MODULE_GroupBattle, MAX_ENEMY_COUNT);
}

void TGroupBattleWindow::SetScene(TimelineClip* scene) {
    // The base binds the clips and sets FScene, which the measuring and PlaceHeads below need.
    TBattleLinesWindow::SetScene(scene);
    const auto reports = scene->Child(u"MC_Report"_s);
    FHeadUIWidth = FPlayers[0].Clip->Width() + ROOM;
    FReportUIWidth = reports->Width();
    FReportUIX = reports->X();
    PlaceHeads();
}

void TGroupBattleWindow::SetPlayerHead(const QList<quint32>& players, const QList<quint32>& enemies,
                                       quint32 background) {
    TBattleLinesWindow::SetPlayerHead(players, enemies, background);
    PlaceHeads();
}

// From the reports outwards, without gaps.
void TGroupBattleWindow::PlaceHeads() {
    if (!FScene) return;
    double x = FReportUIX - FHeadUIWidth;
    for (const TSeat& seat : FPlayers) {
        seat.Clip->SetX(x);
        // Only a taken seat moves x on. With the reports at 200 and a step of 63, seat 0 stands at
        // 137; if it is empty, seat 1 gets 137 as well.
        if (seat.HeadId != 0) x -= FHeadUIWidth;
    }
    x = FReportUIX + FReportUIWidth + ROOM;
    for (const TSeat& seat : FEnemies) {
        seat.Clip->SetX(x);
        if (seat.HeadId != 0) x += FHeadUIWidth;
    }
}
