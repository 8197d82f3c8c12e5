#pragma once

#include <QtGlobal>

// The activities of a guild.
namespace CONST_ORGANIZATION {
inline constexpr quint32 RESOURCESID_Swf_OrganizationMain = 0x07000034;

// Their numbers at the server. A building goes by the activity that it serves.
inline constexpr quint32 TYPE_ORGACTIVITY_CAMP = 1;          // the camp itself, whose level is that of the guild
inline constexpr quint32 TYPE_ORGACTIVITY_BRINDELGUARD = 2;  // the defence of the city
inline constexpr quint32 TYPE_ORGACTIVITY_PETBATTLE = 3;     // the beasts of all three clans
inline constexpr quint32 TYPE_ORGACTIVITY_BRINDELBATTLE = 4; // the guild war
// The beast of one clan: `TYPE_ORGACTIVITY_PELMOR + Country - 1`.
inline constexpr quint32 TYPE_ORGACTIVITY_PELMOR = TYPE_ORGACTIVITY_PETBATTLE + 2;
inline constexpr quint32 TYPE_ORGACTIVITY_TESSAL = TYPE_ORGACTIVITY_PETBATTLE + 3;
inline constexpr quint32 TYPE_ORGACTIVITY_OLVAR = TYPE_ORGACTIVITY_PETBATTLE + 4;
inline constexpr quint32 TYPE_ORGACTIVITY_TRAITORATTACK = 8;
inline constexpr quint32 TYPE_ORGACTIVITY_AnimalSeal = 9;

// How an activity stands. STRING_COMMON::STRING_ButtonStateVect has the caption of each.
inline constexpr quint32 STATUS_ORGACTIVITY_NotOpen = 0;
inline constexpr quint32 STATUS_ORGACTIVITY_SignUp = 1;
inline constexpr quint32 STATUS_ORGACTIVITY_Battle = 2; // can be entered
inline constexpr quint32 STATUS_ORGACTIVITY_End = 3;
inline constexpr quint32 STATUS_ORGACTIVITY_Added = 4;   // the player's guild has signed up
inline constexpr quint32 STATUS_ORGACTIVITY_EndJoin = 5; // too late to sign up
} // namespace CONST_ORGANIZATION
