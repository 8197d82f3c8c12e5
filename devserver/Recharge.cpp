/*
 * Books gold that a player has bought: the same sum goes to his gold and to his VIP experience,
 * the experience decides his VIP level, and the levels newly reached bring bag places before the
 * events are told.
 */
#include "devserver/Recharge.h"

#include "devserver/GoldEvents.h"
#include "devserver/Places.h"
#include "devserver/ServerEvents.h"
#include "devserver/TableCells.h"

using namespace CONST_CHARACTER;

quint32 VipLevelOf(quint32 recharged) {
    quint32 reached = 0;
    for (const auto& [level, row] : TableCells(u"VipConfig"_s).asKeyValueRange())
        if (row[u"ChargeCount"_s].toUInt() <= recharged) reached = std::max(reached, level);
    return reached;
}

void Recharge(Player& player, quint32 gold) {
    player.Recharged += gold;
    player.Earn(BASEINFOINDEX_Gold, gold);
    player.Earn(BASEINFOINDEX_VipExp, gold);
    const quint32 before = player.Character.VipLevel, reached = std::max(before, VipLevelOf(player.Character.VipExp));
    player.Set(BASEINFOINDEX_VipLevel, reached);
    quint32 places = 0;
    // Going from level 2 to 5 adds up rows 3, 4 and 5, so levels skipped by one large purchase
    // still give their places.
    for (quint32 level = before + 1; level <= reached; ++level)
        places += TableCells(u"VipConfig"_s)[level][u"BagCount"_s].toUInt();
    if (places) AddPlaces(player, places);
    ServerEvents::Here().TellGold(player);
    TellGoldBought(player, gold);
}
