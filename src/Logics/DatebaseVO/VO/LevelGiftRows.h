#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A gift for a talent's level.
struct TTalentLevelGifts : TRow<CONST_DATEBASEVO::RESOURCEID_TalentLevelGifts> {
    qint32 TalentLevel = 0;
    QString Topupgifts, Gifts, Level;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> TopupgiftArr, GiftArr; // with a top-up, and without
    void Derive() override;
};

// A gift for a hero's level.
struct THeroLevelGifts : TTalentLevelGifts {
    static constexpr quint32 Table = CONST_DATEBASEVO::RESOURCEID_HeroLevelGifts;
};

// A gift for the main hero's level.
struct TLeadLevelGifts : TRow<CONST_DATEBASEVO::RESOURCEID_LeadLevelGifts> {
    qint32 LeadLevel = 0;
    QString Topupgifts, Gifts, Level;
    qint32 Topupnum = 0, Stage = 0;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> TopupgiftArr, GiftArr; // with a top-up, and without
    void Derive() override;
};

// A gift for refreshing talents.
struct TRefreshTalentGifts : TRow<CONST_DATEBASEVO::RESOURCEID_RefreshTalentGifts> {
    QString Topupgifts, Gifts, Count;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> TopupgiftArr, GiftArr; // with a top-up, and without
    void Derive() override;
};
