#pragma once

#include <QString>

class THero;
struct TBaseHero;

// What a hero is and can do, marked up.
namespace HeroText {
QString Abilities(const TBaseHero& row); // his talent, and the skills that he comes with
QString Description(const THero& hero);  // of one that somebody has, whole: for TOverlayers::ShowHelp
} // namespace HeroText
