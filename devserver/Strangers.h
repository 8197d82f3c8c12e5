#pragma once

#include "devserver/Player.h"

// One of the others, by his number: a rival, a friend, or whoever else was seen.
Player Somebody(const Player& player, quint32 number);
