#pragma once

#include "Platform/Calendar.h"
#include "Platform/Text.h"

#include <optional>

// Dates as texts, compared and moved. Each is read in its own zone, which is the device's for those of the timing core.
class TUtilityDate {
public:
    using TDate = std::optional<Calendar>; // a date or none

    // As players read them: 23/12 08:12, and 23/12/2026.
    static QString ShortDate(const Calendar& date);
    static QString DayOf(const Calendar& date);
    static QString AtServer(quint32 time); // the short date of a time that the server tells

    TUtilityDate() = delete;
    static Calendar Now(); // in the device's zone

    // For 5 March 2024, 07:08:09:
    static QString FormatDateString(const Calendar& date);         // 3/5/2024 07:08
    static QString FormatDate(const Calendar& date);               // 3/5/2024
    static QString FormatTime(const Calendar& date);               // 07:08
    static QString FormatDateChineseNew(const Calendar& date);     // 3/5/2024 07:08
    static QString FormatDateChineseNewCopy(const Calendar& date); // 2024/3/5 07:08
    static QString FormatMMDDChineseNew(const Calendar& date);     // 3 / 5
    static QString FormatDateLongTime(const Calendar& date);       // 24-3-5 07:08:09
    static QString ToDateCustomFormat(const Calendar& date, const QString& format = u"YYYY-MM-DD JJ:NN:SS"_s); // empty
    static Calendar ParseDateString(const QString& text); // now, whatever the text

    static int GetMonthDaysByDate(const Calendar& date) { return date.DaysInMonth(); }
    static double BetweenDays(const Calendar& a, const Calendar& b); // 0 unless b is later
    static bool CompareTwoDate(const TDate& a, const TDate& b);      // is a later?
    static bool ValidateDates(const TDate& a, const TDate& b);       // in order, or one is missing?
    // Is a at least that long after b?
    static bool ValidateBetweenTwoDate(const TDate& a, const TDate& b, qint64 seconds);
    // By the years alone.
    static bool ValidateTwoYear(const TDate& date, const TDate& reference = {}, int years = 18);

    // The last and the first second of the day.
    static TDate ToDateMaxFormat(const TDate& date);
    static TDate ToDateMinFormat(const TDate& date);
    // Move the date itself, so that it reads as the time four hours behind universal time, and back.
    static TDate TransDateToGMTNegativeFour(TDate& date);
    static TDate TransDateToNegativeFourHoursLater(TDate& date);
};
