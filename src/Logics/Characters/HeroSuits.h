#pragma once

class THero;
class TInventory;

// How many pieces of which suits a hero wears; each piece knows it for its tooltip.
namespace HeroSuits {
void Count(THero& hero);       // whenever what he wears has changed
void Leave(TInventory* piece); // one that nobody wears any more
} // namespace HeroSuits
