/*
 * Percent-encodes both texts and sends them with the number as a query below the root.
 */
#include "Processors/Reports/ReportLine.h"

#include "Platform/Http.h"
#include "Platform/Text.h"

#include <QUrl>

void SendReportLine(Owner* owner, const QString& root, qint32 number, const QString& summary, const QString& details) {
    const auto encoded = [](const QString& text) {
        return QString::fromLatin1(QUrl::toPercentEncoding(text, "!*'()"));
    };
    // One call fills in all three: chained calls would take encoded pieces such as %20 for place
    // markers.
    const QString query =
        u"diag/erro?n=%1&m=%2&p=%3"_s.arg(QString::number(number), encoded(summary), encoded(details));
    Http::Send(owner, {.Url = root + query, .Cookies = false});
}
