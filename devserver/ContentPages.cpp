/*
 * Serves the files of one folder, and keeps the emblem pictures that users send. The folder's path
 * is resolved once at the start, and File measures each request against it. Pictures are held in
 * memory by name, together with the user whom OnQueryUser gave for the upload.
 */
#include "devserver/ContentPages.h"

#include "Platform/Errors.h"

#include <QDir>

ContentPages::ContentPages(WebServer& web, const QString& folder) : FFolder(QDir(folder).canonicalPath()) {
    if (FFolder.isEmpty()) throw Failure(u"No such folder: %1"_s.arg(folder));
    web.Get(Root, Bind<&ContentPages::File>(this));
    web.Get(Emblems, Bind<&ContentPages::Emblem>(this));
    web.Post(Emblems, Bind<&ContentPages::KeepEmblem>(this));
}

quint32 ContentPages::Version() const {
    QFile file(FFolder + u"/version.txt"_s);
    if (!file.open(QIODevice::ReadOnly)) throw Failure(u"%1 can't be read"_s.arg(file.fileName()));
    // Text that isn't a number gives 0.
    return file.readAll().trimmed().toUInt();
}

WebAnswer ContentPages::File(const QHttpServerRequest&, const QString& path) {
    const QString name = QFileInfo(FFolder + u'/' + path).canonicalFilePath();
    // The slash at the end matters: without it a neighbour such as /data/pages2 would pass for
    // /data/pages.
    if (!name.startsWith(FFolder + u'/')) return {.Status = 404}; // absent, or outside
    QFile file(name);
    if (!file.open(QIODevice::ReadOnly)) return {.Status = 404};
    return {.Body = file.readAll(), .Type = "application/octet-stream"};
}

WebAnswer ContentPages::Emblem(const QHttpServerRequest&, const QString& name) {
    if (!FEmblems.contains(name)) return {.Status = 404};
    return {.Body = FEmblems[name].File, .Type = "image/png"};
}

WebAnswer ContentPages::KeepEmblem(const QHttpServerRequest& request, const QString& name) {
    constexpr qsizetype LARGEST = 100'000;
    if (request.body().size() > LARGEST) return {.Status = 413};
    // With no handler set nobody has a name, so an upload ends in 401.
    const QString user = OnQueryUser ? OnQueryUser(request) : QString();
    if (user.isEmpty()) return {.Status = 401};
    if (FEmblems.contains(name) && FEmblems[name].User != user) return {.Status = 403};
    FEmblems[name] = {user, request.body()};
    return {};
}
