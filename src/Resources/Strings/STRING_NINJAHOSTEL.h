/*
 * Supplies the texts for sending heroes to rest at an inn, calling them back and dismissing them
 * for good. Leaving and returning each have a priced and a free wording. Four notices name what
 * must be taken off a hero first.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_NINJAHOSTEL {
inline constexpr Text STRING_HostelIsFull = u"A hospedaria está cheia.";
inline constexpr Text STRING_TeamIsFull = u"A equipe está cheia.";
// %0 is the hero and %1 the gold, the reverse of STRING_SureReturnTeam.
inline constexpr Text STRING_SureLeaveTeam = u"%0 vai descansar na hospedaria? Chamar de volta custa %1 de ouro.";
inline constexpr Text STRING_FreeLeaveTeam = u"%0 vai descansar na hospedaria? Chamar de volta é grátis.";
inline constexpr Text STRING_SureReturnTeam = u"Pagar %0 de ouro para chamar %1 de volta?";
// The hero is %1, as in STRING_SureReturnTeam, though no %0 stands here.
inline constexpr Text STRING_FreeReturnTeam = u"Chamar %1 de volta? É grátis.";
inline constexpr Text STRING_UseCommonItem = u"Usar um convite para chamar %0 de volta?";
inline constexpr Text STRING_SureDismissal0 = u"Dispensar %0 para sempre?";
// The amount is %1 although it is printed after the item, %2: 3 and Convite end in "Convite x3".
inline constexpr Text STRING_SureDismissal1 = u"Dispensar %0 para sempre? Você recebe %2 x%1.";
inline constexpr Text STRING_DeleteHeroSussect = u"O herói seguiu o seu caminho.";
inline constexpr Text STRING_StripEquipment = u"Tire primeiro os equipamentos.";
inline constexpr Text STRING_StripAdder = u"Tire primeiro os talismãs.";
inline constexpr Text STRING_StripAdderAccessory = u"Tire primeiro os acessórios.";
inline constexpr Text STRING_StripBloodFete = u"Tire primeiro as relíquias de sangue.";
inline constexpr Text STRING_Main = u"Escolha um dos seus companheiros.";
inline constexpr Text STRING_Free = u"Lugar livre";
inline constexpr Text STRING_Locked = u"Ainda fechado";
inline constexpr Text FORMAT_OpensAt = u"Abre no nível %1";
inline constexpr Text FORMAT_Places = u"Lugares: %1/%2";
} // namespace STRING_NINJAHOSTEL
