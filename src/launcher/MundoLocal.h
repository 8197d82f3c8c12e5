#pragma once

#include "Resources/Settings.h"

#include <QProcess>

// The site and the game servers that the game brings along, for whoever has none. They run beside it and end with it.
class MundoLocal {
public:
    // Of the settings it sets the site and the player; throws when it can't start. With a folder, players find again
    // at the next start what they had, and only one such world runs at once.
    explicit MundoLocal(Settings& ajustes, const QString& pasta = {});
    ~MundoLocal();

private:
    void Mostrar(); // what the site is told

    QProcess FServidores;
};
