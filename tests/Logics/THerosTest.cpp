/*
 * Checks the three orders a list of heroes can be put in. Add fills the list in a known order, a
 * sort rearranges it in place, and Order reads the identifiers back.
 */
#include "Logics/Characters/THeros.h"

#include "Game.h"

namespace {
using testing::ElementsAre;

struct Roster : Game {
    Ref<THero> Add(quint32 identifier, quint32 quality = 1, quint32 level = 1) {
        const auto hero = Create<THero>(identifier);
        hero->Quality = quality;
        hero->Level = level;
        Heros.Add(hero);
        return hero;
    }
    QList<quint32> Order() const {
        QList<quint32> identifiers;
        for (const THero* hero : Heros) identifiers.append(hero->Identifier());
        return identifiers;
    }
    THeros Heros;
};
using THerosTest = Roster;

TEST_F(THerosTest, TheMainHeroAndTheFormationStandFirst) {
    Add(1, 6, 150);
    Add(2, 6, 1012);
    Add(3, 6, 1012);
    Add(4, 5)->Mounted = true;
    Add(5)->IsMain = true;
    Heros.Sort();
    // The main hero leads and the mounted one follows, despite their lower quality. Level 1012
    // then beats 150, and of the equal heroes 2 and 3 the higher identifier comes first.
    EXPECT_THAT(Order(), ElementsAre(5, 4, 3, 2, 1));
}

TEST_F(THerosTest, BySpeedAndByRecommendation) {
    Add(1)->SetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Speed, 120.7);
    Add(2)->SetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Speed, 120.2);
    Add(3)->SetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Speed, 121);
    Heros.SortByHeroSpeed();
    // Speeds count as whole numbers: 120.7 and 120.2 tie at 120, so 2 precedes 1.
    EXPECT_THAT(Order(), ElementsAre(3, 2, 1));
    Heros.GetHeroByIdentifier(2)->Mounted = true;
    Heros.GetHeroByIdentifier(1)->IsRecommand = true;
    Heros.SortByRecommand();
    // A recommended hero goes before a mounted one, and the faster 3 comes last.
    EXPECT_THAT(Order(), ElementsAre(1, 2, 3));
}
} // namespace
