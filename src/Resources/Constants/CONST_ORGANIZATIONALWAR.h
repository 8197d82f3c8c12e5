#pragma once

#include <QtGlobal>

// The guild war.
namespace CONST_ORGANIZATIONALWAR {
// Commands to its server.
inline constexpr quint32 CommandID_RequestInfor = 1;
inline constexpr quint32 CommandID_SignUp = 2;
inline constexpr quint32 CommandID_SignUpInfor = 3; // has the guild signed up?
} // namespace CONST_ORGANIZATIONALWAR
