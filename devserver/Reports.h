#pragma once

#include "Platform/Owner.h"
#include "devserver/WebServer.h"

// Takes the diagnostic lines that the launcher sends to the site, and the client below its content root.
class Reports : public Owner {
public:
    struct Line {
        qint32 Number = 0;
        QString Text;
        QString Detail;
    };

    explicit Reports(WebServer& web);

    QList<Line> Lines;
    std::function<void(const Line&)> OnLine;

private:
    WebAnswer Take(const QHttpServerRequest& request);
};
