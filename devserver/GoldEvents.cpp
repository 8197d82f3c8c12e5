/*
 * Passes on to interested features how much gold a player has bought or spent, and builds and
 * hands out lists of goods. Features register a callback by name, and the Tell functions call
 * those registered so far, in the order of their names.
 */
#include "devserver/GoldEvents.h"

namespace {
using TListeners = std::map<QString, std::function<void(Player&, quint32)>>; // by feature
TListeners& Buying() {
    // Made at the first call, so a feature can register even while other statics are still being
    // set up.
    static TListeners listeners;
    return listeners;
}
TListeners& Spending() {
    static TListeners listeners;
    return listeners;
}
} // namespace

TInventories Goods(std::initializer_list<std::pair<quint32, quint32>> articles) {
    TInventories goods;
    for (const auto& [article, quantity] : articles) {
        const auto item = Create<TInventory>();
        item->IDTemplate = article;
        item->Quantity = quantity;
        goods.Add(item);
    }
    return goods;
}

void Give(Player& player, const TInventories& goods) {
    for (const auto& item : goods) player.Give(item->IDTemplate, item->Quantity);
}

void WhenGoldIsBought(const QString& feature, std::function<void(Player&, quint32)> hears) {
    // A second registration under the same name replaces the first.
    Buying()[feature] = std::move(hears);
}

void TellGoldBought(Player& player, quint32 gold) {
    for (const auto& [feature, hears] : Buying()) hears(player, gold);
}

void WhenGoldIsSpent(const QString& feature, std::function<void(Player&, quint32)> hears) {
    Spending()[feature] = std::move(hears);
}

void TellGoldSpent(Player& player, quint32 gold) {
    for (const auto& [feature, hears] : Spending()) hears(player, gold);
}
