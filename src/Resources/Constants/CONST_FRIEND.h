#pragma once

#include <QtGlobal>

// Friends, as the server names them.
namespace CONST_FRIEND {
// The lists of players.
inline constexpr quint32 TYPE_White = 1;
inline constexpr quint32 TYPE_Black = 2;
inline constexpr quint32 TYPE_Recommend = 3;

// What is to be done with a player.
inline constexpr quint32 TYPE_Whitelist_Add = 1;
inline constexpr quint32 TYPE_Whitelist_Delete = 2;
inline constexpr quint32 TYPE_Blacklist_Add = 3;
inline constexpr quint32 TYPE_Blacklist_Delete = 4;
} // namespace CONST_FRIEND
