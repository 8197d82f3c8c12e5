#pragma once

#include "Platform/Calendar.h"
#include "Platform/Value.h"

#include <functional>

// The moments of the guilds' tournament, from Monday to Sunday, in whole seconds of the server's wall clock.
struct TTournamentWeek {
    quint32 Monday = 0; // its first moment, by which weeks are told apart
    quint32 GVGFstEnterTimes = 0, GVGFstReportStartTimes = 0, GVGFirstEndingTimes = 0; // the local round
    quint32 GVG2ndEnterTimes = 0, GVG2ndStartTimes = 0, GVG2ndReportEndTimes = 0;      // the first between servers
    QList<quint32> GVG3ndTimes;                                                        // the battles of the final
    quint32 GVGFstEndingReportClearTimes = 0;

    // The week of that day. Each row of the configuration has the weekday (0 is Sunday), the hour and the minute; one
    // that is missing never comes.
    TTournamentWeek() = default;
    TTournamentWeek(const Calendar& today, const std::function<Value(quint32 key)>& row);

    quint32 GVG3ndTimeStarts() const { return GVG3ndTimes.value(0, GVGFstEndingReportClearTimes); }

    // CONST_TOPORGANIZATION::TYPE_*
    quint32 LocalPhase(quint32 time) const;
    quint32 GVG2Phase(quint32 time) const;
    quint32 GVG3Phase(quint32 time) const;

    // That weekday and time in the week of `today`.
    static quint32 GetRepeatCount(Calendar today, quint32 weekDay, quint32 hour, quint32 minute);
};
