#pragma once

#include "Platform/Text.h"

// What several features say in the same words. Their own collections take it in, so that it is one text wherever two of
// them meet.
namespace STRING_PHRASES {
inline constexpr Text STRING_Get = u"Receber";
inline constexpr Text STRING_Taken = u"Recebido";
inline constexpr Text STRING_Fight = u"Lutar";
inline constexpr Text STRING_Activate = u"Ativar";
inline constexpr Text STRING_Change = u"Trocar";
inline constexpr Text STRING_Score = u"Pontos";
inline constexpr Text STRING_None = u"–";
inline constexpr Text FORMAT_Level = u"Nível %1";
inline constexpr Text FORMAT_ShortLevel = u"Nv. %1";
inline constexpr Text FORMAT_OpenLevel = u"A partir do nível %1";
inline constexpr Text FORMAT_Class = u"%1 (Nv. %2)";
inline constexpr Text FORMAT_Exp = u"%1/%2";
inline constexpr Text FORMAT_Stage = u"%1. %2";
inline constexpr Text FORMAT_Attribute = u"%1 +%2";
inline constexpr Text FORMAT_Points = u"%1 pontos";
inline constexpr Text FORMAT_Gold = u"%1 de ouro";
inline constexpr Text FORMAT_Silver = u"%1 de prata";
inline constexpr Text FORMAT_Won = u"%1 venceu %2";
} // namespace STRING_PHRASES
