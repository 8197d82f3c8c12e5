#include "Logics/Inventories/InventoryTables.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_COMMON.h"

using namespace CONST_DATEBASEVO;

namespace {
// A row by the names of its columns. An absent one has 0 and "" in all of them.
class TColumns {
public:
    TColumns(quint32 table, quint32 identifier)
        : FRow(SRowSource->GetDatebase ? SRowSource->GetDatebase(table, identifier) : nullptr) {}
    explicit operator bool() const { return bool(FRow); }
    Value operator[](QStringView name) const { return FRow ? FRow->ValueByName(name) : Value(); }
    quint32 UInt(QStringView name) const { return (*this)[name].ToUInt(); }
    qint32 Int(QStringView name) const { return (*this)[name].ToInt(); }
    QString Text(QStringView name) const { return (*this)[name].ToText(); }

private:
    Ptr<TDatebaseVO> FRow;
};

void FillSuit(TEquipment& equipment) {
    const TColumns row(RESOURCEID_Suit, quint32(equipment.SuitID));
    TSuitData& suit = equipment.SuitData;
    suit.Reset();
    suit.Name = row.Text(u"Name");
    suit.MaxCount = row.UInt(u"MaxCount");
    const Value effects = Value::FromJsonOrNone(row.Text(u"SEffect"));
    const Value descriptions = Value::FromJsonOrNone(row.Text(u"SEffectIdDesc"));
    for (const QString& pieces : {u"2"_s, u"4"_s, u"6"_s}) {
        const auto effect = SLogicsCore->PoolInventory()->AcquireSuitEffect();
        effect->SuitQuantity = pieces.toUInt();
        effect->Category.clear();
        effect->Value.clear();
        effect->Percentage.clear();
        for (const QString& entry : Cells::List<QString>(effects[pieces])) {
            const QStringList parts = entry.split(u'_');
            effect->Category += parts[0].toUInt();
            effect->Value += parts.value(1);
            effect->Percentage += parts.value(2).toUInt();
        }
        effect->EffectDesc = Cells::List<QString>(descriptions[pieces]);
        suit.SuitEffects.Add(effect);
    }
}

void FillEquipment(TEquipment& equipment) {
    const TColumns row(RESOURCEID_BaseEquip, equipment.IDTemplate);
    equipment.RequirementCareer = Cells::Split<quint32>(row.Text(u"DressProfession"), u'_');
    equipment.BasisPropertyCategory = row.UInt(u"MainType");
    equipment.BasisProperty = row.UInt(u"MainValue");
    equipment.MainAdditionalCategory = row.UInt(u"MainAdditionalType");
    equipment.MaxAdditionalCount = row.UInt(u"MaxAdditionalCount");
    equipment.HoleCount = row.UInt(u"HoleCount");
    equipment.DigHoleNum = row.UInt(u"DigHoleNum");
    equipment.EnchantCoefficient = row[u"EnchantCoefficient"].ToReal();
    if (row) equipment.Display = row.Int(u"Display");
    equipment.WeaponSkillID = row.UInt(u"SkillRevise");
    const TColumns skill(RESOURCEID_WeaponSkillConfig, equipment.WeaponSkillID);
    equipment.WeaponSkillName = skill.Text(u"Name");
    equipment.WeaponSkillDesc = skill.Text(u"Desc");
    equipment.SuitID = row.Int(u"SuitId");
    if (equipment.SuitID) FillSuit(equipment);
}
} // namespace

quint32 InventoryTables::CategoryOf(quint32 identifierTemplate) {
    return TColumns(RESOURCEID_Article, identifierTemplate).UInt(u"MajorType");
}

void InventoryTables::Fill(TInventory& inventory) {
    const TColumns row(RESOURCEID_Article, inventory.IDTemplate);
    if (!row) {
        Report(u"Article表未配置道具 %1"_s.arg(inventory.IDTemplate));
        return;
    }
    inventory.CategorySecond = row.UInt(u"MinorType");
    inventory.Name = row.Text(u"Name");
    inventory.Description = row.Text(u"FunctionDesc");
    inventory.IDTexture = row.UInt(u"Picture");
    inventory.Quality = row.UInt(u"Quality");
    inventory.SortIndex = row.UInt(u"Sort");
    inventory.RequirementLevel = row.UInt(u"Level");
    inventory.ObtainType = row.UInt(u"Obtain");
    inventory.SellValue = row.UInt(u"SellPrice");
    inventory.IsExchage = row.Int(u"IsExchage");
    inventory.GoldNumberA = row.Int(u"GoldNumberA");
    const QStringList flags = row.Text(u"Expand").split(u'_'); // may be used, sold, thrown away, shown in the chat
    inventory.IsCanSell = flags.value(1) == u"1";
    inventory.IsCanDiscard = flags.value(2) == u"1";
    inventory.IsCanReveal = flags.value(3) == u"1";
    if (auto* appliance = dynamic_cast<TAppliance*>(&inventory)) {
        appliance->Usable = flags.value(0) == u"1";
        appliance->StackableQuantityMax = row.UInt(u"OverlayNumber");
        appliance->Stackable = appliance->StackableQuantityMax > 1;
    }
    if (auto* equipment = dynamic_cast<TEquipment*>(&inventory)) FillEquipment(*equipment);
}

void InventoryTables::Fill(TEquipmentAppendAttribute& attribute) {
    const TColumns row(RESOURCEID_EquipAdditional, attribute.Identifier);
    // `{"typeEffect":"category_least_most_divisor_percentage"}`
    const Value effect = Value::FromJsonOrNone(row.Text(u"TypeEffect"))[u"typeEffect"];
    const auto parts = Cells::Split<quint32>(effect.ToText(), u'_');
    attribute.Category = parts.value(0);
    attribute.MinValue = parts.value(1);
    attribute.MaxValue = parts.value(2);
    attribute.Divisor = parts.value(3);
    attribute.Percentage = parts.value(4);
    attribute.Name = STRING_COMMON::GetBaseAttributeNameByType(qint32(attribute.Category));
    attribute.Sort = row.UInt(u"SortNumber");
    attribute.IdentifierNew = attribute.RefineIndex = 0;
    attribute.OldValue = attribute.NewValue = 0;
    attribute.NewCategory.clear();
}
