#pragma once

#include "Platform/Text.h"

// Of all ladders and wars between players.
namespace STRING_LADDERS {
inline constexpr Text FORMAT_Points = u"%1: %2";
inline constexpr Text FORMAT_OwnRank = u"%1º lugar";
inline constexpr Text STRING_NoRank = u"ainda fora da lista";
} // namespace STRING_LADDERS
