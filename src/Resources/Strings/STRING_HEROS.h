#pragma once

#include "Platform/Text.h"

namespace STRING_HEROS {
inline constexpr Text STRING_Exchange = u"Itens trocados!";
// An attribute's name, and how much.
inline constexpr Text FORMAT_ADDITIONBASEATTRIBUTE = u"%0 +%1";
inline constexpr Text FORMAT_REDUCINGBASEATTRIBUTE = u"%0 -%1";
inline constexpr Text FORMAT_Dismiss = u"Mandar %1 para a pousada? O herói pode voltar quando você quiser.";
inline constexpr Text FORMAT_Heros = u"Heróis: %1/%2";
inline constexpr Text STRING_NoTitle = u"Sem título";
} // namespace STRING_HEROS
