/*
 * Portuguese wording for sending the team to an activity without the player.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_DAILYACTIVITY {
inline constexpr Text STRING_VipOpen = u"A partir do VIP %0 o seu time participa sem você.";
inline constexpr Text STRING_Join = u"Mandar o time";
inline constexpr Text STRING_Joined = u"O time vai";
} // namespace STRING_DAILYACTIVITY
