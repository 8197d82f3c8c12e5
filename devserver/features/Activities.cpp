/*
 * Keeps track of what a player has reached in each activity and hands out the gifts for its steps.
 * The client asks for the status of steps; what it was told is remembered, and a timer and each
 * purchase compare it with the present state, so that the client is prompted to ask again. A claim
 * checks the same status, gives the rewards and marks the step. At the change of day unclaimed
 * gold gifts are put aside and sent by letter.
 */
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/Counts.h"
#include "devserver/GoldEvents.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

// The activities of content/tables/Activity.txt, with their steps in ActiveList.txt.
using namespace CONST_ACTIVITY_MODE;
using namespace CONST_NETWORK;

namespace {
constexpr int TIME_Look = 10'000;
constexpr quint32 GOLD_First = 12'000; // that the first of the ranking has bought
constexpr qsizetype COUNT_Ranking = 10;
constexpr quint32 REWARD_Gold = 1, PERCENT_Back = 10; // of what he buys
// Claims on these lapse with each new day, so their gifts can be had again.
constexpr FixedList DAILY{Activity_OnLineGiftBag, Activity_GoldGiftBag, Activity_EreryDayRecharge,
                          Activity_DailyConsume};
// Of the daily ones, those whose unclaimed gifts go into a letter; the other two simply lapse.
constexpr FixedList DAILY_Gold{Activity_EreryDayRecharge, Activity_DailyConsume};

quint32 TypeOf(quint32 step) { return TableCells(u"ActiveList"_s)[step][u"Type"_s].toUInt(); }
quint32 NeededFor(quint32 step) {
    return EntriesOf(TableCells(u"ActiveList"_s)[step][u"Condition"_s]).value(0).ToUInt();
}

struct TActivities {
    QSet<quint32> Claimed;
    QList<quint32> Missed;           // steps of the days before for the day's gold, which he hadn't claimed
    quint32 Days = 1;                // that he has been here
    quint32 Today = 0, Greatest = 0; // gold: bought today, bought at once
    quint32 SpentBefore = 0;         // before today
    quint32 From = 0;                // of his time online, in which he waits for the next gift for it
    // Not among the Fields, so it isn't kept with the rest and fills up again as the client asks
    // for statuses.
    QHash<quint32, qint8> Told;      // to the client, by steps
    // Stays valid because World keeps the players in a std::map, whose elements don't move.
    const Player* Owner;
    explicit TActivities(Player& player) : Owner(&player) {}
    void NewDay() {
        // Must run before the lines below, since it needs the old day's claims and sums. With 900
        // spent in all and 600 before that day, 300 count, so an unclaimed step that needs 200 is
        // missed.
        for (const auto& [step, row] : TableCells(u"ActiveList"_s).asKeyValueRange())
            if (DAILY_Gold.Contains(TypeOf(step)) && !Claimed.contains(step) &&
                GoldToday(TypeOf(step)) >= NeededFor(step))
                Missed += step;
        // Claims on other activities stay, so those gifts are given once.
        Claimed.removeIf([](quint32 step) { return DAILY.Contains(TypeOf(step)); });
        Today = 0;
        ++Days;
        SpentBefore = Owner->Spent;
    }
    // Spending is a difference of running totals, while purchases have a sum of their own. Until
    // the first NewDay SpentBefore is 0 and all spending counts as today's.
    quint32 GoldToday(quint32 type) const { return type == Activity_DailyConsume ? Owner->Spent - SpentBefore : Today; }
    void Fields(FieldVisitor& v) {
        v("Claimed", Claimed)("Days", Days)("Today", Today)("Greatest", Greatest)("SpentBefore", SpentBefore);
        v("From", From)("Missed", Missed);
    }
    static TActivities& Of(Player& player) { return player.State<TActivities>(u"Activities"_s); }
};

// The player among the others, by one of their numbers.
template <class F> QList<TActivityRank> Ranked(const Player& player, quint32 own, F ofRival) {
    QList<TActivityRank> ranking{{player.Character.NickName, own}};
    for (const TRivalPlayer& rival : RivalPlayers(player)) ranking += {rival.Name, ofRival(rival)};
    // Greatest first. The sort is stable and the player was put in first, so on a tie he stands
    // ahead of the rivals.
    std::ranges::stable_sort(ranking, std::greater(), &TActivityRank::Value);
    return ranking;
}

// Who has bought the most gold.
QList<TActivityRank> Ranking(const Player& player) {
    // The rivals' gold falls with their number: 12,000 for number 1, 6,000 for 2, 2,400 for 5. A
    // rival's number mustn't be 0.
    return Ranked(player, player.Recharged, [](const auto& rival) { return GOLD_First / rival.Identifier; });
}

// What an activity counts.
quint32 Reached(Player& player, quint32 type) {
    const TActivities& state = TActivities::Of(player);
    switch (type) {
    case Activity_OnLineGiftBag:
        // Counts from the last claim: with From at 700 and 1,000 online, 300 are reached.
        return player.TimeOnline() - state.From;
    case Activity_GoldGiftBag:
    case Activity_VIPBox:
        return player.Character.VipLevel;
    case Activity_7DayGiftBag:
        return state.Days;
    case Activity_FirstRecharge:
    case Activity_FlockRecharge:
        return player.Recharged;
    case Activity_OnePay:
        return state.Greatest;
    case Activity_EreryDayRecharge:
    case Activity_DailyConsume:
        return state.GoldToday(type);
    case Activity_AddConsume:
        return player.Spent;
    case Activity_PowerRanking:
    case Activity_HFPowerRanking:
        return player.FightingPower();
    case Activity_PurpleHeros:
        return CountOf(player, CONST_COUNTER::KEY_PurpleNinja_lv30);
    case Activity_GoldHeros:
        return CountOf(player, CONST_COUNTER::KEY_GoldNinja);
    case Activity_Inventorie:
        return CountOf(player, CONST_COUNTER::KEY_Equipment_Lv30);
    case Activity_MilitaryLv:
        return player.Character.MilitaryRank;
    default:
        return player.Level();
    }
}

// Apart from AlreadyReceive the result is a comparison turned into a number: 1 can be claimed, 0
// can't yet.
qint8 StatusOf(Player& player, quint32 step) {
    if (TActivities::Of(player).Claimed.contains(step)) return Activity_AlreadyReceive;
    const quint32 need = NeededFor(step);
    if (TypeOf(step) == Activity_AreanRanking) return ArenaPlace(player) <= need;
    if (TypeOf(step) != Activity_RechageRanking) return Reached(player, TypeOf(step)) >= need;
    const auto ranking = Ranking(player);
    // The index starts at 0, so a need of 3 takes in indexes 0, 1 and 2. The player is always
    // found, as Ranked lists him.
    return std::ranges::find(ranking, player.Character.NickName, &TActivityRank::Name) - ranking.begin() < need;
}

// Has the client ask again for the activities in which something has changed.
void Look(Player& player) {
    QSet<quint32> changed;
    // Only steps that the client has asked about are in Told. One notice per type is enough, and
    // since Told isn't changed here, it comes again at each look until the client asks.
    for (const auto& [step, told] : TActivities::Of(player).Told.asKeyValueRange())
        if (!changed.contains(TypeOf(step)) && StatusOf(player, step) != told) {
            changed += TypeOf(step);
            player.Send(PACKETID_SC_Activity_ActivityNotify, step);
        }
}

QList<TRewardPacket> AwardsOf(quint32 step) {
    QList<TRewardPacket> awards;
    // Each entry names a row of the Award table, and the rewards of all these rows are strung
    // together.
    for (const Value& award : EntriesOf(TableCells(u"ActiveList"_s)[step][u"ClientAward"_s]))
        awards += RewardsOf(TableCells(u"Award"_s)[award.ToUInt()][u"Fixed"_s], u"fixed");
    return awards;
}

void Claim(Player& player, quint32 step) {
    if (StatusOf(player, step) <= 0) throw Refusal{Refusal::Failed};
    // Paid before anything is given or marked: if Pay throws, the step stays open.
    if (TypeOf(step) == Activity_InvestmentFunds)
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, TableCells(u"ActiveList"_s)[step][u"Price"_s].toUInt());
    player.Reward(AwardsOf(step));
    TActivities& state = TActivities::Of(player);
    state.Claimed += step;
    if (TypeOf(step) == Activity_OnLineGiftBag) state.From = player.TimeOnline();
}
} // namespace

void AnswersActivities(GameAnswers& answers) {
    Player::EachDay(u"Activities"_s, [](Player& player, qint32) {
        QList<TRewardPacket> missed;
        // Taken out with exchange, so that no second letter brings the same gifts.
        for (const quint32 step : std::exchange(TActivities::Of(player).Missed, {})) missed += AwardsOf(step);
        if (!missed.isEmpty())
            SendLetter(player, u"Mestre da vila"_s, u"Presentes do dia"_s,
                       u"O seu ouro trouxe presentes que você esqueceu. Eles estão nesta carta!"_s, missed);
    });
    answers.Enter([](GamePlayer& connection) {
        connection.Every(TIME_Look, u"Activities"_s, [&connection] { Look(Player::Of(connection)); });
    });
    WhenGoldIsBought(u"Activities"_s, [](Player& player, quint32 gold) {
        TActivities& state = TActivities::Of(player);
        state.Today += gold;
        state.Greatest = std::max(state.Greatest, gold);
        // Tells the client at once, instead of leaving it to the timer.
        Look(player);
        // At least 1 comes back: 60 bought give 6, while 5 would give 0 by whole division.
        SendLetter(player, u"Mestre da vila"_s, u"Ouro de volta"_s, u"Obrigado! Parte do seu ouro volta para você."_s,
                   {{0, REWARD_Gold, std::max(1u, gold * PERCENT_Back / 100)}});
    });
    answers.Answer(PACKETID_CS_Activity_LoadActivityInfoReq, [](GamePlayer& connection) {
        TActivityInfo info;
        for (const auto& [step, row] : TableCells(u"ActiveList"_s).asKeyValueRange())
            info.Atoms += {step, row[u"Type"_s].toUInt(), 0, 0xFFFFFFFF, row[u"IsOn"_s].toUInt() != 0};
        connection.Send(PACKETID_SC_Activity_LoadActivityInfoRet, info);
    });
    answers.Answer<TActivityStatusRequest>(PACKETID_CS_Activity_ActivityStatusReq,
                                           [](GamePlayer& connection, const TActivityStatusRequest& request) {
                                               Player& player = Player::Of(connection);
                                               TActivityStatuses statuses;
                                               for (const quint32 step : request.Atoms) {
                                                   const qint8 status = StatusOf(player, step);
                                                   TActivities::Of(player).Told[step] = status;
                                                   statuses.Atoms += {step, TypeOf(step), status};
                                               }
                                               connection.Send(PACKETID_SC_Activity_ActivityStatusRet, statuses);
                                           });
    On(answers, ActivityRanking, [](Player& player, qint8 type) {
        const bool level = type == TActivityRanking::TYPE_Level;
        const auto ranking = Ranked(player, level ? player.Level() : player.FightingPower(),
                                    [=](const auto& rival) { return level ? rival.Level : rival.Power; });
        // first needs a list of at least ten, so nine rivals besides the player. He is missing
        // from the reply if he ranks lower.
        return TActivityRanking{type, ranking.first(COUNT_Ranking)};
    });
    On(answers, ActivityPower, [](Player& player) { return player.FightingPower(); });
    On(answers, ActivityReached, [](Player& player, quint32 activity) {
        TActivityProgress progress{activity, 0, Reached(player, activity)};
        for (const auto& [step, row] : TableCells(u"ActiveList"_s).asKeyValueRange()) {
            if (TypeOf(step) != activity) continue;
            if (progress.Atom == 0 || step < progress.Atom) progress.Atom = step;
            const quint32 need = NeededFor(step);
            // Needed ends as the smallest threshold still ahead: for 10, 20 and 30 with 15 reached
            // it is 20, and with 30 reached it stays 0.
            if (need > progress.Value && (progress.Needed == 0 || need < progress.Needed)) progress.Needed = need;
        }
        return progress;
    });
    On(answers, ActivityReceive, [](Player& player, quint32 step) {
        Claim(player, step);
        return step;
    });
    On(answers, RechageRanking, [](Player& player) { return Ranking(player).first(COUNT_Ranking); });
}
