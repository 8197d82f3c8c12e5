/*
 * Portuguese wording for managing heroes: their attributes, dismissal, handing on experience,
 * reincarnation and talents. Much of it gives the reason an action is refused, such as equipment,
 * talismans or accessories that must come off first.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_HEROS {
inline constexpr Text STRING_Exchange = u"Itens trocados!";
// An attribute's name, and how much.
inline constexpr Text FORMAT_ADDITIONBASEATTRIBUTE = u"%0 +%1";
// The minus sign is part of the text, so the amount goes in without one: 5 gives "-5", but -5
// would give "--5".
inline constexpr Text FORMAT_REDUCINGBASEATTRIBUTE = u"%0 -%1";
inline constexpr Text HINT_Enemies = u"Jogador contra ambiente: os valores nas campanhas";
inline constexpr Text HINT_Players = u"Jogador contra jogador: os valores na arena e nas guerras";
inline constexpr Text FORMAT_Dismiss = u"Mandar %1 para a hospedaria? O herói pode voltar quando você quiser.";
inline constexpr Text FORMAT_Heros = u"Heróis: %1/%2";
inline constexpr Text STRING_NoTitle = u"Sem título";
inline constexpr Text STRING_Place = u"Comprar lugar para mais um herói";
inline constexpr Text STRING_OwnSkill = u"Só o seu personagem troca de técnica.";
inline constexpr Text STRING_OwnExperience = u"O seu personagem não passa a experiência dele.";
// The giver fills %1 in both places, and the receiver is %3 although it is read first.
inline constexpr Text FORMAT_Inherit =
    u"Passar a %3 toda a experiência que %1 (%2) ganhou com você? %1 volta ao nível 1.";
// The second argument follows "no", so it has to bring its own word for level, as in "nível 20".
inline constexpr Text FORMAT_Inherited = u"%1 recebeu a experiência e está no %2!";
inline constexpr Text FORMAT_Experience = u"%1 recebeu %2 de experiência!";

// Reincarnation, and what stands in its way.
inline constexpr Text STRING_ReincarnationCount = u"Seu personagem precisa renascer antes.";
inline constexpr Text STRING_ReincarnationProp = u"Faltam pedras. Elas vêm do Abismo: Atividades, Renascimento.";
inline constexpr Text STRING_DReincarnation_max = u"O herói já renasceu quantas vezes podia.";
// Counts from %0, as the potential and talent limits below do, while the texts on handing on
// experience count from %1.
inline constexpr Text STRING_ReincarnationLevel_min = u"Para renascer, o herói precisa do nível %0.";
inline constexpr Text STRING_ReincarnationQianneng = u"Para renascer, o herói precisa do potencial %0.";
inline constexpr Text STRING_StripEquipment = u"Tire antes os equipamentos do herói.";
inline constexpr Text STRING_StripAdder = u"Tire antes os talismãs do herói.";
inline constexpr Text STRING_StripAdderAccessory = u"Tire antes os acessórios do herói.";
// Its talent.
inline constexpr Text STRING_ReincarnationNoXiLian = u"Só um herói que já renasceu tem esse talento.";
inline constexpr Text STRING_Deft_Successful = u"Um novo talento foi encontrado!";
inline constexpr Text STRING_ReincarnationThisMaX = u"Nível máximo deste talento: %0";
// Unlike the notice above, this is a question: the player may still search for another talent and
// give up one at its highest level.
inline constexpr Text STRING_ReincarnationQuillonMaxLevel =
    u"Este talento já está no nível máximo. Buscar outro mesmo assim?";
} // namespace STRING_HEROS
