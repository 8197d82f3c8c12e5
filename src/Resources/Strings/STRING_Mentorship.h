#pragma once

#include "Platform/Text.h"

// Masters and their disciples, and marked-up announcements.
namespace STRING_Mentorship {
// %0: colour, %1: event, %2 and %3: what the link leads to, %4: text.
inline constexpr Text FORMAT_MentorshipPost = u"<font color='#%0'><a href='event:%1,%2,%3'><u>%4</u></a></font>";
inline constexpr Text FORMAT_CommonText = u"<font color='#%0'>%1</font>"; // colour and text
} // namespace STRING_Mentorship
