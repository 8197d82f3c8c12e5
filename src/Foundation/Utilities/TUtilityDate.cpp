/*
 * Turns dates into texts, compares them, and moves them to the time four hours behind universal
 * time and back. The texts use the fields of a date in its own zone, whereas the differences and
 * comparisons use its seconds, except for ValidateTwoYear, which takes the years. Where a date may
 * be none, the methods answer with none or a plain yes or no; only CompareTwoDate throws.
 */
#include "Foundation/Utilities/TUtilityDate.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Platform/Errors.h"

#include <QDateTime>

namespace {
QString TwoDigits(int number) { return QString::number(number).rightJustified(2, u'0'); }

// Works on a copy, so the caller's date stays as it is; none stays none.
TUtilityDate::TDate AtTime(TUtilityDate::TDate date, int hour, int minute, int second) {
    if (date) date->SetTime(hour, minute, second);
    return date;
}

// Direction 1 moves there and -1 back. The zone is kept and the seconds are shifted instead: at 8
// hours ahead the shift is 12 hours, and 20:00 reads as 08:00. The moved date therefore no longer
// stands for the same instant and shouldn't be compared with one that wasn't moved. The caller's
// date changes, and a copy of it is returned.
TUtilityDate::TDate Move(TUtilityDate::TDate& date, int direction) {
    if (date) {
        const int zone = date->ZoneSeconds();
        date = Calendar(date->Seconds() - direction * (zone + 4 * 3600), zone);
    }
    return date;
}
} // namespace

Calendar TUtilityDate::Now() {
    const QDateTime now = QDateTime::currentDateTime();
    // Both values come from one reading, so the offset is the one in force at that second,
    // daylight saving included.
    return Calendar(now.toSecsSinceEpoch(), now.offsetFromUtc());
}

QString TUtilityDate::ShortDate(const Calendar& date) {
    return TwoDigits(date.Day()) + u'/' + TwoDigits(date.Month()) + u' ' + FormatTime(date);
}

QString TUtilityDate::AtServer(quint32 time) {
    return ShortDate(STimingCore->ClientDate(STimingCore->GetClientShowTime(time)));
}

QString TUtilityDate::DayOf(const Calendar& date) {
    return TwoDigits(date.Day()) + u'/' + TwoDigits(date.Month()) + u'/' + QString::number(date.Year());
}

QString TUtilityDate::FormatDateString(const Calendar& date) { return FormatDate(date) + u' ' + FormatTime(date); }

QString TUtilityDate::FormatDate(const Calendar& date) {
    return u"%1/%2/%3"_s.arg(date.Month()).arg(date.Day()).arg(date.Year());
}

QString TUtilityDate::FormatTime(const Calendar& date) {
    return TwoDigits(date.Hour()) + u':' + TwoDigits(date.Minute());
}

QString TUtilityDate::FormatDateChineseNew(const Calendar& date) { return FormatDateString(date); }

QString TUtilityDate::FormatDateChineseNewCopy(const Calendar& date) {
    return u"%1/%2/%3 "_s.arg(date.Year()).arg(date.Month()).arg(date.Day()) + FormatTime(date);
}

QString TUtilityDate::FormatMMDDChineseNew(const Calendar& date) {
    return u"%1 / %2"_s.arg(date.Month()).arg(date.Day());
}

QString TUtilityDate::FormatDateLongTime(const Calendar& date) {
    // The remainder is padded again, so 2005 gives 05 and not 5.
    const QString day = u"%1-%2-%3 "_s.arg(TwoDigits(date.Year() % 100)).arg(date.Month()).arg(date.Day());
    return day + FormatTime(date) + u':' + TwoDigits(date.Second());
}

QString TUtilityDate::ToDateCustomFormat(const Calendar&, const QString&) { return {}; }
Calendar TUtilityDate::ParseDateString(const QString&) { return Now(); }

double TUtilityDate::BetweenDays(const Calendar& a, const Calendar& b) {
    // Parts of a day count: 36 hours give 1.5.
    return std::max<qint64>(b.Seconds() - a.Seconds(), 0) / 86400.0;
}

bool TUtilityDate::CompareTwoDate(const TDate& a, const TDate& b) {
    if (!a || !b) throw Failure(u"Date is Null!"_s);
    return a->Seconds() > b->Seconds();
}

// The tests for none come first, so CompareTwoDate can't throw here. Equal dates count as in
// order.
bool TUtilityDate::ValidateDates(const TDate& a, const TDate& b) { return !a || !b || !CompareTwoDate(a, b); }

bool TUtilityDate::ValidateBetweenTwoDate(const TDate& a, const TDate& b, qint64 seconds) {
    // Exactly that many seconds is enough. A missing date gives false, unlike in ValidateDates.
    return a && b && a->Seconds() - b->Seconds() >= seconds;
}

bool TUtilityDate::ValidateTwoYear(const TDate& date, const TDate& reference, int years) {
    // Without a reference the current year counts. Months are ignored: December 2006 against
    // January 2024 makes 18 years.
    return date && reference.value_or(Now()).Year() - date->Year() >= years;
}

TUtilityDate::TDate TUtilityDate::ToDateMaxFormat(const TDate& date) { return AtTime(date, 23, 59, 59); }
TUtilityDate::TDate TUtilityDate::ToDateMinFormat(const TDate& date) { return AtTime(date, 0, 0, 0); }
TUtilityDate::TDate TUtilityDate::TransDateToGMTNegativeFour(TDate& date) { return Move(date, 1); }
TUtilityDate::TDate TUtilityDate::TransDateToNegativeFourHoursLater(TDate& date) { return Move(date, -1); }
