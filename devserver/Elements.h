#pragma once

#include "Processors/Game/Lobby/Wuxing/WuxingPackets.h"
#include "devserver/Player.h"

// The elements of a player's heroes.
struct TElements {
    QHash<quint32, TWuXingHero> Heros;
    void Fields(FieldVisitor& v) { v("Heros", Heros); }

    static TElements& Of(Player& player) { return player.State<TElements>(u"Elements"_s); }
    qint32 Active(quint32 hero) const { // a bit for each that works
        qint32 bits = 0;
        const QList<TElement> elements = Heros.value(hero).Elements;
        for (qsizetype i = 0; i < elements.size(); ++i) bits |= elements[i].Active << i;
        return bits;
    }
};
