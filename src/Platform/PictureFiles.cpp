/*
 * Lists folders and pictures for browsing, starting in the pictures folder or, where that doesn't
 * exist, in the home folder.
 */
#include "Platform/PictureFiles.h"

#include "Platform/Text.h"

#include <QDir>
#include <QStandardPaths>

namespace PictureFiles {
QString First() {
    const QString pictures = QStandardPaths::writableLocation(QStandardPaths::PicturesLocation);
    return QDir(pictures).exists() ? pictures : QDir::homePath();
}

QList<Entry> In(const QString& folder) {
    QDir here(folder);
    QList<Entry> entries;
    // At the root cdUp fails, and the list has no way up.
    if (QDir above = here; above.cdUp()) entries.append({u".."_s, above.absolutePath(), true});
    const auto add = [&](const QFileInfoList& files) {
        for (const QFileInfo& file : files) entries.append({file.fileName(), file.absoluteFilePath(), file.isDir()});
    };
    const auto order = QDir::Name | QDir::IgnoreCase | QDir::LocaleAware;
    add(here.entryInfoList(QDir::Dirs | QDir::Readable | QDir::NoDotAndDotDot, order));
    // Set only after the folders are listed, because name filters would apply to them too and hide
    // nearly all.
    here.setNameFilters({u"*.png"_s, u"*.jpg"_s, u"*.jpeg"_s, u"*.bmp"_s, u"*.gif"_s, u"*.webp"_s});
    add(here.entryInfoList(QDir::Files | QDir::Readable, order));
    return entries;
}

QImage Read(const QString& path) { return QImage(path); }
} // namespace PictureFiles
