/*
 * Keeps a player's things in lists of records: Items is the bag, Extra takes what finds no room
 * there, and Stored lies apart. Give makes a record and has Lay put it on a stack or into a free
 * place; Take, Change and Move find theirs by key. Methods that are handed a player also tell his
 * client what was added, changed or removed, while a null player means that nothing is sent.
 * Pointers and iterators into a list hold only until something is added to it or removed from it.
 */
#include "devserver/Bag.h"

#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Player.h"
#include "devserver/TableCells.h"

using namespace CONST_NETWORK;

namespace {
TInventoryKey KeyOf(TInventoryRecord& record) { return {record.Item().Identifier0, record.Item().Identifier1}; }
auto Find(TInventoryRecords& records, const TInventoryKey& key) { return std::ranges::find(records.Items, key, KeyOf); }
} // namespace

Bag& Bag::Of(const GamePlayer& player) { return Player::Of(player).Items; }

void Bag::Furnish() {
    const auto add = [this](quint32 article, quint32 quantity = 1) { Give(nullptr, article, quantity); };
    // Lay compares with Capacity, so it must be set before the first thing is given.
    Capacity = 200;
    add(14100301, 10);
    for (const quint32 article : {14100002, 14100001, 14107065, 14100006}) add(article, 8);
    for (const quint32 article : {14100003, 14100004, 14100005}) add(article, 1);
    for (quint32 article = 14100101; article <= 14100106; ++article) add(article, 25);
    for (quint32 article = 14100111; article <= 14100113; ++article) add(article, 25);
    for (const quint32 article : {14100121, 14100122, 14107001}) add(article, 25);
    for (const quint32 article : {14100201, 14100211, 14100221}) add(article, 3);
    add(14100203, 1);
    for (quint32 article = 14200001; article <= 14200006; ++article) add(article, 1);
    for (const quint32 article : {14200011, 14200101, 14200201, 14200301}) add(article, 1);
    while (Stored.Items.size() < 3) Stored.Items.append(Items.Items.takeLast());
    // Given only after the loop above has moved records from the end of the bag to Stored, so
    // these stay in the bag.
    for (const quint32 article : {14111311, 14111312, 14111313}) add(article, 10); // for an artifact,
    add(14200102);                                                                 // which a talisman becomes
    for (const quint32 article : {14200201, 14200301}) add(article);
    add(14211709); // a ring for a proposal
    for (const quint32 article : {14100321, 14100322, 14100323}) add(article, 3);
    for (const quint32 article : {14110004, 14110005, 14111299, 14111321}) add(article, 40);
    for (const quint32 article : {14100401, 14100402, 14100403}) add(article, 100); // medals, for the ladders' shops
}

TInventoryRecord Bag::Make(quint32 article, quint32 quantity) {
    TInventoryRecord record;
    record.Category = quint8(std::max(1u, TableCells(u"Article"_s)[article][u"MajorType"_s].toUInt()));
    // Raised for every record made, also for one that then merges into a stack and loses its key,
    // so the numbers can have gaps.
    record.Item().Identifier1 = ++FLast;
    record.Item().IDTemplate = article;
    record.Item().Quantity = quantity;
    if (record.IsEquipment()) {
        record.Equipment.AppendAttributes = {{1, 8}, {3, 6}};
        record.Equipment.DigHoleNum = TableCells(u"BaseEquip"_s)[article][u"DigHoleNum"_s].toUInt();
    }
    return record;
}

// With others of its kind, if it can lie there.
TInventoryRecord* Bag::Stack(TInventoryRecord& record) {
    // Looks for a stack that can take the whole quantity; nothing is split. With an OverlayNumber
    // of 99, 10 more do not go onto a stack of 95, but do go onto one of 89.
    const TInventoryPacket& item = record.Item();
    const quint32 most = TableCells(u"Article"_s)[item.IDTemplate][u"OverlayNumber"_s].toUInt();
    if (most < 2) return nullptr;
    for (TInventoryRecord& each : Items.Items)
        if (each.Item().IDTemplate == item.IDTemplate && each.Item().Quantity + item.Quantity <= most) {
            // Only the quantity is carried over. The new record's key is gone, so callers must go
            // on with the one of the returned stack.
            each.Item().Quantity += item.Quantity;
            return &each;
        }
    return nullptr;
}

// Null: the bag is full.
TInventoryRecord* Bag::Lay(GamePlayer* player, TInventoryRecord& record) {
    // Stacking is tried before the room is checked, so even a full bag takes what fits onto a
    // stack.
    if (TInventoryRecord* stack = Stack(record)) {
        if (player) player->Send(PACKETID_SC_Backpack_InventoryNtf, TInventoryRecords{{*stack}});
        return stack;
    }
    if (Items.Items.size() >= Capacity) return nullptr;
    Items.Items.append(record);
    if (player) player->Send(PACKETID_SC_Backpack_SendThings, TYPE_BACKPACK, TInventoryRecords{{record}});
    return &Items.Items.last();
}

// Returns the key under which the things now lie, which may be that of an older stack. In Extra
// nothing is stacked and no limit applies.
TInventoryKey Bag::Give(GamePlayer* player, quint32 article, quint32 quantity) {
    TInventoryRecord given = Make(article, quantity);
    if (TInventoryRecord* there = Lay(player, given)) return KeyOf(*there);
    Extra.Items.append(given);
    if (player) player->Send(PACKETID_SC_Backpack_SendThings, TYPE_TEMP_BACKPACK, TInventoryRecords{{given}});
    return KeyOf(given);
}

void Bag::Store(GamePlayer& player, const TInventoryKey& item) {
    const auto record = Find(Extra, item);
    // Lay touches Items only, so `record` still holds for the erase below. If the bag is full, the
    // thing stays in Extra.
    if (record == Extra.Items.end() || !Lay(&player, *record)) return;
    Extra.Items.erase(record);
    player.Send(PACKETID_SC_Backpack_ReduceThings, TReduceThingsPacket{TYPE_TEMP_BACKPACK, {item}});
}

// Returns how much was really taken. From 5, taking 3 leaves 2 and returns 3; taking 5 or 8
// removes the record and returns 5, so no record with quantity 0 is left behind.
quint32 Bag::Take(GamePlayer* player, const TInventoryKey& key, quint32 quantity) {
    const auto record = Find(Items, key);
    if (record == Items.Items.end()) return 0;
    if (record->Item().Quantity > quantity) {
        record->Item().Quantity -= quantity;
        if (player) player->Send(PACKETID_SC_Backpack_InventoryNtf, TInventoryRecords{{*record}});
        return quantity;
    }
    const quint32 taken = record->Item().Quantity;
    Items.Items.erase(record);
    if (player) player->Send(PACKETID_SC_Backpack_ReduceThings, TReduceThingsPacket{TYPE_BACKPACK, {key}});
    return taken;
}

// Counts the bag alone, not Extra, Stored or what heroes wear.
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
    // Both loops hold references into the lists, so `change` must not add or remove heroes or worn
    // pieces.
    for (THeroRecordPacket& hero : Player::Of(player).Heros)
        for (TWornPacket& worn : hero.Worn) {
            if (TInventoryKey(worn.Piece.Identifier0, worn.Piece.Identifier1) != item) continue;
            TEquipmentPacket piece = worn.Piece;
            change(piece);
            worn.Piece = piece;
            // A worn piece has no record in the bag, so one is put together just for the message.
            TInventoryRecord record;
            record.Category = worn.Category;
            record.Equipment = worn.Piece;
            player.Send(PACKETID_SC_Backpack_InventoryNtf, TInventoryRecords{{record}});
            // Comes after the changed piece was put back, since the hero's values are to follow
            // from it.
            Player::Of(player).WorkOut(hero);
            return true;
        }
    return false;
}

bool Bag::Change(GamePlayer& player, const TInventoryKey& item, const std::function<void(TEquipmentPacket&)>& change) {
    const auto record = Find(Items, item);
    if (record == Items.Items.end()) return ChangeWorn(player, item, change);
    if (!record->IsEquipment()) return false;
    // Works on a copy, because taking things out of the bag moves the records and leaves `record`
    // useless. Hence the second Find; if the piece itself is gone by then, the change is dropped
    // and the answer is false.
    TEquipmentPacket piece = record->Equipment;
    change(piece); // and may take other things out of the bag
    const auto changed = Find(Items, item);
    if (changed == Items.Items.end()) return false;
    changed->Equipment = piece;
    player.Send(PACKETID_SC_Backpack_InventoryNtf, TInventoryRecords{{*changed}});
    return true;
}

// Empties each list and lays the records back one by one, so that none is compared with itself.
// With at most 99 to a stack, 30, 40 and 50 become 70 and 50. The bag goes first, so that Extra
// can use the places this frees. The client is told nothing here.
void Bag::Merge() {
    for (TInventoryRecord& record : std::exchange(Items.Items, {}))
        if (!Stack(record)) Items.Items.append(record);
    for (TInventoryRecord& record : std::exchange(Extra.Items, {}))
        if (!Lay(nullptr, record)) Extra.Items.append(record);
}

// The least improved pieces go first.
void Bag::TakeArticle(GamePlayer* player, quint32 article, quint32 quantity) {
    // Sorts a copy: Take erases from Items during the loop, and the bag is to keep its order.
    // Among equally improved pieces the one further up goes first.
    QList<TInventoryRecord> records = Items.Items;
    std::ranges::stable_sort(records, {}, [](const TInventoryRecord& record) {
        return std::pair(record.Equipment.UpgradingLevel, record.Equipment.EnchantValue);
    });
    for (TInventoryRecord& record : records) {
        const TInventoryPacket& item = record.Item();
        if (item.IDTemplate != article || quantity == 0) continue;
        // For 10 out of stacks of 4 and 8 it takes 4 and then 6, leaving 2. If there are too few,
        // it takes what there is and reports nothing, so whoever needs the full number must ask
        // Count first.
        const quint32 taken = std::min(quantity, item.Quantity);
        Take(player, {item.Identifier0, item.Identifier1}, taken);
        quantity -= taken;
    }
}

// Moves the whole record under its old key, without stacking, a look at Capacity or a message.
// `from` and `to` must be different lists, as the append would otherwise make `record` useless
// before the erase.
bool Bag::Move(const TInventoryKey& key, TInventoryRecords& from, TInventoryRecords& to) {
    const auto record = Find(from, key);
    if (record == from.Items.end()) return false;
    to.Items.append(*record);
    from.Items.erase(record);
    return true;
}
