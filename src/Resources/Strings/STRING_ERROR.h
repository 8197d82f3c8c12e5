/*
 * Fixed messages for misuse and failed loading, some in English and some in Portuguese. None has a
 * placeholder, so a detail such as the id or the file has to be reported beside the text.
 */
#pragma once

#include "Platform/Text.h"

// Errors that the framework raises.
namespace STRING_ERROR {
inline constexpr Text TEXT_ERROR_STATIC = u"An static class may not be instantiated.";
inline constexpr Text TEXT_ERROR_ABSTRACT =
    u"An abstract class may not be instantiated. must be implemented by subclasses.";
inline constexpr Text TEXT_ERROR_LOG = u"Can't log. Please define a publisher or disable the Logger.";
// The text speaks of packet lengths alone, which is narrower than the constant's name.
inline constexpr Text TEXT_ERROR_RANGE = u"Invalid Packet Length.";
inline constexpr Text TEXT_ERROR_ARGUMENT = u"Cannot put a value with undefined or null key!";
inline constexpr Text TEXT_ERROR_LOADFAILED = u"Falha ao carregar, verifique se o arquivo existe!";
inline constexpr Text TEXT_ERROR_CHECKDATEBASE = u"Verifique os dados da tabela de configuração!";
inline constexpr Text TEXT_ERROR_VERIFICATIONFAILED = u"Falha na validação dos dados!";
inline constexpr Text TEXT_ERROR_NULL = u"Recurso NULL!";
inline constexpr Text TEXT_ERROR_ZERO = u"O ID não pode ser 0!";
inline constexpr Text TEXT_ERROR_UNREGISTEREDMODULE = u"Find an unregistered module!";
} // namespace STRING_ERROR
