#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Resources/Strings/STRING_COMMON.h"

// What an element does to an attribute.
struct TWuxingAttribute {
    quint32 Category = 0; // BASEATTRIBUTENAME_*
    double Value = 0;
    QString Name() const { return STRING_COMMON::GetBaseAttributeNameByType(qint32(Category)); }
};

// A level of a hero's potential.
struct TNinJaPractice : TRow<CONST_DATEBASEVO::RESOURCEID_NinJaPractice> {
    qint32 Lv = 0;
    qint32 Cost = 0, TotalCost = 0; // from the level below, and in all
    qint32 AddNearAttack = 0, AddNearDefense = 0, AddStrategyAttack = 0, AddStrategyDefense = 0, AddMaxHp = 0;
    qint32 AddSpeed = 0;
    qint32 NeedTransLv = 0; // the reincarnation that it belongs to, 0 to 2
    qint32 NeedLv = 0, ShowLv = 0;
    void Fields(FieldVisitor& v) override;
};

// A step of spirit energy.
struct TSpiritEnergy : TRow<CONST_DATEBASEVO::RESOURCEID_SpiritEnergy> {
    QString Name;
    qint32 EnergyLv = 0, EnergyLy = 0; // level, and layer within it
    qint32 UserLv = 0;
    qint32 MaxExp = 0, ExpAll = 0; // in this step, and up to it
    qint32 GoldCost = 0, ItemId = 0, ItemCost = 0, BreakthroughgoldCost = 0, GradePromoteItemId = 0;
    QString Attribute;
    quint32 NeedTransLv = 0;
    void Fields(FieldVisitor& v) override;

    QList<Value> AttributeVec;
    void Derive() override;
};

// A stage of rebirth.
struct TRebirth : TRow<CONST_DATEBASEVO::RESOURCEID_Rebirth> {
    QString Name;
    qint32 Nextid = 0; // the next stage; the last one has no such row
    qint32 Num = 0;    // the items that it takes to get here
    QString Property;
    qint32 Level = 0;
    void Fields(FieldVisitor& v) override;

    QList<Value> AddProperty;
    void Derive() override;
};

// A level of a magic.
struct TMewMagic : TRow<CONST_DATEBASEVO::RESOURCEID_MewMagic> {
    QString Name;
    quint32 Level = 0, Type = 0;
    quint32 NeedBlock = 0; // the stage to be cleared first
    qint32 NeedExp = 0;    // for this level
    quint32 ExpAll = 0;    // up to this level
    // What one practice of each kind costs and gives.
    quint32 NeedSilver = 0, SilverExp = 0, NeedGold = 0, GoldExp = 0, NeedItem = 0, ItemExp = 0;
    quint32 Power = 0, Agile = 0, Intelligence = 0, Life = 0, NeedTransLv = 0, Nextid = 0;
    void Fields(FieldVisitor& v) override;

    std::array<quint32, 4> Atrributes() const { return {Power, Agile, Intelligence, Life}; }
};

// A level of a mystic.
struct TNijiaMystic : TRow<CONST_DATEBASEVO::RESOURCEID_NijiaMystic> {
    QString Name;
    qint32 OccultEffectLv = 0;
    qint32 OccultEffectKey = 0; // its place among the eight of a player, from 0
    qint32 ConsumeOccultPoint = 0;
    QString ConsumeExtra, Propsname, Desc;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> ConsumeExtraVect;
    void Derive() override;
};

// A level of a collection of mystics.
struct TMysticCollect : TRow<CONST_DATEBASEVO::RESOURCEID_NijiaMysticCollect> {
    QString Name;
    qint32 CollectLv = 0, CollectKey = 0;
    void Fields(FieldVisitor& v) override;
};

// What an element does to another one, by the levels of both: overcoming, being overcome, generating.
struct TWuxingConfig : TRow<CONST_DATEBASEVO::RESOURCEID_WuxingConfig> {
    quint32 Type = 0, Level = 0, Enemylevel = 0;
    QString Xiangke, Fanxiangke, Xiangsheng;
    void Fields(FieldVisitor& v) override;

    QList<TWuxingAttribute> XiangkeArr, FanxiangkeArr, XiangshengArr;
    void Derive() override;
};

// A level of the five elements.
struct TWuxingUpgrade : TRow<CONST_DATEBASEVO::RESOURCEID_WuxingUpgrade> {
    quint32 Level = 0;
    quint32 NeedExp = 0, AllExp = 0; // for this level, and up to it
    void Fields(FieldVisitor& v) override;
};
