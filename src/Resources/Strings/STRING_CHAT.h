/*
 * Gives the chat its refusals, block list notices, whisper labels and size limits. The two whisper
 * pieces differ in where the name goes, so they aren't interchangeable.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_CHAT {
inline constexpr Text STRING_Error_02 = u"Você está falando rápido demais. Espere um pouco.";
inline constexpr Text STRING_Error_03 = u"Escolha com quem você quer falar.";
inline constexpr Text STRING_Error_05 = u"Este jogador não está online.";
inline constexpr Text STRING_Error_06 = u"Você não pode falar no chat.";
// %0 is the required level, %1 the channel's name.
inline constexpr Text FORMAT_ChannelWorldLimit = u"É preciso estar no Nv.%0 para falar no canal %1.";
inline constexpr Text STRING_AddWhitelistPrompt = u"Este jogador já está nas suas listas.";
inline constexpr Text STRING_AddBlacklistPrompt01 = u"Este jogador já está nas suas listas. Tire-o de lá primeiro.";
// %0 stands twice and both places need the same name.
inline constexpr Text STRING_AddBlacklistPrompt02 = u"Bloquear %0? Você não verá mais o que %0 escreve.";
inline constexpr Text FORMAT_Blocked = u"Você bloqueou %0. Para conversar, desbloqueie em Amigos.";
inline constexpr Text STRING_Tip = u"Dicas:";

inline constexpr Text STRING_WhisperTitle = u"Sussurro";
inline constexpr Text STRING_WhisperLabel = u"Jogador";
// The leading space parts it from the sender's name before it; FORMAT_WhisperSent ends in a space
// because the name follows.
inline constexpr Text FORMAT_WhisperReceived = u" sussurra: ";
inline constexpr Text FORMAT_WhisperSent = u"Para ";

inline constexpr int SIZE_MAX_ChatViewChars = 60;
inline constexpr int SIZE_MAX_SenderChars = 32; // of a name, with the server that may stand before it
} // namespace STRING_CHAT
