#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

// The forbidden seals and their tower.
namespace STRING_TABOO {
using STRING_PHRASES::FORMAT_Attribute, STRING_PHRASES::FORMAT_OpenLevel, STRING_PHRASES::FORMAT_Stage;
inline constexpr Text Str9 = u"As entradas de hoje acabaram.";
inline constexpr Text Str10 = u"O seu ninja ainda não tem o nível deste salão.";
// A seal's name, its attribute and value, its name again, and how many there are in the bag. %t is a line break.
inline constexpr Text Str11 = u"%0%t%1 +%2 por vez%t%3 na bolsa: %4";
inline constexpr Text Str23 = u"Vários atributos";
inline constexpr Text Str24 = u"Este selo só se aprende depois que abrir: %0.";
inline constexpr Text Str28 = u"Os heróis atravessam sozinhos um salão que você já venceu inteiro. Vale uma entrada.";
inline constexpr Text Str29 = u"Os selos têm um novo mestre.";

inline constexpr FixedList STRINGS_Modes{Text(u"comum"), Text(u"difícil")};
inline constexpr Text FORMAT_Learned = u"Aprendido: %1x";
inline constexpr Text FORMAT_Whole = u"Efeito inteiro: %1";
inline constexpr Text FORMAT_NotWhole = u"Ao completar: %1";
inline constexpr Text FORMAT_Times = u"%1/%2";
inline constexpr Text FORMAT_Held = u"Na bolsa: %1";
inline constexpr Text FORMAT_Worth = u"Os sete selos completos valem +%1";
inline constexpr Text FORMAT_Seals = u"Selos aprendidos: %1";
inline constexpr Text FORMAT_Cost = u"%1 de ouro";
inline constexpr Text FORMAT_Attempts = u"Entradas: %1";
inline constexpr Text FORMAT_Boss = u"%1 · %2";
inline constexpr Text FORMAT_Reward = u"%1 *%2";
} // namespace STRING_TABOO
