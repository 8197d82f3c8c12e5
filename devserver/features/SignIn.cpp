/*
 * Keeps the sign-in of a player: the days of the month, a total that never falls, and a streak of
 * days in a row, each with its own table of rewards. Sign is the one way to add a day. The rewards
 * for the total are taken in order, and after the last of them rounds begin that repeat without
 * end. All functions reach TSigned through Of, which first drops the days of a past month.
 * Requests that can fail run inside Granted, which turns a refusal into a code for the answer.
 */
#include "Processors/Game/Lobby/Daily/SignIn/SignInPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 POINTS_Signed = 10;

// The sign-in: days of this month, and days without end in rounds.
struct TSigned {
    qint32 Month = 0, Year = 0, Total = 0; // the year once wasn't kept
    QSet<quint32> Days;                    // of this month
    quint32 Reward = 1;                    // the next one, for the total; once there is none, those of the rounds
    quint32 Circle = 1, Since = 0;         // the same, and the total at which the round began
    quint32 Streak = 0;                    // days of the continuous sign-in
    qint64 Last = 0;                       // the last of them
    QSet<quint32> New;                     // of their rewards the ones that were taken
    void Fields(FieldVisitor& v) {
        v("Month", Month)("Total", Total)("Days", Days)("Reward", Reward)("Circle", Circle)("Since", Since);
        v("Year", Year)("Streak", Streak)("Last", Last)("New", New);
    }
    static TSigned& Of(Player& player) {
        TSigned& state = player.State<TSigned>(u"Sign"_s);
        // More than a lookup: a new month empties Days here, so the state must be fetched through
        // this function before Days is read. The year is compared for somebody who comes back in
        // the same month a year later. A year of 0 was never kept and proves nothing.
        const qint32 month = Today().month(), year = Today().year(), before = std::exchange(state.Year, year);
        if (std::exchange(state.Month, month) != month || (before != 0 && before != year)) state.Days.clear();
        return state;
    }
};
quint32 DayOf(const QString& table, quint32 row) { return TableCells(table)[row][u"Day"_s].toUInt(); }

TDailySignState Describe(Player& player) {
    const TSigned& signedIn = TSigned::Of(player);
    TDailySignState state;
    // One entry for each day up to today, signed or not, so the position tells the day.
    for (quint32 day = 1; day <= quint32(Today().day()); ++day) state.Days += signedIn.Days.contains(day);
    // The game counts months from 0: March is 2.
    state.Month = signedIn.Month - 1;
    state.SignTotalDays = signedIn.Total;
    state.RewardID = signedIn.Reward;
    return state;
}

// The rewards for the total, in their order.
quint32 TakeReward(Player& player) {
    TSigned& state = TSigned::Of(player);
    const auto row = TableCells(u"SignReward"_s)[state.Reward];
    // No row means that all rewards for the total are taken. Otherwise the next one waits until
    // the total has reached its day.
    if (row.isEmpty() || state.Total < row[u"Day"_s].toInt()) throw Refusal{Refusal::Failed};
    player.Reward(RewardsOf(row[u"Reward"_s], {}));
    // Behind the last row the rounds begin, and they count from the present total.
    if (!TableCells(u"SignReward"_s).contains(++state.Reward)) state.Since = quint32(state.Total);
    return state.Reward;
}

TCircleState CircleOf(Player& player) {
    const TSigned& state = TSigned::Of(player);
    // The days of this round alone: a total of 37 and a start at 30 make 7, which is enough for a
    // row with Day 7.
    const quint32 days = quint32(state.Total) - state.Since;
    return {state.Circle, days, days >= DayOf(u"SignReward_Circle"_s, state.Circle)};
}
quint32 TakeCircle(Player& player) {
    TSigned& state = TSigned::Of(player);
    if (!CircleOf(player).IsCanGetReward) throw Refusal{Refusal::Failed};
    player.Reward(RewardsOf(TableCells(u"SignReward_Circle"_s)[state.Circle][u"Reward"_s], {}));
    if (!TableCells(u"SignReward_Circle"_s).contains(++state.Circle)) { // the next round
        state.Circle = 1;
        // The new round starts at zero from here. Days signed beyond the need of the last row
        // aren't carried over.
        state.Since = quint32(state.Total);
    }
    return state.Circle;
}

QList<TSignNewReward> NewRewards(Player& player) {
    const TSigned& state = TSigned::Of(player);
    QList<TSignNewReward> rewards;
    // The numbers must run from 1 without a gap, as the first one missing ends the list.
    for (quint32 id = 1; TableCells(u"SignContinuous"_s).contains(id); ++id)
        rewards += {id, state.New.contains(id)                           ? TSignNewReward::STATE_Taken
                        : DayOf(u"SignContinuous"_s, id) <= state.Streak ? TSignNewReward::STATE_CanGet
                                                                         : TSignNewReward::STATE_Waits};
    return rewards;
}
void TakeNew(Player& player, quint32 id) {
    TSigned& state = TSigned::Of(player);
    const auto row = TableCells(u"SignContinuous"_s)[id];
    if (row.isEmpty() || state.New.contains(id) || row[u"Day"_s].toUInt() > state.Streak)
        throw Refusal{Refusal::Failed};
    state.New += id;
    player.Reward(RewardsOf(row[u"Reward"_s], {}));
    // The second reward comes on top of the first, for those whose VIP level is high enough.
    if (player.Character.VipLevel >= row[u"VipCondition"_s].toUInt()) player.Reward(RewardsOf(row[u"VipDouble"_s], {}));
}

// A day without a signature ends the streak, and what it has brought is his. So do its rewards, once all are taken.
void Continue(Player& player, TSigned& state) {
    const qint64 today = Today().toJulianDay();
    // Last must be yesterday for the streak to go on. The other half finds out whether all are
    // taken: with three rows and three taken, there is no row 4. At the very first signature Last
    // is 0, so this branch runs, too.
    if (state.Last != today - 1 || !TableCells(u"SignContinuous"_s).contains(quint32(state.New.size()) + 1)) {
        // This has to come before the streak is cleared, since TakeNew refuses what the streak
        // doesn't reach. NewRewards returns a list of its own, so taking one doesn't disturb the
        // loop.
        for (const TSignNewReward& reward : NewRewards(player))
            if (reward.State == TSignNewReward::STATE_CanGet) TakeNew(player, reward.Id);
        state.Streak = 0;
        state.New.clear();
    }
    state.Last = today;
    ++state.Streak;
}

void Sign(Player& player, quint32 day) {
    TSigned& state = TSigned::Of(player);
    const quint32 today = quint32(Today().day());
    // Neither a day to come nor one already signed.
    if (day == 0 || day > today || state.Days.contains(day)) throw Refusal{Refusal::Failed};
    // A day that was missed costs gold. It counts for the month and the total but leaves the
    // streak alone.
    if (day < today) player.Pay(BASEINFOINDEX_Gold, Config(CONST_CONFIGVALUE::SIGN_Sign_gold).ToUInt());
    else {
        Continue(player, state);
        PayForDay(player, u"Presença de hoje"_s);
    }
    // Reached only when nothing above has thrown, so a refused payment leaves the day unsigned.
    state.Days += day;
    ++state.Total;
    player.Earn(BASEINFOINDEX_Integral, POINTS_Signed);
}
} // namespace

void AnswersSignIn(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Sign_Load, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_Sign_Load, 0, Describe(Player::Of(connection)));
    });
    answers.Answer<quint32>(PACKETID_CS_Sign_Commit, [](GamePlayer& connection, quint32 day) {
        connection.Send(PACKETID_SC_Sign_Commit, Granted([&] { Sign(Player::Of(connection), day); }), day);
        // Sent after a refusal, too; the round then simply looks as before.
        connection.Send(PACKETID_SC_Load_CircleRet, CircleOf(Player::Of(connection)));
    });
    answers.Answer(PACKETID_CS_Sign_Reward, [](GamePlayer& connection) {
        quint32 next = 0;
        // A statement of its own: the order in which arguments are evaluated isn't fixed, and next
        // must be set before it is sent. After a refusal it stays 0.
        const quint32 result = Granted([&] { next = TakeReward(Player::Of(connection)); });
        connection.Send(PACKETID_SC_Sign_Reward, result, next);
    });
    answers.Answer(PACKETID_CS_Load_CircleReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_Load_CircleRet, CircleOf(Player::Of(connection)));
    });
    answers.Answer(PACKETID_CS_Reward_CircleReq, [](GamePlayer& connection) {
        quint32 next = 0;
        const quint32 result = Granted([&] { next = TakeCircle(Player::Of(connection)); });
        connection.Send(PACKETID_SC_Reward_CircleRet, result, next);
        // The round has moved on, or started over, so its new state follows the answer.
        connection.Send(PACKETID_SC_Load_CircleRet, CircleOf(Player::Of(connection)));
    });
    answers.Answer(PACKETID_CS_Reward_NewInfo, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_Reward_NewInfo, NewRewards(Player::Of(connection)));
    });
    On(answers, SignNewGet, TakeNew);
}
