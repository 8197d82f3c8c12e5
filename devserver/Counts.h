#pragma once

#include "devserver/Player.h"

// What the server counts of a player, by CONST_COUNTER::KEY_*.
quint32 CountOf(const Player& player, quint32 key);
quint32 ArenaPlace(Player& player);
quint32 ArenaPrestige(quint32 place); // that it brings each evening
