#pragma once

#include "Resources/Settings.h"

#include <QTcpSocket>

// The site and the game servers that the game brings along, for whoever has none. All games of one folder share them,
// and find again at the next start what their players had. The first one starts them, and they end after the last.
class MundoLocal {
public:
    MundoLocal(Settings& ajustes, const QString& pasta); // sets the site and the player; throws when there is none

private:
    QByteArray Entrar(Settings& ajustes, const QString& pasta, bool novato);

    QTcpSocket FLugar; // the world knows by it that the game runs
};
