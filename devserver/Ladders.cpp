#include "devserver/Ladders.h"

#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/site/FightPages.h"

namespace {
constexpr quint32 RIVALS = 40, AGENTS = 3, PURCHASE_Most = 9999;
} // namespace

QString RivalName(quint32 number) {
    const auto names = TableCells(u"RandomName"_s)[1];
    quint32 chosen = 0; // neighbours differ in each part
    const auto part = [&](const QString& column) {
        const QStringList parts = names[column].split(u',');
        const auto count = quint32(parts.size());
        chosen = (std::exchange(number, number / count) + chosen) % count;
        return parts[chosen];
    };
    const QString last = part(u"Urname"_s), first = part(u"MenName"_s);
    return last + u' ' + first + part(u"MenName2"_s);
}

// They stay the same, and are as strong as suits the player.
QList<TRivalPlayer> RivalPlayers(const Player& player) {
    static const QList<TRivalPlayer> all = [] {
        QList<TRivalPlayer> rivals;
        for (quint32 i = 0; i < RIVALS; ++i) {
            TRivalPlayer rival{.Identifier = i + 1, .Agent = 1 + i % AGENTS, .ServerID = 1 + i % 7};
            rival.Name = RivalName(i);
            rival.Server = u"Servidor %1"_s.arg(rival.ServerID);
            rival.Hero = LookOf(rival.Name);
            rivals += rival;
        }
        return rivals;
    }();
    QList<TRivalPlayer> rivals = all;
    const quint32 level = player.Level(), power = player.FightingPower();
    for (quint32 i = 0; TRivalPlayer & rival : rivals) {
        rival.Level = std::max(1u, level * (115 - 2 * i) / 100);
        rival.Power = std::max(1u, quint32(quint64(power) * (125 - 2 * i) / 100));
        ++i;
    }
    return rivals;
}

TFought FightRival(Player& player, const TRivalPlayer& rival, const QList<TRewardPacket>& rewards, quint32 reply) {
    static quint32 seed = 0;
    const TTeam own = TeamOf(player);
    TTeam other = RivalOf(rival.Name, rival.Level);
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

quint32 NowSeconds() { return World::Here().Now(); }
qint32 Today() { return qint32(World::Here().Today().toJulianDay()); }
