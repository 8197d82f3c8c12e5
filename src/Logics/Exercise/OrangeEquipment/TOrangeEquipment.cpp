/*
 * Looks up template numbers of chips and equipment, and prices the chips still missing for a
 * piece. Places outside the lists give 0.
 */
#include "Logics/Exercise/OrangeEquipment/TOrangeEquipment.h"

namespace {
quint32 NumberOf(const TInventory* item) { return item ? item->IDTemplate : 0; }
} // namespace

quint32 TOrangeEquipment::GetBoxIDByIndex(qint32 box, qint32 item) const {
    if (box == -1 && item == -1) return NumberOf(FreeInventory.Get());
    return NumberOf(ChipBoxes.value(box).Inventories.GetInventoryByIndex(item).Get());
}

quint32 TOrangeEquipment::GetEquipmentIDByIndex(qint32 suit, qint32 piece) const {
    const auto box = SuitBoxes.value(suit).SuitVect.value(piece);
    return box ? NumberOf(box->Inventories.GetInventoryByIndex(0).Get()) : 0;
}

qint32 TOrangeEquipment::GetNeedGold(qint32 suit, qint32 piece) const {
    const TOrangeEquipmentSuit pieces = SuitBoxes.value(suit);
    const auto box = pieces.SuitVect.value(piece);
    if (!box) return 0;
    // A piece of 10 chips at 3 gold, with 4 owned, costs (10 - 4) * 3 = 18; with 12 owned it is
    // -6. A chip missing from ChipID has price 0.
    return (box->Price - GetChipCountByID(pieces.ExchangeItemID)) *
           ChipPrice.value(ChipID.indexOf(pieces.ExchangeItemID));
}
