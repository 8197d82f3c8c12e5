/*
 * Combines jades, sets them into equipment, takes them out again, and lets master stones grow by
 * devouring, unlocking and forging. A piece lists just the article numbers of its stones; their
 * experience and seal are in TStones, under the stone's number while it is loose and under Place()
 * while it is inlaid. So whatever moves or replaces a stone has to carry its state along, as
 * Mount, Unmount and TStone::Become do. The functions refuse by throwing a Refusal, which On or
 * Granted turns into a result.
 */
#include "Processors/Game/Lobby/Items/Jade/JadePackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Forge.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
// HOLES_Most is the factor in TStones::Place, so a piece must have no more holes than this.
constexpr quint32 JADES_Combined = 3, HOLES_Most = 16;

// How far the master stones have grown.
struct TStones {
    QHash<quint32, TMasterStoneState> Loose;  // by their numbers
    QHash<quint32, TMasterStoneState> Inlaid; // by Place()
    void Fields(FieldVisitor& v) { v("Loose", Loose)("Inlaid", Inlaid); }

    static TStones& Of(Player& player) { return player.State<TStones>(u"Jade"_s); }
    // Makes one key of both numbers: piece 100, place 3 is 1603. Place 16 would already be place 0
    // of piece 101. The product has 32 bits, so numbers of pieces from 2^28 on would wrap.
    static quint32 Place(const TInventoryKey& piece, quint32 place) { return piece.Identifier1 * HOLES_Most + place; }
};
// 0 means that nothing comes of this jade.
quint32 NextOf(quint32 jade) { return TableCells(u"BaseStone"_s)[jade][u"NextId"_s].toUInt(); }

// ---- combined and inlaid

void Combine(Player& player, const TJadeCombineRequest& request) {
    const quint32 jade = player.Items.ArticleOf(request.Jade), next = NextOf(jade);
    if (next == 0) throw Refusal{Refusal::Failed};
    // Spent before the next one is given, so a refusal here gives nothing away. It goes by the
    // article, not by the one stone named in the request.
    player.Spend(jade, JADES_Combined);
    player.Give(next);
}

// From the lowest up: what comes of some may be enough for others.
void CombineAll(Player& player, const TJadeCombineAllRequest& request) {
    bool any = false;
    for (const auto& row : TableRows(u"BaseStone"_s)) {
        // Whole threes only: 8 jades make 2 and leave 2. The count is read anew in each row, so 9
        // of the lowest become 3 and, if the next kind has a later row, then 1 of the one after.
        const quint32 jade = row[u"Id"_s].toUInt(), made = player.Items.Count(jade) / JADES_Combined;
        if (row[u"AddType"_s].toUInt() != request.Attribute || NextOf(jade) == 0 || made == 0) continue;
        player.Spend(jade, made * JADES_Combined);
        player.Give(NextOf(jade), made);
        any = true;
    }
    if (!any) throw Refusal{Refusal::Failed};
}

void Mount(Player& player, const TJadeMountRequest& request) {
    const quint32 jade = player.Items.ArticleOf(request.Jade);
    if (!TableCells(u"BaseStone"_s).contains(jade)) throw Refusal{Refusal::Failed};
    TStones& stones = TStones::Of(player);
    Work(player, request.Equipment, [&](TEquipmentPacket& piece) {
        // The holes the piece came with and those added later.
        const quint32 holes =
            TableCells(u"BaseEquip"_s)[piece.IDTemplate][u"HoleCount"_s].toUInt() + quint32(piece.ExpandHoleCount);
        // Jades fill the places without gaps, so the number of them is the next free place.
        const auto place = quint32(piece.GiftedStoneItems.size());
        if (place >= holes) throw Refusal{Refusal::Failed};
        piece.GiftedStoneItems += jade;
        // The state moves along with the stone. A stone without one gets a fresh state, as take()
        // yields a default.
        stones.Inlaid[TStones::Place(request.Equipment, place)] = stones.Loose.take(request.Jade.Identifier1);
    });
    // Taken from the bag only after the piece has accepted it, so a refusal for want of holes
    // costs nothing.
    player.Items.Take(player.Connection, request.Jade, 1);
}

void Unmount(Player& player, const TJadeUnmountRequest& request) {
    TStones& stones = TStones::Of(player);
    quint32 jade = 0;
    TMasterStoneState state;
    Work(player, request.Equipment, [&](TEquipmentPacket& piece) {
        if (request.Place >= piece.GiftedStoneItems.size()) throw Refusal{Refusal::Failed};
        jade = piece.GiftedStoneItems.takeAt(request.Place);
        state = stones.Inlaid.take(TStones::Place(request.Equipment, request.Place));
        // The list is already one shorter here, so place + 1 reaches its former end. Of four
        // stones, taking out place 1 moves the state of 2 to 1 and that of 3 to 2.
        for (quint32 place = request.Place; place < piece.GiftedStoneItems.size(); ++place) // the others move up
            stones.Inlaid[TStones::Place(request.Equipment, place)] =
                stones.Inlaid.take(TStones::Place(request.Equipment, place + 1));
    });
    // Back in the bag the stone gets a number from Give, and its state is filed under that.
    stones.Loose[player.Give(jade).Identifier1] = state;
}

void UnmountAll(Player& player, const TJadeHolder& holder) {
    // Place 0 each time, because the others move up. It ends with the first refusal, which comes
    // at the latest when no stone is left.
    while (Granted([&] { Unmount(player, {holder, 0}); }) == 0)
        ;
}

// ---- master stones

// One that is loose, or in a piece.
class TStone {
public:
    TStone(Player& player, const TMasterStoneKey& key) : FPlayer(player), FKey(key) {
        // value() yields 0 for a place with nothing in it, and the lookups for article 0 then
        // decide.
        Article = IsLoose() ? player.Items.ArticleOf(key.Jade)
                            : PieceOf(player, key.Inlaid.Equipment).GiftedStoneItems.value(key.Inlaid.Place);
    }
    quint32 Article = 0;

    // A reference into the hash, made on first use. Don't keep it across Become, which may change
    // the key and let the hash grow.
    TMasterStoneState& State() const {
        TStones& stones = TStones::Of(FPlayer);
        return IsLoose() ? stones.Loose[FKey.Jade.Identifier1]
                         : stones.Inlaid[TStones::Place(FKey.Inlaid.Equipment, FKey.Inlaid.Place)];
    }
    void Become(quint32 article) {
        // A copy, since a loose stone is replaced by another with its own number. At the end
        // State() looks under the new key and stores the copy there.
        const TMasterStoneState state = State();
        Article = article;
        if (IsLoose()) {
            FPlayer.Items.Take(FPlayer.Connection, FKey.Jade, 1);
            FKey.Jade = FPlayer.Give(article);
        } else {
            Work(FPlayer, FKey.Inlaid.Equipment,
                 [&](TEquipmentPacket& piece) { piece.GiftedStoneItems[FKey.Inlaid.Place] = article; });
        }
        State() = state;
    }
    // With its seal open, it goes on to the next levels as far as its experience takes it.
    void Grow() {
        while (State().Unlock && Next() && State().Experience >= Needs()) {
            // Worked out before Become, because afterwards Needs() speaks of the next article.
            const quint32 left = State().Experience - Needs();
            Become(Next());
            // The seal is closed again, so one opening is good for one level. With 250 of 100
            // needed, the stone goes on with 150 and the loop ends.
            State() = {left, 0};
        }
        // What exceeds the need of the level is lost: those 150 would be cut to 120 if the new
        // level needs 120.
        State().Experience = std::min(State().Experience, Needs());
    }
    TCells Row() const { return TableCells(u"MasterStone"_s)[Article]; }
    quint32 Next() const { return Row()[u"NextId"_s].toUInt(); }
    quint32 Needs() const { return Row()[u"NeedExp"_s].toUInt(); }

private:
    bool IsLoose() const { return FKey.Jade != TInventoryKey(); }
    Player& FPlayer;
    TMasterStoneKey FKey;
};

quint32 Devour(Player& player, const TMasterStoneLevelUp& request) {
    TStone stone(player, request);
    const auto food = TableCells(u"MasterStoneUpgrade"_s)[player.Items.ArticleOf(request.Material)];
    // A stone at its last level takes nothing more, and a stone can't devour itself.
    if (stone.Next() == 0 || food.isEmpty() || request.Material == request.Jade) throw Refusal{Refusal::Failed};
    // Full and still sealed: it has to be unlocked first, so neither gold nor material is taken.
    if (!stone.State().Unlock && stone.State().Experience >= stone.Needs()) throw Refusal{Jade::RESULT_Full};
    if (request.Kind > 0) player.Pay(BASEINFOINDEX_Gold, food[u"GoldExpend"_s].toUInt());
    player.Items.Take(player.Connection, request.Material, 1);
    const quint32 gained = food[request.Kind > 0 ? u"DizozDevour"_s : u"NormalDevour"_s].toUInt();
    stone.State().Experience += gained;
    stone.Grow();
    // The full amount of the food, even if Grow has cut some of it off.
    return gained;
}

void Unlock(Player& player, const TMasterStoneKey& key) {
    TStone stone(player, key);
    if (stone.Next() == 0 || stone.State().Unlock) throw Refusal{Refusal::Failed};
    Pay(player, {.Materials = stone.Row()[u"Costjheart"_s]});
    stone.State().Unlock = 1;
    // A stone that was already full rises at once, without having to devour something more.
    stone.Grow();
}

void Forge(Player& player, const TMasterStoneForge& request) {
    TStone stone(player, {request.Jade, {{0, request.Equipment}, request.Place}});
    const auto row = TableCells(u"MasterStoneConfig"_s)[stone.Article];
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    player.Spend(Config(LostShenQi_Charm).ToUInt(), row[u"Expend"_s].toUInt());
    // The experience and the seal go over to the new article, because Become keeps the state.
    stone.Become(row[u"UpgradeId"_s].toUInt());
}

TMasterStones MasterStones(Player& player) {
    TMasterStones all;
    const TStones& stones = TStones::Of(player);
    // Reads with value(), so stones without a state are listed with a default one and nothing is
    // added to the hash.
    const auto inlaid = [&](quint32 hero, const TEquipmentPacket& piece) {
        const TInventoryKey key{piece.Identifier0, piece.Identifier1};
        for (quint8 place = 0; place < piece.GiftedStoneItems.size(); ++place)
            if (TableCells(u"MasterStone"_s).contains(piece.GiftedStoneItems[place]))
                all.Inlaid.append({{{hero, key}, place}, stones.Inlaid.value(TStones::Place(key, place))});
    };
    for (TInventoryRecord& record : player.Items.Items.Items) {
        const TInventoryPacket& item = record.Item();
        // Hero 0 stands for a piece in the bag, as nobody wears it.
        if (record.IsEquipment()) inlaid(0, record.Equipment);
        else if (TableCells(u"MasterStone"_s).contains(item.IDTemplate))
            all.Loose.append({{item.Identifier0, item.Identifier1}, stones.Loose.value(item.Identifier1)});
    }
    for (const THeroRecordPacket& hero : player.Heros)
        for (const TWornPacket& worn : hero.Worn) inlaid(hero.Hero.Identifier, worn.Piece);
    return all;
}
} // namespace

void AnswersJade(GameAnswers& answers) {
    On(answers, Jade::Combine, Combine);
    On(answers, Jade::CombineAll, CombineAll);
    On(answers, Jade::Mount, Mount);
    On(answers, Jade::Unmount, Unmount);
    On(answers, Jade::UnmountAll, UnmountAll);
    On(answers, Jade::MasterStones, MasterStones);
    On(answers, Jade::Unlock, Unlock);
    On(answers, Jade::Forge, Forge);
    On(answers, Jade::Devour, [](Player& player, const TMasterStoneLevelUp& request) {
        Jade::TDevoured devoured;
        // The refusal is caught here because the answer has a field for it; Gained then keeps its
        // default.
        devoured.Result = Granted([&] { devoured.Gained = Devour(player, request); });
        return devoured;
    });
}
