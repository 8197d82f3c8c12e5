/*
 * Names the features on the lobby's bars and words why one is still locked, what can be done with
 * another player and what the panels' hints say. The name lists are read by position, so a
 * feature's type is only meaningful together with its own list. Locked features are explained by
 * joining two pieces, a condition and what it opens. Numbered arguments count from %0.
 */
#pragma once

#include "Resources/FixedList.h"

// The bars of the lobby.
namespace STRING_SHORTCUTS {
inline constexpr Text STRING_FunctionLock = u"Esta função ainda não está aberta.";
// The first half of a sentence that STRING_OperatingWarning completes: level 20 and "Forja" give
// "No nível 20 você libera: Forja."
inline constexpr Text FORMAT_LevelWarning = u"No nível %0";
// The other possible beginning, for features opened by the main story. Despite its prefix it takes
// no argument.
inline constexpr Text FORMAT_QuestWarning = u"Com o avanço da história principal";
// Opens with a space and a small letter because it follows FORMAT_LevelWarning or
// FORMAT_QuestWarning; it isn't a sentence by itself.
inline constexpr Text STRING_OperatingWarning = u" você libera: %0.";
// A whole sentence, which needs no condition in front of it.
inline constexpr Text STRING_UnOperatingWarning = u"%0 ainda não está disponível.";
// The argument goes by the name %count%, so it can't be filled by number as the formats above are.
inline constexpr Text STRING_UnLockLevel = u"Disponível a partir do nível %count%.";

// The feature's name is part of this text and also stands in STRING_CONSTANTLY_NAMES; a new name
// has to be put in both.
inline constexpr Text FORMAT_BigDipperLevel = u"O treino de chakra libera no Nv.%0";

// The features, by their types.
inline constexpr FixedList STRING_FUNCTION_NAMES{u"Heróis",    u"Mapa estelar", u"Formação", u"Mochila",
                                                 u"Talismã",   u"Mascote",      u"Forja",    u"Correio",
                                                 u"Invocação", u"Guilda",       u"Treino",   u"Voltar"};
// Position ties a name to its type. Counting from zero, "Arena" is 1, "Sete reis" 12 and "Torre"
// 17, so removing or inserting an entry would give every later feature its neighbour's name. New
// names belong at the end, in step with the types.
inline constexpr FixedList STRING_ACTIVITY_NAMES{u"Atividades",
                                                 u"Arena",
                                                 u"Provas diárias",
                                                 u"Presença",
                                                 u"Sala de cópias",
                                                 u"Mapa do tesouro",
                                                 u"Heróis lendários",
                                                 u"Loja",
                                                 u"Tarefas diárias",
                                                 u"Agenda",
                                                 u"Crescimento",
                                                 u"Mestres",
                                                 u"Sete reis",
                                                 u"Guerra global",
                                                 u"Relatar erro",
                                                 u"Energia",
                                                 u"Montanha",
                                                 u"Torre",
                                                 u"Benefícios",
                                                 u"Palácio",
                                                 u"Estrelas dos heróis",
                                                 u"Lámen",
                                                 u"Torneio de guildas",
                                                 u"Batalha em grupo",
                                                 u"Purgatório",
                                                 u"Seis fadas",
                                                 u"Renascimento",
                                                 u"Místicos",
                                                 u"Equipe de elite",
                                                 u"Ajuda",
                                                 u"Provações",
                                                 u"Laços",
                                                 u"Hospedaria",
                                                 u"Relíquias de sangue",
                                                 u"Equipamento épico",
                                                 u"Tabu",
                                                 u"Despertar",
                                                 u"Acessórios",
                                                 u"Jorvane",
                                                 u"Árvore do mundo",
                                                 u"Cidade baixa",
                                                 u"Labirinto",
                                                 u"Asas",
                                                 u"Desafio",
                                                 u"Álbum",
                                                 u"",
                                                 u"Planos alienígenas",
                                                 u"Guerra dos reis",
                                                 u"Medalhas",
                                                 u"Convite",
                                                 u"Cinco elementos",
                                                 u"Batalha global",
                                                 u"Emblemas",
                                                 u"Liga mundial",
                                                 u"Ocupação",
                                                 u"Talentos",
                                                 u"Acampamento",
                                                 u"Chefe global",
                                                 u"Recrutar",
                                                 u"Mestres globais"};
// A separate list with its own count from zero: "Presente" is 0 and "Comunidade" 1.
inline constexpr FixedList STRING_ACTIVESPECIAL_NAMES{u"Presente", u"Comunidade"};
// Some labels also occur in the lists above at other positions: "Mestres" is 3 here but 11 among
// the activities, and "Forja" is 0 here but 6 among the functions. Neither a label nor an index
// carries over from one list to another.
inline constexpr FixedList STRING_CONSTANTLY_NAMES{u"Forja", u"Arena", u"Treino de chakra", u"Mestres", u"Invocação"};
// "Acessórios" closes this list at 8, while the activity of the same label is at 37.
inline constexpr FixedList STRING_ADDITIONAL_NAMES{
    u"Taverna",          u"Jade",    u"Fabricação",        u"Fabricação avançada", u"Guarda",
    u"Luta de mascotes", u"Batalha", u"Ataque do traidor", u"Acessórios"};

// What can be done with another player.
inline constexpr Text Command_LookInfor = u"Ver informações";
inline constexpr Text Command_StartChat = u"Conversar";
inline constexpr Text Command_SendEmail = u"Enviar carta";
inline constexpr Text Command_JoinFriend = u"Adicionar amigo";
// Replaces the offer to add a friend once the player is already listed.
inline constexpr Text STRING_Listed = u"Na sua lista"; // in its place

// What the pointer finds on the panels of the player and of the map.
inline constexpr Text HINT_FightingPower = u"Poder de combate";
inline constexpr Text HINT_Recharge = u"Recarregar Ouro";
// Tea gives back the Vitality that sweeping stages uses up, so this hint and the next have to call
// it by the same word.
inline constexpr Text HINT_MilitaryOrders = u"Comprar chá, que devolve Vitalidade";
inline constexpr Text HINT_Vitality = u"Vitalidade, para varrer fases";
inline constexpr Text HINT_MilitaryOrdersBuff = u"Vitalidade extra";
inline constexpr Text HINT_Exp = u"Experiência até o próximo nível";
// There are two VIP ranks, and the hints tell them apart by their source: this one grows with
// recharges, the next with Ouro spent.
inline constexpr Text HINT_Vip = u"VIP, pelas recargas";
inline constexpr Text HINT_ConsumeVip = u"VIP de consumo, pelo Ouro gasto";
inline constexpr Text HINT_Promote = u"Como ficar mais forte";
inline constexpr Text HINT_EnterMap = u"Mapa-múndi";
inline constexpr Text HINT_Mail = u"Correio";
inline constexpr Text HINT_Quest = u"Missões";
inline constexpr Text HINT_Friend = u"Amigos";
// Names both directions, so the same hint fits whether the others are shown or hidden. The hint
// for the sound works the same way.
inline constexpr Text HINT_SwitchDisplay = u"Mostrar ou ocultar outros jogadores";
// Gives two alternatives: the privilege, or one pass for each fight skipped.
inline constexpr Text HINT_SkipBattles = u"Com o privilégio VIP, ou com um Passe de Batalha por luta";
inline constexpr Text HINT_SwitchSound = u"Ligar ou desligar o som";
} // namespace STRING_SHORTCUTS
