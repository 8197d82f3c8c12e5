/*
 * Turns soul types into indexes, and these into items and names.
 */
#include "Processors/Game/Lobby/Trials/SevenKing/KingSouls.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_COMMON.h"

namespace {
constexpr quint32 ITEM_Common = 14101021, ITEM_First = 14111283;
}

TInventories KingSouls::TAmount::Items() const {
    // Type 8 gives index 0 and the common item, type 10 index 2 and ITEM_First + 1. A type below 8
    // wraps to a huge index and yields no items.
    const quint32 index = Type - TYPE_First;
    if (index >= quint32(CONST_COMMON::CAPACITY_KingSouls)) return {};
    return RowItems::Make({index == 0 ? ITEM_Common : ITEM_First + index - 1}, {Amount});
}

KingSouls::TAmount KingSouls::RewardOf(const TSevenHeroArmy& army) {
    const auto rewards = Cells::List<TFixedAward>(army.ManyWinReward);
    return {rewards.value(0).Code, rewards.value(0).Amount};
}

QString KingSouls::NameOf(quint32 index) {
    const auto& names = STRING_COMMON::STRING_KingSouls;
    return names[index == 0 ? names.Count() - 1 : qint64(index) - 1]; // the last is the common one's
}
