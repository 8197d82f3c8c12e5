/*
 * Gives a shop's answers to a purchase, refused for privilege level, VIP level or a used-up limit,
 * or done, and its labels for stock and former price.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_NEWMALL {
inline constexpr Text S3 = u"Seu nível de privilégio ainda é baixo demais.";
inline constexpr Text S4 = u"Seu nível VIP ainda é baixo demais.";
inline constexpr Text S5 = u"Você já comprou tudo o que podia desta oferta.";
inline constexpr Text S6 = u"Compra feita! Confira a mochila.";
inline constexpr Text Limit = u"Estoque: %0";
inline constexpr Text FORMAT_Before = u"antes: %1";
} // namespace STRING_NEWMALL
