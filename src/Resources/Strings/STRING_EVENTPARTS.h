/*
 * Portuguese wording for the server's events, from tab names and rewards to shop stock, daily
 * tasks, lots and ranks. The FixedLists are read by position, so their order has to follow the
 * numbers that index them: an entry put in the middle would rename those after it. The first entry
 * of TAB_OWN is empty, which leaves position 0 without a name of its own.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_PHRASES.h"

// What the parts of the server's events are called on their tabs.
namespace STRING_EVENTPARTS {
using STRING_BASEACTIVITY::FORMAT_GET_SUCCESSED, STRING_PHRASES::STRING_Taken, STRING_PHRASES::FORMAT_Gold,
    STRING_PHRASES::STRING_Change, STRING_PHRASES::FORMAT_Level;
// By the kind of the part.
inline constexpr FixedList TAB_NAMES{u"Presentes", u"Loja",     u"Heróis",  u"Baús",      u"Presença", u"Tarefas",
                                     u"Sorteio",   u"Bilhetes", u"Ranking", u"Novidades", u"Pesca"};
// Of gifts, by what they are for.
inline constexpr FixedList TAB_GIFTS{u"Presentes", u"Prêmios",  u"Recargas", u"Gastos", u"Dias", u"Metas",
                                     u"Convites",  u"Servidor", u"Níveis",   u"VIP",    u"Bônus"};
// Stands outside the lists, so no position leads to it and it has to be used by name.
inline constexpr Text TAB_Exchange = u"Trocas";

// Those with a name of their own, by TEventPart::TTab.
inline constexpr FixedList TAB_OWN{u"",        u"Acessórios", u"Banco",     u"Palpites",  u"Chefe",
                                   u"Bolo",    u"Canhões",    u"Cartas",    u"Código",    u"Do dia",
                                   u"Dardos",  u"Dados",      u"Tambor",    u"Ovos",      u"Equipamento",
                                   u"Fogos",   u"Ração",      u"Fundir",    u"Grátis",    u"Amigos",
                                   u"Frutos",  u"Fundo",      u"Destaques", u"Gelo",      u"Ingredientes",
                                   u"Cozinha", u"Mapas",      u"Oferta",    u"Mascotes",  u"Recrutar",
                                   u"Raspar",  u"Meias",      u"Pedras",    u"Surpresas", u"Doces",
                                   u"Títulos", u"Torre",      u"Árvore",    u"Caminho",   u"Boas-vindas",
                                   u"Roda",    u"Vitórias"};

// "Baús" and 3 give "Baús: 3".
inline constexpr Text FORMAT_Of = u"%1: %2"; // a part, and what it belongs to or how much there is for it

// What a total counts, by TEventPart::TUnit: how much there is of it, and how much is needed.
inline constexpr FixedList TOTALS{u"%1",        u"Pontos: %1", u"Ouro recarregado: %1", u"Ouro gasto: %1", u"Dias: %1",
                                  u"Vezes: %1", u"Amigos: %1", u"O servidor: %1",       u"Nível: %1",      u"VIP %1",
                                  u"Pontos: %1"};
// Runs parallel to TOTALS: both have 11 entries, and a unit must hold the same position in each.
// At position 2, a need of 500 reads "Recarregue 500 de ouro" and a total of 120 reads "Ouro
// recarregado: 120". Position 0 has no wording for a need and gives an empty text.
inline constexpr FixedList NEEDS{
    u"",          u"Com %1 pontos",         u"Recarregue %1 de ouro", u"Gaste %1 de ouro", u"Dias: %1",
    u"Vezes: %1", u"Amigos convidados: %1", u"O servidor chega a %1", u"Nível %1",         u"VIP %1",
    u"Pontos: %1"};

inline constexpr Text FORMAT_Left = u"Termina em %1";
inline constexpr Text STRING_Over = u"Terminou";
// Ends in a line break, so that items added one after another form a list with one on each line.
inline constexpr Text FORMAT_Item = u"%1 x %2\n";
// Together with STRING_NotYet and the borrowed STRING_Taken this covers a reward that is ready,
// still out of reach or already received.
inline constexpr Text STRING_Take = u"Receber";
inline constexpr Text STRING_NotYet = u"Ainda não";
inline constexpr Text STRING_Make = u"Preparar";
inline constexpr Text FORMAT_Held = u"Você tem: %1";
inline constexpr Text FORMAT_Ripe = u"Maduros em %1";
// Takes the time saved, while FORMAT_Ripe above takes the time still to wait.
inline constexpr Text FORMAT_Sooner = u"Adianta os frutos em %1";
inline constexpr Text FORMAT_Times = u"Restam: %1";
inline constexpr Text FORMAT_Free = u"Grátis: mais %1";
inline constexpr Text STRING_Free = u"Grátis";
inline constexpr Text STRING_OverToday = u"Por hoje é só";
inline constexpr Text FORMAT_Gains = u"Seus pontos: %1";

inline constexpr Text STRING_Buy = u"Comprar";
inline constexpr Text STRING_SoldOut = u"Esgotado";
inline constexpr Text FORMAT_Stock = u"Restam %1";
// 3 and 10 give "Inscritos: 3 de 10".
inline constexpr Text FORMAT_People = u"Inscritos: %1 de %2";
inline constexpr Text FORMAT_Fresh = u"Renovar (%1 de ouro)";
inline constexpr Text FORMAT_Next = u"Itens novos em %1";

inline constexpr Text FORMAT_Day = u"Dia %1";
inline constexpr Text FORMAT_Late = u"Recuperar (%1 de ouro)";
inline constexpr Text FORMAT_Score = u"Pontos das tarefas: %1";
inline constexpr Text STRING_Done = u"Feita";
inline constexpr Text STRING_Go = u"Ir";

inline constexpr Text FORMAT_All = u"Abrir tudo (%1)";
// The ten is part of the text, so this suits draws of ten and no other number; the placeholder
// fills the brackets alone.
inline constexpr Text FORMAT_Ten = u"10 vezes (%1)";
inline constexpr Text STRING_Strength = u"Força do inimigo";
inline constexpr Text STRING_Left = u"Restam";
inline constexpr Text FORMAT_Beaten = u"Vitórias: %1";
inline constexpr Text STRING_Progress = u"Progresso";
inline constexpr Text FORMAT_Draws = u"Sorteio em %1";
// The player's own tickets come first, then the number they are measured against.
inline constexpr Text FORMAT_Tickets = u"Seus bilhetes: %1 de %2";
inline constexpr Text FORMAT_Sold = u"Vendidos: %1";
inline constexpr Text FORMAT_Own = u"%1 seus";

// The ordinal sign is in the text, so the rank is passed as a bare number; a player without a rank
// needs STRING_NoRank instead.
inline constexpr Text FORMAT_OwnRank = u"Você está em %1º lugar";
inline constexpr Text STRING_NoRank = u"Você ainda não está no ranking";
} // namespace STRING_EVENTPARTS
