#pragma once

#include "Resources/Settings.h"

#include <QProcess>

// The site and the game servers that the game brings along, for whoever has none. They run beside it and end with it.
class MundoLocal {
public:
    explicit MundoLocal(Settings& ajustes); // of which it sets the site and the player; throws when it can't start
    ~MundoLocal();

private:
    void Mostrar(); // what the site is told

    QProcess FServidores;
};
