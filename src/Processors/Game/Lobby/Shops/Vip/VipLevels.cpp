/*
 * Turns the table of VIP levels into the values the game reads from TVip. Derive copies the row of
 * the present level through Privileges, then adds what the lower levels contribute and what the
 * next one requires. OpenLevels reads the table the other way round and finds, for each switch,
 * the first level that offers it. Both count on rows that are numbered from 0 without gaps, since
 * Top takes the highest level from the number of rows.
 */
#include "Processors/Game/Lobby/Shops/Vip/VipLevels.h"

#include "Logics/DatebaseVO/VO/VipRows.h"

namespace {
// Ties a column of the table to the field that receives its opening level, so that OpenLevels can
// treat them all in one loop. The two names needn't match: SkipSevenHeroFight fills
// VipOpenLevel_SevenKingSkip.
struct TSwitch {
    qint32 TVipConfig::*Column;
    qint32 TVipOpenLevels::*OpenLevel;
};
using R = TVipConfig;
using O = TVipOpenLevels;
// A privilege missing here keeps an opening level of 0, the same as one that no level offers. Its
// value for the present level is a separate matter, copied in Privileges.
constexpr TSwitch SWITCHES[] = {
    {&R::HigherDrink, &O::VipOpenLevel_HigherDrink},
    {&R::FreeLook, &O::VipOpenLevel_FreeLook},
    {&R::BlockTime, &O::VipOpenLevel_BlockTime},
    {&R::StonePecent, &O::VipOpenLevel_StonePecent},
    {&R::SkipBlock, &O::VipOpenLevel_SkipBlock},
    {&R::DailySingleReset, &O::VipOpenLevel_DailySingleReset},
    {&R::DailyChaReset, &O::VipOpenLevel_DailyChaReset},
    {&R::SkipChargeFight, &O::VipOpenLevel_SkipChargeFight},
    {&R::OneWine, &O::VipOpenLevel_OneWine},
    {&R::OneWinWine, &O::VipOpenLevel_OneWinWine},
    {&R::MoreChange, &O::VipOpenLevel_MoreChange},
    {&R::ArenaSkip, &O::VipOpenLevel_ArenaSkip},
    {&R::SkipSevenHeroFight, &O::VipOpenLevel_SevenKingSkip},
    {&R::OneTimePet, &O::VipOpenLevel_OneTimePet},
    {&R::OneTimeTrain, &O::VipOpenLevel_OneTimeTrain},
    {&R::OneWater, &O::VipOpenLevel_OneWater},
    {&R::AutoBuyAct, &O::VipOpenLevel_AutoBuyAct},
    {&R::BossFightUp, &O::VipOpenLevel_BossFightUp},
    {&R::OneTimeWash, &O::VipOpenLevel_OneTimeWash},
    {&R::MonsterOneTime, &O::VipOpenLevel_MonsterOneTime},
    {&R::StoneOneTime, &O::VipOpenLevel_StoneOneTime},
    {&R::Digging, &O::VipOpenLevel_Digging},
    {&R::TeamerExpand, &O::VipOpenLevel_TeamerExpand},
    {&R::AutoSingle, &O::VipOpenLevel_AutoSingle},
    {&R::TowerLife, &O::VipOpenLevel_TowerLife},
    {&R::TowerDiscover, &O::VipOpenLevel_TowerDiscover},
    {&R::BuyEquipMaterial, &O::VipOpenLevel_BuyEquipMaterial},
    {&R::BuyOrnamentMaterial, &O::VipOpenLevel_BuyOrnamentMaterial},
    {&R::AddFollowBloodBoundAutoSell, &O::VipOpenLevel_FollowBloodBoundAutoSell},
    {&R::AddFollowBloodBoundAutoSynthesis, &O::VipOpenLevel_FollowBloodBoundAutoSynthesis},
};

// Mere switches become true for any value but 0, while amounts and limits keep their number.
// BagCount and ActionLimit aren't set here, because they are sums over several rows, which Derive
// builds.
TVipPrivileges Privileges(const TVipConfig& row) {
    TVipPrivileges p;
    p.ChargeCount = row.ChargeCount;
    p.HigherDrink = row.HigherDrink != 0;
    p.DailyChicket = row.DailyChicket;
    p.FreeLook = row.FreeLook != 0;
    p.BlockTime = row.BlockTime != 0;
    p.StonePecent = row.StonePecent != 0;
    p.SkipBlock = row.SkipBlock != 0;
    p.BuyActionLimit = row.BuyActionLimit;
    p.DailySingleReset = row.DailySingleReset;
    p.DailyChaReset = row.DailyChaReset;
    p.SkipChargeFight = row.SkipChargeFight != 0;
    p.OneWine = row.OneWine != 0;
    p.OneWinWine = row.OneWinWine != 0;
    p.MoreChange = row.MoreChange != 0;
    p.DailyChangeNum = row.DailyChangeNum;
    p.ArenaSkip = row.ArenaSkip != 0;
    p.SevenKingSkip = row.SkipSevenHeroFight != 0;
    p.OneTimePet = row.OneTimePet != 0;
    p.OneTimeTrain = row.OneTimeTrain != 0;
    p.OneWater = row.OneWater != 0;
    p.AutoBuyAct = row.AutoBuyAct != 0;
    p.BossFightUp = row.BossFightUp != 0;
    p.OneTimeWash = row.OneTimeWash != 0;
    p.MonsterOneTime = row.MonsterOneTime != 0;
    p.StoneOneTime = row.StoneOneTime != 0;
    p.Digging = row.Digging != 0;
    p.ChangeBuyNum = row.ChangeBuyNum;
    p.DailyReward = row.DailyReward;
    p.BuyEquipMaterial = row.BuyEquipMaterial != 0;
    p.BuyOrnamentMaterial = row.BuyOrnamentMaterial != 0;
    p.AddNinjaHostel = row.AddNinjaHostel;
    p.AddFollowBloodBoundAutoSell = row.AddFollowBloodBoundAutoSell;
    p.AddFollowBloodBoundAutoSynthesis = row.AddFollowBloodBoundAutoSynthesis;
    return p;
}
} // namespace

// Level 0 has a row too, so 11 rows make 10 the top. The cast comes before the subtraction, so an
// empty table gives -1 and not a huge unsigned number.
qint32 VipLevels::Top() { return qint32(AllRows<TVipConfig>().size()) - 1; }

// The top level is left out: what only that one offers counts as offered by none.
TVipOpenLevels VipLevels::OpenLevels() {
    // A 0 in a field means that no level has been found for it, which is also what remains if none
    // offers it.
    TVipOpenLevels levels;
    // Levels rise and a field that is set is left alone, so the lowest one wins: a column with 0,
    // 0, 1, 1 for levels 1 to 4 gives 3 if the top is 5 or more. An empty table has a top of -1,
    // and the loop doesn't run.
    for (qint32 level = 1; level < Top(); ++level)
        if (const auto row = FindRow<TVipConfig>(quint32(level)))
            for (const TSwitch& each : SWITCHES)
                if (levels.*each.OpenLevel == 0 && (*row).*each.Column != 0) levels.*each.OpenLevel = level;
    return levels;
}

bool VipLevels::Derive(TVip& vip) {
    const auto row = FindRow<TVipConfig>(vip.VipLevel);
    // Nothing in vip has been changed yet, so the caller can simply try again once the row is
    // there.
    if (!row) return false;
    vip.CoerceProperties(Privileges(*row));
    // These two columns hold what each level adds. Steps of 5, 0 and 10 give a level 3 player 15
    // on top of what CoerceProperties left, so the sum must come after that call.
    for (quint32 level = 1; level <= vip.VipLevel; ++level)
        if (const auto reached = FindRow<TVipConfig>(level)) {
            vip.BagCount += reached->BagCount;
            vip.ActionLimit += reached->ActionLimit;
        }
    const auto next = NextRow(*row);
    // The difference is taken in signed 64-bit, so experience beyond the threshold gives 0 instead
    // of wrapping round. With 500 needed and 120 reached it is 380; without a next level it is 0.
    vip.RequirementNextExp = next ? quint32(std::max<qint64>(0, next->ChargeCount - qint64(vip.VipExp))) : 0;
    // A row was found above, so the table isn't empty and Top can't be -1 here.
    vip.VipLevelUpperLimit = quint32(Top());
    return true;
}
