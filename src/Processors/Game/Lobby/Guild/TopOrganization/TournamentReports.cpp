/*
 * Turns the two kinds of tournament reports into TFightReport, with a text that is already markup,
 * and shows such reports in a list. Both versions of Told take an empty WinName as the sign of a
 * report between guilds, and otherwise tell a fight between players. Show sets the text as markup
 * without changing it, so names have to be escaped while the text is put together.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TournamentReports.h"

#include "Externals/TExternalCore.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Markup.h"
#include "Resources/Strings/STRING_TOPORGANIZATION.h"

using namespace STRING_TOPORGANIZATION;

namespace {
constexpr Text COLOR_OwnGuild = u"#00FF00", COLOR_OtherGuild = u"#FF6600";
constexpr quint32 WINS_Leave = 3;

Text ColorOf(const QString& guild) {
    // The own guild is known by its name, as the report has no ID of the guilds to compare.
    return guild == SLogicsCore->Organization()->OrgName() ? COLOR_OwnGuild : COLOR_OtherGuild;
}
QString Member(const QString& name, const QString& guild) {
    // The colour is chosen by the name as it came; an escaped one, with &amp; for &, would no
    // longer equal the own guild's.
    const QString color = ColorOf(guild);
    return FORMAT_Player.Arg(color, Markup::Escaped(name)) + FORMAT_Organization.Arg(color, Markup::Escaped(guild));
}
} // namespace

TFightReport TournamentReports::Told(const TTopOrganizationReport& report) {
    if (report.WinName.isEmpty()) {
        const QString winner = Markup::Escaped(report.WinOrgName), loser = Markup::Escaped(report.LoseOrgName);
        // With a rank the text names loser, winner and the place at which the loser went out; with
        // 0 it names the winner alone.
        return {.Text = report.LoseOrgRank > 0 ? FORMAT_Defeated.Arg(loser, winner, report.LoseOrgRank)
                                               : FORMAT_OrgWin.Arg(winner),
                .Time = {},
                .ReportID = report.ReportID};
    }
    const QString fight = Member(report.WinName, report.WinOrgName) + u' ' + STRING_Win + u' ' +
                          Member(report.LoseName, report.LoseOrgName);
    // The replacement runs over the filled-in text, so tabs from the format and from the values
    // alike become spaces.
    const QString streak =
        FORMAT_Win.Arg(QString(ColorOf(report.WinOrgName)), report.SequenceWins, report.RestHp).replace(u'\t', u' ');
    // From WINS_Leave on the text gets an addition: a streak of 2 has none, 3 and 4 have it.
    return {.Text = fight + u", "_s + streak + (report.SequenceWins >= WINS_Leave ? STRING_ThreeWins : Text()),
            .Time = {},
            .ReportID = report.ReportID};
}

TFightReport TournamentReports::Told(const TGVG2BattleReport& report) {
    const auto escaped = [](const QString& name) { return Markup::Escaped(name); };
    // OrgStatus is used as an index for reports between guilds alone; between players RestHp takes
    // its place at the end.
    const QString text =
        report.WinName.isEmpty()
            ? FORMAT_OrgReport.Arg(escaped(report.WinOrgName), escaped(report.WinServerName),
                                   escaped(report.LoseOrgName), escaped(report.LoseServerName),
                                   STRING_ORGSTATUS[report.OrgStatus])
            : FORMAT_PersonalReport.Arg(escaped(report.WinName), escaped(report.WinServerName),
                                        escaped(report.WinOrgName), escaped(report.LoseName),
                                        escaped(report.LoseServerName), escaped(report.LoseOrgName), report.RestHp);
    return {.Text = FORMAT_Circle.Arg(report.Circle) + u" · "_s + text, .Time = {}, .ReportID = report.ReportID};
}

Ref<TUIList> TournamentReports::MakeList(TUIComponent* screen, const Skin& skin, double height) {
    return Create<TUIList>(screen, skin.Clip(u"MC_Reports"_s), u"MC_GVGReport"_s, height);
}

void TournamentReports::Show(TUIList& list, const QList<TFightReport>& reports) {
    list.Show(reports, [](const TUIList::Row& row, qsizetype, const TFightReport& report) {
        row.Text(u"TF_Text"_s)->SetMarkedUpText(report.Text);
        // A report without an ID has no fight to go to, so its button is hidden.
        row.SetVisible(u"BTN_Watch"_s, !report.ReportID.isEmpty());
        // The ID is copied into the handler, because the click comes after the reference to the
        // report has ended.
        row.Button(u"BTN_Watch"_s, true, [fight = report.ReportID] { SExternalCore->NavigateToFightReport(fight); });
    });
}
