#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/TopOrganization/TopOrganizationPackets.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"

// The tournament's battles, told with the player's guild in a colour of its own.
namespace TournamentReports {
TFightReport Told(const TTopOrganizationReport& report);
TFightReport Told(const TGVG2BattleReport& report);

// The list in a screen's part "MC_Reports".
Ref<TUIList> MakeList(TUIComponent* screen, const Skin& skin, double height = 330);
// The latest one first.
void Show(TUIList& list, const QList<TFightReport>& reports);
template <class Report> void Show(TUIList& list, const QList<Report>& reports) {
    QList<TFightReport> told;
    for (const Report& report : reports) told.prepend(Told(report));
    Show(list, told);
}
} // namespace TournamentReports
