/*
 * Supplies the questions and labels for an album that grows by spending chapters or gold, and for
 * trading bag items for chapters.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_ILLUSTRATED {
inline constexpr Text FORMAT_Parts = u"%1/%2", STRING_Complete = u"Completa";
inline constexpr Text FORMAT_Chapters = u"Gastar %1 capítulos para o álbum crescer?";
inline constexpr Text FORMAT_Gold = u"Gastar %1 de ouro para o álbum crescer?";
// %1 is the item given up, %2 the chapters gained.
inline constexpr Text FORMAT_Exchange =
    u"Trocar %1 por %2 capítulos? A peça some da mochila, com tudo o que foi melhorado nela.";
inline constexpr Text FORMAT_Owned = u"Na mochila: %1", FORMAT_Gives = u"%1 capítulos cada";
} // namespace STRING_ILLUSTRATED
