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
const QList<TEventRankReward> REWARDS{{1,
                                       1,
                                       {{14100063, 20}, {14100062, 20}, {14100061, 20}},
                                       1'000,
                                       10,
                                       {12, 15},
                                       {5'000, 10'000},
                                       TBaseBox::TYPE_IS_EQUIP},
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
        ranking.RankInfoList += {0, rival.Identifier, 0, rival.Name, GOLD_First / rival.Identifier, rival.ServerID};
    std::ranges::stable_sort(ranking.RankInfoList, std::greater(), &TEventRankInfo::Score);
    quint32 place = 0;
    for (TEventRankInfo& each : ranking.RankInfoList) {
        each.Rank = ++place;
        if (each.Name == player.Character.NickName) ranking.PerRank = place;
    }
    ranking.PerScore = score;
    ranking.RankInfoList.resize(std::min(COUNT_Ranking, ranking.RankInfoList.size()));
    ranking.RankRewardList = REWARDS;
    for (const TEventRankReward& reward : REWARDS | std::views::reverse) {
        if (score >= reward.NeedSpend && ranking.PerRank <= reward.MaxLimit) ranking.CurReturn = reward.BackRate;
        else if (ranking.NextReturn == 0) {
            ranking.NextReturn = reward.BackRate;
            const quint32 goal = std::max(reward.NeedSpend, ranking.RankInfoList.value(reward.MaxLimit - 1).Score);
            ranking.DiffScore = goal - std::min(goal, score);
            ranking.DiffGold = qint32(ranking.DiffScore);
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

void Begin(TRankEvent& event) {
    event.Identify = 1;
    event.EndTime = event.PayEndTime = World::Here().Now() + DAY;
}

TRechargeRank Recharges(const Player& player) {
    TRechargeRank event;
    Begin(event);
    event.ActivityDesc = u"Os melhores recebem os prêmios por correio quando o evento acabar."_s;
    event.Ranking = Ranking(player, player.Recharged);
    return event;
}

TConsumeRank Expenses(const Player& player) {
    TConsumeRank event;
    Begin(event);
    event.ActivityDesc = u"Os melhores recebem os prêmios quando o evento acabar."_s;
    event.Desc5 = u"Os prêmios são entregues por correio,%n%conforme o lugar."_s;
    event.Desc6 = u"Parte do ouro volta para os melhores.%n%Quem gasta mais recebe mais."_s;
    event.Desc7 = u"O ranking muda a cada cinco minutos."_s;
    event.Ranking = event.Ranking2 = Ranking(player, player.Spent);
    return event;
}

// The first request and the first reply of an event, and the gold that it counts.
void Event(GameAnswers& answers, const QString& event, quint32 requests, quint32 replies, quint32 Player::*gold) {
    answers.Enter([=](GamePlayer& player) { player.Send(replies + 2, quint8(1), World::Here().Now() + DAY); });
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
    Event(answers, u"RechargeRank"_s, PACKETID_CS_RechargeRank_Base, PACKETID_SC_RechargeRank_Base, &Player::Recharged);
    Event(answers, u"ConsumeRank"_s, PACKETID_CS_ConsumeRank_Base, PACKETID_SC_ConsumeRank_Base, &Player::Spent);
    answers.Answer(PACKETID_CS_RechargeRank_LoadInfoReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_RechargeRank_LoadInfoRet, 0, Recharges(Player::Of(connection)));
    });
    answers.Answer<qint32>(PACKETID_CS_ConsumeRank_LoadInfoReq, [](GamePlayer& connection, qint32 withConfig) {
        constexpr quint32 reply = PACKETID_SC_ConsumeRank_LoadInfoRet;
        TConsumeRank event = Expenses(Player::Of(connection));
        if (withConfig) connection.Send(reply, 0, event, true, TConsumeRankConfig{&event});
        else connection.Send(reply, 0, event, false);
    });
}
