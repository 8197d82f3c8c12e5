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

// A purchase in a shop whose table has the columns of a TPointMall: what it costs in points, and what it brings.
quint32 PriceOf(const QString& mall, const TPointMallBuy& purchase); // refuses what isn't for sale
void GiveGoods(Player& player, const QString& mall, const TPointMallBuy& purchase);
void BuyForItems(Player& player, const QString& mall, const TPointMallBuy& purchase, quint32 points); // an article
