/*
 * Takes the price of a work on equipment from a player and carries the work out on the piece.
 * RaiseAccessory uses the parts together: Work hands the piece to a callback, which looks up the
 * next level in a table, settles the cost through Pay and only then changes the piece. A work that
 * can't be done ends in a thrown Refusal, so there is no error code to check.
 */
#include "devserver/Forge.h"

#include "Platform/Random.h"
#include "Processors/Game/Lobby/Items/Accessory/AccessoryPackets.h"
#include "devserver/TableCells.h"

using namespace CONST_CHARACTER;

void Pay(Player& player, const TWorkPrice& price) {
    QList<std::pair<quint32, quint32>> materials;
    // 14100102_10|14100105_1 becomes 10 of article 14100102 and 1 of 14100105; an empty string
    // asks for nothing.
    for (const QString& material : price.Materials.split(u'|', Qt::SkipEmptyParts))
        materials.append({material.section(u'_', 0, 0).toUInt(), material.section(u'_', 1).toUInt()});
    // Checked before anything is taken, as a refusal halfway would leave him charged for no work.
    for (const auto& [article, count] : materials)
        if (player.Items.Count(article) < count) throw Refusal{Refusal::Failed};
    if (player.Amount(BASEINFOINDEX_Gold) < price.Gold) throw Refusal{Refusal::NoGold};
    // Silver has no check above, so it goes first: if this refuses, nothing is gone yet.
    player.Pay(BASEINFOINDEX_SilverCoin, price.Silver);
    player.Pay(BASEINFOINDEX_Gold, price.Gold);
    for (const auto& [article, count] : materials) player.Spend(article, count);
}

TEquipmentPacket PieceOf(Player& player, const TInventoryKey& piece) {
    const auto is = [&](const TInventoryPacket& item) {
        return TInventoryKey(item.Identifier0, item.Identifier1) == piece;
    };
    for (const TInventoryRecord& record : std::as_const(player.Items.Items.Items))
        if (record.IsEquipment() && is(record.Equipment)) return record.Equipment;
    for (const THeroRecordPacket& hero : std::as_const(player.Heros))
        for (const TWornPacket& worn : hero.Worn)
            if (is(worn.Piece)) return worn.Piece;
    throw Refusal{Refusal::Failed};
}

void Work(Player& player, const TInventoryKey& piece, const std::function<void(TEquipmentPacket&)>& work) {
    if (!player.Connection || !player.Items.Change(*player.Connection, piece, work)) throw Refusal{Refusal::Failed};
}

const TCells& RowWith(const QString& table, const QList<std::pair<QString, quint32>>& columns) {
    // Handed out by reference, so it has to outlive the call.
    static const TCells none;
    for (const auto& row : TableRows(table))
        if (std::ranges::all_of(columns, [&](const auto& each) { return row[each.first].toUInt() == each.second; }))
            return row;
    return none;
}

quint32 QualityOf(const TEquipmentPacket& piece) {
    return TableCells(u"Article"_s)[piece.IDTemplate][u"Quality"_s].toUInt();
}
quint32 KindOf(const TEquipmentPacket& piece) {
    return TableCells(u"Article"_s)[piece.IDTemplate][u"MinorType"_s].toUInt();
}

TAppendAttributePacket AnyAttribute() { return {1 + quint32(Random::Below(4)), 5 + quint32(Random::Below(16))}; }

const TCells& AccessoryStep(quint32 article, quint32 level) {
    static const TCells none;
    const auto& steps = TableRows(u"OrnamentBuildConsume"_s);
    const auto step = std::ranges::find(steps, u"%1:%2"_s.arg(article).arg(level),
                                        [](const TCells& row) { return row[u"ItemId"_s]; });
    return step == steps.end() ? none : *step;
}

quint32 RaiseAccessory(Player& player, const TInventoryKey& key, bool forGold) {
    quint32 level = 0;
    Work(player, key, [&](TEquipmentPacket& accessory) {
        const TCells& step = AccessoryStep(accessory.IDTemplate, accessory.UpgradingLevel + 1);
        if (step.isEmpty()) throw Refusal{Refusal::Highest};
        TWorkPrice price{.Materials = step[u"CostItems"_s]};
        // For gold, 10 of one material and 1 of another cost 11 times GOLD_PerMaterial. The
        // exchange empties Materials, or Pay would take them as well.
        if (forGold)
            for (const QString& material : std::exchange(price.Materials, {}).split(u'|'))
                price.Gold += material.section(u'_', 1).toUInt() * CONST_ACCESSORY::GOLD_PerMaterial;
        // A refusal here leaves the level as it was.
        Pay(player, price);
        level = ++accessory.UpgradingLevel;
    });
    return level;
}
