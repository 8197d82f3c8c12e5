#include "Processors/Game/Lobby/Mall/MallPackets.h"
#include "Processors/Game/Lobby/Shop/ShopPackets.h"
#include "Processors/Game/Lobby/Store/StorePackets.h"
#include "devserver/Bag.h"
#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
constexpr quint32 MALL_First = 10001; // rows of the old mall, in content/tables/Mall.txt
constexpr quint32 SIDE_First = 61, SIDE_Count = 8, SIDE_Shown = 6;
constexpr quint32 RESULT_TooFew = 1;

// `1001_5|1002_1`: articles, and how many.
QList<TStoreCount> Articles(const QString& text) {
    QList<TStoreCount> articles;
    for (const QString& each : text.split(u'|'))
        articles.append({each.section(u'_', 0, 0).toUInt(), each.section(u'_', 1, 1).toUInt()});
    return articles;
}

void Deliver(GamePlayer& player, const QString& table, const TBuyGoodsRequest& request) {
    const auto row = TableCells(table)[request.Identifier];
    Bag::Of(player).Give(player, row[u"Itemid"_s].toUInt(), row[u"Amount"_s].toUInt() * request.Count);
}
} // namespace

void AnswersMall(GameAnswers& answers) {
    const auto bought = std::make_shared<QHash<quint32, quint32>>(); // by row
    const auto refreshes = std::make_shared<quint32>(0);
    const auto opened = quint32(QDateTime::currentSecsSinceEpoch());

    const auto sendInfo = [=](GamePlayer& player) {
        TStoreInfoPacket info;
        for (quint32 i = 0; i < SIDE_Shown; ++i) {
            const quint32 offer = SIDE_First + (i + *refreshes) % SIDE_Count;
            info.Counts.append({offer, bought->value(offer)});
        }
        info.Refreshes = *refreshes;
        player.Send(PACKETID_SC_NewMall_Get_Info, quint32(0), info);
    };
    answers.Answer(PACKETID_CS_NewMall_Get_Info, sendInfo);
    answers.Answer(PACKETID_CS_NewMallRefrese_Req, [=](GamePlayer& player) {
        ++*refreshes;
        player.Send(PACKETID_SC_NewMallRefrese_Ret, quint32(0));
        sendInfo(player);
    });
    answers.Answer<quint32>(PACKETID_CS_NewMall_GoodsCount, [=](GamePlayer& player, quint32) {
        TStoreCountsPacket counts;
        for (const auto& [offer, count] : bought->asKeyValueRange()) counts.Counts.append({offer, count});
        player.Send(PACKETID_SC_NewMall_GoodsCount, quint32(0), counts);
    });
    answers.Answer(PACKETID_C2S_New_Mall_Get_Open,
                   [=](GamePlayer& player) { player.Send(PACKETID_SC_S2C_New_Mall_Get_Open, opened); });
    answers.Answer<TBuyGoodsRequest>(
        PACKETID_CS_NewMall_BuyGoods, [=](GamePlayer& player, const TBuyGoodsRequest& request) {
            const bool old = request.Identifier >= MALL_First;
            Deliver(player, old ? u"Mall"_s : u"NewMall"_s, request);
            if (old) return player.Send(PACKETID_SC_Mall_Buy, TMallBuyPacket{0, request.Identifier});
            (*bought)[request.Identifier] += request.Count;
            player.Send(PACKETID_SC_NewMall_BuyGoods, quint32(0), bought->value(request.Identifier));
        });

    const auto exchanged = std::make_shared<QHash<quint32, quint32>>(); // by row
    answers.Answer(PACKETID_CS_NewShop_InfoReq, [=](GamePlayer& player) {
        TShopInfoPacket info;
        for (const quint32 offer : TableCells(u"ItemMall"_s).keys())
            info.Offers.append({offer, exchanged->value(offer), exchanged->value(offer)});
        player.Send(PACKETID_SC_NewShop_InfoRet, info);
    });
    answers.Answer<TShopBuyRequest>(
        PACKETID_CS_NewShop_BuyReq, [=](GamePlayer& player, const TShopBuyRequest& request) {
            const auto row = TableCells(u"ItemMall"_s)[request.Identifier];
            const auto materials = Articles(row[u"Needid"_s]), goods = Articles(row[u"Itemid"_s]);
            Bag& bag = Bag::Of(player);
            const auto has = [&](const TStoreCount& each) { return bag.Count(each.Identifier) >= each.Count; };
            const bool enough = !row.isEmpty() && std::ranges::all_of(materials, has);
            if (enough) {
                for (const TStoreCount& each : materials) bag.TakeArticle(player, each.Identifier, each.Count);
                bag.Give(player, goods[0].Identifier, goods[0].Count);
                ++(*exchanged)[request.Identifier];
            }
            player.Send(PACKETID_SC_NewShop_BuyRet, enough ? quint32(0) : RESULT_TooFew);
        });
}
