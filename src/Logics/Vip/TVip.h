#pragma once

#include "Logics/DatebaseVO/VO/Json/Rewards.h"

#include <QList>

// What a VIP level offers.
struct TVipPrivileges {
    qint32 ChargeCount = 0; // VIP experience that the level takes
    bool HigherDrink = false;
    qint32 DailyChicket = 0;
    bool FreeLook = false, BlockTime = false, StonePecent = false;
    bool SkipBlock = false;               // may skip battles of stages, camps, the tower and the palace
    qint32 BagCount = 0, ActionLimit = 0; // of this level and those below
    qint32 BuyActionLimit = 0, DailySingleReset = 0, DailyChaReset = 0;
    bool SkipChargeFight = false; // may skip battles of trials
    bool OneWine = false, OneWinWine = false, MoreChange = false;
    qint32 DailyChangeNum = 0;
    bool ArenaSkip = false;     // may skip battles of the arena, and most others
    bool SevenKingSkip = false; // may skip battles of the seven kings, between servers and of magic
    bool OneTimePet = false, OneTimeTrain = false, OneWater = false, AutoBuyAct = false, BossFightUp = false;
    bool OneTimeWash = false, MonsterOneTime = false, StoneOneTime = false, Digging = false;
    qint32 ChangeBuyNum = 0;
    QList<TFixedAward> DailyReward;
    bool BuyEquipMaterial = false, BuyOrnamentMaterial = false;
    qint32 AddNinjaHostel = 0; // tabs of the hostel
    qint32 AddFollowBloodBoundAutoSell = 0, AddFollowBloodBoundAutoSynthesis = 0;
};

// The lowest VIP levels that offer a privilege. 0: none does.
struct TVipOpenLevels {
    qint32 VipOpenLevel_HigherDrink = 0, VipOpenLevel_FreeLook = 0, VipOpenLevel_BlockTime = 0;
    qint32 VipOpenLevel_StonePecent = 0, VipOpenLevel_SkipBlock = 0, VipOpenLevel_DailySingleReset = 0;
    qint32 VipOpenLevel_DailyChaReset = 0, VipOpenLevel_SkipChargeFight = 0, VipOpenLevel_OneWine = 0;
    qint32 VipOpenLevel_OneWinWine = 0, VipOpenLevel_MoreChange = 0, VipOpenLevel_ArenaSkip = 0;
    qint32 VipOpenLevel_SevenKingSkip = 0, VipOpenLevel_OneTimePet = 0, VipOpenLevel_OneTimeTrain = 0;
    qint32 VipOpenLevel_OneWater = 0, VipOpenLevel_AutoBuyAct = 0, VipOpenLevel_BossFightUp = 0;
    qint32 VipOpenLevel_OneTimeWash = 0, VipOpenLevel_MonsterOneTime = 0, VipOpenLevel_StoneOneTime = 0;
    qint32 VipOpenLevel_Digging = 0, VipOpenLevel_TeamerExpand = 0, VipOpenLevel_AutoSingle = 0;
    qint32 VipOpenLevel_TowerLife = 0, VipOpenLevel_TowerDiscover = 0, VipOpenLevel_BuyEquipMaterial = 0;
    qint32 VipOpenLevel_BuyOrnamentMaterial = 0, VipOpenLevel_FollowBloodBoundAutoSell = 0;
    qint32 VipOpenLevel_FollowBloodBoundAutoSynthesis = 0;
};

// The player's VIP standing. The server tells the level and the experience, the VIP window fills in the rest.
class TVip : public TVipPrivileges, public TVipOpenLevels {
public:
    quint32 VipLevel = 0, VipExp = 0;
    quint32 RequirementNextExp = 0; // what is missing for the next level
    quint32 VipLevelUpperLimit = 0;

    void CoerceProperties(const TVipPrivileges& privileges) { static_cast<TVipPrivileges&>(*this) = privileges; }
    void CoercePropertieVipOpenLevel(const TVipOpenLevels& levels) { static_cast<TVipOpenLevels&>(*this) = levels; }

    void Reset(); // the privileges, but for the daily reward and what concerns blood-fete items
};
