#pragma once

#include "Processors/Game/Lobby/Common/Widgets/LadderPackets.h"
#include "devserver/Strangers.h"

struct TTeam;

// What the ladders and wars between players have in common.

// One of them with his heroes, as strong as his fighting power says.
TTeam TeamOf(const TRivalPlayer& rival, qsizetype heroes = 3);

// The player fights one of them. He sees it, gets the rewards if he wins, and can look at it again on the site. Some
// features have a reply that holds all of it.
struct TFought {
    bool Won = false;
    QString ReportID;
};
TFought FightRival(Player& player, const TRivalPlayer& rival, const QList<TRewardPacket>& rewards = {},
                   quint32 reply = 0);

// His heroes whom the player would meet there, and the pet beside them: a row of content/tables/BasePet.txt.
struct TLineup {
    quint32 Pet = 0;
    QList<quint32> Heros;
};
TLineup LineupOf(Player& player, const TRivalPlayer& rival);

// Of all fights the last ones are kept, whether they are put in front or behind.
inline constexpr qsizetype REPORTS_Kept = 20;
template <class Report> void KeepFirst(QList<Report>& reports) {
    reports.resize(std::min(reports.size(), REPORTS_Kept));
}
template <class Report> void KeepLast(QList<Report>& reports) {
    reports.remove(0, std::max<qsizetype>(0, reports.size() - REPORTS_Kept));
}

// A purchase in a shop whose table has the columns of a TPointMall: what it costs in points, and what it brings.
quint32 PriceOf(const QString& mall, const TPointMallBuy& purchase); // refuses what isn't for sale
void GiveGoods(Player& player, const QString& mall, const TPointMallBuy& purchase);
void BuyForItems(Player& player, const QString& mall, const TPointMallBuy& purchase, quint32 points); // an article
