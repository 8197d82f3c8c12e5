#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Logics/Characters/THero.h"

// Heroes in a row. The first of the player's own is its character.
class THeros : public TReferencedList<THero> {
public:
    Ptr<THero> GetHeroByIndex(qint32 index) const { return At(index); }
    Ptr<THero> GetHeroByIdentifier(quint32 identifier) const { return ByIdentifier(identifier); }
    Ptr<THero> GetHeroByInitilzationIdentifier(quint32 identifier) const { // the one under which it joined
        return First([&](const THero& hero) { return hero.OrigionId == identifier; });
    }

    void Sort(); // the main hero, the formation, then by quality and level
    void SortByHeroSpeed();
    void SortByRecommand();
};
