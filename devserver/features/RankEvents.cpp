#include "Logics/NewActivity/TRankEvents.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
quint32 Tomorrow() { return quint32(QDateTime::currentSecsSinceEpoch()) + 24 * 60 * 60; }

TEventRanking Ranking() {
    const QStringList names{u"Ayame"_s, u"Renji"_s, u"Tomoe"_s, u"Daichi"_s, u"Hanako"_s, u"Kenta"_s};
    TEventRanking ranking;
    ranking.PerRank = 42;
    ranking.PerScore = 300;
    ranking.DiffScore = 120;
    for (quint32 i = 0; i < 10; ++i)
        ranking.RankInfoList += {0, 900 + i, i + 1, names[i % names.size()], 9000 - i * 700, 1};
    ranking.RankRewardList = {{1, 1, 14100063, 20}, {2, 3, 14100063, 10}, {4, 10, 14100062, 10}};
    return ranking;
}

// The first request and the first reply of an event.
void Event(GameAnswers& answers, quint32 requests, quint32 replies, bool two) {
    answers.Enter([=](GamePlayer& player) { player.Send(replies + 2, quint8(1), Tomorrow()); });
    answers.Answer(requests, [=](GamePlayer& player) {
        TRankEventInfo info;
        info.Identify = 1;
        info.EndTime = info.PayEndTime = Tomorrow();
        info.ActivityDesc = u"Os melhores recebem os prêmios quando o evento acabar."_s;
        info.Ranking = Ranking();
        if (two) player.Send(replies, 0, info, Ranking());
        else player.Send(replies, 0, info);
    });
    const auto rewards = std::make_shared<TPerRewards>(TPerRewards{
        300,
        {{1, TPerReward::STATUS_CanGet, 100, {{14100061, 5}}}, {2, TPerReward::STATUS_Missed, 500, {{14100062, 5}}}}});
    answers.Answer(requests + 1, [=](GamePlayer& player) { player.Send(replies + 1, 0, *rewards); });
    answers.Answer<qint32>(requests + 3, [=](GamePlayer& player, qint32 identify) {
        for (TPerReward& reward : rewards->PerRewardList)
            if (reward.Identify == identify) reward.Status = TPerReward::STATUS_Taken;
        player.Send(replies + 3, 0);
    });
}
} // namespace

void AnswersRankEvents(GameAnswers& answers) {
    Event(answers, PACKETID_CS_RechargeRank_Base, PACKETID_SC_RechargeRank_Base, false);
    Event(answers, PACKETID_CS_ConsumeRank_Base, PACKETID_SC_ConsumeRank_Base, true);
}
