#pragma once

#include "Resources/Constants/CONST_COMMON.h"

// The menu of the right mouse button.
namespace STRING_RIGHTMENU {
inline constexpr Text STRING_Version = CONST_COMMON::ReleaseVersion;
inline constexpr Text STRING_Service = u"Falar com o suporte";
inline constexpr Text STRING_Lable = u"KESTOR(%0)"; // the address of the official site
inline constexpr Text STRING_CopyRight = u"Todos os direitos reservados.";
inline constexpr Text STRING_NavigateURL = u"https://portal.example/";
inline constexpr Text STRING_ServiceNumber = u"https://contato.example/";
inline constexpr Text STRING_CopyDebugInfo = u"※Copiar※";
} // namespace STRING_RIGHTMENU
