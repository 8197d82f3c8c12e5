/*
 * Holds one row of an event's ranking and names the fields of it that a visitor gets.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Platform/Fields.h"

// A player in the ranking of an event.
class TConsumeRankInfo : public Object {
public:
    quint32 Identify0 = 0, Identify1 = 0;
    QString UserName;
    qint32 Score = 0;
    qint32 Rank = 0; // 1: first
    QString ServerID, ServerName;
    qint32 Time = 0;
    QString Desc, Desc1;
    qint32 HeroID = 0, Level = 0, Power = 0;
    UInt64 FightPower;

    // Only these six pass through a visitor; the others, such as ServerID and FightPower, keep
    // what they hold.
    template <class V> void Fields(V& v) {
        v("Identify0", Identify0)("Identify1", Identify1)("UserName", UserName)("Score", Score)("Rank", Rank);
        v("ServerName", ServerName);
    }
};
