/*
 * Orders the heroes by comparing tuples from left to right, so a later value matters only when all
 * the earlier ones are equal. Where the identifier comes last, it settles ties.
 */
#include "Logics/Characters/THeros.h"

#include <tuple>

// Each puts higher values first.
void THeros::Sort() {
    const auto key = [](const THero& hero) {
        return std::tuple(hero.IsMain, hero.Mounted, hero.Quality, hero.Level, hero.Identifier());
    };
    TReferencedList::Sort([&](const THero& a, const THero& b) { return key(a) > key(b); });
}

void THeros::SortByHeroSpeed() {
    const auto key = [](const THero& hero) {
        // Converted first, so that speeds compare as numbers.
        return std::pair(Numbers::ToUInt(hero.BaseAttributeSpeed()), hero.Identifier());
    };
    TReferencedList::Sort([&](const THero& a, const THero& b) { return key(a) > key(b); });
}

void THeros::SortByRecommand() {
    // Heroes equal in all three have no order fixed by this key.
    const auto key = [](const THero& hero) { return std::tuple(hero.IsMain, hero.IsRecommand, hero.Mounted); };
    TReferencedList::Sort([&](const THero& a, const THero& b) { return key(a) > key(b); });
}
