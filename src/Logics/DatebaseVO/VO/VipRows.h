#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A VIP level, from 0; its identifier is the level. Where it says nothing else, a number other than 0 grants something.
struct TVipConfig : TRow<CONST_DATEBASEVO::RESOURCEID_VipConfig> {
    qint32 ChargeCount = 0; // the recharge that reaches it
    qint32 HigherDrink = 0;
    qint32 DailyChicket = 0; // how many
    qint32 FreeLook = 0, BlockTime = 0, StonePecent = 0;
    qint32 SkipBlock = 0;                 // battles of campaign, tower and palace
    qint32 BagCount = 0, ActionLimit = 0; // how many this level adds
    qint32 BuyActionLimit = 0;            // how many
    qint32 DailySingleReset = 0;          // how many
    qint32 DailyChaReset = 0;             // how many
    qint32 SkipChargeFight = 0;           // battles of trials
    qint32 OneWine = 0, OneWinWine = 0, MoreChange = 0;
    qint32 DailyChangeNum = 0; // how many
    qint32 ArenaSkip = 0;      // battles of the arena and most others
    qint32 OneTimePet = 0, OneTimeTrain = 0, OneWater = 0, AutoBuyAct = 0, BossFightUp = 0, OneTimeWash = 0;
    qint32 MonsterOneTime = 0, StoneOneTime = 0, Digging = 0;
    qint32 ChangeBuyNum = 0; // how many
    qint32 SevenHeroCount = 0, SevenHeroOneKey = 0;
    qint32 SkipSevenHeroFight = 0; // battles of the seven kings and the cross-server war
    qint32 AutoJoinActivity = 0, TeamerExpand = 0, AutoSingle = 0, TowerLife = 0, TowerDiscover = 0;
    QString DailyAward;
    qint32 AutoSignOrgBattle = 0, BuyEquipMaterial = 0, BuyOrnamentMaterial = 0;
    qint32 AddNinjaHostel = 0; // how many places
    qint32 AddFollowBloodBoundAutoSell = 0, AddFollowBloodBoundAutoSynthesis = 0;
    qint32 AddJorvaneTimes = 0; // how many can be bought
    qint32 ContinuousChallenge = 0;
    quint32 DungeonsRefresh = 0, LostsacredRefresh = 0; // how many resets
    qint32 WingBattleRefresh = 0;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> DailyReward;
    void Derive() override;
};

// A level that comes from spending gold, from 1.
struct TConsumeVip : TRow<CONST_DATEBASEVO::RESOURCEID_ConsumeVip> {
    qint32 ConsumeCount = 0;     // the gold that reaches it
    QString DailyAward;          // `1001_5|1002_3`
    QString VipPack;             // the same
    QString DailyItem;           // `1001_5`, for sale
    qint32 Daybuy = 0;           // how many times in a day; 0: as often as one likes
    qint32 Price = 0;            // in gold
    qint32 Tpye = 0, Heroid = 0; // the hero or pet that can be looked at; 0: none
    void Fields(FieldVisitor& v) override;

    QList<quint32> IDTemplates, Quantitys; // of the pack
    qint32 DailyItemId = 0, Quantity = 0;
    void Derive() override;
    Ptr<TConsumeVip> NextConsumeVip(); // the last level is its own next one
};

struct TFirstRechargeReward {
    qint32 type = 0, id = 0, count = 0;
    template <class V> void Fields(V& v) { v("type", type)("code", id)("amount", count); }
};
// An offer for the first recharge.
struct TheFirstRecharge : TRow<CONST_DATEBASEVO::RESOURCEID_TheFirstRecharge> {
    QString Fname;
    qint32 FbigType = 0, FsmallType = 0;
    QString Fdesc, FactAward;
    qint32 Frecharge = 0, Fprice = 0, FisOn = 0, FendTime = 0;
    void Fields(FieldVisitor& v) override;

    QList<TFirstRechargeReward> awardList; // empty when the cell is broken
    void Derive() override;
};

// What a platform gives its players.
struct TPlatformReward : TRow<CONST_DATEBASEVO::RESOURCEID_PlatformReward> {
    QString ActivityName;
    quint32 PlatformID = 0, Type = 0, Member = 0, PrivilegeLevel = 0;
    QString Reward;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> Rewards;
    void Derive() override;
};

// A platform and its membership, by the player's operator.
struct TPlatformID : TRow<CONST_DATEBASEVO::RESOURCEID_PlatformID> {
    QString Platform;
    quint32 Open = 0;
    QString BecomeMemberURL, YearMemberURL, MemberDescURL;
    void Fields(FieldVisitor& v) override;
};

// What members of a web portal are given.
struct TOstrelMM : TRow<CONST_DATEBASEVO::RESOURCEID_OstrelMM> {
    quint32 PlatformID = 0, Conditions = 0, RewardID = 0;
    void Fields(FieldVisitor& v) override;
};
