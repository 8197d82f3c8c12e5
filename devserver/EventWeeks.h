#pragma once

#include "Logics/NewActivity/TRankEvents.h"
#include "devserver/Player.h"
#include "devserver/game/GameAnswers.h"

// Events that are always open last from Monday to Monday, and begin anew.
struct TEventWeek {
    quint32 Begin, End; // Unix time
};
TEventWeek EventWeek(); // the present one

// The player hears that the event is open when he comes in, and when a week begins. Before that, `ends` gives him what
// the last week has brought.
void EachWeek(GameAnswers& answers, const QString& event, std::function<void(Player&, quint32 end)> opens,
              std::function<void(Player&)> ends = {});

struct TWeekGold {
    quint32 Bought = 0, Spent = 0;
    void Fields(FieldVisitor& v) { v("Bought", Bought)("Spent", Spent); }
};
TWeekGold GoldOfWeek(Player& player); // since it began
TWeekGold GoldOfDay(Player& player);
qint32 DaysOfWeek(Player& player); // on which he was here

// Where players are ranked. `first` is the score of the best of the others.
TEventRanking RankedAmongOthers(const Player& player, quint32 score, quint32 first);
// What a place brings asks for a score, too.
bool Reaches(const TEventRanking& own, const TEventRankReward& reward);
const TEventRankReward* ReachedBy(const TEventRanking& own, const QList<TEventRankReward>& rewards); // or none
// By mail, to whoever took part.
void SendPrizes(Player& player, const QString& event, const TEventRanking& own, const QList<TEventItem>& items,
                quint32 gold = 0);
void TellCollected(Player& player, const QString& event); // what still waited for him has been given to him
