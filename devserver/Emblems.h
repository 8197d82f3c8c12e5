#pragma once

#include "devserver/Player.h"

// A player's emblems and rings: rows of content/tables/Emblem.txt.
struct TEmblems {
    QSet<qint32> Own;
    QHash<qint32, QString> Names;                            // given by the player
    qint32 RingLevel = 1, RingExp = 0, Emblem = 0, Ring = 0; // the latter two: worn
    void Fields(FieldVisitor& v) {
        v("Own", Own)("Names", Names)("RingLevel", RingLevel)("RingExp", RingExp)("Emblem", Emblem)("Ring", Ring);
    }
    static TEmblems& Of(Player& player) { return player.State<TEmblems>(u"Emblems"_s); }
};
