/*
 * Lists the texture ids for the lobby's pointer, effects and backgrounds. They are unique only
 * among themselves: 1 is the default role here, but the socket loading window in CONST_LOADING.
 */
#pragma once

#include <QtGlobal>

// Textures of the lobby's repository.
namespace CONST_LOBBY {
inline constexpr quint32 RESOURCEID_Textures_DefaultRole = 1;
inline constexpr quint32 RESOURCESID_Textures_ShortcutEffect = 2;
inline constexpr quint32 RESOURCESID_Textures_SpecialShortcutEffect = 3;
inline constexpr quint32 RESOURCESID_Textures_CURSOR = 13610034;
inline constexpr quint32 TEXTUREID_RECOUSE_MouseEff = 13610016;
inline constexpr quint32 TEXTUREID_EffectUserLevelUp = 13610017;
inline constexpr quint32 TEXTUREID_EffectAutomaticallyFind = 13610036;
inline constexpr quint32 TEXTUREID_EffectAcceptTask = 13610037;
inline constexpr quint32 TEXTUREID_EffectCompleteTask = 13610038;
// The three soul colours follow one another from 13610039 to 13610041, but the next effect is
// 13610043, so stepping on from gold does not reach it.
inline constexpr quint32 TEXTUREID_EFFECT_BALLISTIC_BlueSoul = 13610039;
inline constexpr quint32 TEXTUREID_EFFECT_BALLISTIC_PurpleSoul = 13610040;
inline constexpr quint32 TEXTUREID_EFFECT_BALLISTIC_GoldSoul = 13610041;
inline constexpr quint32 TEXTUREID_EFFECT_BALLISTIC_AcquireInventory = 13610043;
inline constexpr quint32 RESOURCESID_TextureVital_Expression = 1111111;
inline constexpr quint32 RESOURCESID_Textures_BattleLoadingBackgroud = 2000;
} // namespace CONST_LOBBY
