/*
 * Portuguese messages that set the ninjas in the field against the rank's limit and describe
 * formations, empty ones included.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_TACTICALDEPLOYMENT {
inline constexpr Text FORMAT_Count = u"Em campo: %1/%2";
inline constexpr Text FORMAT_Full = u"A sua patente permite só %1 ninjas em campo.";
inline constexpr Text FORMAT_Form = u"Formação %1: %2 ninjas";
inline constexpr Text FORMAT_NoForm = u"Formação %1: vazia";
} // namespace STRING_TACTICALDEPLOYMENT
