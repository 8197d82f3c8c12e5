#pragma once

#include <QtGlobal>

// The guild war.
namespace CONST_ORGANIZATIONALWAR {
// Commands to its server.
inline constexpr quint32 CommandID_RequestInfor = 1;
inline constexpr quint32 CommandID_SignUp = 2;
inline constexpr quint32 CommandID_SignUpInfor = 3; // has the guild signed up?
inline constexpr quint32 CommandID_Queue = 4;       // 1: he wants to fight, 0: he doesn't any more

inline constexpr quint32 MAPID_War = 25100005;
} // namespace CONST_ORGANIZATIONALWAR
