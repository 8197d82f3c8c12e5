/*
 * Keeps a level and experience for the player's own shop and for the shops of friends that this
 * player supplies, and pays silver and chests for the work. The handlers reach the saved state
 * through TKitchen::Of, which first settles levels that are due, so new code should go through it
 * too. Send turns goods into experience and silver, Make turns the day's batches into silver, and
 * the last handler pays one chest for each level that the own shop has gained. Refusals are thrown
 * before anything is counted or paid, and reach the client as a result code.
 */
#include "Logics/Ramen/RamenPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/Deeds.h"
#include "devserver/Friends.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 SILVER_Noodle = 200;
constexpr quint8 MAKE_Once = 0;
constexpr quint32 SENDS_Friend = 1; // goods that a friend's shop takes in a day

struct TShop {
    quint32 Level = 1, Experience = 0;
    quint32 Sends = 0; // goods that it got today
    void Fields(FieldVisitor& v) { v("Level", Level)("Experience", Experience)("Sends", Sends); }
    // Gains one level at most per call. What is left over stays in Experience, and the next
    // TKitchen::Of takes any further level from it.
    bool Grow() { // by what goods bring; content/tables/Tree.txt. True: it is a level higher
        Experience += TableCells(u"Tree"_s)[Level][u"Train"_s].toUInt();
        return Rise();
    }
    // The price of a level is taken off, so Experience counts from the start of the current level:
    // 130 against a row that asks for 100 leaves 30 on the next level. On the table's last level
    // it returns false and Experience just adds up.
    bool Rise() {
        const auto& rows = TableCells(u"Tree"_s);
        if (Experience < rows[Level][u"Exp"_s].toUInt() || !rows.contains(Level + 1)) return false;
        Experience -= rows[Level][u"Exp"_s].toUInt();
        ++Level;
        return true;
    }
};
struct TKitchen {
    TShop Own;
    QHash<quint32, TShop> Friends; // by their numbers
    quint32 Rewards = 0, LastSend = 0;
    // LastSend stays, so the wait between goods runs on across the change of day. Rewards not yet
    // taken stay as well.
    void NewDay() {
        Own.Sends = 0;
        for (TShop& shop : Friends) shop.Sends = 0;
    }
    void Fields(FieldVisitor& v) { v("Own", Own)("Friends", Friends)("Rewards", Rewards)("LastSend", LastSend); }
    static TKitchen& Of(Player& player) {
        TKitchen& kitchen = player.State<TKitchen>(u"Ramen"_s);
        while (kitchen.Own.Rise()) ++kitchen.Rewards; // once the levels asked for more
        // Friends' shops catch up in the same way, but their levels earn the player no chest.
        for (TShop& shop : kitchen.Friends)
            while (shop.Rise()) {
            }
        return kitchen;
    }
};

struct TFriendShop : TRamenFriend {
    quint32 Sends = 0, Level = 1, Experience = 0;
    template <class V> void Fields(V& v) {
        TRamenFriend::Fields(v);
        v("Sends", Sends)("Level", Level)("Experience", Experience);
    }
};
struct TShops {
    QList<TFriendShop> Shops;
    template <class V> void Fields(V& v) { v("Shops", As<Counted<quint16>>(Shops)); }
};

TShops ShopsOf(Player& player) {
    TShops shops;
    for (const quint32 number : FriendsOf(player)) {
        // A friend who has had no goods yet has no entry; value() then gives a new shop of level 1
        // and adds nothing to the hash.
        const TShop shop = TKitchen::Of(player).Friends.value(number);
        shops.Shops += TFriendShop{{0, number}, shop.Sends, shop.Level, shop.Experience};
    }
    return shops;
}

// The player's own shop has to wait between its goods, those of friends take them once a day.
TRamenRewards Send(Player& player, const TRamenSend& goods) {
    TKitchen& kitchen = TKitchen::Of(player);
    quint32 sent = 0;
    // Target 0 means the own shop. Both checks come before the first change, so a refusal uses up
    // neither a turn nor the wait.
    if (goods.Target == 0) {
        if (kitchen.Own.Sends >= Config(Ramen_TrainsCount).ToUInt()) throw Refusal{Refusal::NoMoreToday};
        if (Now() < kitchen.LastSend + Config(Ramen_Trains_CD).ToUInt()) throw Refusal{Refusal::TooEarly};
        kitchen.LastSend = Now();
        ++kitchen.Own.Sends;
        ++sent;
        // Grow's bool adds 1 for a new level and 0 otherwise.
        kitchen.Rewards += kitchen.Own.Grow();
    }
    for (const TRamenFriend& to : goods.Friends) {
        // Creates the shop on its first goods. The reference is good for this round only, as a
        // later insertion may move the entries. A friend named twice is skipped the second time,
        // because Sends is 1 by then.
        TShop& shop = kitchen.Friends[to.Identifier1];
        if (shop.Sends >= SENDS_Friend) continue;
        ++shop.Sends;
        ++sent;
        shop.Grow();
    }
    if (sent == 0) return {};
    // Pays for goods that were taken, not for those asked: the own shop and three friends make 4 *
    // 200 = 800 silver.
    player.Reward({{0, 0, SILVER_Noodle * sent}});
    return {{{0, 0, SILVER_Noodle * sent}}};
}

// The rewards of the last level that has its own; content/tables/TreeChest.txt.
QString ChestOf(quint32 level) {
    // Each row that fits replaces the one before, so the rows have to come in ascending TreeLv.
    // With rows for 1, 5 and 10, level 7 ends with the row for 5.
    TCells chest;
    for (const auto& row : TableRows(u"TreeChest"_s))
        if (row[u"TreeLv"_s].toUInt() <= level) chest = row;
    return chest[u"Rewards"_s];
}

quint32 Make(Player& player, quint8 mode) { // how many; each brings silver
    qint32& today = player.Counters[CONST_COUNTER::KEY_MAKE_RAMEN];
    // Signed, so that a limit lowered below today's count gives a negative rest and a refusal
    // instead of a huge number.
    const qint32 left = Config(Ramen_BatchCount).ToInt() - today;
    if (left <= 0) throw Refusal{Refusal::NoMoreToday};
    // Any mode other than MAKE_Once uses up the rest of the day: with 48 of 50 made, it makes 2
    // for 400 silver.
    const quint32 made = mode == MAKE_Once ? 1 : quint32(left);
    today += qint32(made);
    player.Reward({{0, 0, SILVER_Noodle * made}});
    Did(player, DEED_Ramen, made);
    return made;
}
} // namespace

void AnswersRamen(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Ramen_QueryInfoReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        const TKitchen& kitchen = TKitchen::Of(player);
        connection.Send(PACKETID_SC_Ramen_QueryInfoRet, 0, kitchen.Own.Level, kitchen.Own.Experience, kitchen.Own.Sends,
                        kitchen.Rewards, kitchen.LastSend, ShopsOf(player));
    });
    answers.Answer<TRamenSend>(PACKETID_CS_Ramen_SendMaterialReq, [](GamePlayer& connection, const TRamenSend& goods) {
        Player& player = Player::Of(connection);
        TRamenRewards rewards;
        if (const quint32 refused = Granted([&] { rewards = Send(player, goods); }))
            return connection.Send(PACKETID_SC_Ramen_SendMaterialRet, refused);
        const TKitchen& kitchen = TKitchen::Of(player);
        const TShops own{{TFriendShop{{}, kitchen.Own.Sends, kitchen.Own.Level, kitchen.Own.Experience}}};
        connection.Send(PACKETID_SC_Ramen_SendMaterialRet, 0, goods.Target, goods.Target == 0 ? own : ShopsOf(player),
                        rewards);
    });
    answers.Answer<quint8>(PACKETID_CS_Ramen_MakeNooldeReq, [](GamePlayer& connection, quint8 mode) {
        // Stays 0 when Make refuses, so the reply then carries no silver and no bowls beside the
        // code.
        quint32 made = 0;
        const quint32 result = Granted([&] { made = Make(Player::Of(connection), mode); });
        connection.Send(PACKETID_SC_Ramen_MakeNooldeRet, result, mode, SILVER_Noodle * made, made);
    });
    On(answers, Exchange<TNothing>{PACKETID_CS_Ramen_GiveNoodleReq, PACKETID_SC_Ramen_GiveNoodleRet},
       [](Player& player) {
           TKitchen& kitchen = TKitchen::Of(player);
           if (kitchen.Rewards == 0) throw Refusal{Refusal::Failed};
           --kitchen.Rewards;
           // The chest goes by the level at the time of taking, not by the level that earned it.
           player.Reward(RewardsOf(ChestOf(kitchen.Own.Level), {}));
       });
}
