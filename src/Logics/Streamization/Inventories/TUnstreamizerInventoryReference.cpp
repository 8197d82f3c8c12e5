/*
 * Makes items in two ways: from the stream, through Read, and from the tables alone, through
 * Generate. Both go through Acquire, which lets the category choose between equipment and
 * appliance, and both have InventoryTables fill in the item once its template is known. The
 * readers and generators put the results into a reference, a list or the slots of a collection,
 * and the lists are added to, not cleared.
 */
#include "Logics/Streamization/Inventories/TUnstreamizerInventoryReference.h"

#include "Logics/Inventories/InventoryPackets.h"
#include "Logics/Inventories/InventoryTables.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"

namespace {
Ref<TInventory> Acquire(quint32 category) {
    TPoolInventory& pool = *SLogicsCore->PoolInventory();
    Ref<TInventory> inventory;
    if (CONST_INVENTORY::CATEGORY_Equipments.Contains(category)) inventory = pool.AcquireEquipment();
    else inventory = pool.AcquireAppliance();
    inventory->Category = category;
    return inventory;
}

Ref<TInventory> Generate(quint32 identifierTemplate) {
    const auto inventory = Acquire(InventoryTables::CategoryOf(identifierTemplate));
    inventory->IDTemplate = identifierTemplate;
    // Needs IDTemplate, so the template is set first.
    InventoryTables::Fill(*inventory);
    return inventory;
}

void FillFrom(const TInventoryPacket& packet, TInventory& inventory) {
    inventory.Coerce(packet.Identifier0, packet.Identifier1);
    inventory.IDTemplate = packet.IDTemplate;
    // Stands between the template and the packet's other values, so that what the server sent has
    // the last word over the tables.
    InventoryTables::Fill(inventory);
    inventory.Quantity = packet.Quantity;
    inventory.TimingCategory = packet.TimingCategory;
    inventory.SetTimingState(packet.TimingState);
    inventory.SetTempTimingTime(packet.TimingTime);
}

void FillFrom(const TEquipmentPacket& packet, TEquipment& equipment) {
    // The cast picks the overload for plain items; without it this function would call itself
    // without end.
    FillFrom(static_cast<const TInventoryPacket&>(packet), equipment);
    equipment.UpgradingLevel = packet.UpgradingLevel;
    equipment.UpgradingBasisProperty = packet.UpgradingBasisProperty;
    equipment.MainAdditionalValue = packet.MainAdditionalValue;
    equipment.SellingValue = packet.SellingValue;
    equipment.EnchantLevel = packet.EnchantLevel;
    equipment.EnchantValue = packet.EnchantValue;
    equipment.ExpandHoleCount = packet.ExpandHoleCount;
    equipment.DigHoleNum = packet.DigHoleNum;
    TPoolInventory& pool = *SLogicsCore->PoolInventory();
    // The packet has only the template of a gem, so the rest is set here: one piece, of the gem
    // category, that points back to the equipment it sits in.
    for (const quint32 gem : packet.GiftedStoneItems) {
        const auto stone = pool.AcquireAppliance();
        stone->Category = CONST_INVENTORY::CATEGORY_Gem;
        stone->IDTemplate = gem;
        stone->Quantity = 1;
        stone->EquipmentDeJade = &equipment;
        InventoryTables::Fill(*stone);
        equipment.GiftedStoneItems.Add(stone);
    }
    for (const TAppendAttributePacket& line : packet.AppendAttributes) {
        const auto attribute = pool.AcquireEquipmentAppendAttribute();
        attribute->Identifier = line.Identifier;
        InventoryTables::Fill(*attribute);
        // Set after Fill, so the value that was sent stays.
        attribute->Value = line.Value;
        equipment.AppendAttributes.Add(attribute);
    }
}

Ref<TInventory> Read(ByteBuffer& stream) {
    // The category is a byte ahead of the record, because it decides which kind of record follows.
    // Should it pick the wrong kind, the rest of the stream would be read out of step.
    const auto inventory = Acquire(stream.Read<quint8>());
    if (auto* equipment = dynamic_cast<TEquipment*>(inventory.Get()))
        FillFrom(ReadRecord<TEquipmentPacket>(stream), *equipment);
    else FillFrom(ReadRecord<TAppliancePacket>(stream), *inventory);
    return inventory;
}
} // namespace

void TUnstreamizerInventoryReference::UnstreamizationPerform(ByteBuffer& stream, TInventoryReference& reference,
                                                             void*) {
    reference.SetInventory(Read(stream));
}

void TUnstreamizerInventoryReference::UnstreamizeGenerateInventoriesByIdentifiers(TInventories& target,
                                                                                  const QList<quint32>& templates) {
    for (const quint32 identifier : templates) target.Add(Generate(identifier));
}

void TUnstreamizerInventoryReference::UnstreamizeGenerateInventoriesByIdentifiers(TCollectionInventory& target,
                                                                                  const QList<quint32>& templates) {
    for (const quint32 identifier : templates) {
        const auto inventory = Generate(identifier);
        // Here CategorySecond is the slot itself. With a capacity of 8, a 7 goes into the last
        // slot, and an 8 is left out.
        if (inventory->CategorySecond < quint32(target.Capacity()))
            target.SetInventoryByIndex(qint32(inventory->CategorySecond), inventory);
    }
}

void TUnstreamizerInventories::UnstreamizationPerform(ByteBuffer& stream, TInventories& inventories, void*) {
    // Items follow one another in the stream, and Read takes one category byte and one record for
    // each. A count of zero or less adds nothing.
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) inventories.Add(Read(stream));
}
