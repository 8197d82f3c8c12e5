/*
 * Answers the client's requests to work on an accessory: raise it, set a bead or roll new
 * attributes. Work hands the equipment to a callback, which takes the price before it changes
 * anything.
 */
#include "Processors/Game/Lobby/Items/Accessory/AccessoryPackets.h"
#include "devserver/Forge.h"
#include "devserver/game/On.h"

using namespace CONST_ACCESSORY;

namespace {
constexpr qint32 STRENGTH_Bead = 20, STRENGTH_BetterBead = 50;

// The bead's strength goes into the accessory's second attribute.
quint32 SetBead(Player& player, const TAccessoryRequest& request) {
    const qint32 strength = request.Option ? STRENGTH_BetterBead : STRENGTH_Bead;
    Work(player, request, [&](TEquipmentPacket& accessory) {
        // Checked before Pay, so a refusal costs nothing. With 20 in place the bead of 50 still
        // goes in; with 50 neither does.
        if (accessory.EnchantValue >= strength) throw Refusal{Refusal::Highest}; // it has one that is as good
        Pay(player, request.Option ? TWorkPrice{.Gold = GOLD_Bead} : TWorkPrice{.Silver = SILVER_Bead});
        accessory.EnchantValue = strength;
    });
    return quint32(strength);
}

TRefinedAttributes Change(Player& player, const TInventoryKey& key) {
    TRefinedAttributes changed;
    Work(player, key, [&](TEquipmentPacket& accessory) {
        Pay(player, {.Silver = SILVER_Change});
        for (auto& attribute : accessory.AppendAttributes) attribute = AnyAttribute();
        // Copied here because the accessory is at hand inside the callback only; the reply carries
        // the new values.
        changed.Attributes = accessory.AppendAttributes;
    });
    return changed;
}
} // namespace

void AnswersAccessory(GameAnswers& answers) {
    On(answers, Accessory::Intensify, [](Player& player, const TAccessoryRequest& request) {
        return RaiseAccessory(player, request, request.Option != 0);
    });
    On(answers, Accessory::SetBead, SetBead);
    On(answers, Accessory::Change, Change);
}
