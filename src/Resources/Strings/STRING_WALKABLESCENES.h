#pragma once

#include "Resources/FixedList.h"

// The events on a map that their players share.
namespace STRING_WALKABLESCENES {
inline constexpr Text STRING_Dead = u"Você caiu!";
inline constexpr Text STRING_Resting = u"Recuperando as forças";
inline constexpr Text STRING_BackTown = u"Voltar para a cidade? O evento continua sem você.";
inline constexpr Text STRING_Return = u"De volta à cidade em";
} // namespace STRING_WALKABLESCENES
