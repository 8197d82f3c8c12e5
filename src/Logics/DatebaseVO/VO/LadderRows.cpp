/*
 * Describes the rows of the ladder, world match, summon battle and captive tables. Fields pairs
 * each column with a member, and where a cell holds a list or a compound text, Derive unpacks it
 * into further members. Derive works only from those texts, so they have to be filled first.
 * FeatureLadderRows registers the row types.
 */
#include "Logics/DatebaseVO/VO/LadderRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

// TGSPVP_GemExchange inherits this and differs only in its table id, so a change of columns here
// applies to both shops.
void TGSPVP_CreditExchange::Fields(FieldVisitor& v) {
    v("Type", Type)("ItemId", ItemId)("GetCount", GetCount)("ExchangeItem", ExchangeItem);
    v("ExchangeCount", ExchangeCount)("Vip", Vip);
}

void TGSPVP_DailyAward::Fields(FieldVisitor& v) {
    v("Quality", Quality)("Type", Type)("CostType", CostType)("Cost", Cost)("ExchangeItem", ExchangeItem);
}

// ExchangeItem is a text with a list of rewards here, while in the shop rows the column of that
// name is a number.
void TGSPVP_DailyAward::Derive() { CrossServerWarRewards = Cells::List<TCrossServerWarReward>(ExchangeItem); }

void TGSPVP_Reward::Fields(FieldVisitor& v) { v("Condition", Condition)("From", From)("To", To)("Rewards", Rewards); }

void TGSPVP_Reward::Derive() {
    // Only the second and third parts count: "1:2:3" gives Group 2 and Floor 3. A part that is
    // absent leaves 0, as value() falls back to the default.
    const auto condition = Cells::Split<quint32>(Condition, u':');
    Group = condition.value(1);
    Floor = condition.value(2);
    CrossServerWarRewards = Cells::List<TCrossServerWarReward>(Rewards);
}

void TGSPVP_BattleZone::Fields(FieldVisitor& v) { v("BzName", BzName); }

void TGlobalArena::Fields(FieldVisitor& v) {
    v("From", From)("To", To)("Rewards", Rewards)("Quality", Quality)("Battletype", Battletype);
}

void TGlobalArena::Derive() { RewardArr = Cells::List<TFixedAward>(Rewards); }

void TGlobalArenaStreak::Fields(FieldVisitor& v) {
    v("Level", Level)("From", From)("Rewards", Rewards)("Rewards1", Rewards1)("Limit", Limit);
}

void TGlobalArenaStreak::Derive() {
    RewardArr = Cells::List<TFixedAward>(Rewards);
    Rewards1Arr = Cells::List<TFixedAward>(Rewards1);
}

void TSummonBattle::Fields(FieldVisitor& v) { v("Level", Level); }

void TSummonBattle::Derive() { LevelArr = Cells::List(Level); }

void TPvpRankingReward::Fields(FieldVisitor& v) { v("Rewardid", Rewardid)("Tips", Tips); }

void TSlaveGainExp::Fields(FieldVisitor& v) {
    v("Level", Level)("Extractable", Extractable)("Pressible", Pressible)("Operation", Operation);
}

void TSlaveMessage::Fields(FieldVisitor& v) {
    v("Type", Type)("MasterTemplateId", MasterTemplateId)("SlaveTemplateId", SlaveTemplateId);
    v("EventName", EventName);
}

void TSlaveBleed::Fields(FieldVisitor& v) { v("Hours", Hours)("Cost", Cost); }

void TGvgSlaveDrop::Fields(FieldVisitor& v) { v("Gifts", Gifts)("From", From)("To", To); }

void TGvgSlaveDrop::Derive() {
    // The loop below adds to the list, so without this a second Derive would double the gifts.
    GiftArr.clear();
    for (const auto& gifts : Cells::Wrapped(Gifts)) GiftArr += gifts;
}

void FeatureLadderRows(TFeatures& features) {
    AddRows<TGSPVP_CreditExchange, TGSPVP_GemExchange, TGSPVP_DailyAward, TGSPVP_Reward, TGSPVP_BattleZone,
            TGlobalArena, TGlobalArenaStreak, TSummonBattle, TPvpRankingReward, TSlaveGainExp, TSlaveMessage,
            TSlaveBleed, TGvgSlaveDrop>(features);
}
