#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

// Rows of the system-language table for the master road. In these texts %L, %R and %X stand for <, > and /.
namespace STRING_MASTERROAD {
using STRING_PHRASES::STRING_Fight, STRING_PHRASES::STRING_Get;
inline constexpr quint32 STRING_006 = 70600006; // the manifesto is kept
inline constexpr quint32 STRING_007 = 70600007; // needs %1 points in the venue %0

inline constexpr Text FORMAT_Points = u"%1/%2 pontos";
inline constexpr Text FORMAT_Left = u"restam %1";
inline constexpr Text FORMAT_Player = u"%1 (%2, S%3)";
inline constexpr Text FORMAT_Price = u"%1 pontos";
inline constexpr Text FORMAT_Event = u"%1 (+%2 pontos)";
inline constexpr Text FORMAT_Progress = u"%1 Feito: %2/%3";
inline constexpr Text FORMAT_Battle = u"<b>%1</b>, %2<br>Exige o nível %3.<br>";
inline constexpr Text STRING_Conditions = u"<font color='#FFD97A'>Condições</font><br>";
inline constexpr Text FORMAT_Line = u"• %1<br>";
inline constexpr Text FORMAT_Award = u"%1: %2<br>";
inline constexpr Text FORMAT_Medal = u"<b>%1</b><br>Com %2 pontos daqui ela é sua e fortalece a equipe:<br>";
inline constexpr Text STRING_Buy = u"Mais uma";
inline constexpr Text STRING_Exchange = u"Trocar";
} // namespace STRING_MASTERROAD
