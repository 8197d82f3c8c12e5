/*
 * Supplies the guild's texts: joining and leaving, offices, donations, upgrades, technologies,
 * events, the log and the shared tree. Questions are put before a serious step, notices tell that
 * something was done, and labels and formats fill the pages. Where a list has numbers without a
 * name, an empty text holds the place so that later entries keep theirs. A second namespace at the
 * end has a single text, for watering all the fruits at once.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

// The guild.
namespace STRING_ORGANIZATION {
using STRING_PHRASES::FORMAT_ShortLevel;
inline constexpr Text STRING_NoAddOrg = u"Sem guilda";
// Rises with rank: 0 is a plain member, 1 the vice-president, 2 the president.
inline constexpr FixedList STRING_Duties{u"Membro", u"Vice-presidente", u"Presidente"};

// What the player is told.
inline constexpr Text STRING_CreateOrgSucceed = u"Guilda criada!";
inline constexpr Text STRING_ApplyOrgSucceed = u"Pedido enviado! Aguarde a resposta da guilda.";
// 0 is before the request and 1 after it, so a yes-or-no value can pick the text.
inline constexpr FixedList STRING_Join{u"Pedir entrada", u"Pedido feito"};
inline constexpr Text STRING_ExitOrgSucceed = u"Você saiu da guilda.";
inline constexpr Text STRING_DismissOrgSucceed = u"A guilda foi dissolvida.";
inline constexpr Text STRING_VicePower = u"Nomeado vice-presidente!";
inline constexpr Text STRING_MemberPower = u"Rebaixado a membro!";
inline constexpr Text STRING_SwatchPowerSucceed = u"Presidência transferida!";
inline constexpr Text STRING_AdjustNoticeSucceed = u"Aviso alterado!";
inline constexpr Text STRING_UpgradeSucceed = u"Melhoria concluída!";
inline constexpr Text STRING_GiveOrgAwardSucceed = u"Item distribuído!";
inline constexpr Text STRING_DonateOrgSucceed = u"Doação recebida!";
inline constexpr Text STRING_SignUpSucceed = u"Sua guilda está inscrita!";
inline constexpr Text STRING_NameMissing = u"Escreva o nome da guilda.";
inline constexpr Text STRING_AmountMissing = u"Escreva quanto quer doar.";
inline constexpr Text FORMAT_DonateLeft = u"Hoje você ainda pode doar %1 de prata.";
inline constexpr Text STRING_Called = u"A besta foi invocada! Abra-a na guilda para lutar.";

// Questions.
inline constexpr Text STRING_AskQuit = u"Sair da guilda?";
inline constexpr Text STRING_AskDismiss = u"Dissolver a guilda? Todos os membros ficarão sem ela.";
inline constexpr Text FORMAT_AskKick = u"Expulsar %1 da guilda?";
inline constexpr Text FORMAT_AskLeader = u"Passar a presidência para %1?";

// The pages.
inline constexpr Text STRING_Applicants = u"Pedidos";
inline constexpr Text STRING_DutiesTitle = u"Cargos";
inline constexpr Text FORMAT_Members = u"%1/%2";
// The camp is 1, the defence of the city 2, the war of guilds 4 and the sealed beast 9. Dropping
// an empty place would shift the names after it.
inline constexpr FixedList STRING_Activities{
    u"", u"Acampamento", u"Defesa da cidade", u"", u"Guerra de guildas", u"", u"", u"", u"", u"Besta selada"};
inline constexpr Text FORMAT_Cost = u"Custo: %1";
// The percent signs after the markers are part of the text: 5 and 10 give "+5% de prata, +10% de
// EXP".
inline constexpr Text FORMAT_Award = u"+%1% de prata, +%2% de EXP";
inline constexpr Text STRING_Award = u"O que a guilda dá a cada membro a mais por vitória.\nCresce com o nível dela.";
// %1 is the level, %2 its limit of members, %3 the extra silver and %4 the extra experience.
inline constexpr Text FORMAT_NextCamp = u"Nível %1: até %2 membros, e para cada um\n+%3% de prata e +%4% de EXP";
inline constexpr Text FORMAT_NextBuilding = u"Nível %1: +%2% de força no evento";
// Index 0 names no technology; attack is 1 and speed 5.
inline constexpr FixedList STRING_Technologies{u"",   u"Ataque",    u"Defesa física", u"Defesa de estratégia",
                                               u"HP", u"Velocidade"};
// Shows the present gain and the next one; FORMAT_TechnologyTop leaves out the part about the
// next.
inline constexpr Text FORMAT_Technology = u"+%1 (próximo: +%2)";
inline constexpr Text FORMAT_TechnologyTop = u"+%1";
// %1 is who acted, %2 whom or what it concerned. Entries 1 and 2, joining and leaving, have no %2,
// so code that fills both must allow for that. Entry 5 with 500 as %2 ends in "doou 500 de
// prata.".
inline constexpr FixedList FORMAT_LogVerbs{u"%1: %2",          u"%1 entrou na guilda.", u"%1 saiu da guilda.",
                                           u"%1 expulsou %2.", u"%1 nomeou %2.",        u"%1 doou %2 de prata.",
                                           u"%1 melhorou: %2."};
inline constexpr Text FORMAT_Waves = u"Ondas vencidas: %1";

// The tree.
inline constexpr Text STRING_PickSuccess = u"Fruto colhido!";
inline constexpr Text STRING_WaterSuccess = u"Árvore regada!";
inline constexpr Text STRING_Mature = u"Maduro";
inline constexpr Text STRING_NoFruit = u"Vazio";
inline constexpr Text STRING_Pick = u"Colher";
inline constexpr Text STRING_Water = u"Regar";
inline constexpr Text STRING_Ripen = u"Apressar";
inline constexpr Text STRING_Evolve = u"Evoluir";
inline constexpr Text FORMAT_AskEvolve =
    u"Evoluir por %1 de ouro? O fruto cresce de novo, e maduro rende mais do que este.";
inline constexpr Text STRING_TreeTop = u"Nível máximo";
inline constexpr Text FORMAT_UserFruitMature = u"%1 está maduro!";
inline constexpr Text FORMAT_UserFruitEvolve = u"%1 evoluiu!";
inline constexpr Text FORMAT_TreeLevelup = u"A árvore chegou ao nível %1!";
inline constexpr Text FORMAT_TreeCounts = u"Colheitas: %1   Regas: %2   Chakra: %3";
inline constexpr Text FORMAT_Pushed = u"%1 deu %2 de chakra à árvore.";
// %1 is the winner, %2 the item and %3 the amount.
inline constexpr Text FORMAT_Rewarded = u"%1 ganhou %2 x%3.";
} // namespace STRING_ORGANIZATION

namespace STRING_ORGANIZATIONALWAR {
// STRING_WaterSuccess tells of the tree being watered; this one speaks of all the fruits together.
inline constexpr Text STRING_OneKeyWARTER = u"Todos os frutos foram regados!";
}
