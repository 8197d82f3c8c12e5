#pragma once

#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Logics/Inventories/TInventories.h"

// The souls of the kings, by KINGSOULINDEX_* or by their types 8 to 15.
namespace KingSouls {
inline constexpr quint32 RESOURCESID_SEVENKING = 0x0700001E;
inline constexpr quint32 TYPE_First = 8;

struct TAmount {
    quint32 Type = 0, Amount = 0;
    TInventories Items() const; // what shows it
};
TAmount RewardOf(const TSevenHeroArmy& army); // for a victory of the whole team

QString NameOf(quint32 index);
} // namespace KingSouls
