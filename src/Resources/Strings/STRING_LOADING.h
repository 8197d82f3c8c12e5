/*
 * Gives the texts shown while the game loads: progress, speed, notices of failure and a list of
 * tips. The speed texts start with two spaces so that one can stand right after a progress text.
 */
#pragma once

#include "Resources/FixedList.h"

namespace STRING_LOADING {
inline constexpr Text STRING_ResourcesLoad = u"Carregando recursos do jogo (%0/%1)";
// Has the same wording as STRING_ResourcesLoad under its own name, so a change to one must be
// repeated in the other if they are to stay alike.
inline constexpr Text STRING_ModuleLoad = u"Carregando recursos do jogo (%0/%1)";
inline constexpr Text STRING_Retrying = u"O servidor não responde. Tentando de novo…";
inline constexpr Text STRING_NotLoaded = u"Esta janela não abriu. Tente de novo daqui a pouco.";
inline constexpr Text STRING_Opening = u"Abrindo o jogo…", FORMAT_Unreachable = u"falta %1";
inline constexpr Text STRING_ResourcesLoadKbps = u"  %0KB/s";
inline constexpr Text STRING_ResourcesLoadMbps = u"  %0MB/s";

// The length is deduced from the entries, so a tip can be added or dropped without a count to
// adjust.
inline constexpr FixedList STRING_LoadingTips{
    u"Quanto maior o nível VIP, melhores os benefícios!",
    u"A besta invocada dá bônus de atributos na Arena e nos eventos!",
    u"Ninjutsu e Taijutsu causam dano físico; Genjutsu causa dano de estratégia.",
    u"Lutar na Arena todo dia e resgatar os baús da Arena dá Prestígio!",
    u"Bons equipamentos e Armas S são essenciais para um bom lutador!",
    u"Comprar o jade certo aumenta seu poder de combate!",
    u"A formação é a chave da vitória!",
    u"Trocar de habilidade contra inimigos fortes pode surpreender!",
    u"Quanto maior a patente ninja, mais companheiros você leva para a batalha!",
    u"Os Reinos dão Armas S!"};
} // namespace STRING_LOADING
