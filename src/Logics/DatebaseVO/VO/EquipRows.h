#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/TSuitEffect.h"

// What a piece of equipment has beside its TArticle, by the same template.
struct TBaseEquip : TRow<CONST_DATEBASEVO::RESOURCEID_BaseEquip> {
    QString DressProfession;                      // `1_3`
    qint32 MainType = 0, MainValue = 0;           // its own attribute
    qint32 MainAdditionalType = 0;                // the attribute that upgrades add
    qint32 MaxAdditionalCount = 0, HoleCount = 0; // places for attributes and for gems
    std::array<qint32, 10> SuitIds{};             // columns SuitId, SuitId1r to SuitId9r
    std::array<qint32, 3> EightsuitIds{};         // columns EightsuitId, EightsuitId1r, EightsuitId2r
    qint32 SkillRevise = 0;                       // a TWeaponSkillConfig
    bool EdgeColor = false;
    qint32 DigHoleNum = 0;
    double EnchantCoefficient = 0;
    quint32 Display = 0;
    void Fields(FieldVisitor& v) override;

    QList<qint32> DressProfessions; // who may wear it
    void Derive() override;

    // The suits that it belongs to: all of them, and the last one, 0 for none. Tables are searched by the latter.
    QList<qint32> SuitIdArr() const;
    QList<qint32> EightsuitIdArr() const; // suits of eight accessories
    qint32 SuitId() const;
    qint32 EightsuitId() const;
    Value ValueByName(QStringView name) const override;
};

struct TSuit : TRow<CONST_DATEBASEVO::RESOURCEID_Suit> {
    QString Name;
    quint32 MaxCount = 0;           // pieces
    QString SEffect, SEffectIdDesc; // `{"2":["3_0.05_1"],…}`, `{"2":["…"],…}`
    void Fields(FieldVisitor& v) override;

    QList<Json::TSuitEffect> SuitEffects; // for 2, 4, 6 and 8 pieces
    void Derive() override;
};

// An attribute that a piece of this level can get on top.
struct TEquipAdditional : TRow<CONST_DATEBASEVO::RESOURCEID_EquipAdditional> {
    quint32 EquipLevel = 0, SortNumber = 0;
    QString TypeEffect; // `{"typeEffect":"2_10_20_100_1"}`
    void Fields(FieldVisitor& v) override;

    quint32 Category = 0, MinValue = 0, MaxValue = 0, Divisor = 0, Percentage = 0;
    void Derive() override;
};

// How a piece is made.
struct TEquipGenerate : TRow<CONST_DATEBASEVO::RESOURCEID_EquipGenerate> {
    qint32 OpenLevel = 0, Cost = 0;
    QString Datum; // `501_5|502_3`
    quint32 IsEpic = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> Materials, Quantitys;
    void Derive() override;
};

// What becomes of a piece, by its template.
struct TEquipUpgrade : TRow<CONST_DATEBASEVO::RESOURCEID_EquipUpgrade> {
    qint32 GotEquipId = 0;
    QString Datum;
    quint32 IsEpic = 0; // 2: epic with one suit only
    void Fields(FieldVisitor& v) override;

    QList<quint32> Materials, Quantitys;
    void Derive() override;
};

// A level of enchantment, for pieces of some levels.
struct TEnchantValue : TRow<CONST_DATEBASEVO::RESOURCEID_EnchantValue> {
    qint32 Level = 0;
    QString EquipLevel; // `[40,59]`
    float LevelCoefficient = 0;
    qint32 Type = 0;
    float TypeCoefficient = 0;
    qint32 EnchantConsume = 0, EnchantSuccessrate = 0;
    QString EnchantStone; // `[14100201,14100202]`
    qint32 ProtectStone = 0;
    void Fields(FieldVisitor& v) override;

    qint32 MinEquipLevel = 0, MaxEquipLevel = 0;
    QList<quint32> EnchantStones;
    void Derive() override;
};

// What a level of forging costs, and what it gives.
struct TBuildConsume : TRow<CONST_DATEBASEVO::RESOURCEID_BuildConsume> {
    qint32 BuildLevel = 0;
    quint32 Quality = 0;
    qint32 Consume = 0;
    void Fields(FieldVisitor& v) override;
};
struct TBuildValue : TRow<CONST_DATEBASEVO::RESOURCEID_BuildValue> {
    qint32 BuildLevel = 0, Quality = 0, EquipType = 0, Value = 0;
    void Fields(FieldVisitor& v) override;
};

// What it costs to open each hole.
struct TDigHoleCost : TRow<CONST_DATEBASEVO::RESOURCEID_DigHoleCost> {
    quint32 EquipLv = 0, EquipQuality = 0;
    std::array<quint32, 10> CostItem_Hole{}, CostCoin_Hole{};
    void Fields(FieldVisitor& v) override;
};

struct TTreasureLevelup : TRow<CONST_DATEBASEVO::RESOURCEID_TreasureLevelup> {
    quint32 Itemid = 0, Level = 0, NeedGold = 0, UpItem = 0, UpLevel = 0;
    void Fields(FieldVisitor& v) override;
};
struct TTreasureUpgrade : TRow<CONST_DATEBASEVO::RESOURCEID_TreasureUpgrade> {
    quint32 Itemid = 0, Level = 0, CostItemCount = 0, AddValue = 0, CostGold = 0, Decomposition = 0;
    void Fields(FieldVisitor& v) override;
};
