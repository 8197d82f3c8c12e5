/*
 * Answers requests about the bag and the warehouse, and takes new heroes in for other features
 * too. Using an article runs in a fixed order: the count is checked, Use applies the effect by the
 * article's type, and then the article is spent, so a refused effect costs nothing. Bag places
 * grow by articles, by AddPlaces or by time online, which TPlaces measures from a stored starting
 * point. A hero for whom there is no place goes on to the hostel.
 */
#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"

#include "Processors/Game/Lobby/Heroes/NinjaHostel/NinjaHostelPackets.h"
#include "Processors/Game/Lobby/Items/Warehouse/WarehousePackets.h"
#include "devserver/Friends.h"
#include "devserver/Hostel.h"
#include "devserver/Places.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;

// Looks in both places where a hero can be. Among his own heroes the number is first turned into
// the present one, since a rebirth changes it, while the hostel is searched by the original
// number.
bool HasHero(Player& player, quint32 hero) {
    return player.Hero(player.PresentNumber(hero)) ||
           std::ranges::any_of(Hostel::Of(player).Heros,
                               [&](const THeroRecordPacket& each) { return each.Hero.OrigionId == hero; });
}

// Gives false when he already has the hero, and true otherwise, even if the hero has to wait in
// the hostel.
bool Engage(Player& player, quint32 hero) {
    if (HasHero(player, hero)) return false;
    Hostel& hostel = Hostel::Of(player);
    player.Enlist(hero);
    const quint32 places = TableCells(u"Military"_s)[player.Character.MilitaryRank][u"MaxHeroNum"_s].toUInt();
    // The newcomer is already in the list here. With 5 places by rank and 1 bought, the sixth hero
    // stays and the seventh moves to the hostel. Both ways out rely on him being the last in the
    // list.
    if (player.Heros.size() <= places + player.Character.BuyHeroSlot) {
        player.Send(HostelHero.Answers, 0, player.Heros.last());
        return true;
    }
    hostel.Heros += player.Heros.takeLast();
    player.WorkOut(); // his bonds don't count while he waits
    hostel.Tell(player);
    return true;
}

namespace {
// Inside this namespace HasHero means the refusal code and hides the function of that name above.
constexpr quint32 ARTICLE_Chest = 14100004, HasHero = 72;      // of content/tables/ErrorCode.txt
constexpr quint32 TIME_NextPlace = 120, SECONDS_Tolerance = 1; // the client counts whole seconds, too

// The bag grows while he is online.
struct TPlaces {
    quint32 From = 0; // of his time online, in which he waits for the next place
    void Fields(FieldVisitor& v) { v("From", From); }
    static TPlaces& Of(Player& player) { return player.State<TPlaces>(u"BagPlaces"_s); }
    // Seconds still to wait. With From at 300 and 350 seconds online, 70 are left. The min() keeps
    // the unsigned subtraction from wrapping once more than 120 have passed, so the result stays
    // at 0.
    static quint32 Left(Player& player) {
        return TIME_NextPlace - std::min(TIME_NextPlace, player.TimeOnline() - Of(player).From);
    }
    static TOnlineExtendPacket Now(Player& player) { return {Left(player), player.Items.Capacity}; }
};

void Load(GamePlayer& player) {
    player.Send(PACKETID_SC_Backpack_LoadBagResult, quint8(0),
                TBagPacket{Bag::Of(player).Items, Bag::Of(player).Extra});
}

// The caller has checked that he has the articles, and spends them afterwards. A throw from here
// therefore leaves them in the bag.
QList<TRewardPacket> Use(Player& player, const TUseApplianceRequest& request) {
    const quint32 article = request.IDTemplate, quantity = quint32(request.Quantity);
    const auto row = TableCells(u"Article"_s)[article];
    const quint32 amount = row[u"FunctionValue"_s].toUInt() * quantity;
    QList<TRewardPacket> gained;
    switch (row[u"MinorType"_s].toUInt()) {
    case CATEGORYSECOND_ChangeName: {
        const QString name = request.Text.trimmed();
        if (!player.FormerNames.removeOne(name)) CheckName(name); // one of his own he can have again
        // exchange() sets the new name and hands back the old one, which joins the former names. A
        // former name taken again has left that list in the line above, so it isn't listed while
        // in use.
        player.FormerNames += std::exchange(player.Character.NickName, name);
        break;
    }
    case CATEGORYSECOND_BagExtend:
        player.Items.Capacity += amount;
        break;
    case CATEGORYSECOND_SilverCard:
        player.Earn(BASEINFOINDEX_SilverCoin, amount);
        break;
    case CATEGORYSECOND_ExperienceReel:
        player.GainExperience(amount);
        break;
    case CATEGORYSECOND_AddActionCount:
        player.Earn(BASEINFOINDEX_MilitaryOrders, amount);
        break;
    case CATEGORYSECOND_Treasure:
        // The chest gives three articles, 5 of each per chest, so two chests give 10 of each. For
        // the other treasures the function value is the number of a hero, who must be new to him.
        if (article == ARTICLE_Chest)
            for (const quint32 each : {14100101, 14100104, 14100201}) gained += {1, each, 5 * quantity};
        else if (!Engage(player, row[u"FunctionValue"_s].toUInt())) throw Refusal{HasHero};
        break;
    }
    player.Reward(gained);
    return gained;
}
} // namespace

void AddPlaces(Player& player, quint32 places) {
    player.Items.Capacity += places;
    // The same packet that answers a BagPlaces request, sent unasked here so that the client
    // learns the new capacity.
    player.Send(BagPlaces.Answers, TPlaces::Now(player));
}

void AnswersBackpack(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Backpack_LoadBag, Load);
    On(answers, BagMerge, [](Player& player) {
        player.Items.Merge();
        Load(*player.Connection);
    });
    On(answers, BagStore,
       [](Player& player, const TInventoryKey& item) { player.Items.Store(*player.Connection, item); });
    On(answers, BagPlaces, TPlaces::Now);
    On(answers, BagExtend, [](Player& player) {
        // The client may be up to a second ahead in its counting, so a request with 1 second left
        // is accepted.
        if (TPlaces::Left(player) > SECONDS_Tolerance) throw Refusal{Refusal::TooEarly};
        // The next wait starts now and not when the last one ran out, so longer waiting doesn't
        // save up further places.
        TPlaces::Of(player).From = player.TimeOnline();
        ++player.Items.Capacity;
    });
    On(answers, BagSell, [](Player& player, const TSellItemRequest& request) {
        quint64 price = 0;
        for (const auto& item : request.Items) {
            // The article is looked up before Take, since the item may be gone from the bag
            // afterwards.
            const auto row = TableCells(u"Article"_s)[player.Items.ArticleOf(item)];
            // Pays by what Take returns and not by what was asked. A negative quantity counts as
            // 0, because the cast to unsigned would make a huge number of it.
            price += row[u"SellPrice"_s].toULongLong() *
                     player.Items.Take(player.Connection, item, quint32(std::max<qint16>(0, item.Quantity)));
        }
        player.Earn(BASEINFOINDEX_SilverCoin, price);
    });
    On(answers, BagUse, [](Player& player, const TUseApplianceRequest& request) {
        const auto quantity = quint32(request.Quantity);
        // Zero is refused here, since it would pass the comparison with the count and then use an
        // article without spending one.
        if (quantity == 0 || player.Items.Count(request.IDTemplate) < quantity) throw Refusal{Refusal::NoItems};
        const auto gained = Use(player, request);
        // Stands after Use, so a name that isn't accepted or a hero he already has doesn't cost
        // the article.
        player.Spend(request.IDTemplate, quantity);
        return TUseAppliancePacket{request.IDTemplate, gained};
    });

    answers.Answer(PACKETID_CS_Warehouse_List_Req,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Warehouse_List_Ret, Bag::Of(player).Stored); });
    // Serves both directions, as the callers just swap the two lists. The item's key is the
    // answer.
    const auto move = [](const TInventoryKey& item, TInventoryRecords& from, TInventoryRecords& to) {
        if (!Bag::Move(item, from, to)) throw Refusal{Refusal::Failed};
        return item;
    };
    On(answers, WarehouseSave, [move](Player& player, const TInventoryKey& item) {
        return move(item, player.Items.Items, player.Items.Stored);
    });
    On(answers, WarehouseTake, [move](Player& player, const TInventoryKey& item) {
        // Only taking out is held against the bag's capacity, and before the move, so a full bag
        // leaves the item in the warehouse.
        if (player.Items.Items.Items.size() >= player.Items.Capacity) throw Refusal{Refusal::BagFull};
        return move(item, player.Items.Stored, player.Items.Items);
    });
}
