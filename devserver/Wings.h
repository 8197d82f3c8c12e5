#pragma once

#include "devserver/Player.h"

struct TWornWings {
    quint32 Wing = 0; // of content/tables/WingUpgrade.txt; 0: he has none yet
    quint32 Look = 0; // of content/tables/WingAdvanced.txt; 0: their own
};
TWornWings WingsOf(Player& player);
