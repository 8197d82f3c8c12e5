#pragma once

#include "Resources/FixedList.h"

// Editions of the game, told by the agent id of the launch parameters, and the pictures that differ between them.
namespace CONST_PLATE {
inline constexpr quint32 PLATE_ID_Normal = 1;
inline constexpr quint32 PLATE_ID_53 = 53;
inline constexpr quint32 PLATE_ID_54 = 54;
inline constexpr quint32 PLATE_ID_65 = 65;
inline constexpr quint32 PLATE_ID_70 = 70;
inline constexpr quint32 PLATE_ID_73 = 73;
inline constexpr quint32 PLATE_ID_75 = 75;
inline constexpr quint32 PLATE_ID_76 = 76;
inline constexpr quint32 PLATE_ID_78 = 78;
inline constexpr quint32 PLATE_ID_82 = 82;
inline constexpr quint32 PLATE_ID_87 = 87;
inline constexpr quint32 PLATE_ID_89 = 89;
inline constexpr quint32 PLATE_ID_92 = 92;
inline constexpr quint32 PLATE_ID_99 = 99;
inline constexpr quint32 PLATE_ID_104 = 104;
inline constexpr quint32 PLATE_ID_105 = 105;
inline constexpr quint32 PLATE_ID_108 = 108;
inline constexpr quint32 PLATE_ID_109 = 109;
inline constexpr quint32 PLATE_ID_110 = 110;
inline constexpr quint32 PLATE_ID_112 = 112;
inline constexpr quint32 PLATE_ID_113 = 113;
inline constexpr quint32 PLATE_ID_116 = 116;
inline constexpr FixedList ALL_OTHER_PLATE_ID{PLATE_ID_109, PLATE_ID_110};

// Textures of an edition: the start's picture 0 to 3, the battle's background 0 or 1, the welcome.
qint32 GetStartLoadingID(qint32 index, quint32 agent);
qint32 GetBattleLoadingID(qint32 index, quint32 agent);
qint32 GetWelcomeID(quint32 agent);
} // namespace CONST_PLATE
