/*
 * Runs two weekly contests, one for gold bought and one for gold spent, with the same code. A
 * TRanked describes each: its state's name, its first packet ids and the field of TWeekGold that
 * it counts. Ranking works out the place and what it pays, Rewards works out which fixed scores
 * are reached, and both are computed anew from the week's gold whenever they are needed. Only the
 * scores already taken are stored. The requests and replies of a contest lie at fixed distances
 * from its first ids, and AnswersRankEvents registers them once for both.
 */
#include "Logics/Exercise/TBaseBox.h"
#include "Logics/NewActivity/TRankEvents.h"
#include "Resources/Strings/STRING_RANKEVENT.h"
#include "devserver/EventWeeks.h"
#include "devserver/GoldEvents.h"
#include "devserver/game/On.h"

#include <ranges>

using namespace CONST_NETWORK;

namespace {
constexpr quint32 GOLD_First = 9'000;
// From, to, items, the gold it requires, what comes back in percent, more of it, and from how much gold on.
const QList<TEventRankReward> REWARDS{{1,
                                       1,
                                       {{14100063, 20}, {14100062, 20}, {14100061, 20}},
                                       1'000,
                                       10,
                                       {12, 15},
                                       {5'000, 10'000},
                                       TBaseBox::TYPE_IS_TITLE,
                                       3},
                                      {2, // with the stone that awakens this pet
                                       3,
                                       {{14100063, 10}, {14100301, 1}},
                                       500,
                                       5,
                                       {},
                                       {},
                                       TBaseBox::TYPE_IS_PET,
                                       18100003},
                                      {4, 10, {{14100062, 10}}, 100, 2, {}, {}, TBaseBox::TYPE_IS_EQUIP}};
// The status here is only a start value; Rewards sets the real one for each player. The first
// number is what a client names to take the reward, and what TTakenScores stores.
const QList<TPerReward> SCORES{{1, TPerReward::STATUS_Missed, 100, {{14100061, 5}}},
                               {2, TPerReward::STATUS_Missed, 500, {{14100062, 5}}},
                               {3, TPerReward::STATUS_Missed, 2'000, {{14100063, 5}}}};

struct TTakenScores {
    QSet<qint32> Taken;
    void Fields(FieldVisitor& v) { v("Taken", Taken); }
};

// Which gold an event counts, and its first request and reply.
struct TRanked {
    QString Name, Title;
    quint32 Requests, Replies;
    // A pointer to a member, so that Score reads the right sum and End can tell the two contests
    // apart.
    quint32 TWeekGold::*Gold;

    // The state is kept under the contest's name, so the two don't share what was taken.
    QSet<qint32>& Taken(Player& player) const { return player.State<TTakenScores>(Name).Taken; }
    quint32 Score(Player& player) const { return GoldOfWeek(player).*Gold; }
};
const TRanked RECHARGE{u"RechargeRank"_s, STRING_RANKEVENT::STRING_Recharge, PACKETID_CS_RechargeRank_Base,
                       PACKETID_SC_RechargeRank_Base, &TWeekGold::Bought};
const TRanked CONSUME{u"ConsumeRank"_s, STRING_RANKEVENT::STRING_Consume, PACKETID_CS_ConsumeRank_Base,
                      PACKETID_SC_ConsumeRank_Base, &TWeekGold::Spent};

qint32 RateOf(const TEventRankReward& reward, quint32 score) {
    qint32 rate = reward.BackRate;
    // The last step reached wins, so NeedGold has to ascend and ReturnRate needs an entry for each
    // step. For first place, 4'999 gives 10 percent, 7'000 gives 12 and 10'000 gives 15.
    for (qsizetype i = 0; i < reward.NeedGold.size(); ++i)
        if (score >= quint32(reward.NeedGold[i])) rate = reward.ReturnRate[i];
    return rate;
}

// Who has bought, or spent, the most gold.
TEventRanking Ranking(const Player& player, quint32 score) {
    TEventRanking ranking = RankedAmongOthers(player, score, GOLD_First);
    ranking.RankRewardList = REWARDS;
    // Goes from the lowest reward to the best. Each one reached overwrites CurReturn, so the best
    // remains, and the first one not reached is the next goal.
    for (const TEventRankReward& reward : REWARDS | std::views::reverse) {
        if (Reaches(ranking, reward)) ranking.CurReturn = RateOf(reward, score);
        else if (ranking.NextReturn == 0) {
            ranking.NextReturn = reward.BackRate;
            // To get there he needs both the required gold and the score of the last place that
            // the reward covers. With 300 gold, and 700 held by third place, the reward for places
            // 2 to 3 asks for max(500, 700), so 400 are missing. An empty place counts with a
            // default entry's score.
            const quint32 goal = std::max(reward.NeedSpend, ranking.RankInfoList.value(reward.MaxLimit - 1).Score);
            // The subtraction is unsigned; min keeps it at 0 when the score is already past the
            // goal.
            ranking.DiffScore = goal - std::min(goal, score);
            ranking.DiffGold = qint32(ranking.DiffScore);
        }
    }
    return ranking;
}

TPerRewards Rewards(Player& player, const TRanked& event) {
    TPerRewards rewards{event.Score(player), SCORES};
    // Taken is tested first, as a reward that was taken still has its score reached. With 600 gold
    // and the first one taken, the second can be had and the third is missed.
    for (TPerReward& reward : rewards.PerRewardList)
        reward.Status = event.Taken(player).contains(reward.Identify) ? TPerReward::STATUS_Taken
                        : rewards.PerScore >= reward.Score            ? TPerReward::STATUS_CanGet
                                                                      : TPerReward::STATUS_Missed;
    return rewards;
}

// The event's button glows once he has reached something.
void TellScore(Player& player, const TRanked& event) {
    if (std::ranges::any_of(Rewards(player, event).PerRewardList, &TPerReward::CanGet))
        player.Send(event.Replies + 4, event.Score(player));
}

void Take(Player& player, const TRanked& event, qint32 identify) {
    const auto rewards = Rewards(player, event).PerRewardList;
    const auto reward = std::ranges::find(rewards, identify, &TPerReward::Identify);
    if (reward == rewards.end() || !reward->CanGet()) throw Refusal{Refusal::Failed};
    // Noted before the items are given; from here on Rewards reports it as taken, and a second
    // request is refused.
    event.Taken(player) += identify;
    for (const TEventItem& item : reward->Items) player.Give(item.Item, item.Quantity);
}

// His place pays, and so does what he has reached and not taken.
void End(Player& player, const TRanked& event) {
    const TEventRanking ranking = Ranking(player, event.Score(player));
    QList<TEventItem> items;
    quint32 gold = 0;
    if (const TEventRankReward* reward = ReachedBy(ranking, REWARDS)) {
        items = reward->Items;
        // Only spending brings gold back. The division comes first, so only full hundreds count:
        // 12'345 spent at 15 percent gives 123 * 15 = 1'845.
        if (event.Gold == &TWeekGold::Spent) gold = ranking.PerScore / 100 * quint32(ranking.CurReturn);
        else items.resize(1); // the others are not told of
    }
    for (const TPerReward& reward : Rewards(player, event).PerRewardList)
        if (reward.CanGet()) items += reward.Items;
    // Must follow the loop above, which would otherwise hand out again what was already taken.
    // Clearing it opens the scores for the next week.
    event.Taken(player).clear();
    SendPrizes(player, event.Title, ranking, items, gold);
}

void Begin(TRankEvent& event) {
    event.Identify = 1;
    event.BeginTime = EventWeek().Begin;
    event.EndTime = event.PayEndTime = EventWeek().End;
}

TRechargeRank Recharges(Player& player) {
    TRechargeRank event;
    Begin(event);
    event.ActivityDesc = u"Os melhores recebem os prêmios por correio quando o evento acabar."_s;
    event.Ranking = Ranking(player, RECHARGE.Score(player));
    return event;
}

TConsumeRank Expenses(Player& player) {
    TConsumeRank event;
    Begin(event);
    event.ActivityDesc = u"Os melhores recebem os prêmios quando o evento acabar."_s;
    event.Desc5 = u"Os prêmios são entregues por correio,%n%conforme o lugar."_s;
    event.Desc6 = u"Parte do ouro volta para os melhores.%n%Quem gasta mais recebe mais."_s;
    event.Desc7 = u"O ranking muda a cada cinco minutos."_s;
    // Both lists get the same ranking; it is worked out once.
    event.Ranking = event.Ranking2 = Ranking(player, CONSUME.Score(player));
    return event;
}
} // namespace

void AnswersRankEvents(GameAnswers& answers) {
    // The handlers keep a copy of this pointer and run long after the loop, which works because
    // RECHARGE and CONSUME live as long as the program.
    for (const TRanked* event : {&RECHARGE, &CONSUME}) {
        EachWeek(
            answers, event->Name,
            [=](Player& player, quint32 end) {
                player.Send(event->Replies + 2, quint8(1), end);
                // Rewards that are already reached are announced along with the event, not only at
                // the next purchase.
                TellScore(player, *event);
            },
            [=](Player& player) { End(player, *event); });
        answers.Answer(event->Requests + 1, [=](GamePlayer& connection) {
            connection.Send(event->Replies + 1, 0, Rewards(Player::Of(connection), *event));
        });
        On(answers, Exchange<qint32>{event->Requests + 3, event->Replies + 3},
           [=](Player& player, qint32 identify) { Take(player, *event, identify); });
    }
    // Each kind of gold can change only its own contest, so only that one is told.
    WhenGoldIsBought(RECHARGE.Name, [](Player& player, quint32) { TellScore(player, RECHARGE); });
    WhenGoldIsSpent(CONSUME.Name, [](Player& player, quint32) { TellScore(player, CONSUME); });
    answers.Answer(PACKETID_CS_RechargeRank_LoadInfoReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_RechargeRank_LoadInfoRet, 0, Recharges(Player::Of(connection)));
    });
    answers.Answer<qint32>(PACKETID_CS_ConsumeRank_LoadInfoReq, [](GamePlayer& connection, qint32 withConfig) {
        constexpr quint32 reply = PACKETID_SC_ConsumeRank_LoadInfoRet;
        TConsumeRank event = Expenses(Player::Of(connection));
        // The flag tells the client whether the configuration follows. TConsumeRankConfig holds a
        // pointer to the local event, which therefore has to outlive the call.
        if (withConfig) connection.Send(reply, 0, event, true, TConsumeRankConfig{&event});
        else connection.Send(reply, 0, event, false);
    });
}
