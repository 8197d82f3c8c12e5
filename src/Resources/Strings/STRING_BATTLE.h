/*
 * Turns fight status codes into the words shown over a battle, and holds the battle's other texts.
 * TEXT_FIGHT_STATUS has 79 entries, 0 to 78, and a code is its index, so a new word inserted in
 * the middle would shift the later ones. Entries 40 and 45 read alike, as do 41 and 46, so a word
 * can't be turned back into its code.
 */
#pragma once

#include "Resources/FixedList.h"

namespace STRING_BATTLE {
// What happened to a fighter, by CONST_BATTLE::TEXT_FIGHT_STATUS_*.
inline constexpr FixedList TEXT_FIGHT_STATUS{
    u"", u"Esquiva", u"Bloqueio", u"Veneno", u"Execução", u"Perde HP", u"Absorve HP", u"Contra-ataque", u"Crítico",
    u"Ataque duplo", u"Resgate", u"Imune", u"Novo turno", u"Perde o turno",
    // 14
    u"Sem Fúria", u"Silêncio", u"Sem cura", u"Desarmado", u"Pedra", u"Etéreo", u"Super esquiva", u"Confusão",
    u"Imune: Fúria", u"Imune: Silêncio", u"Imune: cura", u"Imune: Pedra", u"Imune: Etéreo", u"Imune: desarme",
    u"Imune: Confusão", u"Imune: esquiva",
    // 30
    u"Última técnica", u"Queimadura", u"Sangramento", u"Corrosão", u"Maldição", u"Ponto vital", u"Imune: ponto vital",
    u"Intimidado", u"Imune: intimidação", u"Fere a si mesmo", u"Aleijado", u"Imune: aleijar", u"Separação", u"Morte",
    u"Imune: morte", u"Aleijado", u"Imune: aleijar", u"Expulso", u"Imune: expulsão", u"Colapso",
    // 50
    u"Exaustão", u"Paralisia", u"Imune: Paralisia", u"Cegueira", u"Imune: Cegueira", u"Imune: Lua", u"Imune: Selo",
    u"Imune: Prisão", u"Imune: Colapso", u"Extinção", u"Imune: Gelo", u"Esquiva veloz", u"Imune: esquiva veloz",
    u"Crítico extra", u"Escudo de vento", u"Penetração", u"Bloqueio forte", u"Reviveu", u"Imune: vento",
    u"Imune: Fraqueza",
    // 70
    u"Imune: Charme", u"Imune: Laço", u"Imune: vento contra", u"Imune: vento a favor", u"Vento venenoso",
    u"Imune: vento venenoso", u"Imune: Veneno", u"Imune: fogo", u"Imune: Resistência"};

inline constexpr Text RESOURCE_TIPSINFO_TurnHead = u"Turnos: ";
// The marks here are names instead of numbers, so each has to be replaced by its name, as in
// STRING_TransPetTip.
inline constexpr Text STRING_PetTip = u"%name%\nNível %biglevel%, estrela %level%";
inline constexpr Text STRING_TransPetTip = u"%name% (renascido)\nNível %biglevel%, estrela %level%";
inline constexpr Text STRING_PassDoor = u"Avante";
inline constexpr Text STRINGS_MonsterCount = u"Grupos: ";
// Warns that progress in the stage is lost; STRINGS_ReturnFromCamp promises the opposite for
// today, so the two must not be swapped.
inline constexpr Text STRINGS_ReturnCityTipInfo = u"Voltar para a cidade? O que já venceu nesta fase se perde.";
inline constexpr Text STRINGS_ReturnFromCamp = u"Voltar para a cidade? Hoje você ainda pode continuar daqui.";
inline constexpr Text STRINGS_NotCome = u"O servidor não respondeu: a batalha não pôde ser mostrada.";
inline constexpr Text STRINGS_BattleLost = u"Sua equipe foi derrotada.";
// %0 is the number of cards owned, %1 the VIP level from which none is needed.
inline constexpr Text STRINGS_UseSkipCardReq =
    u"Usar um cartão para pular esta batalha? Você tem %0. A partir do VIP %1 não é preciso.";
inline constexpr Text STRINGS_CanNotSkip = u"Ainda não dá para pular esta batalha. ";
inline constexpr Text STRINGS_Speed = u"Velocidade do jogo";
inline constexpr Text STRINGS_BattleBtnTip_Replay = u"Rever a batalha";
} // namespace STRING_BATTLE
