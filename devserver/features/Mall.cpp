/*
 * Sells goods from three tables: the offers of NewMall, the rows of the old Mall, and ItemMall,
 * where articles are paid with articles. A purchase reads its price from the table's row, checks,
 * takes payment and then gives the goods; a Refusal on the way becomes the result code that the
 * client gets. TBought remembers what a player has bought from NewMall and ItemMall and how often
 * he has refreshed the side offers. Its daily part is emptied by NewDay, and its Refreshes also
 * decide which side offers are shown.
 */
#include "Logics/NewMall/NewMallCellData.h"
#include "Processors/Game/Lobby/Shops/Mall/MallPackets.h"
#include "Processors/Game/Lobby/Shops/Shop/ShopPackets.h"
#include "Processors/Game/Lobby/Shops/Store/StorePackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/FixedList.h"
#include "devserver/GiftGold.h"
#include "devserver/Privilege.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 MALL_First = 10001; // rows of the old mall, in content/tables/Mall.txt
// Rows 61 to 68 take turns at the side, six at a time.
constexpr quint32 SIDE_First = 61, SIDE_Count = 8, SIDE_Shown = 6;
constexpr quint32 CURRENCY_GiftCertificate = 2, MODEL_Points = 1; // of the new mall, of the old one
constexpr FixedList TABS_WithoutVipPrice{4u, 5u};

// Offers has rows of NewMall, the other two have rows of ItemMall, so equal numbers do not mix.
// Purchases from the old mall are not counted.
struct TBought {
    QHash<quint32, quint32> Offers, Exchanged; // today, by rows
    QHash<quint32, quint32> ExchangedEver;
    quint32 Refreshes = 0; // today
    // ExchangedEver stays, since Maxbuy limits an exchange for good and not for a day.
    void NewDay() {
        Offers.clear();
        Exchanged.clear();
        Refreshes = 0;
    }
    void Fields(FieldVisitor& v) {
        v("Offers", Offers)("Exchanged", Exchanged)("ExchangedEver", ExchangedEver)("Refreshes", Refreshes);
    }
    static TBought& Of(Player& player) { return player.State<TBought>(u"Mall"_s); }
};

// `1001_5|1002_1`: articles, and how many.
QList<TStoreCount> Articles(const QString& text) {
    QList<TStoreCount> articles;
    // The text above gives {1001, 5} and {1002, 1}. An empty text still gives one entry, {0, 0},
    // because split returns one empty part; so the list has a first element in any case.
    for (const QString& each : text.split(u'|'))
        articles.append({each.section(u'_', 0, 0).toUInt(), each.section(u'_', 1, 1).toUInt()});
    return articles;
}

// Some offers are for members only: `[1,3]` of VIP level 3, `[2,1]` of privilege level 1.
bool IsFor(Player& player, const QString& condition) {
    const auto needs = EntriesOf(condition);
    const quint32 level = needs.value(1).ToUInt();
    switch (needs.value(0).ToInt()) {
    case NewMallCellData::CONDITION_VipLevel:
        return player.Character.VipLevel >= level;
    case NewMallCellData::CONDITION_Privilege:
        return PrivilegeLevel(player) >= level;
    // An offer with another kind of condition is open to everybody.
    default:
        return true;
    }
}

void Buy(Player& player, const TBuyGoodsRequest& wanted) {
    const auto row = TableCells(u"NewMall"_s)[wanted.Identifier];
    if (row.isEmpty() || wanted.Count == 0 || !IsFor(player, row[u"Condition"_s])) throw Refusal{Refusal::Failed};
    // This creates an entry of 0 on the first try, even if the purchase is then refused.
    quint32& bought = TBought::Of(player).Offers[wanted.Identifier];
    const auto limit = EntriesOf(row[u"BuyLimit"_s]);
    // A first number other than 0 turns the limit on. With `[1,5]` and 3 bought today, 2 more are
    // granted and 3 more are refused.
    if (limit.value(0).ToInt() != 0 && bought + wanted.Count > limit.value(1).ToUInt())
        throw Refusal{Refusal::NoMoreToday};
    const quint32 reduced = TABS_WithoutVipPrice.Contains(row[u"Type"_s].toUInt()) ? 0 : row[u"VipPrice"_s].toUInt();
    // The lower price needs a VIP level above 0, a tab that has such prices and a VipPrice other
    // than 0; otherwise the full price holds.
    const quint32 price = player.Character.VipLevel > 0 && reduced ? reduced : row[u"Price"_s].toUInt();
    const bool certificates = row[u"Currencytype"_s].toUInt() == CURRENCY_GiftCertificate;
    // Multiplied in 64 bits, so that a large count does not wrap to a small sum. Paying comes
    // before counting and giving, so a refusal here leaves both undone.
    player.Pay(certificates ? BASEINFOINDEX_GiftCertificate : BASEINFOINDEX_Gold, quint64(price) * wanted.Count);
    bought += wanted.Count;
    player.Give(row[u"Itemid"_s].toUInt(), row[u"Amount"_s].toUInt() * wanted.Count);
}

void BuyOld(Player& player, const TBuyGoodsRequest& wanted) {
    const auto row = TableCells(u"Mall"_s)[wanted.Identifier];
    if (row.isEmpty() || wanted.Count == 0) throw Refusal{Refusal::Failed};
    const auto number = [&](const QString& column) { return row[column].toUInt(); };
    const bool points = number(u"Model"_s) == MODEL_Points;
    // The first case that fits decides: points, then the price of hot or new goods, which even a
    // VIP pays, then the discount from the row's Vip level on, then the plain price.
    const quint32 price = points                                          ? number(u"Integration"_s)
                          : number(u"Ishot"_s) || number(u"Isnew"_s)      ? number(u"Hotprice"_s)
                          : player.Character.VipLevel >= number(u"Vip"_s) ? number(u"Discount"_s)
                                                                          : number(u"Gold"_s);
    if (points) player.Pay(BASEINFOINDEX_Integral, quint64(price) * wanted.Count);
    else PayWithGifts(player, quint64(price) * wanted.Count);
    player.Give(number(u"Itemid"_s), number(u"Amount"_s) * wanted.Count);
}

void RefreshSide(Player& player) {
    quint32& refreshes = TBought::Of(player).Refreshes;
    const quint32 free = Config(NewMall_FreeRefreshes).ToUInt();
    const auto costs = Config(NewMall_RefreshPrices).AsList();
    // With 2 free refreshes and 3 prices, the first two cost nothing, the next three cost costs[0]
    // to costs[2], and the sixth is refused. This check also keeps the index below within the
    // list.
    if (refreshes >= free + quint32(costs.size())) throw Refusal{Refusal::NoMoreToday}; // the game names no price
    if (refreshes >= free) player.Pay(BASEINFOINDEX_Gold, costs[refreshes - free].ToUInt());
    ++refreshes;
}

void ExchangeGoods(Player& player, const TShopBuyRequest& wanted) {
    const auto row = TableCells(u"ItemMall"_s)[wanted.Identifier];
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    TBought& bought = TBought::Of(player);
    // A limit of 0 means none. A limit of 3 lets through counts 0 to 2, which makes three
    // exchanges.
    const auto isUp = [&](const QString& limit, quint32 count) {
        return row[limit].toUInt() > 0 && count >= row[limit].toUInt();
    };
    // The limit for good is checked first and answered with a plain failure, as waiting for
    // tomorrow would not help.
    if (isUp(u"Maxbuy"_s, bought.ExchangedEver.value(wanted.Identifier))) throw Refusal{Refusal::Failed};
    if (isUp(u"Daybuy"_s, bought.Exchanged.value(wanted.Identifier))) throw Refusal{Refusal::NoMoreToday};
    const auto materials = Articles(row[u"Needid"_s]), goods = Articles(row[u"Itemid"_s]);
    // All materials are counted before the first is spent, so that a lack of the second does not
    // cost the player the first.
    for (const TStoreCount& each : materials)
        if (player.Items.Count(each.Identifier) < each.Count) throw Refusal{Refusal::NoItems};
    for (const TStoreCount& each : materials) player.Spend(each.Identifier, each.Count);
    // Just the first article of the row is given; Articles guarantees that there is one.
    player.Give(goods[0].Identifier, goods[0].Count);
    ++bought.Exchanged[wanted.Identifier];
    ++bought.ExchangedEver[wanted.Identifier];
}

void SendSide(Player& player) {
    const TBought& bought = TBought::Of(player);
    TStoreInfoPacket info;
    for (quint32 i = 0; i < SIDE_Shown; ++i) {
        // After 3 refreshes the rows are 64, 65, 66, 67, 68 and 61. After 8 the first six are
        // back.
        const quint32 offer = SIDE_First + (i + bought.Refreshes) % SIDE_Count;
        info.Counts.append({offer, bought.Offers.value(offer)});
    }
    info.Refreshes = bought.Refreshes;
    player.Send(PACKETID_SC_NewMall_Get_Info, quint32(0), info);
}
} // namespace

void AnswersMall(GameAnswers& answers) {
    // Read once, when the handlers are set up, and copied into the one below, so that it tells
    // every connection the same time.
    const quint32 opened = Now();

    answers.Answer(PACKETID_CS_NewMall_Get_Info, [](GamePlayer& connection) { SendSide(Player::Of(connection)); });
    answers.Answer(PACKETID_CS_NewMallRefrese_Req, [](GamePlayer& connection) {
        const quint32 result = Granted([&] { RefreshSide(Player::Of(connection)); });
        connection.Send(PACKETID_SC_NewMallRefrese_Ret, result);
        // The new offers follow the result, and just if the refresh was granted; otherwise nothing
        // has moved.
        if (result == 0) SendSide(Player::Of(connection));
    });
    answers.Answer<quint32>(PACKETID_CS_NewMall_GoodsCount, [](GamePlayer& connection, quint32) {
        TStoreCountsPacket counts;
        for (const auto& [offer, count] : TBought::Of(Player::Of(connection)).Offers.asKeyValueRange())
            counts.Counts.append({offer, count});
        connection.Send(PACKETID_SC_NewMall_GoodsCount, quint32(0), counts);
    });
    answers.Answer(PACKETID_C2S_New_Mall_Get_Open,
                   [=](GamePlayer& player) { player.Send(PACKETID_SC_S2C_New_Mall_Get_Open, opened); });
    answers.Answer<TBuyGoodsRequest>(
        PACKETID_CS_NewMall_BuyGoods, [](GamePlayer& connection, const TBuyGoodsRequest& wanted) {
            Player& player = Player::Of(connection);
            // One request serves both malls: rows from 10001 on belong to the old one, which has a
            // reply of its own.
            if (wanted.Identifier >= MALL_First)
                return connection.Send(PACKETID_SC_Mall_Buy,
                                       TMallBuyPacket{Granted([&] { BuyOld(player, wanted); }), wanted.Identifier});
            const quint32 result = Granted([&] { Buy(player, wanted); });
            // The count is read after the purchase, so it includes this one, or is unchanged if it
            // was refused.
            connection.Send(PACKETID_SC_NewMall_BuyGoods, result, TBought::Of(player).Offers.value(wanted.Identifier));
        });

    answers.Answer<quint32>(PACKETID_CS_Mall_Buy, [](GamePlayer& connection, quint32 goods) { // for points
        connection.Send(PACKETID_SC_Mall_Buy,
                        TMallBuyPacket{Granted([&] { BuyOld(Player::Of(connection), {goods}); }), goods});
    });

    answers.Answer(PACKETID_CS_NewShop_InfoReq, [](GamePlayer& connection) {
        const TBought& bought = TBought::Of(Player::Of(connection));
        TShopInfoPacket info;
        // Rows that the player has not exchanged yet are sent too, with both counts 0.
        for (const quint32 offer : TableCells(u"ItemMall"_s).keys())
            info.Offers.append({offer, bought.Exchanged.value(offer), bought.ExchangedEver.value(offer)});
        connection.Send(PACKETID_SC_NewShop_InfoRet, info);
    });
    On(answers, Exchange<TShopBuyRequest>{PACKETID_CS_NewShop_BuyReq, PACKETID_SC_NewShop_BuyRet}, ExchangeGoods);
}
