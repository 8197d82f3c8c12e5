#pragma once

#include "devserver/TableCells.h"

// The fighting power with which a player gets past the guards of a floor. Its text names it.
double PowerAtFloor(const TCells& floor); // a row of content/tables/EnchantBattle.txt
