/*
 * Answers the packets of a trial made of campaigns, in which numbered stages must be passed one
 * after the other. Progress, resets and point scores live in one TTrials state per player, which
 * the handlers fetch through Of. Fighting and sweeping both go through Next for the checks and
 * Pass for the progress, and both give the rewards and book the points. Those points pay for
 * exchanges, while a paid reset sends a campaign back to its start. Whatever can't be done is
 * thrown as a Refusal.
 */
#include "Processors/Game/Lobby/Trials/TransmigrationTrial/TransmigrationTrialPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/Veteran.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;

namespace {
constexpr qint16 TYPE_Point = 17;
constexpr quint32 ARMIES_Epic = 13230000; // and the stage

TCells StageOfTrial(quint32 id) { return TableCells(u"EpicEquip_battle"_s).value(id); }
TCells Chapter(quint32 id) { return TableCells(u"EpicConfig"_s).value(id); }

struct TTrials : TTrialInfo {
    explicit TTrials(const Player& player) {
        // The ids in EpicConfig must run from 1 without a gap, as the first missing one ends the
        // list.
        for (quint32 id = 1; !Chapter(id).isEmpty(); ++id) Campaigns += TTrialCampaign{id};
        Scores = {{32, IsVeteran(player) ? 20u : 0u}, {33, 0}, {36, 0}};
    }
    void NewDay() {
        // HighestStageId stays, so that stages passed on earlier days can be swept today.
        for (TTrialCampaign& campaign : Campaigns) campaign.CurStageId = campaign.TodayResetTimes = 0;
    }
    TTrialCampaign& Campaign(quint32 id) {
        const auto found = std::ranges::find(Campaigns, id, &TTrialCampaign::CampaignId);
        if (found == Campaigns.end()) throw Refusal{Refusal::Failed};
        return *found;
    }
    // Adds the key with a score of 0 if it is missing. The reference points into Scores, and
    // adding another key can move the entries, so don't hold it across such a call.
    quint32& Points(quint32 key) {
        const auto found = std::ranges::find(Scores, key, &TTrialScore::Key);
        return found == Scores.end() ? Scores.emplaceBack(TTrialScore{key, 0}).Score : found->Score;
    }
    static TTrials& Of(Player& player) { return player.State<TTrials>(u"TransmigrationTrial"_s); }
};

// The campaign in which this is the next stage, for a player who is grown enough.
TTrialCampaign& Next(Player& player, quint32 stage) {
    // The stage's row says which campaign it belongs to. Ids begin at 1, so a location that reads
    // as 0 is refused by Campaign.
    TTrialCampaign& campaign = TTrials::Of(player).Campaign(StageOfTrial(stage)[u"Location"_s].toUInt());
    const auto row = Chapter(campaign.CampaignId);
    if (player.Level() < row[u"OpenLevel"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    // A campaign at 0 accepts just its StageStartId. Later only the following number will do:
    // after 105 that is 106.
    if (stage != (campaign.CurStageId ? campaign.CurStageId + 1 : row[u"StageStartId"_s].toUInt()))
        throw Refusal{Refusal::Failed};
    return campaign;
}
void Pass(TTrialCampaign& campaign, quint32 stage) {
    campaign.CurStageId = stage;
    // Sweeping a low stage after a reset must not lower the highest one, which is the limit for
    // Sweep.
    campaign.HighestStageId = std::max(campaign.HighestStageId, stage);
}
QList<TRewardPacket> Rewards(quint32 stage) {
    const auto row = StageOfTrial(stage);
    return RewardsOf(row[u"BaseAward"_s], {}) + RewardsOf(row[u"PieceAward"_s], {});
}
TTrialScore Points(quint32 stage) {
    // Only the first entry counts. Its ID is the key of the score, its Count the number of points.
    const auto points = RewardsOf(StageOfTrial(stage)[u"PiecepoitAward"_s], {}).value(0);
    return {points.ID, points.Count};
}

// Whoever loses stands where he stood.
TTrialFought Challenge(Player& player, quint32 stage) {
    TTrialCampaign& campaign = Next(player, stage);
    const auto chapter = Chapter(campaign.CampaignId);
    // With an OpenLevel of 40 and an SStage of 3, the army gets level 40 + 5 * 3 = 55.
    const quint32 level = chapter[u"OpenLevel"_s].toUInt() + 5 * StageOfTrial(stage)[u"SStage"_s].toUInt();
    const TTrialScore points = Points(stage);
    const auto rewards = Rewards(stage);
    // The points are added for showing only. They are booked in Scores below and don't go through
    // Reward.
    const QList<TRewardPacket> shown = rewards + QList<TRewardPacket>{{TYPE_Point, points.Key, points.Score}};
    if (!FightForLater(player, ArmyAtLevel(ARMIES_Epic + stage, level), shown))
        return {campaign.CurStageId, {points.Key, 0}};
    player.Reward(rewards);
    Pass(campaign, stage);
    TTrials::Of(player).Points(points.Key) += points.Score;
    return {stage, points};
}

TTrialSwept Sweep(Player& player, quint32 stage) {
    TTrialCampaign& campaign = Next(player, stage);
    // Without a fight, only stages that were passed before can be had. With a highest stage of
    // 105, the 106th has to be fought for.
    if (stage > campaign.HighestStageId) throw Refusal{Refusal::Failed};
    Pass(campaign, stage);
    const TTrialScore points = Points(stage);
    TTrials::Of(player).Points(points.Key) += points.Score;
    TTrialSwept swept{0, stage, Rewards(stage)};
    player.Reward(swept.Rewards);
    // Added after Reward has run, so that the answer lists the points but they aren't handed out a
    // second time.
    swept.Rewards += {TYPE_Point, points.Key, points.Score};
    return swept;
}

void MakeEpic(Player& player, quint32 article) {
    const auto recipe = TableCells(u"EquipGenerate"_s).value(article);
    if (recipe[u"IsEpic"_s].toUInt() == 0) throw Refusal{Refusal::Failed};
    if (player.Level() < recipe[u"OpenLevel"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    // Materials are written as id_count, separated by bars: 501_3|502_1 needs three of 501 and one
    // of 502.
    const QStringList materials = recipe[u"Datum"_s].split(u'|');
    for (const QString& material : materials)
        if (player.Items.Count(material.section(u'_', 0, 0).toUInt()) < material.section(u'_', 1).toUInt())
            throw Refusal{Refusal::NoItems};
    player.Pay(BASEINFOINDEX_SilverCoin, recipe[u"Cost"_s].toUInt());
    // A second pass, because nothing may be taken before all the materials are known to be there.
    for (const QString& material : materials)
        player.Spend(material.section(u'_', 0, 0).toUInt(), material.section(u'_', 1).toUInt());
    player.Give(article);
}
} // namespace

// Casting pieces is up to the smithy.
void AnswersTransmigrationTrial(GameAnswers& answers) {
    On(answers, TransmigrationTrial::BaseInfo, [](Player& player) { return TTrialInfo(TTrials::Of(player)); });
    On(answers, TransmigrationTrial::Challenge, Challenge);
    On(answers, TransmigrationTrial::Sweep, Sweep);
    On(answers, TransmigrationTrial::Reset, [](Player& player, quint32 id) {
        TTrialCampaign& campaign = TTrials::Of(player).Campaign(id);
        const auto prices = EntriesOf(Chapter(id)[u"ReplayCost"_s]);
        // There are as many resets a day as there are prices. With three prices, the third reset
        // costs prices[2] and a fourth is refused.
        if (campaign.TodayResetTimes >= prices.size()) throw Refusal{Refusal::NoMoreToday};
        if (campaign.CurStageId == 0) throw Refusal{Refusal::NothingYet};
        player.Pay(BASEINFOINDEX_Gold, prices[campaign.TodayResetTimes].ToUInt());
        ++campaign.TodayResetTimes;
        campaign.CurStageId = 0;
        return id;
    });
    On(answers, TransmigrationTrial::Change, [](Player& player, const TTrialChange& change) {
        const auto offer = TableCells(u"EpicExchange"_s).value(change.Offer);
        const quint32 key = offer[u"CostType"_s].toUInt();
        // Multiplied in 64 bits, as 100000 * 50000 would wrap around in 32 and become cheap. Once
        // the points cover the price, it fits into 32 bits again.
        const quint64 price = quint64(offer[u"ExchangeCost"_s].toUInt()) * change.Count;
        quint32& points = TTrials::Of(player).Points(key);
        // A count of 0 would cost nothing and pass the next check, so it is refused here.
        if (offer.isEmpty() || change.Count == 0) throw Refusal{Refusal::Failed};
        if (points < price) throw Refusal{Refusal::NoPoints};
        points -= quint32(price);
        player.Give(offer[u"PieceId"_s].toUInt(), change.Count);
        return TTrialChanged{0, 0, {key, points}};
    });
    On(answers, TransmigrationTrial::Make, MakeEpic);
}
