#pragma once

#include <QtGlobal>

// The date and time of day of a moment at a fixed zone offset. Setting a part past its range carries over: month 13
// is January of the next year, day 0 the last of the month before.
class Calendar {
public:
    explicit Calendar(qint64 seconds = 0, int zoneSeconds = 0); // seconds since 1970-01-01, universal time
    static Calendar Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int zoneSeconds = 0);

    qint64 Seconds() const { return FLocal - FZone; }
    int ZoneSeconds() const { return FZone; }

    int Year() const { return FYear; }
    int Month() const { return FMonth; } // 1 to 12
    int Day() const { return FDay; }     // 1 to 31
    int WeekDay() const;                 // 0 is Sunday
    int Hour() const { return int(OfDay() / 3600); }
    int Minute() const { return int(OfDay() / 60 % 60); }
    int Second() const { return int(OfDay() % 60); }
    int DaysInMonth() const;

    void SetYear(int year) { *this = Of(year, FMonth, FDay, Hour(), Minute(), Second(), FZone); }
    void SetMonth(int month) { *this = Of(FYear, month, FDay, Hour(), Minute(), Second(), FZone); }
    void SetDay(int day) { *this = Of(FYear, FMonth, day, Hour(), Minute(), Second(), FZone); }
    void SetTime(int hour, int minute = 0, int second = 0) {
        *this = Of(FYear, FMonth, FDay, hour, minute, second, FZone);
    }

private:
    qint64 OfDay() const;

    qint64 FLocal;
    int FZone, FYear, FMonth, FDay;
};
