#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// What it costs to get ingredients for accessories.
struct TOrnamentIngredientExchange : TRow<CONST_DATEBASEVO::RESOURCEID_OrnamentIngredientExchange> {
    qint32 Expend = 0, Level = 0;
    qint32 GotIngredientId = 0, IngredientNum = 0;
    void Fields(FieldVisitor& v) override;
};

// A level of an accessory. Tables are searched by `AccessoryId` and `AccessoryLevel`.
struct TOrnamentBuildConsume : TRow<CONST_DATEBASEVO::RESOURCEID_OrnamentBuildConsume> {
    QString ItemId;      // `3001:2`
    QString CostItems;   // `1001_5|1002_3`
    qint32 AddValue = 0; // to the accessory's own attribute
    void Fields(FieldVisitor& v) override;

    quint32 AccessoryId = 0, AccessoryLevel = 0;
    QList<QStringList> ItemsArr;
    void Derive() override;
    Value ValueByName(QStringView name) const override;
};

// A stage of the trial for accessories.
struct TNewornament_battle : TRow<CONST_DATEBASEVO::RESOURCEID_Newornament_battle> {
    QString Name, BossName;
    quint32 Location = 0; // its TNewornament_config
    quint32 SStage = 0, SStageID = 0, Image = 0;
    QString BaseAward, GoldAward;
    void Fields(FieldVisitor& v) override;

    QList<Value> BaseAwardItem, GoldAwardItem;
    void Derive() override;
};

// A chapter of the trial for accessories.
struct TNewornament_config : TRow<CONST_DATEBASEVO::RESOURCEID_Newornament_config> {
    QString CampaignName;
    quint32 StageStartId = 0, PicID = 0, OpenLevel = 0, CampaignCount = 0;
    QString ReplayCost;
    quint32 ExpAward = 0, MoneyAward = 0;
    void Fields(FieldVisitor& v) override;

    QList<Value> ReplayCostVect;
    void Derive() override;
};

// How an accessory is made.
struct TNewornamentGenerate : TRow<CONST_DATEBASEVO::RESOURCEID_NewornamentGenerate> {
    qint32 OpenLevel = 0, Cost = 0;
    QString Datum; // `1001_5|1002_3`
    quint32 IsEpic = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> Materials, Quantitys;
    void Derive() override;
};

// A chapter of the trial for epic equipment.
struct TEpicConfig : TRow<CONST_DATEBASEVO::RESOURCEID_EpicConfig> {
    QString CampaignName;
    quint32 StageStartId = 0, PicID = 0, OpenLevel = 0, CampaignCount = 0;
    QString ReplayCost;
    quint32 PointType = 0;
    void Fields(FieldVisitor& v) override;

    QList<Value> ReplayCostVect;
    void Derive() override;
};

// What an epic piece costs.
struct TEpicExchange : TRow<CONST_DATEBASEVO::RESOURCEID_EpicExchange> {
    QString PieceName;
    quint32 PieceId = 0, EpicLevel = 0, CostType = 0, ExchangeCost = 0;
    void Fields(FieldVisitor& v) override;
};

// A stage of the trial for epic equipment.
struct TEpicEquip_battle : TRow<CONST_DATEBASEVO::RESOURCEID_EpicEquip_battle> {
    QString Name, BossName;
    quint32 Location = 0; // its TEpicConfig
    quint32 SStage = 0, SStageID = 0, Image = 0;
    QString BaseAward, GoldAward, PiecepoitAward, PieceAward;
    void Fields(FieldVisitor& v) override;

    QList<Value> BaseAwardItem, GoldAwardItem, PiecepoitAwardItem, PieceAwardItem;
    void Derive() override;
};
