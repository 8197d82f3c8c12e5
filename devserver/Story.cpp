#include "devserver/Story.h"

#include "devserver/Player.h"
#include "devserver/TableCells.h"

namespace {
Value GoalOf(quint32 quest) { // a stage, and how often it is to be won
    return EntriesOf(TableCells(u"Task"_s)[quest][u"Complete"_s], u"task").value(0);
}
} // namespace

Story& Story::Of(const GamePlayer& player) { return Player::Of(player).Progress; }

void Story::Won(quint32 stage, qint32 times) {
    for (const quint32 quest : Accepted)
        if (GoalOf(quest)[u"campId"].ToUInt() == stage) Wins[quest] += times;
}

bool Story::IsDone(quint32 quest) const {
    return Accepted.contains(quest) && Wins.value(quest) >= GoalOf(quest)[u"value"].ToInt();
}
