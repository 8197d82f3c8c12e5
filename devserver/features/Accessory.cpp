#include "Processors/Game/Lobby/Accessory/AccessoryPackets.h"
#include "devserver/Forge.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_ACCESSORY;

namespace {
constexpr quint32 STRENGTH_Bead = 20, STRENGTH_BetterBead = 50;

// Gold takes the place of the materials.
quint32 Intensify(Player& player, const TAccessoryRequest& request) {
    quint32 level = 0;
    Work(player, request, [&](TEquipmentPacket& accessory) {
        const QString key = u"%1:%2"_s.arg(accessory.IDTemplate).arg(accessory.UpgradingLevel + 1);
        const auto& steps = TableRows(u"OrnamentBuildConsume"_s);
        const auto step = std::ranges::find(steps, key, [](const auto& row) { return row[u"ItemId"_s]; });
        if (step == steps.end()) throw Refusal{Refusal::Failed};
        TWorkPrice price{.Materials = (*step)[u"CostItems"_s]};
        if (request.Option) {
            for (const QString& material : std::exchange(price.Materials, {}).split(u'|'))
                price.Gold += material.section(u'_', 1).toUInt() * GOLD_PerMaterial;
        }
        Pay(player, price);
        level = ++accessory.UpgradingLevel;
        accessory.UpgradingBasisProperty = (*step)[u"AddValue"_s].toUInt();
    });
    return level;
}

// The bead's strength goes into the accessory's second attribute.
quint32 SetBead(Player& player, const TAccessoryRequest& request) {
    const quint32 strength = request.Option ? STRENGTH_BetterBead : STRENGTH_Bead;
    Work(player, request, [&](TEquipmentPacket& accessory) {
        Pay(player, request.Option ? TWorkPrice{.Gold = GOLD_Bead} : TWorkPrice{.Silver = SILVER_Bead});
        accessory.EnchantValue = strength;
    });
    return strength;
}

TRefinedAttributes Change(Player& player, const TInventoryKey& key) {
    TRefinedAttributes changed;
    Work(player, key, [&](TEquipmentPacket& accessory) {
        Pay(player, {.Silver = SILVER_Change});
        for (auto& attribute : accessory.AppendAttributes) attribute = AnyAttribute();
        changed.Attributes = accessory.AppendAttributes;
    });
    return changed;
}
} // namespace

void AnswersAccessory(GameAnswers& answers) {
    On(answers, Accessory::Intensify, Intensify);
    On(answers, Accessory::SetBead, SetBead);
    On(answers, Accessory::Change, Change);
}
