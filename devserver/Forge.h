#pragma once

#include "Processors/Game/Lobby/Items/Smithy/SmithyPackets.h"
#include "devserver/Player.h"
#include "devserver/TableCells.h"

// What the works on equipment have in common, at the smithy and its sisters.

struct TWorkPrice {
    quint32 Silver = 0, Gold = 0;
    QString Materials = {}; // `14100102_10|14100105_1`
};
void Pay(Player& player, const TWorkPrice& price); // all of it, or nothing: then it refuses

// A piece that he has in the bag or that a hero wears, and changing it. What he hasn't got is refused.
TEquipmentPacket PieceOf(Player& player, const TInventoryKey& piece);
void Work(Player& player, const TInventoryKey& piece, const std::function<void(TEquipmentPacket&)>& work);

// The first row of a table with these numbers in its columns; an empty one if there is none.
const TCells& RowWith(const QString& table, const QList<std::pair<QString, quint32>>& columns);
quint32 QualityOf(const TEquipmentPacket& piece);
quint32 KindOf(const TEquipmentPacket& piece); // where it is worn
TAppendAttributePacket AnyAttribute();
// What brings an accessory to this level, and what it adds then. Others have no such row.
const TCells& AccessoryStep(quint32 article, quint32 level);
// An accessory's next level, for its materials or for gold in their place.
quint32 RaiseAccessory(Player& player, const TInventoryKey& accessory, bool forGold);
