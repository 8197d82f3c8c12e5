#include "Logics/Exercise/TBaseBox.h"
#include "Logics/NewActivity/TRankEvents.h"
#include "devserver/Ladders.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

#include <ranges>

using namespace CONST_NETWORK;

namespace {
constexpr quint32 GOLD_First = 9'000, DAY = 24 * 60 * 60;
constexpr qsizetype COUNT_Ranking = 10;
// From, to, items, the gold it requires, what comes back in percent, more of it, and from how much gold on.
const QList<TEventRankReward> REWARDS{
    {1, 1, {{14100063, 20}, {14100062, 20}, {14100061, 20}}, 1'000, 10, {12, 15}, {5'000, 10'000}, TBaseBox::TYPE_IS_EQUIP},
    {2, 3, {{14100063, 10}}, 500, 5, {}, {}, TBaseBox::TYPE_IS_PET, 18100001},
    {4, 10, {{14100062, 10}}, 100, 2, {}, {}, TBaseBox::TYPE_IS_TITLE, 3}};
const QList<TPerReward> SCORES{{1, TPerReward::STATUS_Missed, 100, {{14100061, 5}}},
                               {2, TPerReward::STATUS_Missed, 500, {{14100062, 5}}},
                               {3, TPerReward::STATUS_Missed, 2'000, {{14100063, 5}}}};

struct TTakenScores {
    QSet<qint32> Taken;
    void Fields(FieldVisitor& v) { v("Taken", Taken); }
};

// Who has bought, or spent, the most gold.
TEventRanking Ranking(const Player& player, quint32 score) {
    TEventRanking ranking;
    ranking.RankInfoList = {{0, player.Character.Identifier1, 0, player.Character.NickName, score, 1}};
    for (const TRivalPlayer& rival : RivalPlayers(player))
        ranking.RankInfoList +=
            {0, rival.Identifier, 0, rival.Name, GOLD_First / rival.Identifier, rival.ServerID};
    std::ranges::stable_sort(ranking.RankInfoList, std::greater(), &TEventRankInfo::Score);
    quint32 place = 0;
    for (TEventRankInfo& each : ranking.RankInfoList) {
        each.Rank = ++place;
        if (each.Name == player.Character.NickName) ranking.PerRank = place;
    }
    const quint32 last = ranking.RankInfoList.value(COUNT_Ranking - 1).Score; // of those who win something
    ranking.PerScore = score;
    ranking.DiffScore = last - std::min(last, score);
    ranking.RankInfoList.resize(std::min(COUNT_Ranking, ranking.RankInfoList.size()));
    ranking.RankRewardList = REWARDS;
    for (const TEventRankReward& reward : REWARDS | std::views::reverse) {
        if (score >= reward.NeedSpend && ranking.PerRank <= reward.MaxLimit) ranking.CurReturn = reward.BackRate;
        else if (ranking.NextReturn == 0) {
            ranking.NextReturn = reward.BackRate;
            const quint32 goal = std::max(reward.NeedSpend, ranking.RankInfoList.value(reward.MaxLimit - 1).Score);
            ranking.DiffGold = qint32(goal - std::min(goal, score));
        }
    }
    return ranking;
}

TPerRewards Rewards(Player& player, const QString& event, quint32 score) {
    TPerRewards rewards{score, SCORES};
    for (TPerReward& reward : rewards.PerRewardList)
        reward.Status = player.State<TTakenScores>(event).Taken.contains(reward.Identify) ? TPerReward::STATUS_Taken
                        : score >= reward.Score                                           ? TPerReward::STATUS_CanGet
                                                                                          : TPerReward::STATUS_Missed;
    return rewards;
}

void Take(Player& player, const QString& event, quint32 score, qint32 identify) {
    const auto rewards = Rewards(player, event, score).PerRewardList;
    const auto reward = std::ranges::find(rewards, identify, &TPerReward::Identify);
    if (reward == rewards.end() || !reward->CanGet()) throw Refusal{Refusal::Failed};
    player.State<TTakenScores>(event).Taken += identify;
    for (const TEventItem& item : reward->Items) player.Give(item.Item, item.Quantity);
}

// The first request and the first reply of an event, and the gold that it counts.
void Event(GameAnswers& answers, const QString& event, quint32 requests, quint32 replies, quint32 Player::*gold,
           bool two) {
    answers.Enter([=](GamePlayer& player) { player.Send(replies + 2, quint8(1), World::Here().Now() + DAY); });
    answers.Answer(requests, [=](GamePlayer& connection) {
        const Player& player = Player::Of(connection);
        TRankEventInfo info;
        info.Identify = 1;
        info.EndTime = info.PayEndTime = World::Here().Now() + DAY;
        info.ActivityDesc = u"Os melhores recebem os prêmios quando o evento acabar."_s;
        info.Desc5 = u"Os prêmios são entregues por correio,%n%conforme o lugar."_s;
        info.Desc6 = u"Parte do ouro volta para os melhores.%n%Quem gasta mais recebe mais."_s;
        info.Desc7 = u"O ranking muda a cada cinco minutos."_s;
        info.Ranking = Ranking(player, player.*gold);
        if (two) connection.Send(replies, 0, info, info.Ranking);
        else connection.Send(replies, 0, info);
    });
    answers.Answer(requests + 1, [=](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        connection.Send(replies + 1, 0, Rewards(player, event, player.*gold));
    });
    answers.Answer<qint32>(requests + 3, [=](GamePlayer& connection, qint32 identify) {
        Player& player = Player::Of(connection);
        connection.Send(replies + 3, Granted([&] { Take(player, event, player.*gold, identify); }));
    });
}
} // namespace

void AnswersRankEvents(GameAnswers& answers) {
    Event(answers, u"RechargeRank"_s, PACKETID_CS_RechargeRank_Base, PACKETID_SC_RechargeRank_Base, &Player::Recharged,
          false);
    Event(answers, u"ConsumeRank"_s, PACKETID_CS_ConsumeRank_Base, PACKETID_SC_ConsumeRank_Base, &Player::Spent, true);
}
