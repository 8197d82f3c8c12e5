#pragma once

#include "Resources/Settings.h"

#include <QProcess>

// The site and the game servers that the game brings along, for whoever has none. They run beside it and end with it.
class MundoLocal {
public:
    // Of the settings it sets the site and the player; throws when it can't start. With a folder, players who made
    // their own character find it again at the next start.
    explicit MundoLocal(Settings& ajustes, const QString& pasta = {});
    ~MundoLocal();

private:
    void Mostrar(); // what the site is told

    QProcess FServidores;
};
