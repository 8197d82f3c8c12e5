#pragma once

#include "devserver/Player.h"

double PetPower(Player& player);            // of its blow in fights
quint32 PetRow(Player& player);             // of content/tables/BasePet.txt
quint32 SoulFormationInUse(Player& player); // of content/tables/SoulArray.txt; 0: none
