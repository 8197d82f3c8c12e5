/*
 * Derives the next army, its openness and the price of reverence from the day's counters and the
 * table rows. CheckStatus joins these: an open army or a free reverence suffices.
 */
#include "Processors/Game/Lobby/Trials/SevenKing/TSevenKingData.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"

Ptr<TSevenHeroArmy> TSevenKingData::NextArmy() const {
    Ptr<TSevenHeroArmy> next;
    // The rows need not be sorted: with progress 3 and SortNumbers 5, 4, 3, the 4 wins.
    for (TSevenHeroArmy* army : AllRows<TSevenHeroArmy>())
        if (army->SortNumber > qint64(CurProgressFlag) && (!next || army->SortNumber < next->SortNumber)) next = army;
    return next;
}

bool TSevenKingData::IsOpen(const TSevenHeroArmy& army) const {
    return NextArmy().Get() == &army && qint64(SLogicsCore->Character()->GetMainLevel()) >= army.OpenLevel;
}

bool TSevenKingData::CheckStatus() const {
    if (const auto next = NextArmy(); next && IsOpen(*next)) return true;
    return std::ranges::any_of(AllRows<TSevenHeroDailyAward>(),
                               [this](const auto* king) { return RespectCost(*king, 1) == 0; });
}

quint32 TSevenKingData::RespectCost(const TSevenHeroDailyAward& king, quint32 count) const {
    const quint32 done = RespectInfo.value(quint32(king.Identifier()));
    quint32 cost = 0;
    // With FreeCount 2, one done and three more wanted, i runs 1, 2, 3: the first is free, the
    // others cost entries 0 and 1 of CostVect. Past its end the last price repeats.
    for (quint32 i = done; i < done + count; ++i)
        if (i >= king.FreeCount) cost += AtOrLast(king.CostVect, i - king.FreeCount).toUInt();
    return cost;
}
