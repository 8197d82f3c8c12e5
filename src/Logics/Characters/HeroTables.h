#pragma once

#include <QtGlobal>

class THero;

// What the tables say about heroes.
namespace HeroTables {
// Fills the hero by its number. One that is unknown is reported and left as it is.
void Fill(THero& hero);
void FillKind(THero& hero);           // without what the player or the server may have decided: name and quality
quint32 QualityOf(const THero& hero); // an awakened one has another; 0: unknown
} // namespace HeroTables
