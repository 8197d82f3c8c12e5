#pragma once

#include "devserver/Player.h"

double PetPower(Player& player); // of its blow in fights
