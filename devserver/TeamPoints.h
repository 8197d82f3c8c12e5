#pragma once

#include "devserver/Player.h"

void GiveTeamPoints(Player& player, quint32 points); // for the shop of the top teams
