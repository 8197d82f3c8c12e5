#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A level of a follow-blood item.
struct TFollowBloodBound : TRow<CONST_DATEBASEVO::RESOURCEID_FollowBloodBound> {
    qint32 Type = 0; // 2: only there to be sold
    QString Name;
    qint32 Quality = 0, Price = 0;
    qint32 DevourExp = 0; // what it gives to the item that devours it
    qint32 NextLevelID = 0;
    qint32 NeedExp = 0, ExpAll = 0; // up to the next level, and in all
    qint32 Levelcount = 0, Level = 0, IconID = 0, LevelLimit = 0;
    QString AddAttr;
    void Fields(FieldVisitor& v) override;

    QList<Value> AddAttrArr; // empty when it gives nothing
    void Derive() override;
};

// What such an item costs in exchange.
struct TFollowBloodBoundExchange : TRow<CONST_DATEBASEVO::RESOURCEID_FollowBloodBoundExchange> {
    qint32 Cost = 0, PurgatoryID = 0, IsExchange = 0;
    void Fields(FieldVisitor& v) override;
};

// A level of a blood soul.
struct TBloodSoul_Attr : TRow<CONST_DATEBASEVO::RESOURCEID_BloodPurgatory_Attr> {
    QString Name;
    qint32 Level = 0, Type = 0;
    qint32 NeedExp = 0, ExpAll = 0;       // for this level, and up to it
    qint32 NeedSilver = 0, SilverExp = 0; // what one training with silver costs and gives
    qint32 Life = 0;
    qint32 NeedBlock = 0; // the stage to be cleared first
    qint32 NeedLevel = 0;
    void Fields(FieldVisitor& v) override;
};
