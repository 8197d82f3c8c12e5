#include "devserver/Ladders.h"

#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/site/FightPages.h"

namespace {
constexpr quint32 PURCHASE_Most = 9999;
} // namespace

TFought FightRival(Player& player, const TRivalPlayer& rival, const QList<TRewardPacket>& rewards, quint32 reply) {
    static quint32 seed = 0;
    const TTeam own = TeamOf(player);
    TTeam other = RivalOf(rival.Name, rival.Level, rival.Hero);
    other.Fighters.resize(std::clamp<qsizetype>(own.Fighters.size(), 1, other.Fighters.size()));
    const auto fight = FightBattle(own, other, ++seed);
    const bool won = BattleWon(*fight);
    if (reply)
        player.Send(reply, 0, TBattleResultPacket{0, qint8(won), won ? rewards : QList<TRewardPacket>()},
                    TBattleReportPacket{BattleReport(*fight)});
    else if (player.Connection) SendBattle(*player.Connection, *fight, rewards);
    if (won) player.Reward(rewards);
    return {won, FightPages::Keep(fight)};
}

quint32 PriceOf(const QString& mall, const TPointMallBuy& purchase) {
    const auto offer = TableCells(mall)[purchase.Offer];
    if (offer.isEmpty() || purchase.Count < 1 || purchase.Count > PURCHASE_Most) throw Refusal{Refusal::Failed};
    return offer[u"Integration"_s].toUInt() * purchase.Count;
}

void GiveGoods(Player& player, const QString& mall, const TPointMallBuy& purchase) {
    const auto offer = TableCells(mall)[purchase.Offer];
    player.Give(offer[u"Itemid"_s].toUInt(), offer[u"Amount"_s].toUInt() * purchase.Count);
}

void BuyForItems(Player& player, const QString& mall, const TPointMallBuy& purchase, quint32 points) {
    player.Spend(points, PriceOf(mall, purchase));
    GiveGoods(player, mall, purchase);
}
