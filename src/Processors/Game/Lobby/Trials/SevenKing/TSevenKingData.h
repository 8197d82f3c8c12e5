#pragma once

#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Processors/Game/Lobby/Trials/SevenKing/SevenKingPackets.h"

// What the player has done for and against the kings today.
struct TSevenKingData {
    quint32 CurBattleTimes = 0;
    quint32 CurProgressFlag = 0;         // armies beaten, one after the other
    QHash<quint32, quint32> RespectInfo; // reverences, by the king, from 1
    QList<TSevenKingReport> Reports;     // on the army that is chosen

    void Reset() { *this = {}; }
    Ptr<TSevenHeroArmy> NextArmy() const;          // none: all are beaten
    bool IsOpen(const TSevenHeroArmy& army) const; // it is the next one, and the player's level suffices
    bool CheckStatus() const;                      // there is something to do

    // What that many more reverences cost in gold.
    quint32 RespectCost(const TSevenHeroDailyAward& king, quint32 count) const;
};
