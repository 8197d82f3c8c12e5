#pragma once

#include "devserver/Player.h"

void Recharge(Player& player, quint32 gold); // he has bought it: it is his, and raises his VIP level
quint32 VipLevelOf(quint32 recharged);       // by content/tables/VipConfig.txt
