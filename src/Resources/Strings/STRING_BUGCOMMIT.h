/*
 * Holds the wording of a problem report, from its addressee and subject to the thanks after
 * sending.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_BUGCOMMIT {
inline constexpr Text STRING_Masters = u"Mestres do jogo";
inline constexpr Text STRING_Subject = u"Relato de problema";
inline constexpr Text STRING_Empty = u"Conte o que aconteceu.";
inline constexpr Text STRING_BugCommitSuccess = u"Obrigado pelo relato!\nA resposta chega por carta.";
} // namespace STRING_BUGCOMMIT
