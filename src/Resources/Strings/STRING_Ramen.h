/*
 * Words a ramen shop: cooking, sending ingredients to friends and collecting rewards. Some texts
 * count their arguments from %0 and others from %1, so the numbering has to be checked for each.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_Ramen {
using STRING_PHRASES::FORMAT_Level;
// Takes an argument in spite of its STRING_ prefix.
inline constexpr Text STRING_SendSelfStr = u"Os ingredientes chegaram: +%0 de experiência.";
inline constexpr Text STRING_SendFriendStr = u"Seus amigos agradecem os ingredientes.";
inline constexpr Text STRING_NoReward = u"Enviado. Desta vez não houve recompensa.";
inline constexpr Text FORMAT_AddSliver = u"Um bom lámen! +%0 de prata.";
// Portions first, silver second: 5 and 1000 read "5 porções prontas! +1000 de prata."
inline constexpr Text FORMAT_BantchMake = u"%0 porções prontas! +%1 de prata.";
inline constexpr Text FORMAT_Made = u"Feitos hoje: %1/%2";
inline constexpr Text FORMAT_Sends = u"Envios: %1";
inline constexpr Text FORMAT_SendAgain = u"De novo em %1";
inline constexpr Text FORMAT_Rewards = u"Receber (%1)";
inline constexpr Text FORMAT_MakeRamenOnce = u"Gastar %0 de ouro?";
inline constexpr Text FORMAT_RewardsLeft = u"Cada nível da loja traz uma caixa. Esperam por você: %1";
inline constexpr Text STRING_ChooseFriends = u"Marque primeiro os amigos.";
inline constexpr Text STRING_MyShop = u"A minha loja";
} // namespace STRING_Ramen
