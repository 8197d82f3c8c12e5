/*
 * Portuguese wording for making an emblem, which needs both a picture and a name, and for a failed
 * upload.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_EMBLEM {
inline constexpr Text STRING_NoPicture = u"Escolha ou copie uma figura primeiro.";
inline constexpr Text STRING_NoName = u"Dê um nome ao emblema.";
inline constexpr Text STRING_NotSaved = u"A figura não pôde ser enviada.";
inline constexpr Text STRING_OpenFolder = u"Abrir", STRING_Pick = u"Escolher";
} // namespace STRING_EMBLEM
