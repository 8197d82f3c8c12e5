#pragma once

#include "Logics/DatebaseVO/RowItems.h"

// Rewards as screens show them. `RowItems::Make` gives the items that stand for them:
//
//     FItems->UpdateUI(RowItems::Make(Rewards::OfConfigValue(REWARD_ID)));
namespace Rewards {
QString Text(const TFixedAward& reward);              // "Prata*500"
QString Received(const QList<TFixedAward>& rewards);  // tells the player what he has got, a line for each
QList<TFixedAward> OfConfigValue(quint32 identifier); // nothing when the table has no such row
} // namespace Rewards
