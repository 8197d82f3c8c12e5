#pragma once

#include "devserver/Player.h"

quint32 PrivilegeLevel(Player& player); // 0: he has none, or it has run out
// The most that it grants of a type, QuandrisSevrinData::TYPE_*, and taking one free use of today's.
quint32 PrivilegeGrants(Player& player, quint32 type);
bool UsePrivilege(Player& player, quint32 type);
quint32 PrivilegeUsed(Player& player, quint32 type); // today
