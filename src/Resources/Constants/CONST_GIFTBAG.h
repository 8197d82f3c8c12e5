/*
 * Ties one module id to the strings by which its windows are found: the ClassName strings name
 * whole windows, the Link strings their parts, so each has to match the module's own spelling to
 * the letter.
 */
#pragma once

#include "Platform/Text.h"

// The module of the gift, gift-code and community windows.
namespace CONST_GIFTBAG {
inline constexpr quint32 RESOURCESID_SWF_GIFTBAG = 0x0700003B;
inline constexpr Text RESOURCE_ClassName_MC_CDK = u"MC_CDK";
inline constexpr Text RESOURCE_ClassName_Discord = u"MC_Discord";
inline constexpr Text RESOURCE_Link_TF_CDK = u"TF_CDK";
inline constexpr Text RESOURCE_Link_TF_Discord = u"TF_Discord";
inline constexpr Text RESOURCE_Link_MC_IsMatch = u"MC_IsMatch";
inline constexpr Text RESOURCE_Link_BTN_Reward = u"BTN_Reward";
inline constexpr Text RESOURCE_Link_BTN_Close = u"BTN_Close";
inline constexpr Text RESOURCE_Link_BTN_Discord = u"BTN_Discord";
} // namespace CONST_GIFTBAG
