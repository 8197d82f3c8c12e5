#pragma once

#include "devserver/Player.h"

void GiveTaboo(Player& player, quint32 seal, quint32 count); // into his bag of forbidden seals; he is told
