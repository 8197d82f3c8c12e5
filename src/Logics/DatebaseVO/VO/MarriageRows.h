#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// The screens walk through these tables in the order of the file.

// When a wedding can take place.
struct TWeddingTime : TRow<CONST_DATEBASEVO::RESOURCEID_WeddingTime> {
    QString StartTime, EndTime;
    void Fields(FieldVisitor& v) override;
};

// What a couple becomes by its charm: the last row whose AllCharm it has reached.
struct TMarryClass : TRow<CONST_DATEBASEVO::RESOURCEID_MarryClass> {
    QString Name, Desc;
    qint32 Stars = 0, Quality = 0, Picture = 0, NeedCharm = 0, AllCharm = 0;
    QString Value;
    qint32 LandNum = 0, FailRate = 0;
    QString DivorceCost;
    void Fields(FieldVisitor& v) override;
};

// A level of a wedding ring; the levels of one ring stand one after the other.
struct TRingValue : TRow<CONST_DATEBASEVO::RESOURCEID_RingValue> {
    qint32 RingId = 0, BuildLevel = 0;
    qint32 Exp = 0, Totalexp = 0; // from this level to the next, and up to it
    QString Value;
    qint32 Charm = 0;
    void Fields(FieldVisitor& v) override;
};

// What couples get for a place from Rankmin to Rankmax: `[{"code":1001,"amount":5}]`.
struct TMarryRankgift : TRow<CONST_DATEBASEVO::RESOURCEID_MarryRankgift> {
    qint32 Rankmin = 0, Rankmax = 0;
    QString RankGift;
    void Fields(FieldVisitor& v) override;
};
