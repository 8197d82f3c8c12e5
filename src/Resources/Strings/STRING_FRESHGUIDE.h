/*
 * Portuguese wording that greets a new player and leads them through the first steps.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_FRESHGUIDE {
inline constexpr Text FORMAT_Welcome = u"Que bom ver você na aldeia, %0!\nAqui começa a sua história. Siga a seta "
                                       u"dourada e logo você conhecerá todo mundo.";
// The hint for the button itself follows as %0.
inline constexpr Text FORMAT_FoldedAway = u"Clique em Atividades. %0"; // the button lies behind that one
inline constexpr Text STRING_ChooseFamily = u"Escolha o clã que vai acompanhar você.";
} // namespace STRING_FRESHGUIDE
