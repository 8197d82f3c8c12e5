#pragma once

#include "Processors/Game/Lobby/Growth/Wuxing/WuxingPackets.h"
#include "devserver/Player.h"
#include "devserver/TableCells.h"

// The elements of a player's heroes.
struct TElements {
    QHash<quint32, TWuXingHero> Heros; // by the numbers under which they joined
    void Fields(FieldVisitor& v) { v("Heros", Heros); }

    static TElements& Of(Player& player) { return player.State<TElements>(u"Elements"_s); }
    QList<quint32> Levels(quint32 hero) const { // of those that work; the others have 0
        QList<quint32> levels;
        for (const TElement& element : Heros.value(hero).Elements) {
            levels += 0u;
            if (!element.Active) continue;
            for (const auto& step : TableCells(u"WuxingUpgrade"_s))
                if (step[u"AllExp"_s].toUInt() <= element.Exp)
                    levels.last() = std::max(levels.last(), step[u"Level"_s].toUInt());
        }
        return levels;
    }
};
