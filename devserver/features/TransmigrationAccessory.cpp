/*
 * Leads a player through campaigns of consecutive stages, by fight or by sweep, and makes
 * accessories from recipes. Challenge and AutoFight both pass through Before, which accepts only
 * the stage that follows CurStageId. RewardsFor then compares the stage with BestStageId, so it
 * has to run before a win raises that value. Reset puts CurStageId back to 0 but keeps
 * BestStageId, which lets AutoFight sweep the beaten stages again without a fight. Making
 * accessories takes articles and silver and touches no campaign.
 */
#include "Logics/DatebaseVO/Cells.h"
#include "Processors/Game/Lobby/Trials/TransmigrationAccessory/TransmigrationAccessoryPackets.h"
#include "devserver/Forge.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;

namespace {
constexpr quint32 ARMIES_Accessory = 13220000; // and the stage

TCells StageRow(quint32 stage) { return TableCells(u"Newornament_battle"_s)[stage]; }

struct TCampaigns {
    QList<TAccessoryCampaign> All;
    TCampaigns() {
        for (const quint32 id : TableCells(u"Newornament_config"_s).keys()) All += TAccessoryCampaign{.CampaignId = id};
        // The order of the table's keys is not relied on; sorting gives the list a fixed order by
        // id.
        std::ranges::sort(All, {}, &TAccessoryCampaign::CampaignId);
    }
    void NewDay() {
        // Only the count of resets is daily; the stages reached stay.
        for (TAccessoryCampaign& campaign : All) campaign.TodayResetTimes = 0;
    }
    void Fields(FieldVisitor& v) { v("All", All); }

    // The reference points into All, so it holds only as long as the list isn't resized.
    TAccessoryCampaign& Find(quint32 identifier) {
        const auto campaign = std::ranges::find(All, identifier, &TAccessoryCampaign::CampaignId);
        if (campaign == All.end()) throw Refusal{Refusal::Failed};
        return *campaign;
    }
    static TCampaigns& Of(Player& player) { return player.State<TCampaigns>(u"TransmigrationAccessory"_s); }
};

// The campaign of a stage that comes next there.
TAccessoryCampaign& Before(Player& player, quint32 stage) {
    TAccessoryCampaign& campaign = TCampaigns::Of(player).Find(StageRow(stage)[u"Location"_s].toUInt());
    const auto row = TableCells(u"Newornament_config"_s)[campaign.CampaignId];
    if (player.Level() < row[u"OpenLevel"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    // A CurStageId of 0 means not begun. With a StageStartId of 101, 0 leads to 101 and 103 leads
    // to 104, so the stage ids of a campaign must follow one another without gaps.
    const quint32 next = campaign.CurStageId ? campaign.CurStageId + 1 : row[u"StageStartId"_s].toUInt();
    if (stage != next) throw Refusal{Refusal::Failed};
    return campaign;
}

QList<TRewardPacket> RewardsFor(const TAccessoryCampaign& campaign, quint32 stage) {
    const auto row = TableCells(u"Newornament_config"_s)[campaign.CampaignId];
    QList<TRewardPacket> rewards = RewardsOf(StageRow(stage)[u"BaseAward"_s], {});
    // GoldAward comes only with the first win of a stage. A sweep never brings it, since AutoFight
    // refuses stages above BestStageId.
    if (stage > campaign.BestStageId) rewards += RewardsOf(StageRow(stage)[u"GoldAward"_s], {});
    return rewards + QList<TRewardPacket>{{0, 0, row[u"MoneyAward"_s].toUInt()}, {2, 0, row[u"ExpAward"_s].toUInt()}};
}

// `14100105_5|14100106_5`, and silver: all of it or nothing.
void SpendAll(Player& player, const QString& cell, quint32 silver) {
    // The two lists run in parallel: the example gives two articles with a quantity of 5 each.
    // Every article is counted before anything is taken, and the silver is paid before the first
    // article goes, so an exception up to there leaves the articles untouched.
    const auto [articles, quantities] = Cells::Pairs(cell);
    for (qsizetype i = 0; i < articles.size(); ++i)
        if (player.Items.Count(articles[i]) < quantities[i]) throw Refusal{Refusal::NoItems};
    player.Pay(BASEINFOINDEX_SilverCoin, silver);
    for (qsizetype i = 0; i < articles.size(); ++i) player.Spend(articles[i], quantities[i]);
}

void Make(Player& player, quint32 article, bool advanced) {
    const auto recipe = TableCells(u"NewornamentGenerate"_s)[article];
    // The kind of request must match the recipe: IsEpic recipes are made only through MakeAdvanced
    // and the others only through Make.
    if (recipe.isEmpty() || (recipe[u"IsEpic"_s].toInt() != 0) != advanced) throw Refusal{Refusal::Failed};
    if (player.Level() < recipe[u"OpenLevel"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    SpendAll(player, recipe[u"Datum"_s], recipe[u"Cost"_s].toUInt());
    player.Give(article);
}
} // namespace

void AnswersTransmigrationAccessory(GameAnswers& answers) {
    On(answers, AccessoryTrial::Campaigns, [](Player& player) { return TCampaigns::Of(player).All; });
    On(answers, AccessoryTrial::Challenge, [](Player& player, quint32 stage) {
        TAccessoryCampaign& campaign = Before(player, stage);
        const quint32 opens = TableCells(u"Newornament_config"_s)[campaign.CampaignId][u"OpenLevel"_s].toUInt();
        // The army gains four levels with each SStage: a campaign open from level 40 has its third
        // at 40 + 4 * 2 = 48.
        const quint32 level = opens + 4 * (StageRow(stage)[u"SStage"_s].toUInt() - 1);
        if (Fight(player, ArmyAtLevel(ARMIES_Accessory + stage, level), RewardsFor(campaign, stage))) {
            campaign.CurStageId = stage;
            campaign.BestStageId = std::max(campaign.BestStageId, stage);
        }
        // After a loss this is the old stage, so the same one can be tried again.
        return campaign.CurStageId;
    });
    On(answers, AccessoryTrial::AutoFight, [](Player& player, quint32 stage) {
        TAccessoryCampaign& campaign = Before(player, stage);
        if (stage > campaign.BestStageId) throw Refusal{Refusal::Failed};
        const auto rewards = RewardsFor(campaign, stage);
        player.Reward(rewards);
        campaign.CurStageId = stage;
        return TAccessorySwept{campaign.CampaignId, stage, rewards};
    });
    On(answers, AccessoryTrial::Reset, [](Player& player, quint32 identifier) {
        TAccessoryCampaign& campaign = TCampaigns::Of(player).Find(identifier);
        const auto prices = EntriesOf(TableCells(u"Newornament_config"_s)[identifier][u"ReplayCost"_s]);
        // The number of prices is also the limit of resets a day: with two entries, the first
        // reset takes index 0, the second index 1, and a third is refused before the index could
        // run past the end.
        if (campaign.TodayResetTimes >= prices.size()) throw Refusal{Refusal::NoMoreToday};
        if (campaign.CurStageId == 0) throw Refusal{Refusal::NothingYet};
        player.Pay(BASEINFOINDEX_Gold, prices[campaign.TodayResetTimes].ToUInt());
        ++campaign.TodayResetTimes;
        campaign.CurStageId = 0;
        return identifier;
    });
    On(answers, AccessoryTrial::Make, [](Player& player, quint32 article) { Make(player, article, false); });
    On(answers, AccessoryTrial::MakeAdvanced, [](Player& player, quint32 article) { Make(player, article, true); });
    On(answers, AccessoryTrial::Levelup,
       [](Player& player, const TInventoryKey& accessory) { RaiseAccessory(player, accessory, false); });
}
