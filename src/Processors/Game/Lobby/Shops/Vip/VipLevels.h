#pragma once

#include "Logics/Vip/TVip.h"

// What the player's VIP standing means, by the table of the VIP levels.
namespace VipLevels {
qint32 Top(); // -1: the table isn't there
TVipOpenLevels OpenLevels();
bool Derive(TVip& vip); // all that follows from its level. False: there is no such level
} // namespace VipLevels
