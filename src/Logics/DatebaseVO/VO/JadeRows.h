#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A gem, by its item template.
struct TBaseStone : TRow<CONST_DATEBASEVO::RESOURCEID_BaseStone> {
    quint32 AddType = 0; // the attribute that it adds
    quint32 NextId = 0;  // the gem that it becomes
    void Fields(FieldVisitor& v) override;
};

// Gems that go well together.
struct TRecommendStone : TRow<CONST_DATEBASEVO::RESOURCEID_RecommendStone> {
    QString Stones; // `{"stones":[3,12]}`
    void Fields(FieldVisitor& v) override;

    QList<qint32> StonesType;
    void Derive() override;
};

// A level of the special jade. The identifier is 68, a digit for the stage, and the number within the stage in five
// digits: 68200001 is the first level of stage 2.
struct TSpecialStone : TRow<CONST_DATEBASEVO::RESOURCEID_SpeicalJade> {
    QString Name;
    qint32 Pid = 0;    // its picture
    qint32 NextId = 0; // the next level; no row after the last
    qint32 Star = 0, LevelLimit = 0;
    qint32 NormalExp = 0, GoldExp = 0; // what one use gives, for money or for gold
    qint32 NeedExp = 0;                // fills the level
    qint32 Power = 0, Agile = 0, Intelligence = 0, Life = 0;
    qint32 Hurtrate = 0, Damagerate = 0, Avoidrate = 0; // in hundredths of a percent
    qint32 Costmoney = 0, Costgold = 0;                 // of one use
    QString Costitem;                                   // `[{"itemid":14107001}]`
    QString NormalType, GoldType;                       // `{"normalType":[5]}`, in both
    void Fields(FieldVisitor& v) override;

    QList<Value> CostItemArr;
    void Derive() override;
    QList<qint32> AttrList() const { // in the order in which screens show them
        return {Power, Agile, Intelligence, Life, Hurtrate, Damagerate, Avoidrate};
    }
};

// A master stone, by its item template. An item without such a row is none.
struct TMasterStone : TRow<CONST_DATEBASEVO::RESOURCEID_MasterStone> {
    quint32 Level = 0, NeedExp = 0, AllExp = 0;
    QString AddValue;
    quint32 NextId = 0, ConversionId = 0;
    QString Costjheart;
    void Fields(FieldVisitor& v) override;
};

// What a master stone can devour, by its item template.
struct TMasterStoneUpgrade : TRow<CONST_DATEBASEVO::RESOURCEID_MasterStoneUpgrade> {
    QString Name;
    quint32 NormalDevour = 0, DizozDevour = 0; // the experience that it gives, simply or for gold
    quint32 GoldExpend = 0;
    void Fields(FieldVisitor& v) override;
};

// What it costs to advance a master stone, by its item template.
struct TMasterStoneConfig : TRow<CONST_DATEBASEVO::RESOURCEID_MasterStoneConfig> {
    quint32 UpgradeId = 0, Expend = 0;
    void Fields(FieldVisitor& v) override;
};

struct TRune : TRow<CONST_DATEBASEVO::RESOURCEID_Rune> {
    qint32 MainType = 0, MainValue = 0;
    qint32 MainAdditionalType = 0;
    float MainAdditionalValue = 0;
    qint32 HeroID = 0;
    qint32 SpecialType = 0;
    float SpecialValue = 0;
    void Fields(FieldVisitor& v) override;
};

// A step of enchanting a rune.
struct TRuneEnchantValue : TRow<CONST_DATEBASEVO::RESOURCEID_RuneEnchantValue> {
    qint32 Level = 0, Color = 0;
    qint32 Mainattribute = 0, Assattribute = 0;
    qint32 EnchantStone = 0, EnchantStoneNum = 0; // an item, and how many of it
    qint32 RuneNum = 0, HoleNum = 0;
    void Fields(FieldVisitor& v) override;
};

// An attribute that a rune can have on top.
struct TRuneAdditional : TRow<CONST_DATEBASEVO::RESOURCEID_RuneAdditional> {
    qint32 EquipLevel = 0, TypeEffect = 0;
    float TypeEffectValue = 0;
    qint32 Percentage = 0;
    void Fields(FieldVisitor& v) override;
};
