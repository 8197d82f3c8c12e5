/*
 * Lists finished fights and turns their data into words: how long ago, and how many places were
 * won or lost. Construct collects as many lines as the clip has text fields for, and
 * UpdateReportInfo fills them in order. Each line keeps the ID of its report, which ButtonOnReplay
 * looks up by the pressed button to open the replay.
 */
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Resources/Strings/STRING_ARENA.h"

using namespace STRING_ARENA;

// The list has whole days since then, one more if that was on another day of the week, and at its end all that is
// older.
QString FightAge(quint32 when) {
    constexpr quint32 day = 24 * 60 * 60, week = 7;
    const quint32 now = STimingCore->GetServerTick();
    // The numbers are unsigned: a fight dated after now would otherwise wrap around to a huge age
    // and count as older than a week.
    const quint32 then = std::min(when, now); // the clocks of the servers differ a little
    const quint32 days = (now - then) / day;
    if (days >= week) return *std::prev(std::end(ARENA_Report_WhenVect));
    const auto weekDay = [](quint32 time) {
        return STimingCore->ClientDate(STimingCore->GetClientShowTime(time)).WeekDay();
    };
    return ARENA_Report_WhenVect[weekDay(now) == weekDay(then) ? days : days + 1];
}

QString PlacesGained(qint32 places) {
    // A loss keeps its sign: -3 goes into FORMAT_Down as -3.
    return places > 0 ? FORMAT_Up.Arg(places) : places < 0 ? FORMAT_Down.Arg(places) : QString();
}

void TUIFightReports::Construct(TUIComponent* owner, const Skin& clip, const QString& text) {
    TUIComponent::Construct(owner);
    for (int i = 0; clip.Has(text + QString::number(i)); ++i) {
        // The reference is good for this round only, as the next emplace_back may move the lines.
        TLine& line = FLines.emplace_back();
        clip.Text(text + QString::number(i), line.Text);
        if (const auto time = u"TF_Time_%1"_s.arg(i); clip.Has(time)) clip.Text(time, line.Time);
        if (const auto replay = u"btn_Replay_%1"_s.arg(i); clip.Has(replay)) {
            line.Replay = clip.Button(replay);
            line.Replay->OnPress<&TUIFightReports::ButtonOnReplay>(this);
        }
    }
    if (clip.Has(u"TF_Empty"_s)) clip.Part(u"TF_Empty"_s, FEmpty);
    // An empty list blanks the lines and hides their replay buttons until reports arrive.
    UpdateReportInfo({});
}

void TUIFightReports::UpdateReportInfo(const QList<TFightReport>& reports) {
    if (FEmpty) FEmpty->SetVisible(reports.isEmpty());
    for (qsizetype i = 0; i < qsizetype(FLines.size()); ++i) {
        TLine& line = FLines[i];
        // Past the end of the list value() gives an empty report, which clears lines left over
        // from a longer list.
        const TFightReport report = reports.value(i);
        line.ReportID = report.ReportID;
        line.Text->SetMarkedUpText(report.Text);
        if (line.Time) line.Time->SetText(report.Time);
        if (line.Replay) line.Replay->SetVisible(!report.ReportID.isEmpty());
    }
}

void TUIFightReports::ButtonOnReplay(const Event& event) {
    const auto line =
        std::ranges::find(FLines, event.CurrentTarget, [](const TLine& each) { return each.Replay.Get(); });
    if (line != FLines.end()) SExternalCore->NavigateToFightReport(line->ReportID);
}
