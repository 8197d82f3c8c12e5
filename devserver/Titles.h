#pragma once

#include "devserver/Player.h"

// Titles that somebody gives him for a while. All others come with levels. He hears of each, and when it ends.
struct GivenTitles {
    QHash<quint32, quint32> Until; // server time
    void Fields(FieldVisitor& v) { v("Until", Until); }

    static GivenTitles& Of(Player& player) { return player.State<GivenTitles>(u"Titles"_s); }
};
