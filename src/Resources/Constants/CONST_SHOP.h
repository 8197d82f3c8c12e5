#pragma once

#include "Platform/Text.h"

// The shop that takes materials for its goods.
namespace CONST_SHOP {
inline constexpr quint32 RESOURCES_Swf_ID = 0x07007C50;
inline constexpr Text RESOURCESID_ClassName_Shop = u"MC_Shop";
inline constexpr Text RESOURCE_ClassName_EquipSlot = u"MC_ShopEquipSlot";

inline constexpr qint32 CAPACITY_MC_Tabs = 4;
inline constexpr qint32 CAPACITY_MaterialSlot = 6;
// Types of offers that show a hero or a pet.
inline constexpr qint32 TYPE_IS_HERO = 3;
inline constexpr qint32 TYPE_IS_PET = 4;
} // namespace CONST_SHOP
