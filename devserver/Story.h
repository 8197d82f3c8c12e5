#pragma once

#include "devserver/game/GamePlayer.h"

#include <QMap>
#include <QSet>

// How far a player is in the story at the local server.
struct Story {
    static Story& Of(const GamePlayer& player);

    QSet<quint32> Accepted, Finished; // quests
    QString Guide = u"0"_s;           // the progress of the new player's guide
};
