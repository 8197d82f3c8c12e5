#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// An offer of the cross-server war's credit shop.
struct TGSPVP_CreditExchange : TRow<CONST_DATEBASEVO::RESOURCEID_GSPVP_CreditExchange> {
    quint32 Type = 0, ItemId = 0, GetCount = 0, ExchangeItem = 0, ExchangeCount = 0, Vip = 0;
    void Fields(FieldVisitor& v) override;
};

// An offer of its gem shop.
struct TGSPVP_GemExchange : TGSPVP_CreditExchange {
    static constexpr quint32 Table = CONST_DATEBASEVO::RESOURCEID_GSPVP_GemExchange;
};

// A toast of the cross-server war.
struct TGSPVP_DailyAward : TRow<CONST_DATEBASEVO::RESOURCEID_GSPVP_DailyAward> {
    quint32 Quality = 0, Type = 0, CostType = 0, Cost = 0;
    QString ExchangeItem;
    void Fields(FieldVisitor& v) override;

    QList<TCrossServerWarReward> CrossServerWarRewards;
    void Derive() override;
};

// What the ranks of one group and floor are given.
struct TGSPVP_Reward : TRow<CONST_DATEBASEVO::RESOURCEID_GSPVP_Reward> {
    QString Condition;
    quint32 From = 0, To = 0;
    QString Rewards;
    void Fields(FieldVisitor& v) override;

    quint32 Group = 0, Floor = 0;
    QList<TCrossServerWarReward> CrossServerWarRewards;
    void Derive() override;
};

struct TGSPVP_BattleZone : TRow<CONST_DATEBASEVO::RESOURCEID_GSPVP_BattleZone> {
    QString BzName;
    void Fields(FieldVisitor& v) override;
};

// What the ranks of the world match are given.
struct TGlobalArena : TRow<CONST_DATEBASEVO::RESOURCEID_GlobalArena> {
    qint32 From = 0, To = 0;
    QString Rewards;
    qint32 Quality = 0, Battletype = 0;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> RewardArr;
    void Derive() override;
};

// What a streak of victories in the world match gives.
struct TGlobalArenaStreak : TRow<CONST_DATEBASEVO::RESOURCEID_GlobalArenaStreak> {
    QString Level;
    qint32 From = 0;
    QString Rewards, Rewards1;
    qint32 Limit = 0;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> RewardArr, Rewards1Arr;
    void Derive() override;
};

// A page of fields of the summon battle.
struct TSummonBattle : TRow<CONST_DATEBASEVO::RESOURCEID_SummonBattle> {
    QString Level;
    void Fields(FieldVisitor& v) override;

    QList<Value> LevelArr;
    void Derive() override;
};

struct TPvpRankingReward : TRow<CONST_DATEBASEVO::RESOURCEID_PvpRankingReward> {
    QString Rewardid, Tips;
    void Fields(FieldVisitor& v) override;
};

// The experience that captives and disciples of one level bring.
struct TSlaveGainExp : TRow<CONST_DATEBASEVO::RESOURCEID_SlaveGainExp> {
    quint32 Level = 0, Extractable = 0, Pressible = 0, Operation = 0;
    void Fields(FieldVisitor& v) override;
};

struct TSlaveMessage : TRow<CONST_DATEBASEVO::RESOURCEID_SlaveMessage> {
    quint32 Type = 0, MasterTemplateId = 0, SlaveTemplateId = 0;
    QString EventName;
    void Fields(FieldVisitor& v) override;
};

struct TSlaveBleed : TRow<CONST_DATEBASEVO::RESOURCEID_SlaveBleed> {
    quint32 Hours = 0, Cost = 0;
    void Fields(FieldVisitor& v) override;
};

// What the ranks of the guild war are given.
struct TGvgSlaveDrop : TRow<CONST_DATEBASEVO::RESOURCEID_GvgSlaveDrop> {
    QString Gifts;
    qint32 From = 0, To = 0;
    void Fields(FieldVisitor& v) override;

    QList<Value> GiftArr;
    void Derive() override;
};
