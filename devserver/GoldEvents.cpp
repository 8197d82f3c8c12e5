#include "devserver/GoldEvents.h"

namespace {
std::map<QString, std::function<void(Player&, quint32)>>& Listeners() {
    static std::map<QString, std::function<void(Player&, quint32)>> listeners; // by feature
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
    Listeners()[feature] = std::move(hears);
}

void TellGoldBought(Player& player, quint32 gold) {
    for (const auto& [feature, hears] : Listeners()) hears(player, gold);
}
