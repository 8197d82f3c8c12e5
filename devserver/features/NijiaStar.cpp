/*
 * Keeps, for each hero and each star, the last little point reached, and pays for the next one
 * with souls. The points of a star form a chain through PreLittleStar, so one number is enough to
 * know all those before it. LevelUp goes one step forward along the chain, and the bonus handler
 * walks it back to the start. Two heroes can also swap all their stars.
 */
#include "Processors/Game/Lobby/Growth/NijiaStar/NijiaStarPackets.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

namespace {
constexpr quint32 STARS = CONST_NIJIASTAR::CAPACITY_NijiaStar;

struct TStars {
    using TReached = std::array<quint32, STARS>; // a point of each; 0: none
    QHash<quint32, TReached> Heros;              // by the number under which they joined
    void Fields(FieldVisitor& v) { v("Heros", Heros); }
};
TStars::TReached& StarsOf(Player& player, const THeroRecordPacket& hero) {
    // A hero seen for the first time gets an entry of zeros here.
    return player.State<TStars>(u"NijiaStar"_s).Heros[hero.Hero.OrigionId];
}

TNijiaStarUpdate Stars(Player& player) {
    TNijiaStarUpdate update;
    for (const THeroRecordPacket& hero : player.Heros) {
        THeroNijiaStars stars{hero.Hero.Identifier};
        // The client has its own mark for a star without points, so 0 is turned into NONE.
        std::ranges::transform(StarsOf(player, hero), stars.Stars.begin(),
                               [](quint32 reached) { return reached ? qint32(reached) : THeroNijiaStars::NONE; });
        update.Heros += stars;
    }
    return update;
}

TKingSoulCounts Souls(Player& player) { return {player.Character.KingSouls}; }

void LevelUp(Player& player, const TNijiaStarLevelUp& wish) {
    THeroRecordPacket& hero = player.Known(wish.Hero);
    const auto row = TableCells(u"SevenHeroLittleStar"_s)[wish.Point];
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    // BigStar counts from 1, the array from 0.
    quint32& reached = StarsOf(player, hero).at(row[u"BigStar"_s].toUInt() - 1);
    // Points can't be skipped or bought twice: the star must stand exactly at the predecessor of
    // the wished point. A predecessor below 0 is read as 0, which fits a star not yet begun.
    if (reached != quint32(std::max(0, row[u"PreLittleStar"_s].toInt()))) throw Refusal{Refusal::Failed};
    quint32& souls = player.Character.KingSouls.at(row[u"CostSoulId"_s].toUInt());
    const quint32 cost = row[u"CostSoul"_s].toUInt();
    if (souls < cost) throw Refusal{Refusal::NoSouls};
    souls -= cost;
    reached = wish.Point;
    player.WorkOut(hero);
    player.Send(NijiaSoulUpdate.Answers, Souls(player));
    player.Send(NijiaStarUpdate.Answers, Stars(player));
}

void ExchangeStars(Player& player, const TNijiaStarExchange& wish) {
    if (wish.First == wish.Second) throw Refusal{Refusal::Failed};
    THeroRecordPacket &first = player.Known(wish.First), &second = player.Known(wish.Second);
    const TStars::TReached before = StarsOf(player, first);
    // Copied before it is assigned, because looking up the first hero may add an entry and move
    // the others.
    StarsOf(player, first) = TStars::TReached(StarsOf(player, second));
    StarsOf(player, second) = before;
    player.WorkOut(first);
    player.WorkOut(second);
    player.Send(NijiaStarUpdate.Answers, Stars(player));
}
} // namespace

void AnswersNijiaStar(GameAnswers& answers) {
    Player::Strengthen(u"NijiaStar"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        for (const quint32 reached : StarsOf(player, hero))
            for (quint32 point = reached; point != 0;) {
                const auto row = TableCells(u"SevenHeroLittleStar"_s)[point];
                Player::AddBonuses(values, row[u"AddValue"_s]);
                if (row[u"IsLast"_s].toUInt())
                    Player::AddBonuses(values,
                                       TableCells(u"SevenHeroStar"_s)[row[u"BigStar"_s].toUInt()][u"AddValue"_s]);
                point = quint32(std::max(0, row[u"PreLittleStar"_s].toInt()));
            }
    });
    On(answers, NijiaSoulUpdate, Souls);
    On(answers, NijiaStarUpdate, Stars);
    On(answers, NijiaStarLevelUp, LevelUp);
    On(answers, NijiaStarExchange, ExchangeStars);
}
