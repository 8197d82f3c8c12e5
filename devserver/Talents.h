#pragma once

#include "devserver/Player.h"

// What the gifts for talents go by.
quint32 TalentLevel(Player& player);
quint32 TalentsDrawn(Player& player);
