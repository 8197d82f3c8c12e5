#pragma once

#include "content/Parts.h"

// A folder `modules/Lobby/07000038-Mail`: one packed module, each SVG file an exported class of that name.
// Files that begin with _ hold pieces for the others.
struct ModuleSource {
    QString Repository;
    quint32 Id = 0;
    QString Folder; // below the content folder
    QStringList Classes;
};

// All modules of a content folder. Throws when two classes have one name.
QList<ModuleSource> FindModules(const QString& content);
ModuleFile MakeModule(Skins& skins, const QString& folder, const QStringList& classes);
