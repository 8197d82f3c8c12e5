/*
 * Portuguese wording for the friend list, the block list and the vitality friends send each other.
 * In the names, White stands for friends and Black for blocked players.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_FRIEND {
inline constexpr Text STRING_SearchPlayer = u"Procurar jogador";
inline constexpr Text STRING_InputNickname = u"Nome do jogador";
inline constexpr Text FORMAT_WhiteAddPrompt = u"Adicionar %0 aos amigos?";
inline constexpr Text FORMAT_BlackAddPrompt = u"Bloquear %0?";
inline constexpr Text FORMAT_WhiteDeletePrompt = u"Tirar %0 dos amigos?";
// Removing someone from the block list is worded as unblocking, not as a deletion.
inline constexpr Text FORMAT_BlackDeletePrompt = u"Desbloquear %0?";
inline constexpr Text FORMAT_RefreshPrompt = u"Novas sugestões em %0";
inline constexpr Text STRING_MaxWhite = u"A sua lista de amigos está cheia.";
inline constexpr Text STRING_MaxBlack = u"A sua lista de bloqueados está cheia.";
inline constexpr Text STRING_AddSuccessful = u"Amigo adicionado!";
// Sent so far and the limit, counted from %0; the format for received gifts below counts from %1.
inline constexpr Text STRING_GiveTiLiCount = u"Vitalidade enviada: %0/%1";
inline constexpr Text FORMAT_TakenCount = u"Recebida hoje: %1/%2";
inline constexpr Text FORMAT_GiftWorth = u"Cada presente: %1 de Vitalidade";
inline constexpr Text STRING_Give = u"Enviar Vitalidade";
inline constexpr Text STRING_Delete = u"Tirar da lista";
inline constexpr Text STRING_Online = u"online";
inline constexpr Text STRING_Offline = u"ausente";
} // namespace STRING_FRIEND
