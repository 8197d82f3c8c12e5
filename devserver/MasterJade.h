#pragma once

#include "devserver/Player.h"

// How much less often the main hero is dazed or confused, in percent.
double JadeResistance(Player& player);
