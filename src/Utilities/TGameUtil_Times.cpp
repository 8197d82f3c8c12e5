/*
 * Writes a number of seconds as a clock, a count of days, or both. The public methods pass through
 * Whole first, so a negative time reads as zero, and differ in what they do from one day on.
 */
#include "Utilities/TGameUtil.h"

#include "Platform/Numbers.h"
#include "Resources/Strings/STRING_COMMON.h"

namespace {
QString Field(qint32 value) { return value < 10 ? u"0"_s + QString::number(value) : QString::number(value); }
QString MinutesAndSeconds(qint32 seconds) { return Field(seconds / 60 % 60) + u':' + Field(seconds % 60); }
// The hours don't wrap at 24: 90000 seconds give 25:00:00, and 3725 give 01:02:05.
QString Hours(qint32 seconds) { return Field(seconds / 3600) + u':' + MinutesAndSeconds(seconds); }

constexpr qint32 Day = 86400;
QString Days(qint32 seconds) { return QString::number(seconds / Day) + STRING_COMMON::TYPE_TIME_Day; }
qint32 Whole(double seconds) { return std::max(Numbers::ToInt(seconds), 0); }
} // namespace

QString TGameUtil::fomatTime(double seconds) {
    const qint32 whole = Whole(seconds);
    return whole < Day ? Hours(whole) : Days(whole);
}

QString TGameUtil::fomatTime_NoDay(double seconds) { return Hours(Whole(seconds)); }

QString TGameUtil::fomatTime_Copy(double seconds) {
    const qint32 whole = Whole(seconds);
    if (whole < Day) return Hours(whole);
    // Exactly two days show the days alone; 90000 seconds show one day followed by 01:00:00.
    return whole % Day == 0 ? Days(whole) : Days(whole) + Hours(whole % Day);
}

QString TGameUtil::FomatDayAndTime(double seconds) {
    const qint32 whole = Whole(seconds);
    return whole < Day ? Hours(whole) : Days(whole) + u' ' + Hours(whole % Day);
}

// Whole hours drop out: 3725 seconds give 02:05.
QString TGameUtil::fomatSmallTime(double seconds) { return MinutesAndSeconds(Whole(seconds)); }
