#pragma once

#include "devserver/Player.h"

// Whoever hasn't made his character himself begins in the midst of the game, and has something of everything.
inline bool IsVeteran(const Player& player) { return !player.Beginner; }
