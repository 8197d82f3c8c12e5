#pragma once

#include "Platform/Errors.h"

#include <QByteArray>
#include <QList>

// A file as the content server has it.
struct ContentFile {
    QString Path;
    QByteArray Bytes;
    bool Versioned = true; // lies in a version folder, and stands in the resource list
};

// Everything out of a content folder.
QList<ContentFile> BuildContent(const QString& content);

// Writes the files below a folder that any file server can then serve as the content root, and gives the version that
// a client is to be started with. What has changed since the last time goes into a new version folder.
quint32 Publish(const QList<ContentFile>& files, const QString& folder);

// Both, unless the content and this program are as they were when the folder was last written to its end.
quint32 PublishChanges(const QString& content, const QString& folder);
