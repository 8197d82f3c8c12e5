/*
 * Copies what the tables say into items and their additional attributes. Fill for an item takes
 * the common fields from its TArticle row, then adds those for goods or for equipment by the
 * item's real type. Equipment goes on to its own row, its weapon skill and its suit. IDTemplate,
 * or Identifier for an attribute, must be set before the call, as the rows are found by it.
 */
#include "Logics/Inventories/InventoryTables.h"

#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_COMMON.h"

namespace {
void FillSuit(TEquipment& equipment) {
    const auto suit = FindRow<TSuit>(quint32(equipment.SuitID));
    // Without a row SuitData stays as it was, while SuitID keeps its number.
    if (!suit) return;
    equipment.SuitData.Name = suit->Name;
    equipment.SuitData.MaxCount = suit->MaxCount;
    for (const Json::TSuitEffect& each : suit->SuitEffects) {
        if (each.SuitQuantity > 6) continue; // the hero knows of those for eight accessories
        const auto effect = SLogicsCore->PoolInventory()->AcquireSuitEffect();
        // The cast assigns only the part that comes from the table and leaves the pooled base of
        // the object alone.
        static_cast<Json::TSuitEffect&>(*effect) = each;
        // Adds to the effects already there; TEquipment::Reset empties them.
        equipment.SuitData.SuitEffects.Add(effect);
    }
}

void FillEquipment(TEquipment& equipment) {
    const auto row = FindRow<TBaseEquip>(equipment.IDTemplate);
    // Returns without a report; the common fields are filled by then.
    if (!row) return;
    equipment.RequirementCareer = QList<quint32>(row->DressProfessions.begin(), row->DressProfessions.end());
    equipment.BasisPropertyCategory = quint32(row->MainType);
    equipment.BasisProperty = quint32(row->MainValue);
    equipment.MainAdditionalCategory = quint32(row->MainAdditionalType);
    equipment.MaxAdditionalCount = quint32(row->MaxAdditionalCount);
    equipment.HoleCount = quint32(row->HoleCount);
    equipment.DigHoleNum = quint32(row->DigHoleNum);
    equipment.EnchantCoefficient = row->EnchantCoefficient;
    equipment.Display = qint32(row->Display);
    equipment.WeaponSkillID = quint32(row->SkillRevise);
    // The skill's number is kept even when no row is found for it; name and description then stay
    // unchanged.
    if (const auto skill = FindRow<TWeaponSkillConfig>(equipment.WeaponSkillID)) {
        equipment.WeaponSkillName = skill->Name;
        equipment.WeaponSkillDesc = skill->Desc;
    }
    equipment.SuitID = row->SuitId();
    // FillSuit finds its row by SuitID, so that has to be set first. 0 means no suit.
    if (equipment.SuitID) FillSuit(equipment);
}
} // namespace

quint32 InventoryTables::CategoryOf(quint32 identifierTemplate) {
    const auto row = FindRow<TArticle>(identifierTemplate);
    // Unlike Fill, this reports nothing for an unknown template.
    return row ? quint32(row->MajorType) : 0;
}

void InventoryTables::Fill(TInventory& inventory) {
    const auto row = FindRow<TArticle>(inventory.IDTemplate);
    if (!row) {
        // The message says that the Article table has no entry for this item.
        Report(u"Article表未配置道具 %1"_s.arg(inventory.IDTemplate));
        return;
    }
    inventory.CategorySecond = quint32(row->MinorType);
    inventory.Name = row->Name;
    inventory.Description = row->FunctionDesc;
    inventory.IDTexture = quint32(row->Picture);
    inventory.Quality = quint32(row->Quality);
    inventory.SortIndex = quint32(row->Sort);
    inventory.RequirementLevel = quint32(row->Level);
    inventory.ObtainType = quint32(row->Obtain);
    inventory.SellValue = quint32(row->SellPrice);
    inventory.IsExchage = row->IsExchage;
    inventory.GoldNumberA = row->GoldNumberA;
    inventory.IsCanSell = row->ExpandIsCanSell();
    inventory.IsCanDiscard = row->ExpandIsCanDiscard();
    inventory.IsCanReveal = row->ExpandIsCanReveal();
    // An item that is neither goods nor equipment gets just the fields above.
    if (auto* appliance = dynamic_cast<TAppliance*>(&inventory)) {
        appliance->Usable = row->ExpandUsable();
        appliance->StackableQuantityMax = quint32(row->OverlayNumber);
        // A maximum of 99 makes the goods stackable; 0 or 1 doesn't.
        appliance->Stackable = appliance->StackableQuantityMax > 1;
    }
    if (auto* equipment = dynamic_cast<TEquipment*>(&inventory)) FillEquipment(*equipment);
}

void InventoryTables::Fill(TEquipmentAppendAttribute& attribute) {
    const TEquipAdditional none;
    const auto found = FindRow<TEquipAdditional>(attribute.Identifier);
    // An unknown identifier takes the values of a default row, so nothing from an earlier fill
    // remains in these fields. Value isn't touched.
    const TEquipAdditional& row = found ? *found : none;
    attribute.Category = row.Category;
    attribute.MinValue = row.MinValue;
    attribute.MaxValue = row.MaxValue;
    attribute.Divisor = row.Divisor;
    attribute.Percentage = row.Percentage;
    // Looked up by the Category set above, so the order matters.
    attribute.Name = STRING_COMMON::GetBaseAttributeNameByType(qint32(attribute.Category));
    attribute.Sort = row.SortNumber;
    // Clears what an earlier refining offered.
    attribute.IdentifierNew = attribute.RefineIndex = 0;
    attribute.OldValue = attribute.NewValue = 0;
    attribute.NewCategory.clear();
}
