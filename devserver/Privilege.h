#pragma once

#include "devserver/Player.h"

quint32 PrivilegeLevel(Player& player); // 0: he has none, or it has run out
