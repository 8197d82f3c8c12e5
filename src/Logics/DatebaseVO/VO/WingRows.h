#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

class TInventories;

// Wings that the player can have, by the texture that shows them.
struct TWingAdvanced : TRow<CONST_DATEBASEVO::RESOURCEID_WingAdvanced> {
    QString name;
    qint32 illusionType = 0;
    QString description;
    qint32 needStage = 0;
    QString expend; // `[[14107001,5,100]]`: items, how many, and their highest price
    QString addition, additionClient;
    qint32 duration = 0;
    QString offset; // `{"100":{"Fx":-5,"Fy":3,"Sx":0,"Sy":0}}`: where they are on a figure that moves or stands
    qint32 vipLimit = 0, activatetime = 0;
    void Fields(FieldVisitor& v) override;

    TInventories ExpendItems() const; // a new list each time; an empty one when they cost no items
};

// A level of the wings.
struct TWingUpgrade : TRow<CONST_DATEBASEVO::RESOURCEID_WingUpgrade> {
    QString name;
    qint32 level = 0, showStarNum = 0;
    QString addAttribute;
    qint32 needExp = 0, textureID = 0;
    void Fields(FieldVisitor& v) override;
};

// A chapter of the trial for wings.
struct TWingConfig : TRow<CONST_DATEBASEVO::RESOURCEID_WingConfig> {
    QString CampaignName;
    quint32 StageStartId = 0, PicID = 0, OpenLevel = 0, CampaignCount = 0;
    QString ReplayCost;
    quint32 PointType = 0;
    void Fields(FieldVisitor& v) override;

    QList<Value> ReplayCostVect;
    void Derive() override;
};

// A stage of the trial for wings.
struct TWingBattleConfig : TRow<CONST_DATEBASEVO::RESOURCEID_WingBattleConfig> {
    QString Name, BossName;
    quint32 Location = 0; // its TWingConfig
    quint32 SStage = 0, SStageID = 0, Image = 0;
    QString BaseAward;
    void Fields(FieldVisitor& v) override;

    QList<Value> BaseAwardItem;
    void Derive() override;
};
