/*
 * Gives each login error a text under its own name, then gathers them in a list from which an
 * error number picks its message.
 */
#pragma once

#include "Resources/FixedList.h"

namespace STRING_LOGIN {
inline constexpr Text STRING_Error = u"Erro de login";
// Fills index 0, which puts the failures at 1 to 4: error 2 gives "Tempo de conexão esgotado.".
inline constexpr Text STRING_ERROR_OK = u"Normal.";
inline constexpr Text STRING_ERROR_Network = u"Falha ao conectar.";
inline constexpr Text STRING_ERROR_Timeout = u"Tempo de conexão esgotado.";
inline constexpr Text STRING_ERROR_Status = u"Falha no login do servidor de status.";
inline constexpr Text STRING_ERROR_Gate = u"Falha no login do servidor de entrada.";
// By login error.
inline constexpr FixedList STRINGS_Error{STRING_ERROR_OK, STRING_ERROR_Network, STRING_ERROR_Timeout,
                                         STRING_ERROR_Status, STRING_ERROR_Gate};
} // namespace STRING_LOGIN
