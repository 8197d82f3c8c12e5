/*
 * Runs a fight against a weekly boss who is not meant to fall: what counts is the damage, and the
 * best of the week ranks the player among his rivals. Each fight also earns points for the mall
 * and brings the daily boxes closer. All of it works on one TEvent per player. Requests come in
 * through two handlers, one for the full picture and one that picks an action by the wish's type
 * and fills a shared reply. A daily callback then sends letters with forgotten boxes and with the
 * prize for last week's place.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Trials/Challenge/ChallengePackets.h"
#include "devserver/EventWeeks.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

namespace {
// The price grows with each fight bought on the same day: 20, 40, 60, 80 and 100, so all five cost
// 300.
constexpr quint32 FIGHTS_Free = 3, FIGHTS_Bought = 5, PRICE_Step = 20, POINTS_Fight = 40;
// A box that is not earned yet has neither of these but 0, see Info.
constexpr qint32 STATUS_Open = 1, STATUS_Taken = -1;
constexpr qint16 REWARD_Hurt = 24;

// Through a day Left + Made equals FIGHTS_Free + Bought, as a fight moves one from Left to Made
// and a purchase adds one to Left and Bought. Points belong to neither day nor week: both resets
// leave them alone.
struct TEvent {
    quint32 Left = FIGHTS_Free, Made = 0, Bought = 0; // today
    QSet<quint32> Taken;                              // boxes
    // A list and not a set, so that the same box missed on two days can be paid twice.
    QList<quint32> Missed;                            // boxes of the days before that he hadn't taken
    quint32 Points = 0;
    double Hurt = 0, LastHurt = 0;     // the player's best of this week, and of the last one until it is paid
    QHash<quint32, quint32> Exchanged; // this week
    // The boxes have to be gathered first, because Waits reads Made and Taken, which are cleared
    // below.
    void NewDay() {
        for (const TCells& box : TableRows(u"ChallengeDailyReward"_s))
            if (Waits(box)) Missed += box[u"Id"_s].toUInt();
        // Fights left over from the day before, bought ones too, are not carried on.
        Left = FIGHTS_Free;
        Made = Bought = 0;
        Taken.clear();
    }
    // The best moves to LastHurt, so that fights of the new week can't change the place that is
    // still to be paid.
    void NewWeek() {
        LastHurt = std::exchange(Hurt, 0);
        Exchanged.clear();
    }
    void Fields(FieldVisitor& v) {
        v("Left", Left)("Made", Made)("Bought", Bought)("Taken", Taken)("Points", Points)("Hurt", Hurt);
        v("LastHurt", LastHurt)("Exchanged", Exchanged)("Missed", Missed);
    }
    // With Times 3 a box starts to wait after the third fight of the day, and stops once TakeBox
    // has put its Id into Taken.
    bool Waits(const TCells& box) const {
        return Made >= box[u"Times"_s].toUInt() && !Taken.contains(box[u"Id"_s].toUInt());
    }
    static TEvent& Of(Player& player) { return player.State<TEvent>(u"Challenge"_s); }
};

// One boss a week, from Monday to Sunday.
TCells Boss() {
    // Julian day 0 was a Monday, so the number divided by 7 grows by one each Monday. With four
    // rows the same boss returns after four weeks. The table must not be empty, since its size is
    // the divisor.
    const auto& bosses = TableRows(u"ChallengeMonster"_s);
    return bosses[(Today().toJulianDay() / 7) % bosses.size()];
}

// He fights nobody of the lowest quality, unless it is the player's own character.
bool MayFight(const TCells& hero) { return hero[u"IsMain"_s].toInt() == 1 || hero[u"Quality"_s].toInt() > 1; }
// Sorts the heroes who may fight into the three lists by profession. Whoever is neither defending
// nor of the intellect goes to the middle.
void Admit(TChallengeInfo& info) {
    for (const TCells& hero : TableRows(u"BaseHero"_s)) {
        if (!MayFight(hero) || hero[u"TransState"_s].toInt() != 0) continue;
        const quint32 profession = hero[u"Profession"_s].toUInt();
        (profession == CONST_CHARACTER::PROFESSION_Defending   ? info.FrontList
         : profession == CONST_CHARACTER::PROFESSION_Intellect ? info.BackList
                                                               : info.MiddleList) += hero[u"Id"_s].toUInt();
    }
}

// A rival's damage follows from his power and his number, so it needs no stored fights. With a
// power of 1000, number 1 does 5000 and number 21 does 2500; number 41 would do nothing.
double HurtOf(const TRivalPlayer& rival) { return rival.Power * 5.0 * (41 - rival.Identifier) / 40; }
// 0 means no place, for a player without damage. Otherwise it is one more than the number of
// rivals who did strictly more, so a tie goes to the player: against 500, 300 and 300, a damage of
// 300 is second.
qint32 RankOf(const Player& player, double hurt) {
    if (hurt <= 0) return 0;
    return 1 + qint32(std::ranges::count_if(RivalPlayers(player),
                                            [hurt](const auto& rival) { return HurtOf(rival) > hurt; }));
}

// The place of last week.
void PayRank(Player& player) {
    // LastHurt is emptied as it is read, so the prize is paid once. On the following days the rank
    // is 0, which lies below any segment that starts at 1.
    const qint32 rank = RankOf(player, std::exchange(TEvent::Of(player).LastHurt, 0));
    for (const TCells& row : TableRows(u"ChallengeWeekReward"_s)) {
        const Value ranks = Value::FromJsonOrNone(row[u"RankSegment"_s]);
        // Both ends of a segment belong to it: 4 to 10 pays the fourth and the tenth as well.
        if (ranks[0].ToInt() > rank || rank > ranks[1].ToInt()) continue;
        SendLetter(player, u"Mestre da vila"_s, u"Desafio da semana"_s,
                   u"O chefe da semana passada foi embora. O seu lugar: %1º. O prêmio vai com esta carta!"_s.arg(rank),
                   RewardsOf(row[u"Reward"_s], {}));
    }
}

// Gathers all the client shows of the event. LimitCount is how many fights can still be bought
// today, and CurPrice is what the next one costs.
TChallengeInfo Info(Player& player) {
    const TEvent& state = TEvent::Of(player);
    const TEventWeek week = EventWeek();
    TChallengeInfo info{.CurBoss = Boss()[u"Id"_s].toInt(),
                        .Point = qint32(state.Points),
                        .BeginTime = qint32(week.Begin),
                        .EndTime = qint32(week.End),
                        .ChallengeMax = FIGHTS_Free,
                        .CurCount = qint32(state.Left),
                        .TotalCount = qint32(state.Made),
                        .LimitCount = qint32(FIGHTS_Bought - state.Bought),
                        .CurPrice = qint32(PRICE_Step * (state.Bought + 1)),
                        .CurRank = RankOf(player, state.Hurt),
                        .CurHurt = QString::number(state.Hurt, 'f', 0)};
    Admit(info);
    using TPlace = TChallengeInfo::TPlace;
    // The places are 0 for now, they are numbered once the player is among them.
    for (const TRivalPlayer& rival : RivalPlayers(player))
        info.RankList += TPlace{0,
                                rival.Name,
                                rival.Server,
                                qint32(rival.Level),
                                UInt64(rival.Power),
                                QString::number(HurtOf(rival), 'f', 0)};
    // CurRank - 1 is the right spot as long as RivalPlayers come in falling order of HurtOf,
    // because the list is not sorted here.
    if (info.CurRank > 0)
        info.RankList.insert(info.CurRank - 1,
                             TPlace{0, player.Character.NickName, u"Servidor 1"_s, qint32(player.Level()),
                                    UInt64(player.FightingPower()), info.CurHurt});
    // Numbering comes after the insertion, so that those behind the player move down by one.
    for (qint32 i = 0; i < info.RankList.size(); ++i) info.RankList[i].Rank = i + 1;
    for (const TCells& row : TableRows(u"ChallengeDailyReward"_s)) {
        const quint32 box = row[u"Id"_s].toUInt();
        // Taken has to be asked first: Waits is false for a taken box too, and it would look like
        // one not earned yet.
        info.DailyReward += {qint32(box),
                             state.Taken.contains(box) ? STATUS_Taken
                             : state.Waits(row)        ? STATUS_Open
                                                       : 0,
                             row[u"Times"_s].toInt()};
    }
    return info;
}

// He never falls, and hits the harder the stronger the team is.
TTeam BossAgainst(const TTeam& team) {
    // Shapes the boss after the team's averages. Fighters with power 800 and 1200 and health 5000
    // and 3000 face a defence of 1000 / 4 = 250 and a power of 4000 / 5 = 800.
    TFighter boss = EnemyOf(Boss()[u"EnemyId"_s].toUInt(), 1);
    boss.Name = Boss()[u"Name"_s];
    double health = 0, power = 0;
    for (const TFighter& each : team.Fighters) {
        health += each.Health;
        power += each.Power;
    }
    // At least 1, so that an empty team doesn't divide by zero.
    const double count = std::max<double>(1, double(team.Fighters.size()));
    boss.Health = 1e9;
    boss.Defence = power / count / 4;
    boss.Power = health / count / 5;
    return {{boss}};
}

// Plays one fight and counts it. The outcome goes out in two packets of its own, while the reply
// names heroes who may not take part.
void Fight(Player& player, TChallengeReply& reply) {
    TEvent& state = TEvent::Of(player);
    if (state.Left == 0) throw Refusal{Refusal::NoMoreToday};
    // Heroes without a position in the formation don't matter here.
    for (const auto& hero : player.Heros)
        if (hero.Hero.FightPosition > 0 && !MayFight(TableCells(u"BaseHero"_s)[hero.Hero.Identifier]))
            reply.Refused += hero.Hero.Identifier;
    // Leaves before the counters change, so a refused formation costs no fight.
    if (!reply.Refused.isEmpty()) return;
    --state.Left;
    ++state.Made;
    state.Points += POINTS_Fight;
    const TTeam team = TeamOf(player);
    const auto fight = FightBattle(team, BossAgainst(team), state.Made);
    const double hurt = TrialOf(*fight).Hurt;
    // A weaker fight still brings points and counts for the boxes, but never lowers the week's
    // best.
    state.Hurt = std::max(state.Hurt, hurt);
    // Nobody beats him: it is the damage that counts.
    player.Send(CONST_NETWORK::PACKETID_SC_Battle_StartReportDataReq, TBattleReportPacket{BattleReport(*fight)});
    player.Send(CONST_NETWORK::PACKETID_SC_SingleBattleResult,
                TBattleResultPacket{0, 1, {{REWARD_Hurt, 0, quint32(hurt)}}});
}

// Sells one fight, and that only when none is left, so bought fights can't be hoarded. A day has 3
// + 5 = 8 fights at most.
void BuyFight(Player& player, TChallengeReply& reply) {
    TEvent& state = TEvent::Of(player);
    if (state.Left > 0 || state.Bought >= FIGHTS_Bought) throw Refusal{Refusal::NoMoreToday};
    // Paid before the counters move: the price needs the old Bought, and a payment that throws
    // leaves the state as it was.
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, PRICE_Step * (state.Bought + 1));
    ++state.Bought;
    ++state.Left;
    // Bought has grown by now, so this is the price of the next fight: after the first purchase it
    // is 40.
    reply.ChallengeMax = FIGHTS_Free;
    reply.CurCount = state.Left;
    reply.LimitCount = FIGHTS_Bought - state.Bought;
    reply.CurPrice = PRICE_Step * (state.Bought + 1);
}

void BuyGoods(Player& player, const TPointMallBuy& purchase, TChallengeReply& reply) {
    TEvent& state = TEvent::Of(player);
    const quint32 price = PriceOf(u"ChallengeMall"_s, purchase);
    const quint32 most = TableCells(u"ChallengeMall"_s)[purchase.Offer][u"Times"_s].toUInt();
    // The limit holds for the week and for the sum of all purchases: with 5 allowed and 3 taken,
    // another 3 make 6 and are refused. An offer not bought yet counts as 0.
    if (state.Exchanged.value(purchase.Offer) + purchase.Count > most) throw Refusal{Refusal::NoMoreToday};
    // Points are unsigned, so this check also keeps the subtraction from wrapping around.
    if (state.Points < price) throw Refusal{Refusal::NoPoints};
    state.Points -= price;
    state.Exchanged[purchase.Offer] += purchase.Count;
    GiveGoods(player, u"ChallengeMall"_s, purchase);
    reply.Identify = purchase.Offer;
    reply.Point = state.Points;
}

// Joins a box's fixed rewards with those of random amount. Each call draws anew, so callers keep
// the list and don't ask twice.
QList<TRewardPacket> InBox(quint32 box) {
    const TCells row = TableCells(u"ChallengeDailyReward"_s)[box];
    QList<TRewardPacket> rewards = RewardsOf(row[u"Reward"_s], {});
    for (const Value& more : EntriesOf(row[u"Reward1"_s])) {
        const quint32 least = more[u"min"].ToUInt(), most = more[u"max"].ToUInt();
        // The bound itself is never drawn, hence the + 1: for 2 to 5 it draws 0 to 3 and adds 2.
        rewards += {qint16(more[u"type"].ToUInt()), more[u"code"].ToUInt(),
                    least + Random::Source().bounded(most - least + 1)};
    }
    return rewards;
}

void TakeBox(Player& player, quint32 box, TChallengeReply& reply) {
    TEvent& state = TEvent::Of(player);
    const TCells row = TableCells(u"ChallengeDailyReward"_s)[box];
    // An unknown box gives an empty row, which holds no Times that Waits could test, so it is
    // refused before that.
    if (row.isEmpty() || !state.Waits(row)) throw Refusal{Refusal::Failed};
    state.Taken.insert(box);
    // Drawn once, so that the reply shows just what the player is given.
    const auto rewards = InBox(box);
    for (const TRewardPacket& reward : rewards) reply.Rewards += {quint32(reward.Type), reward.ID, reward.Count};
    player.Reward(rewards);
    reply.Identify = box;
    reply.Point = state.Points;
}

// The list is emptied as it is read, and all missed boxes go into one letter. Without any, no
// letter is sent.
void SendMissed(Player& player) {
    QList<TRewardPacket> rewards;
    for (const quint32 box : std::exchange(TEvent::Of(player).Missed, {})) rewards += InBox(box);
    if (!rewards.isEmpty())
        SendLetter(player, u"Mestre da vila"_s, u"Desafio ao chefe"_s,
                   u"Você esqueceu prêmios do dia. Eles estão nesta carta!"_s, rewards);
}
} // namespace

void AnswersChallenge(GameAnswers& answers) {
    // SendMissed relies on NewDay having filled Missed, and PayRank on NewWeek having moved the
    // best to LastHurt.
    Player::EachDay(u"Challenge"_s, [](Player& player, qint32) {
        SendMissed(player);
        PayRank(player);
    });
    On(answers, ChallengeInfo, Info);
    On(answers, ChallengeCommon, [](Player& player, const TChallengeWish& wish) {
        // Each action fills just the fields that concern it. A Refusal thrown by one of them skips
        // the reply.
        TChallengeReply reply{.Type = wish.Type};
        switch (wish.Type) {
        case TChallengeWish::REQ_TYPE_BUY_FIGHT_COUNT:
            BuyFight(player, reply);
            break;
        case TChallengeWish::REQ_TYPE_FIGHT:
            Fight(player, reply);
            break;
        case TChallengeWish::REQ_TYPE_EXCHANGE_ITEM:
            // The wish carries the offer first and the count second.
            BuyGoods(player, {.Count = wish.Values.value(1), .Offer = wish.Values.value(0)}, reply);
            break;
        case TChallengeWish::REQ_TYPE_GER_DAILY_REWARD:
            TakeBox(player, wish.Values.value(0), reply);
            break;
        default:
            throw Refusal{Refusal::Failed};
        }
        return reply;
    });
}
