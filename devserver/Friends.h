#pragma once

#include "Logics/Characters/FriendPackets.h"
#include "devserver/Strangers.h"

// Whom a player can befriend: anybody. Those who are well known are recommended.
inline constexpr quint32 FRIEND_First = 101, FRIEND_Count = 6;
TFriendEntry FriendEntry(const Player& player, quint32 number, quint32 type = CONST_FRIEND::TYPE_White);
QString FriendName(quint32 number); // empty: there is nobody
inline QString FriendName(const TFriendKey& player) { return FriendName(player.Identifier1); }
void CheckName(const QString& name);      // that a player wants to have; throws Refusal
bool IsFriendOnline(quint32 number);      // of the invented ones one is away
QList<quint32> FriendsOf(Player& player); // by their numbers
bool HasBlocked(Player& player, quint32 other);
