#pragma once

#include "devserver/game/GameAnswers.h"

// Masters and disciples: a game that is played within a server and, with other packets, between servers. Whoever has no
// disciples yet is attacked now and then, and may end as somebody's disciple himself.
struct TMasters {
    QString Feature;                       // under whose name its state lies
    quint32 (*Packet)(quint32 mentorship); // the numbers of its packets
    bool Global;                           // players of all servers
};
void AnswerMasters(GameAnswers& answers, const TMasters& kind);

// What only the one between servers tells and sells.
quint32 CaughtToday(class Player& player, const QString& feature);
void BuyCatch(class Player& player, const QString& feature);
