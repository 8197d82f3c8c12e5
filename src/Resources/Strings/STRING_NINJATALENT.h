/*
 * Labels the two ways of changing a talent and words the question and the notice that go with it.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_NINJATALENT {
// With the price in brushes.
inline constexpr Text FORMAT_Refresh = u"Trocar (%1)", FORMAT_RefreshWell = u"Trocar bem (%1)";
// %1 is the new talent, %2 the brushes it costs.
inline constexpr Text FORMAT_AskForce = u"Trocar o talento deste espaço por %1? Isso gasta %2 Pincéis do Destino.";
inline constexpr Text FORMAT_Used = u"%1: agora em uso!";
} // namespace STRING_NINJATALENT
