/*
 * Lets the player draw random heroes, a limited number each day, and turns the pieces into stars
 * that strengthen his team. Draw feeds three things in TDrawn: pieces for Upgrade, a score that
 * opens gifts and bonuses, and points that Buy spends. The score is never spent, so steps once
 * reached stay reached. Changes that may affect strength end with WorkOut, which relies on the
 * Strengthen hook registered in AnswersRecruit.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Heroes/Recruit/RecruitPackets.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr qint32 DRAWS_Daily = 30, POINTS = 10;

struct TDrawn {
    TRecruitPacket Archive;
    TRecruitTotals Totals;
    TRecruitWarOrder Gifts;
    qint32 Today = 0;
    void NewDay() { Today = 0; }
    void Fields(FieldVisitor& v) { v("Archive", Archive)("Totals", Totals)("Gifts", Gifts)("Today", Today); }
    static TDrawn& Of(Player& player) { return player.State<TDrawn>(u"Recruit"_s); }
};

// Adds the hero with no pieces and no stars if he isn't there yet. That may move the list, so use
// the reference before the next call.
TRecruitHero& HeroOf(TDrawn& drawn, qint32 identifier) {
    for (TRecruitHero& hero : drawn.Archive.Heros)
        if (hero.Identifier == identifier) return hero;
    return drawn.Archive.Heros.emplace_back(TRecruitHero{identifier, 0, 0});
}

// Compares names row by row and returns 0 when none matches; callers must treat 0 as no entry.
quint32 EntryOf(const QString& hero) { // in the archive; the tables have only the name in common
    for (const auto& [entry, row] : TableCells(u"DrawNinjaArchive"_s).asKeyValueRange())
        if (row[u"Name"_s] == hero) return entry;
    return 0;
}

void Draw(Player& player, qint32 count) {
    TDrawn& drawn = TDrawn::Of(player);
    // After 25 draws a request for 10 becomes 5, which bring 5 score and 50 points. Once the day
    // is used up the result is 0 and is refused below, as is a request for less than one.
    count = std::min(count, DRAWS_Daily - drawn.Today); // the last ones may be fewer
    if (count < 1) throw Refusal{Refusal::NoMoreToday};
    const auto& rows = TableRows(u"DrawNinja"_s);
    for (qint32 i = 0; i < count; ++i) {
        // Every row is equally likely, and the same hero may come up again; each time adds a
        // piece.
        const auto& row = rows[Random::Source().bounded(rows.size())];
        // Collects the results of this request only; the handler empties it once the reply is
        // sent.
        drawn.Archive.Drawn += qint32(EntryOf(row[u"Name"_s]));
        ++HeroOf(drawn, row[u"Id"_s].toInt()).Pieces;
    }
    drawn.Today += count;
    drawn.Totals.Score += count;
    drawn.Totals.Point += POINTS * count;
    player.WorkOut(); // so many draws may strengthen his heroes
}

void Upgrade(Player& player, qint32 identifier) {
    TRecruitHero& hero = HeroOf(TDrawn::Of(player), identifier);
    // Each star costs one piece, the first one included, which is why activating and raising a
    // hero can share this function.
    if (hero.Pieces < 1 || hero.Star >= TRecruitHero::STAR_Max) throw Refusal{Refusal::Failed};
    --hero.Pieces;
    ++hero.Star;
    player.WorkOut();
}

void TakeGift(Player& player, const TGiftClaim& gift) {
    TDrawn& drawn = TDrawn::Of(player);
    const bool second = gift.Kind == TGiftClaim::GIFTS_TOPUP;
    const auto row = TableCells(u"DrawNinjaConfig"_s)[quint32(gift.Identifier)];
    // The empty row has to be ruled out first, since its missing score would otherwise be compared
    // as a number.
    if (row.isEmpty() || drawn.Gifts.Has(gift) || drawn.Totals.Score < row[u"ActivationNum"_s].toInt())
        throw Refusal{Refusal::Failed};
    // The second gift of a step needs the same score as the first and a purchase of gold besides.
    if (second && player.Recharged == 0) throw Refusal{Refusal::NoGold};
    // Marked before the reward is paid, so that the same gift is refused from now on.
    drawn.Gifts.Taken += gift;
    player.Reward(RewardsOf(row[second ? u"Topupgifts"_s : u"Gifts"_s], {}));
}

void Buy(Player& player, const TPointMallBuy& purchase) {
    const quint32 price = PriceOf(u"DrawNinjaMall"_s, purchase);
    if (TDrawn::Of(player).Totals.Point < qint32(price)) throw Refusal{Refusal::NoPoints};
    // Only Point goes down; Score stays, and with it the gifts and bonuses that depend on it.
    TDrawn::Of(player).Totals.Point -= qint32(price);
    GiveGoods(player, u"DrawNinjaMall"_s, purchase);
}
} // namespace

void AnswersRecruit(GameAnswers& answers) {
    Player::Strengthen(u"Recruit"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        for (const TRecruitHero& hero : TDrawn::Of(player).Archive.Heros) {
            // Pieces alone give nothing; a hero counts from his first star.
            if (hero.Star == 0) continue;
            const auto row = TableCells(u"DrawNinja"_s)[quint32(hero.Identifier)];
            // Only the column of the current star is read, Star3 for three stars, so lower stars
            // aren't added to it. The archive's bonus comes on top and is the same for any star.
            Player::AddBonuses(values, row[u"Star%1"_s.arg(hero.Star)]);
            const quint32 entry = EntryOf(row[u"Name"_s]);
            if (entry) Player::AddBonuses(values, TableCells(u"DrawNinjaArchive"_s)[entry][u"AddAttribute"_s]);
        }
        // These do add up: every step whose score is reached gives its bonus, not just the
        // highest.
        for (const auto& step : TableCells(u"DrawNinjaConfig"_s))
            if (TDrawn::Of(player).Totals.Score >= step[u"ActivationNum"_s].toInt())
                Player::AddBonuses(values, step[u"AddAttribute"_s]);
    });
    const auto tell = [](Player& player) {
        player.Send(PACKETID_SC_Recruit_Info_Ret, 0, TDrawn::Of(player).Archive, TDrawn::Of(player).Totals);
    };
    answers.Answer(PACKETID_CS_Recruit_Info_Req, [tell](GamePlayer& connection) {
        tell(Player::Of(connection));
        connection.Send(PACKETID_SC_Recruit_Open_Ret, 1u); // the mall
    });
    answers.Answer(PACKETID_CS_Recruit_WarOrder_Info_Req, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        // Brought up to date on each request, as gold may have been bought since the last one.
        TDrawn::Of(player).Gifts.ToppedUp = player.Recharged > 0;
        connection.Send(PACKETID_SC_Recruit_WarOrder_Info_Ret, TDrawn::Of(player).Gifts);
    });
    answers.Answer<TRecruitDrawRequest>(
        PACKETID_CS_Recruit_Draw_Req, [](GamePlayer& connection, const TRecruitDrawRequest& request) {
            Player& player = Player::Of(connection);
            const quint32 result = Granted([&] { Draw(player, request.Count); });
            // Sent after a refusal too, with the unchanged totals beside the code.
            player.Send(PACKETID_SC_Recruit_Draw_Ret, result, TDrawn::Of(player).Totals, TDrawn::Of(player).Archive);
            // Has to wait until the reply is out. Without it the next reply would show these
            // heroes again.
            TDrawn::Of(player).Archive.Drawn.clear();
        });
    for (const auto& [request, reply] : {std::pair(PACKETID_CS_Recruit_Activate_Req, PACKETID_SC_Recruit_Activate_Ret),
                                         std::pair(PACKETID_CS_Recruit_UpStar_Req, PACKETID_SC_Recruit_UpStar_Ret)})
        answers.Answer<qint32>(request, [reply = reply](GamePlayer& connection, qint32 identifier) {
            Player& player = Player::Of(connection);
            const quint32 result = Granted([&] { Upgrade(player, identifier); });
            player.Send(reply, result, TDrawn::Of(player).Archive);
        });
    On(answers,
       Exchange<TGiftClaim, TGiftClaim>{PACKETID_CS_Recruit_WarOrder_Reward_Req,
                                        PACKETID_SC_Recruit_WarOrder_Reward_Ret},
       [](Player& player, const TGiftClaim& gift) {
           TakeGift(player, gift);
           // The client gets its own claim back and can tell from it which gift was granted.
           return gift;
       });
    answers.Answer<TPointMallBuy>(PACKETID_CS_Recruit_Buy_Req,
                                  [tell](GamePlayer& connection, const TPointMallBuy& purchase) {
                                      Player& player = Player::Of(connection);
                                      player.Send(PACKETID_SC_Recruit_Buy_Ret, Granted([&] { Buy(player, purchase); }));
                                      // Sends the remaining points after the result, also when the
                                      // purchase was refused.
                                      tell(player);
                                  });
}
