/*
 * Turns the tournament's configured weekdays and times into seconds within the week of a given
 * day, then tells which phase of each round a moment falls in. The constructor works out all the
 * bounds once, and the phase methods only compare against them. Each bound belongs to the phase it
 * opens, and the comparisons rely on the configured times ascending.
 */
#include "Logics/TopOrganization/TTournamentWeek.h"

#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_TOPORGANIZATION.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_TOPORGANIZATION;

namespace {
constexpr quint32 SECONDS_Week = 7 * 24 * 60 * 60;
} // namespace

TTournamentWeek::TTournamentWeek(const Calendar& today, const std::function<Value(quint32 key)>& row)
    : Monday(GetRepeatCount(today, 1, 0, 0)) {
    const auto moment = [&](const Value& time) {
        // An incomplete time becomes the end of the week, so its bound isn't reached during this
        // week. Monday is already set by the initializer.
        if (time.Count() < 3) return Monday + SECONDS_Week;
        return GetRepeatCount(today, time[0].ToUInt(), time[1].ToUInt(), time[2].ToUInt());
    };
    GVGFstEnterTimes = moment(row(GVG_Fst_Enter_Time));
    GVGFstReportStartTimes = moment(row(GVG_Fst_Report_Start_Time));
    GVGFirstEndingTimes = moment(row(GVG_Fst_Ending_Report_Send_Time));
    GVG2ndEnterTimes = moment(row(GVG_2nd_Enter_Time));
    GVG2ndStartTimes = moment(row(GVG_2nd_Report_Start_Time));
    GVG2ndReportEndTimes = moment(row(GVG_2nd_Report_End_Time));
    const Value battles = row(GVG_3nd_Time_node);
    for (const Value& time : battles.AsList()) GVG3ndTimes += moment(time);
    GVGFstEndingReportClearTimes = moment(row(GVG_Fst_Ending_Report_Clear_Time));
}

quint32 TTournamentWeek::GetRepeatCount(Calendar today, quint32 weekDay, quint32 hour, quint32 minute) {
    // Days are counted from Monday, so that Sunday, as 0 or 7, ends the week: both give 6. From a
    // Wednesday, weekday 1 goes back 2 days and weekday 0 goes on 4.
    const auto fromMonday = [](quint32 day) { return int((day + 6) % 7); };
    today.SetTime(0);
    today.SetDay(today.Day() + fromMonday(weekDay) - fromMonday(quint32(today.WeekDay())));
    today.SetTime(int(hour), int(minute));
    return quint32(today.Seconds());
}

quint32 TTournamentWeek::LocalPhase(quint32 time) const {
    // The time before sign-up opens and the time after the reports are cleared count as the same
    // phase.
    if (time < GVGFstEnterTimes || time >= GVGFstEndingReportClearTimes) return TYPE_JoinStart;
    return time < GVGFstReportStartTimes ? TYPE_EnterStart
           : time < GVGFirstEndingTimes  ? TYPE_BattleStart
                                         : TYPE_BattleEnd;
}

quint32 TTournamentWeek::GVG2Phase(quint32 time) const {
    // This round opens at the bound where LocalPhase turns to TYPE_BattleEnd, so the two overlap
    // until the clearing.
    if (time < GVGFirstEndingTimes || time >= GVGFstEndingReportClearTimes) return 0;
    return time < GVG2ndEnterTimes       ? TYPE_GVG2JoinStart
           : time < GVG2ndStartTimes     ? TYPE_GVG2Enter
           : time < GVG2ndReportEndTimes ? TYPE_GVG2Start
                                         : TYPE_GVG2BattleEnd;
}

quint32 TTournamentWeek::GVG3Phase(quint32 time) const {
    // Has no lower bound: any time before the second round's reports end gives TYPE_GVG2Start.
    return time < GVG2ndReportEndTimes           ? TYPE_GVG2Start
           : time < GVG3ndTimeStarts()           ? TYPE_GVG3BattleStart
           : time < GVGFstEndingReportClearTimes ? TYPE_GVG3BattleEnter
                                                 : 0;
}
