#pragma once

#include "Logics/DatebaseVO/RowItems.h"

// Rewards as screens tell of them. `RowItems::Make` gives the items that stand for them.
namespace Rewards {
QString Text(const TFixedAward& reward); // "Prata*500"
// Tells the player what he has got, each kind on a line.
QString Received(const QList<TFixedAward>& rewards);
QString Received(QString heading, const QList<TFixedAward>& rewards);
} // namespace Rewards
