#pragma once

#include "Resources/FixedList.h"

// What the kinds of items are called, each list by CATEGORYSECOND_* from its first on.
namespace STRING_INVENTORY {
inline constexpr FixedList STRINGS_EquipmensCaption{u"Arma",      u"Bandana", u"Colete", u"Capa",
                                                    u"Sandálias", u"Faixa",   u"Anel"};
inline constexpr FixedList STRINGS_TreasuresAttributeCaption{u"Força", u"Chakra", u"Agilidade", u"Vigor"};
inline constexpr FixedList STRINGS_AccessoryType{u"Tiara", u"Jade",    u"Bracelete", u"Luva",
                                                 u"Colar", u"Amuleto", u"Pulseira",  u"Anel"};
inline constexpr FixedList STRINGS_MedalType{u"Vanguarda", u"Centro", u"Retaguarda"};
} // namespace STRING_INVENTORY
