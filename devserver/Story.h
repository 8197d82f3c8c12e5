#pragma once

#include "devserver/Kept.h"
#include "devserver/game/GamePlayer.h"

// How far a player is in the story at the local server.
struct Story {
    static Story& Of(const GamePlayer& player);

    QSet<quint32> Accepted, Finished; // quests
    QString Guide = u"0"_s;           // the progress of the new player's guide

    void Fields(FieldVisitor& v) { v("Accepted", Accepted)("Finished", Finished)("Guide", Guide); }
};
