#pragma once

#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"
#include "devserver/game/GamePlayer.h"

// What a player has at the local server: his bag and his storage.
class Bag {
public:
    void Furnish(); // with something for every workshop
    static Bag& Of(const GamePlayer& player);

    TInventoryRecords Items, Stored, Extra; // Extra: what came while the bag was full
    quint32 Capacity = 60;

    // Who is given is told, if he is there. It says where it lies now.
    TInventoryKey Give(GamePlayer* player, quint32 article, quint32 quantity = 1);
    void Store(GamePlayer& player, const TInventoryKey& item); // out of the extra places, if there is room
    // As many as there are of it; he is told, and it says how many.
    quint32 Take(GamePlayer* player, const TInventoryKey& item, quint32 quantity);
    void TakeArticle(GamePlayer* player, quint32 article, quint32 quantity);
    quint32 Count(quint32 article);
    quint32 ArticleOf(const TInventoryKey& item); // 0: it isn't in the bag
    // Changes a piece of equipment, also one that a hero wears, and tells him. False: he hasn't got it.
    bool Change(GamePlayer& player, const TInventoryKey& item, const std::function<void(TEquipmentPacket&)>& change);
    void Merge(); // goods of one kind lie together
    void Fields(FieldVisitor& v) {
        v("Items", Items)("Stored", Stored)("Extra", Extra)("Capacity", Capacity)("Last", FLast);
    }
    static bool Move(const TInventoryKey& item, TInventoryRecords& from, TInventoryRecords& to);

private:
    TInventoryRecord Make(quint32 article, quint32 quantity);
    TInventoryRecord* Stack(TInventoryRecord& record);
    TInventoryRecord* Lay(GamePlayer* player, TInventoryRecord& record);
    static bool ChangeWorn(GamePlayer& player, const TInventoryKey& item,
                           const std::function<void(TEquipmentPacket&)>& change);
    quint32 FLast = 0; // number of an item
};
