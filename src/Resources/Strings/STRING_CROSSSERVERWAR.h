#pragma once

#include "Platform/Text.h"

namespace STRING_CROSSSERVERWAR {
// A pet's big and small level, by its reincarnations.
inline constexpr Text FORMAT_PetLevel = u"Nv. %0, %1 estrelas";
inline constexpr Text FORMAT_ReincarnationPetLevel = u"Renascido, Nv. %0, %1 estrelas";
inline constexpr Text FORMAT_ReincarnationPetLevel2 = u"Renascido 2x, Nv. %0, %1 estrelas";

QString GetPetLevel(quint32 pet); // the level of a BasePet row in words; 0 is no pet
} // namespace STRING_CROSSSERVERWAR
