#pragma once

#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Logics/Inventories/TInventories.h"

// The items that show what a row gives or costs, each with its quantity. They need the tables and the logic core, so a
// row makes them when it is asked for them.
namespace RowItems {
TInventories Make(const QList<quint32>& templates, const QList<quint32>& quantities);
TInventories Make(const QList<TFixedAward>& rewards); // the item that stands for each kind and code
} // namespace RowItems
