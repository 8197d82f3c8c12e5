#pragma once

#include "Platform/Text.h"

namespace STRING_MAIL {
inline constexpr Text FORMAT_From = u"De: %1";
inline constexpr Text FORMAT_To = u"Para: %1";
inline constexpr Text FORMAT_Answer = u"Re: %1";
inline constexpr Text STRING_NoName = u"Para quem é a carta?";
inline constexpr Text STRING_LosesAttachments = u"\nOs anexos que você não recebeu se perdem.";
} // namespace STRING_MAIL
