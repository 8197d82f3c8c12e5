#pragma once

#include <QtGlobal>

// What a signal to SIGNALDESTINATION_SOUND asks for; its value is the sound or the row of the music table.
namespace CONST_MUSIC {
inline constexpr quint32 PLAY_SOUND_EFFECT = 0;
inline constexpr quint32 PLAY_SCENE_MainCity = 240;
inline constexpr quint32 PLAY_SCENE_Nodal = 241;
inline constexpr quint32 PLAY_SCENE_Campaign = 242;
inline constexpr quint32 PLAY_SCENE_KillHeros = 243;
inline constexpr quint32 PLAY_SCENE_Arena = 244;
inline constexpr quint32 ID_SCENE_Arena = 21000001;
} // namespace CONST_MUSIC
