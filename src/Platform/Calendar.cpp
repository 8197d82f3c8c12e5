/*
 * Converts between seconds and calendar parts, leaving months and leap years to QDate. Of brings
 * its parts down to seconds and hands them to the constructor, which derives the date anew, so
 * parts out of range come out carried over.
 */
#include "Platform/Calendar.h"

#include <QDate>

namespace {
constexpr qint64 DaySeconds = 86400;
const qint64 Epoch = QDate(1970, 1, 1).toJulianDay();

// Rounds down, where plain division would round towards zero: second -1 gives day -1, and so does
// -86400.
qint64 DayOf(qint64 seconds) { return seconds >= 0 ? seconds / DaySeconds : (seconds + 1) / DaySeconds - 1; }
} // namespace

Calendar::Calendar(qint64 seconds, int zoneSeconds) : FLocal(seconds + zoneSeconds), FZone(zoneSeconds) {
    const QDate date = QDate::fromJulianDay(Epoch + DayOf(FLocal));
    FYear = date.year();
    FMonth = date.month();
    FDay = date.day();
}

Calendar Calendar::Of(int year, int month, int day, int hour, int minute, int second, int zoneSeconds) {
    // Counted from 0, so month 13 of 2023 is 24288, which splits into year 2024 and month index 0.
    const qint64 months = qint64(year) * 12 + month - 1;
    const qint64 whole = months >= 0 ? months / 12 : (months - 11) / 12;
    // The day is added to the first of the month as a plain number, so 0 or 32 needs no case of
    // its own.
    const qint64 days = QDate(int(whole), int(months - whole * 12) + 1, 1).toJulianDay() - Epoch + day - 1;
    return Calendar(days * DaySeconds + hour * 3600LL + minute * 60LL + second - zoneSeconds, zoneSeconds);
}

// Day 0 was a Thursday, hence the 4; the second modulo brings days before it into 0 to 6.
int Calendar::WeekDay() const { return int(((DayOf(FLocal) + 4) % 7 + 7) % 7); }
int Calendar::DaysInMonth() const { return QDate(FYear, FMonth, 1).daysInMonth(); }
qint64 Calendar::OfDay() const { return FLocal - DayOf(FLocal) * DaySeconds; }
