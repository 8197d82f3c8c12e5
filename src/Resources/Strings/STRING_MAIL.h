#pragma once

#include "Platform/Text.h"

namespace STRING_MAIL {
inline constexpr Text FORMAT_From = u"De: %1";
inline constexpr Text FORMAT_To = u"Para: %1";
inline constexpr Text FORMAT_More = u"e mais %1";
inline constexpr Text STRING_Answer = u"Re: ";
inline constexpr Text STRING_NoName = u"Para quem é a carta?";
inline constexpr Text STRING_LosesAttachments = u"\nOs anexos que você não recebeu se perdem.";

// The answer to an answer is called as that one.
inline QString SubjectOfAnswer(const QString& subject) {
    return subject.startsWith(STRING_Answer) ? subject : STRING_Answer + subject;
}
} // namespace STRING_MAIL
