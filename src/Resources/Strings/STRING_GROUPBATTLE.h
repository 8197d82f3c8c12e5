/*
 * Portuguese wording for team battles, laid over that of the rooms. The using directive makes the
 * names of STRING_ROOM reachable through this namespace too; one declared here hides its namesake
 * there when looked up as STRING_GROUPBATTLE::name.
 */
#pragma once

#include "Resources/Strings/STRING_ROOM.h"

namespace STRING_GROUPBATTLE {
using namespace STRING_ROOM;

inline constexpr Text String_HasPassword = u"Esta sala tem senha. Entre nela pela lista.";
// Who cannot go, then the map, then a remark in brackets.
inline constexpr Text STRING_CantChangeMap = u"%1 ainda não pode ir a %2 (%3).";
// Position 0 is normal and 1 is hard.
inline constexpr FixedList STRING_Difficulty{u"Normal", u"Difícil"};
// Ends in a space, as the next text does, so that the amount can be added directly.
inline constexpr Text STRING_ExpAward = u"Experiência: ";
inline constexpr Text STRING_MoneyAward = u"Prata: ";
inline constexpr FixedList STRING_StartOrCancel{u"Começar", u"Estou pronto", u"Cancelar"};
inline constexpr Text FORMAT_Matching = u"A luta começa em %1 s";
inline constexpr Text STRING_Matching = u"A contagem já começou.";
inline constexpr Text STRING_IsShadow = u"Uma sombra não pode ser capitã.";

// The hall.
inline constexpr Text FORMAT_Honor = u"Honra: %1";
inline constexpr Text FORMAT_FreeCount = u"Lutas que você ainda pode comprar: %1";
inline constexpr Text STRING_NeedsPrivilege = u"O privilégio da noite põe lutas à venda.";
inline constexpr Text FORMAT_BuyCount = u"Comprar mais uma luta por %1 de ouro?";
inline constexpr Text FORMAT_Level = u"a partir do %1";
inline constexpr Text FORMAT_ShadowCount = u"Lutas que restam à sua sombra hoje: %1";
inline constexpr Text FORMAT_Mission = u"%1 (%2)";
// Position 0 allows and 1 forbids, the reverse of a list that starts with off.
inline constexpr FixedList STRING_Authorize{u"Permitir", u"Proibir"};
inline constexpr Text STRING_Host = u"O capitão começa a luta.";

// The battle, of the top teams too.
inline constexpr Text STRING_REPORT = u"%1 × %2: vitória de %3"; // marked up
inline constexpr Text STRING_SURE_BACK = u"Voltar (%1)";         // after that many seconds by itself
} // namespace STRING_GROUPBATTLE
