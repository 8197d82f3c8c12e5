#pragma once

#include "devserver/Player.h"

void AddPlaces(Player& player, quint32 places); // to his bag; he is told
