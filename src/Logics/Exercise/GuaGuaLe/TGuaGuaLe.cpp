/*
 * Follows the steps of gold that bring points, and lays out a card once its prize is known.
 */
#include "Logics/Exercise/GuaGuaLe/TGuaGuaLe.h"

#include "Platform/Random.h"

#include <numeric>

qint32 TGuaGuaLe::GetCurIndex() const {
    for (qint32 i = 0; i < CreditRegion.size(); ++i)
        if (PointStatus.value(i) != STATUS_GETED) return i;
    return qint32(CreditRegion.size());
}

void TGuaGuaLe::ChangeStatus() {
    // Only STATUS_CANNOTGET moves on, so a claimed step isn't offered again.
    for (qsizetype i = 0; i < std::min(PointStatus.size(), CreditRegion.size()); ++i)
        if (PointStatus[i] == STATUS_CANNOTGET && CurGold >= CreditRegion[i]) PointStatus[i] = STATUS_CANGET;
}

TInventories TGuaGuaLe::GetShowInventories(qint32 kind, qint32 reward, qint32 chosen) const {
    const auto card = BoxVect.value(kind);
    const auto isCell = [](qint32 index) { return index >= 0 && index < REWARD_COUNT; };
    if (!card || card->Inventories.Count() < REWARD_COUNT || !isCell(reward) || !isCell(chosen)) return {};

    std::array<qint32, REWARD_COUNT> order;
    std::iota(order.begin(), order.end(), 0);
    // Shuffles from the back, swapping each place with one drawn from those not yet settled.
    for (qint32 left = REWARD_COUNT; left > 1; --left) std::swap(order[left - 1], order[Random::Below(left)]);
    // A swap keeps each prize on the card once: if the prize lies at 7 and 2 was scratched, these
    // two change places.
    std::swap(order[chosen], *std::ranges::find(order, reward));

    TInventories shown;
    for (const qint32 index : order) shown.Add(card->Inventories.At(index));
    return shown;
}
