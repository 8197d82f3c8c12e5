#pragma once

#include "Platform/Text.h"
#include "Resources/FixedList.h"

// What the parts of the server's events are called on their tabs.
namespace STRING_EVENTPARTS {
// By the kind of the part.
inline constexpr FixedList TAB_NAMES{u"Presentes", u"Loja",    u"Heróis",   u"Baús",    u"Presença",
                                     u"Tarefas",   u"Sorteio", u"Bilhetes", u"Ranking", u"Novidades"};
// Of gifts, by what they are for.
inline constexpr FixedList TAB_GIFTS{u"Presentes", u"Prêmios",  u"Recargas", u"Gastos", u"Dias",
                                     u"Metas",     u"Convites", u"Servidor", u"Níveis", u"VIP"};
inline constexpr Text TAB_Exchange = u"Trocas";

// Those with a name of their own, by TEventPart::TTab.
inline constexpr FixedList TAB_OWN{u"",        u"Acessórios",  u"Banco",    u"Palpites",  u"Chefe",       u"Bolo",
                                   u"Canhões", u"Cartas",      u"Código",   u"Do dia",    u"Dardos",      u"Dados",
                                   u"Ovos",    u"Equipamento", u"Fogos",    u"Pesca",     u"Ração",       u"Fundir",
                                   u"Grátis",  u"Amigos",      u"Fundo",    u"Destaques", u"Gelo",        u"Cozinha",
                                   u"Mapas",   u"Oferta",      u"Mascotes", u"Raspar",    u"Meias",       u"Pedras",
                                   u"Títulos", u"Torre",       u"Árvore",   u"Caminho",   u"Boas-vindas", u"Roda"};
} // namespace STRING_EVENTPARTS
