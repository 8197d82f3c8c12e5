#pragma once

#include "Foundation/Common/THint.h"

class THero;
class TSkill;
struct TBaseHero;

// What a hero is and can do, marked up.
namespace HeroText {
QString Abilities(const TBaseHero& row); // his talent, and the skills that he comes with
QString Ability(const TSkill& skill);
THint Tip(const THero& hero); // of one that somebody has: `UIHelpTipsHintOnOver(HeroText::Tip(hero));`
} // namespace HeroText
