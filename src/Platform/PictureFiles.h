#pragma once

#include <QImage>

// The pictures that lie on the device, for a player who picks one.
namespace PictureFiles {
struct Entry {
    QString Name, Path;
    bool IsFolder = false;
};
QString First();                        // the folder where he keeps them
QList<Entry> In(const QString& folder); // the way up, the folders in it, its pictures
QImage Read(const QString& path);       // null: it is none
} // namespace PictureFiles
