#pragma once

#include "Platform/Owner.h"
#include "devserver/WebServer.h"

// The content server: the files of a folder that the content tool has written, below a root of their own.
class ContentPages : public Owner {
public:
    static constexpr Text Root = u"conteudo/";

    ContentPages(WebServer& web, const QString& folder);

    quint32 Version() const; // the newest, which a client is to be started with

private:
    WebAnswer File(const QHttpServerRequest& request, const QString& path);

    QString FFolder;
};
