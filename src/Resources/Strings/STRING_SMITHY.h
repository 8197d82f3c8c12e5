/*
 * Holds fixed Portuguese captions and message patterns as compile-time constants, so many sources
 * can include them without duplicate definitions. A STRING_ entry is shown as it stands, while a
 * FORMAT_ entry has numbered places, counted from %1, that must be filled before it is shown.
 * STRING_TALISMAN borrows some of these names, so a change of wording here shows up there too.
 */
#pragma once

#include "Resources/FixedList.h"

// The windows in which the player works on equipment, talismans, medals, accessories and jades.
namespace STRING_SMITHY {
inline constexpr Text STRING_NoItems = u"Não há nada aqui para trabalhar.";
inline constexpr Text STRING_NoPiece = u"Na Mochila, clique numa peça e escolha Avançar: ela vem para cá.";
inline constexpr Text STRING_NoMedals = u"Nenhuma medalha ainda. Elas se trocam por pontos na loja da Liga mundial.";
inline constexpr Text STRING_Needs = u"Necessário";
inline constexpr Text STRING_NotEnough = u"Materiais insuficientes";
// The leading space and dot let it be appended straight to another text.
inline constexpr Text STRING_Worn = u" · em uso";
inline constexpr Text STRING_Max = u"Já está no nível máximo.";
inline constexpr Text STRING_Level = u"Nível";
inline constexpr Text FORMAT_Level = u"Nv.%1";
inline constexpr Text FORMAT_WornBy = u"Em uso por %1";
inline constexpr Text FORMAT_In = u"em %1";
inline constexpr Text FORMAT_InGold = u"%1 de ouro";
inline constexpr Text FORMAT_Opens = u"Abre no nível %1 do seu herói.";
inline constexpr Text STRING_Done = u"Pronto!";
// The word for level is not in the pattern, so the argument has to bring it: FORMAT_Level filled
// with 12 gives "Exige Nv.12".
inline constexpr Text FORMAT_NeedsLevel = u"Exige %1";
inline constexpr Text STRING_NeededLevel = u"Nível exigido";
inline constexpr Text STRING_Make = u"Criar";
inline constexpr Text STRING_Recipes = u"Receitas";
inline constexpr Text STRING_Advance = u"Avançar";
inline constexpr Text FORMAT_ConfirmAdvance = u"Transformar %1? Não há volta.";
inline constexpr Text STRING_Becomes = u"Vai se tornar";
inline constexpr Text STRING_BecomesHint = u"A peça muda de forma e mantém os níveis.";
inline constexpr Text STRING_Mount = u"Equipar";
inline constexpr Text STRING_Dismount = u"Retirar";
inline constexpr Text STRING_Upgrade = u"Melhorar";
inline constexpr Text STRING_MainAttribute = u"Atributo principal";
inline constexpr Text STRING_OtherAttributes = u"Outros atributos";

// The smithy.
inline constexpr Text STRING_Strengthen = u"Fortalecer";
inline constexpr Text FORMAT_Strengthened = u"Fortalecido até o nível %1!";
inline constexpr Text STRING_DoubleLevel = u"Nível duplo";
// The percent sign behind %1 is literal: 20 and 50 read "-20% por 50 de ouro".
inline constexpr Text FORMAT_Discount = u"-%1% por %2 de ouro";
inline constexpr Text STRING_Rest = u"Descanso da forja";
inline constexpr Text STRING_FreeClear = u"O seu privilégio acende a forja de graça.";
// %1 is what is left today and %2 the daily allowance, so 2 and 3 read "restam 2 de 3 vezes hoje".
// STRING_FreeClear says the same without a count.
inline constexpr Text FORMAT_Privilege = u"O seu privilégio acende a forja de graça: restam %1 de %2 vezes hoje.";
inline constexpr Text STRING_NoPrivilege =
    u"Com o privilégio da noite, a forja se acende de graça algumas vezes por dia.";
inline constexpr Text STRING_ClearTime = u"Reacender";
inline constexpr Text STRING_NoAttributes = u"Esta peça não tem atributos adicionais.";
inline constexpr Text STRING_Refine = u"Refinar";
inline constexpr Text STRING_RefineHint = u"Marque um atributo para refinar só ele.";
inline constexpr Text STRING_Accept = u"Aceitar";
inline constexpr Text STRING_Refuse = u"Recusar";
inline constexpr Text STRING_Inherit = u"Herdar";
inline constexpr Text STRING_InheritTo = u"Quem recebe os níveis";
// This way costs a level: by this text, a piece at level 10 hands on 9. FORMAT_Whole names the
// gold price for losing none.
inline constexpr Text STRING_InheritHint = u"Os níveis passam para outra peça do mesmo tipo. Um se perde no caminho.";
inline constexpr Text FORMAT_Whole = u"Sem perdas: %1 de ouro";
inline constexpr Text STRING_Holes = u"Buracos para jades";
inline constexpr Text STRING_Punch = u"Perfurar";
inline constexpr Text STRING_EnchantLevel = u"Encantamento";
inline constexpr Text STRING_Chance = u"Chance";
inline constexpr Text STRING_Enchant = u"Encantar";
inline constexpr Text STRING_Unlucky = u"Não foi desta vez.";
inline constexpr Text STRING_GodCast = u"Forjar";
// Seven captions told apart only by position, from 0 for Fortalecer to 6 for Forja divina.
// Inserting one in the middle shifts all that follow.
inline constexpr FixedList STRINGS_Tabs{u"Fortalecer", u"Refinar", u"Herdar",      u"Perfurar",
                                        u"Encantar",   u"Criar",   u"Forja divina"};
} // namespace STRING_SMITHY
