/*
 * Portuguese texts for equipping, upgrading, transforming, rebirth and breaking down of talismans.
 * Words shared with the smithy are taken from STRING_SMITHY by name instead of being repeated, so
 * both keep the same wording.
 */
#pragma once

#include "Resources/Strings/STRING_SMITHY.h"

namespace STRING_TALISMAN {
using STRING_SMITHY::STRING_Level, STRING_SMITHY::STRING_Upgrade, STRING_SMITHY::STRING_Max,
    STRING_SMITHY::STRING_Becomes;
inline constexpr Text STRING_NoTalismans = u"Nenhum talismã ainda. A Loja os vende.";
inline constexpr Text STRING_RESOLVEOK = u"Talismã decomposto.";
inline constexpr Text STRING_COMBINOK = u"A síntese deu certo: é seu!";
// Told apart by position: Equipar is 0, Decompor is 4.
inline constexpr FixedList STRINGS_Tabs{u"Equipar", u"Melhorar", u"Mudar", u"Renascer", u"Decompor"};
inline constexpr Text STRING_Transition = u"Transformar";
inline constexpr Text STRING_TransitionHint = u"Escolha no que ele se transforma. Os níveis ficam.";
inline constexpr Text STRING_TakeOff = u"Antes, retire-o do herói em Equipar.";
inline constexpr Text STRING_LevelUp = u"Renascer";
inline constexpr Text FORMAT_LevelUp = u"Renasce depois do nível %1.";
inline constexpr Text STRING_Resolve = u"Decompor";
inline constexpr Text FORMAT_Resolve = u"Devolve %1 de pó de talismã.";
// The talisman's name comes first and the dust second, with a line break between the question and
// its consequence.
inline constexpr Text FORMAT_AskResolve = u"Decompor %1?\nDele só volta %2 de pó.";
inline constexpr Text STRING_NoResolve = u"Um artefato não se decompõe.";
inline constexpr Text STRING_Combine = u"Combinar";
inline constexpr Text STRING_CombineHint = u"Combinar do pó";
inline constexpr Text STRING_Power = u"Força do talismã";
} // namespace STRING_TALISMAN
