#pragma once

class THero;

// What the tables say about heroes.
namespace HeroTables {
// Fills the hero by its number, and its quality also by its AwakeLevel. One that is unknown is reported and left as it
// is.
void Fill(THero& hero);
} // namespace HeroTables
