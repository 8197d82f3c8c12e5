/*
 * Reads the tables of VIP levels, spending levels, first recharge offers and platform rewards.
 * Fields binds the cells to members, and Derive, where a row has one, parses reward text into
 * lists and numbers, so it depends on Fields having been served first. Rows of plain numbers and
 * text need no Derive. FeatureVipRows adds the six row classes to the features.
 */
#include "Logics/DatebaseVO/VO/VipRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

// The strings are the column names of the table, odd spellings included, so correcting one here
// without the table would cut the member off from its column.
void TVipConfig::Fields(FieldVisitor& v) {
    v("ChargeCount", ChargeCount)("HigherDrink", HigherDrink)("DailyChicket", DailyChicket)("FreeLook", FreeLook);
    v("BlockTime", BlockTime)("StonePecent", StonePecent)("SkipBlock", SkipBlock)("BagCount", BagCount);
    v("ActionLimit", ActionLimit)("BuyActionLimit", BuyActionLimit)("DailySingleReset", DailySingleReset);
    v("DailyChaReset", DailyChaReset)("SkipChargeFight", SkipChargeFight)("OneWine", OneWine)("OneWinWine", OneWinWine);
    v("MoreChange", MoreChange)("DailyChangeNum", DailyChangeNum)("ArenaSkip", ArenaSkip)("OneTimePet", OneTimePet);
    v("OneTimeTrain", OneTimeTrain)("OneWater", OneWater)("AutoBuyAct", AutoBuyAct)("BossFightUp", BossFightUp);
    v("OneTimeWash", OneTimeWash)("MonsterOneTime", MonsterOneTime)("StoneOneTime", StoneOneTime)("Digging", Digging);
    v("ChangeBuyNum", ChangeBuyNum)("SevenHeroCount", SevenHeroCount)("SevenHeroOneKey", SevenHeroOneKey);
    v("SkipSevenHeroFight", SkipSevenHeroFight)("AutoJoinActivity", AutoJoinActivity)("TeamerExpand", TeamerExpand);
    v("AutoSingle", AutoSingle)("TowerLife", TowerLife)("TowerDiscover", TowerDiscover)("DailyAward", DailyAward);
    v("AutoSignOrgBattle", AutoSignOrgBattle)("BuyEquipMaterial", BuyEquipMaterial);
    v("BuyOrnamentMaterial", BuyOrnamentMaterial)("AddNinjaHostel", AddNinjaHostel);
    v("AddFollowBloodBoundAutoSell", AddFollowBloodBoundAutoSell);
    v("AddFollowBloodBoundAutoSynthesis", AddFollowBloodBoundAutoSynthesis)("AddJorvaneTimes", AddJorvaneTimes);
    v("ContinuousChallenge", ContinuousChallenge)("DungeonsRefresh", DungeonsRefresh);
    v("LostsacredRefresh", LostsacredRefresh)("WingBattleRefresh", WingBattleRefresh);
}

void TVipConfig::Derive() { DailyReward = Cells::List<TFixedAward>(DailyAward); }

void TConsumeVip::Fields(FieldVisitor& v) {
    v("ConsumeCount", ConsumeCount)("DailyAward", DailyAward)("VipPack", VipPack)("DailyItem", DailyItem);
    v("Daybuy", Daybuy)("Price", Price)("Tpye", Tpye)("Heroid", Heroid);
}

// A VipPack of `1001_5|1002_3` gives IDTemplates 1001, 1002 and Quantitys 5, 3, so one index
// serves both lists. A DailyItem of `1001_5` gives DailyItemId 1001 and Quantity 5; value() yields
// 0 for a part that is not there. DailyAward stays text.
void TConsumeVip::Derive() {
    std::tie(IDTemplates, Quantitys) = Cells::Pairs(VipPack);
    const auto item = Cells::Split<qint32>(DailyItem, u'_');
    DailyItemId = item.value(0);
    Quantity = item.value(1);
}

// The result is never null: without a following row the level returns itself. A loop over the
// levels must therefore stop when it gets the same row again, not wait for null.
Ptr<TConsumeVip> TConsumeVip::NextConsumeVip() {
    const auto next = NextRow(*this);
    return next ? next : Ptr(this);
}

// The columns of this table start in lower case and lack the F of the members, so the two names
// differ on purpose in each pair.
void TheFirstRecharge::Fields(FieldVisitor& v) {
    v("name", Fname)("bigType", FbigType)("smallType", FsmallType)("desc", Fdesc)("actAward", FactAward);
    v("recharge", Frecharge)("price", Fprice)("isOn", FisOn)("endTime", FendTime);
}

// In TFirstRechargeReward the key code fills id and the key amount fills count.
void TheFirstRecharge::Derive() { awardList = Cells::ListOrEmpty<TFirstRechargeReward>(FactAward); }

void TPlatformReward::Fields(FieldVisitor& v) {
    v("ActivityName", ActivityName)("PlatformID", PlatformID)("Type", Type)("Member", Member);
    v("PrivilegeLevel", PrivilegeLevel)("Reward", Reward);
}

void TPlatformReward::Derive() { Rewards = Cells::ListOrEmpty<TFixedAward>(Reward); }

void TPlatformID::Fields(FieldVisitor& v) {
    v("Platform", Platform)("Open", Open)("BecomeMemberURL", BecomeMemberURL)("YearMemberURL", YearMemberURL);
    v("MemberDescURL", MemberDescURL);
}

void TOstrelMM::Fields(FieldVisitor& v) { v("PlatformID", PlatformID)("Conditions", Conditions)("RewardID", RewardID); }

void FeatureVipRows(TFeatures& features) {
    AddRows<TVipConfig, TConsumeVip, TheFirstRecharge, TPlatformReward, TPlatformID, TOstrelMM>(features);
}
