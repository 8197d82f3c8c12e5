#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A task of the growth road.
struct TKestorRoadTask : TRow<CONST_DATEBASEVO::RESOURCEID_KestorRoadTask> {
    qint32 Type = 0;
    QString Name, TaskTarget, Description, TaskLocked;
    quint32 Picture = 0;
    qint32 Accept = 0;
    QString Rewards, RewardsVip;
    qint32 Isgoto = 0, IsPopTip = 0, VipLimit = 0;
    void Fields(FieldVisitor& v) override;

    qint32 RewardLevel = 0, RewardVipLevel = 0; // from which on the rewards are given
    QList<TFixedAward> RewardsVect, RewardsVipVect;
    void Derive() override;
};

// The gift boxes of a stretch of the growth road.
struct TKestorRoadPackage : TRow<CONST_DATEBASEVO::RESOURCEID_KestorRoadPackage> {
    QString Name, Accept, RewardName, Reward, RewardNumber, VipLimit, RewardDiscount, RewardOriginal, RewardPrice;
    void Fields(FieldVisitor& v) override;

    quint32 OpenLevel = 0, EndLevel = 0;
    // One entry for each box.
    QStringList BoxNameVect;
    QList<QList<TFixedAward>> RewardVect;
    QList<quint32> RewardNumberVect, VipLimitVect, RewardDiscountVect, RewardOriginalVect, RewardPriceVect;
    void Derive() override;
};

// An obligatory course of the growth road.
struct TKestorRoadDayTask : TRow<CONST_DATEBASEVO::RESOURCEID_KestorRoadDayTask> {
    QString Name, Tips;
    quint32 According = 0;
    QString Description;
    quint32 Accept = 0, Isgoto = 0, Picture = 0;
    void Fields(FieldVisitor& v) override;
};
