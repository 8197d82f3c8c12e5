#pragma once

#include <QtGlobal>

// Masters and their disciples.
namespace CONST_MENTORSHIP {
inline constexpr quint32 IDENTITY_Freedom = 0;
inline constexpr quint32 IDENTITY_Master = 1;
inline constexpr quint32 IDENTITY_Disciple = 2;

// What the player does.
inline constexpr quint32 COMMAND_Arrest = 1;
inline constexpr quint32 COMMAND_Interaction = 2;
inline constexpr quint32 COMMAND_Rescue = 3;
inline constexpr quint32 COMMAND_Draw = 4;    // what a disciple has brought together so far
inline constexpr quint32 COMMAND_Squeeze = 5; // more than that, for gold
inline constexpr quint32 COMMAND_DrawAll = 6; // all that he would bring, for gold
inline constexpr quint32 COMMAND_Release = 7;
inline constexpr quint32 COMMAND_Redeem = 8;
inline constexpr quint32 COMMAND_Resist = 9;
inline constexpr quint32 COMMAND_SOS = 10;
} // namespace CONST_MENTORSHIP
