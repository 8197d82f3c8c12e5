#include "devserver/Recharge.h"

#include "devserver/GoldEvents.h"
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
    player.Set(BASEINFOINDEX_VipLevel,
               std::max<quint64>(player.Amount(BASEINFOINDEX_VipLevel), VipLevelOf(player.Character.VipExp)));
    ServerEvents::Here().TellGold(player);
    TellGoldBought(player, gold);
}
