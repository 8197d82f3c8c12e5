/*
 * Receives diagnostic lines under two paths with one handler, which keeps each line in a list,
 * passes it to the listener if one is set, and answers 204 without a body.
 */
#include "devserver/Reports.h"

#include "devserver/ContentPages.h"

#include <QUrlQuery>

Reports::Reports(WebServer& web) {
    for (const QString& root : {QString(), QString(ContentPages::Root)})
        web.Get(root + u"diag/erro"_s, Bind<&Reports::Take>(this));
}

WebAnswer Reports::Take(const QHttpServerRequest& request) {
    const QUrlQuery query = request.query();
    const auto value = [&](const QString& name) { return query.queryItemValue(name, QUrl::FullyDecoded); };
    Lines += {value(u"n"_s).toInt(), value(u"m"_s), value(u"p"_s)};
    if (OnLine) OnLine(Lines.last());
    return {.Status = 204};
}
