#pragma once

#include "Logics/Inventories/TInventories.h"
#include "devserver/Player.h"

// For events that go by the gold which a player buys or spends.

// Articles, each with its quantity: `Goods({{14100061, 5}})`
TInventories Goods(std::initializer_list<std::pair<quint32, quint32>> articles);
void Give(Player& player, const TInventories& goods);

// Whoever wants to know of it says so, under the feature's name.
void WhenGoldIsBought(const QString& feature, std::function<void(Player&, quint32 gold)> hears);
void TellGoldBought(Player& player, quint32 gold);
void WhenGoldIsSpent(const QString& feature, std::function<void(Player&, quint32 gold)> hears);
void TellGoldSpent(Player& player, quint32 gold);
