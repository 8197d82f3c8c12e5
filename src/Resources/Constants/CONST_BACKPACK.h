#pragma once

#include "Platform/Text.h"

// The module of the bag and the warehouse.
namespace CONST_BACKPACK {
inline constexpr quint32 RESOURCESID_Swf_Backpack = 0x07000005;
inline constexpr Text RESOURCE_ClassName_MC_Backpack = u"MC_Backpack";
} // namespace CONST_BACKPACK

namespace CONST_WAREHOUSE {
inline constexpr quint32 RESOURCESID_Swf = CONST_BACKPACK::RESOURCESID_Swf_Backpack;
inline constexpr Text RESOURCE_ClassName_MC_Warehouse = u"MC_Warehouse";
} // namespace CONST_WAREHOUSE
