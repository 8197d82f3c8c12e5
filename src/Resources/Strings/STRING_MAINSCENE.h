#pragma once

#include "Resources/FixedList.h"

namespace STRING_MAINSCENE {
inline constexpr Text FormatString_PetName = u"%1 de %0"; // the owner, the pet
inline constexpr Text FormatString_ActivityInfo = u"%0 começou!\nQuer participar agora?";
inline constexpr Text FormatString_AutoEnterTime = u"Entrada automática em %0 s";
inline constexpr Text FORMAT_Rewards = u"%0\n\nRecompensa: %1"; // what is said of a quest, what it gives
// What a function of somebody in the city is called in his dialog, by CONST_NPC::NPC_FUNCTION_*.
inline constexpr FixedList<Text, 10> NPC_FUNCTIONS{u"",
                                                   u"Ir à taverna",
                                                   u"Forjar equipamento",
                                                   u"Ver as joias",
                                                   u"Sala de aula",
                                                   u"Presentes divinos",
                                                   u"Armas divinas",
                                                   u"Caminho do mestre",
                                                   u"Casamento",
                                                   u"Abrir o armazém"};
inline constexpr Text STRING_OtherQuests = u"Outras missões...";
// The last word on a quest in such a dialog, by CONST_QUEST::STATE_*.
inline constexpr FixedList<Text, 4> QUEST_ANSWERS{u"", u"Pode contar comigo!", u"Vou cuidar disso.",
                                                  u"Missão cumprida!"};
} // namespace STRING_MAINSCENE
