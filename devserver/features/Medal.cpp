/*
 * Changes a medal in one of two ways, each inside a function handed to Work together with the
 * item's key. An upgrade raises the level by one, and a refinement draws attributes anew. Both
 * take their price before they touch the medal.
 */
#include "Processors/Game/Lobby/Items/Medal/MedalPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Forge.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CONFIGVALUE;

namespace {
void Upgrade(Player& player, const TInventoryKey& key) {
    Work(player, key, [&](TEquipmentPacket& medal) {
        // Looks up the next level: a medal at 4 needs the row of 5. Without such a row it is
        // refused before paying.
        const auto& row = RowWith(u"RuneEnchantValue"_s, {{u"Level"_s, medal.UpgradingLevel + 1}});
        if (row.isEmpty()) throw Refusal{Refusal::Failed};
        Pay(player, {.Materials = u"%1_%2"_s.arg(row[u"EnchantStone"_s], row[u"EnchantStoneNum"_s])});
        ++medal.UpgradingLevel;
        // Replaces the earlier value, so the table holds totals rather than steps.
        medal.UpgradingBasisProperty = row[u"Mainattribute"_s].toUInt();
    });
}

TRefinedAttributes Refine(Player& player, const TMedalRefineRequest& request) {
    TRefinedAttributes refined;
    Work(player, request, [&](TEquipmentPacket& medal) {
        player.Spend(Config(Rune_RefinedMaterial).ToUInt(), Config(Rune_RefinedMaterialCount).ToUInt());
        for (qsizetype i = 0; i < medal.AppendAttributes.size(); ++i)
            if (request.Kind == TRefineRequest::KIND_All || i == request.Place)
                medal.AppendAttributes[i] = AnyAttribute();
        refined.Attributes = medal.AppendAttributes;
    });
    return refined;
}
} // namespace

void AnswersMedal(GameAnswers& answers) {
    On(answers, Medal::Upgrade, Upgrade);
    On(answers, Medal::Refine, Refine);
}
