#pragma once

#include "Platform/Owner.h"
#include "devserver/WebServer.h"

// The content server: the files of a folder that the content tool has written, below a root of their own.
class ContentPages : public Owner {
public:
    static constexpr Text Root = u"conteudo/", Emblems = u"emblema/imagem/";

    ContentPages(WebServer& web, const QString& folder);

    quint32 Version() const;                                       // the newest, which a client is to be started with
    std::function<QString(const QHttpServerRequest&)> OnQueryUser; // who asks, or ""

private:
    WebAnswer File(const QHttpServerRequest& request, const QString& path);

    WebAnswer Emblem(const QHttpServerRequest& request, const QString& name);
    WebAnswer KeepEmblem(const QHttpServerRequest& request, const QString& name);

    QString FFolder;
    struct TEmblemPicture {
        QString User; // who has sent it: nobody else replaces it
        QByteArray File;
    };
    QHash<QString, TEmblemPicture> FEmblems;
};
