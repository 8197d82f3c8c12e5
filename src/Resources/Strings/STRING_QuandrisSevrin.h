/*
 * Words a privilege that runs for some days: its offer, renewal, daily reward and benefits.
 * Sevrin_ counts its argument from %0, the other formats from %1.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_QuandrisSevrin {
using STRING_PHRASES::FORMAT_Exp, STRING_PHRASES::FORMAT_Level;
// No percent sign follows the number, so an argument meant as a percentage has to bring its own.
inline constexpr Text Sevrin_ = u"Privilégio: EXP+%0";
inline constexpr Text Open_Successful_Tip = u"O privilégio está ativo!";
inline constexpr Text GetReward_Successful_Tip = u"Recompensa do dia recebida!";
inline constexpr Text STRING_Offer = u"Ative o privilégio da noite: mais experiência e presentes todos os dias.";
inline constexpr Text STRING_RunOut = u"O seu privilégio acabou. Renove-o e continue no mesmo nível.";
inline constexpr Text STRING_Extend = u"Renove quando quiser: os dias novos somam-se aos que restam.";
inline constexpr Text FORMAT_Days = u"%1 dias";
inline constexpr Text FORMAT_Before = u"antes: %1";
inline constexpr Text FORMAT_GiveExp = u"+%1 de exp.";
inline constexpr Text FORMAT_Day = u"%1 por dia";
// Ends in a line break, as does FORMAT_Later, so that filled lines can be strung together into a
// list.
inline constexpr Text FORMAT_Has = u"%1: %2\n";
// The same line with a level as %3, for what a higher level brings.
inline constexpr Text FORMAT_Later = u"%1: %2 (nível %3)\n";
} // namespace STRING_QuandrisSevrin
