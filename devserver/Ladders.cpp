/*
 * Builds the opponents of the ladders, fights them and sells goods for points. TeamOf decides who
 * stands there: the real team of a player of this server, or an invented one set to the rival's
 * power. FightRival and LineupOf both ask it with the size of the player's own team, so that he
 * meets the heroes he was shown. A purchase goes through PriceOf, which checks it, before
 * GiveGoods, which doesn't.
 */
#include "devserver/Ladders.h"

#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/World.h"
#include "devserver/site/FightPages.h"

namespace {
constexpr quint32 PURCHASE_Most = 9999;
constexpr double PART_Equal = 0.95; // of his power: against an equal one half of the battles are won
} // namespace

TTeam TeamOf(const TRivalPlayer& rival, qsizetype heroes) {
    if (Player* real = World::Here().Numbered(rival.Identifier)) return TeamOf(*real);
    TTeam team = RivalOf(rival.Name, rival.Level, rival.Hero);
    // Cut before the power is set, and never to nobody: a rival of 1000 then gets 950.
    team.Fighters.resize(std::clamp<qsizetype>(heroes, 1, team.Fighters.size()));
    return WithPower(team, PART_Equal * rival.Power);
}

TLineup LineupOf(Player& player, const TRivalPlayer& rival) {
    const TTeam team = TeamOf(rival, TeamOf(player).Fighters.size());
    TLineup lineup{team.Pet};
    for (const TFighter& fighter : team.Fighters) lineup.Heros += quint32(fighter.RoleId);
    return lineup;
}

TFought FightRival(Player& player, const TRivalPlayer& rival, const QList<TRewardPacket>& rewards, quint32 reply) {
    // Shared by all players and counted up, so each fight has another seed.
    static quint32 seed = 0;
    const TTeam own = TeamOf(player);
    const auto fight = FightBattle(own, TeamOf(rival, own.Fighters.size()), ++seed);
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
    // Thrown before anything is spent: 0 or 10000 pieces are refused, 3 at 200 points cost 600.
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
