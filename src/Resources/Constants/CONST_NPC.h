#pragma once

#include <QtGlobal>

// What the people of the city do for the player: the column UserType of their table.
namespace CONST_NPC {
inline constexpr qint32 NPC_FUNCTION_None = 0;
inline constexpr qint32 NPC_FUNCTION_PUB = 1;
inline constexpr qint32 NPC_FUNCTION_MADE = 2;
inline constexpr qint32 NPC_FUNCTION_STONE = 3;
inline constexpr qint32 NPC_FUNCTION_COPY = 4;
inline constexpr qint32 NPC_FUNCTION_SANTACLAUS = 5;
inline constexpr qint32 NPC_FUNCTION_GODEQUIP = 6;
inline constexpr qint32 NPC_FUNCTION_MASTERROAD = 7;
inline constexpr qint32 NPC_FUNCTION_YUELAO = 8; // the matchmaker
inline constexpr qint32 NPC_FUNCTION_WAREHOUSE = 9;
inline constexpr qint32 NPC_FUNCTION_CityDoor = 100; // leads to the world map
} // namespace CONST_NPC
