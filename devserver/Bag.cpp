#include "devserver/Bag.h"

#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Player.h"
#include "devserver/TableCells.h"

using namespace CONST_NETWORK;

namespace {
auto Find(TInventoryRecords& records, const TInventoryKey& key) {
    return std::ranges::find_if(records.Items, [&](TInventoryRecord& record) {
        return record.Item().Identifier0 == key.Identifier0 && record.Item().Identifier1 == key.Identifier1;
    });
}
} // namespace

Bag& Bag::Of(const GamePlayer& player) { return Player::Of(player).Items; }

void Bag::Furnish() {
    Capacity = 200;
    for (const quint32 article : {14100301, 14100043}) Add(article, 10);
    for (const quint32 article : {14100002, 14100001, 14107065, 14100006}) Add(article, 8);
    for (const quint32 article : {14100003, 14100004, 14100005}) Add(article, 1);
    for (quint32 article = 14100101; article <= 14100106; ++article) Add(article, 25);
    for (quint32 article = 14100111; article <= 14100113; ++article) Add(article, 25);
    for (const quint32 article : {14100121, 14100122, 14107001}) Add(article, 25);
    for (const quint32 article : {14100201, 14100211, 14100221}) Add(article, 3);
    Add(14100203, 1);
    for (quint32 article = 14200001; article <= 14200006; ++article) Add(article, 1);
    for (const quint32 article : {14200011, 14200101, 14200201, 14200301}) Add(article, 1);
    while (Stored.Items.size() < 3) Stored.Items.append(Items.Items.takeLast());
    for (const quint32 article : {14111311, 14111312, 14111313}) Add(article, 10); // for an artifact,
    Add(14200102);                                                                 // which a talisman becomes
    for (const quint32 article : {14200201, 14200301}) Add(article);
    Add(14211709); // a ring for a proposal
    for (const quint32 article : {14100044, 14100321, 14100322, 14100323}) Add(article, 3);
    for (const quint32 article : {14110004, 14110005, 14111299, 14111321}) Add(article, 40);
    for (const quint32 article : {14100401, 14100402, 14100403}) Add(article, 100); // medals, for the ladders' shops
}

TInventoryRecord& Bag::Add(quint32 article, quint32 quantity) {
    TInventoryRecord record;
    record.Category = quint8(std::max(1u, TableCells(u"Article"_s)[article][u"MajorType"_s].toUInt()));
    record.Item().Identifier1 = ++FLast;
    record.Item().IDTemplate = article;
    record.Item().Quantity = quantity;
    if (record.IsEquipment()) {
        record.Equipment.AppendAttributes = {{1, 8}, {3, 6}};
        record.Equipment.DigHoleNum = TableCells(u"BaseEquip"_s)[article][u"DigHoleNum"_s].toUInt();
    }
    Items.Items.append(record);
    return Items.Items.last();
}

void Bag::Give(GamePlayer* player, quint32 article, quint32 quantity) {
    const TInventoryRecord given = Add(article, quantity);
    if (player) player->Send(PACKETID_SC_Backpack_SendThings, TYPE_BACKPACK, TInventoryRecords{{given}});
}

void Bag::Take(GamePlayer* player, const TInventoryKey& key, quint32 quantity) {
    const auto record = Find(Items, key);
    if (record == Items.Items.end()) return;
    if (record->Item().Quantity > quantity) {
        record->Item().Quantity -= quantity;
        if (player) player->Send(PACKETID_SC_Backpack_InventoryNtf, TInventoryRecords{{*record}});
        return;
    }
    Items.Items.erase(record);
    if (player) player->Send(PACKETID_SC_Backpack_ReduceThings, TReduceThingsPacket{TYPE_BACKPACK, {key}});
}

quint32 Bag::Count(quint32 article) {
    quint32 count = 0;
    for (TInventoryRecord& record : Items.Items)
        if (record.Item().IDTemplate == article) count += record.Item().Quantity;
    return count;
}

quint32 Bag::ArticleOf(const TInventoryKey& item) {
    const auto record = Find(Items, item);
    return record == Items.Items.end() ? 0 : record->Item().IDTemplate;
}

// What a hero wears can be worked on as well, and then changes his values.
bool Bag::ChangeWorn(GamePlayer& player, const TInventoryKey& item,
                     const std::function<void(TEquipmentPacket&)>& change) {
    for (THeroRecordPacket& hero : Player::Of(player).Heros)
        for (TWornPacket& worn : hero.Worn) {
            if (TInventoryKey(worn.Piece.Identifier0, worn.Piece.Identifier1) != item) continue;
            TEquipmentPacket piece = worn.Piece;
            change(piece);
            worn.Piece = piece;
            TInventoryRecord record;
            record.Category = worn.Category;
            record.Equipment = worn.Piece;
            player.Send(PACKETID_SC_Backpack_InventoryNtf, TInventoryRecords{{record}});
            Player::Of(player).WorkOut(hero);
            return true;
        }
    return false;
}

bool Bag::Change(GamePlayer& player, const TInventoryKey& item, const std::function<void(TEquipmentPacket&)>& change) {
    const auto record = Find(Items, item);
    if (record == Items.Items.end()) return ChangeWorn(player, item, change);
    if (!record->IsEquipment()) return false;
    TEquipmentPacket piece = record->Equipment;
    change(piece); // and may take other things out of the bag
    const auto changed = Find(Items, item);
    if (changed == Items.Items.end()) return false;
    changed->Equipment = piece;
    player.Send(PACKETID_SC_Backpack_InventoryNtf, TInventoryRecords{{*changed}});
    return true;
}

void Bag::Merge() {
    for (TInventoryRecord record : std::exchange(Items.Items, {})) {
        const auto same = std::ranges::find_if(Items.Items, [&](TInventoryRecord& each) {
            return !each.IsEquipment() && each.Item().IDTemplate == record.Item().IDTemplate;
        });
        if (same == Items.Items.end()) Items.Items.append(record);
        else same->Item().Quantity += record.Item().Quantity;
    }
}

void Bag::TakeArticle(GamePlayer* player, quint32 article, quint32 quantity) {
    for (TInventoryRecord record : QList(Items.Items)) {
        const TInventoryPacket& item = record.Item();
        if (item.IDTemplate != article || quantity == 0) continue;
        const quint32 taken = std::min(quantity, item.Quantity);
        Take(player, {item.Identifier0, item.Identifier1}, taken);
        quantity -= taken;
    }
}

bool Bag::Move(const TInventoryKey& key, TInventoryRecords& from, TInventoryRecords& to) {
    const auto record = Find(from, key);
    if (record == from.Items.end()) return false;
    to.Items.append(*record);
    from.Items.erase(record);
    return true;
}
