#pragma once

#include "Logics/Characters/FriendPackets.h"
#include "devserver/Player.h"

// The people whom a player can befriend in the local world.
inline constexpr quint32 FRIEND_First = 101, FRIEND_Count = 6;
TFriendEntry FriendEntry(quint32 number, quint32 type = CONST_FRIEND::TYPE_White); // unnamed: he is none of them
QString FriendName(quint32 number); // empty: it is none of them
inline QString FriendName(const TFriendKey& player) { return FriendName(player.Identifier1); }
// One is away; the others chat, or walk about in the town.
constexpr bool IsFriendOnline(quint32 number) { return number != FRIEND_First + 3; }
QList<quint32> FriendsOf(Player& player); // by their numbers
