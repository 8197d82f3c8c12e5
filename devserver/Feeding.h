#pragma once

#include "devserver/Player.h"
#include "devserver/TableCells.h"

// A level that grows by what it is fed with. AllExp of its table says where each one begins.
struct TFed {
    qint32 Level = 0, Experience = 0;
    void Fields(FieldVisitor& v) { v("Level", Level)("Experience", Experience); }
};

// With so many of an article, each of this worth. What the highest level has no need of isn't taken.
inline TFed Feed(Player& player, const QString& table, TFed fed, quint32 article, qint32 each, qint32 count) {
    const auto& levels = TableCells(table);
    const qint32 lacking = levels[Within(table, UINT_MAX)][u"AllExp"_s].toInt() - fed.Experience;
    if (count <= 0) throw Refusal{Refusal::Failed};
    if (lacking <= 0) throw Refusal{Refusal::Highest};
    count = std::min(count, (lacking + each - 1) / each);
    player.Spend(article, quint32(count));
    fed.Experience += count * each;
    for (quint32 next; levels.contains(next = quint32(fed.Level) + 1); ++fed.Level)
        if (levels[next][u"AllExp"_s].toInt() > fed.Experience) break;
    return fed;
}
