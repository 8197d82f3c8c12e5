#pragma once

#include "Platform/Text.h"

namespace STRING_OSTRELMM {
inline constexpr Text MM_Pendra = u"clube-dos-ninjas"; // where members are looked after
inline constexpr Text MM_TIP = u"Contato copiado! Cole no seu mensageiro.";
inline constexpr Text MM_Dec = u"Presente de membro recebido!";
} // namespace STRING_OSTRELMM
