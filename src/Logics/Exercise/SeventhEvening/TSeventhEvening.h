#pragma once

#include "Logics/Exercise/EventLists.h"
#include "Logics/Exercise/TBaseActivity.h"
#include "Logics/Lottery/TExchangeItem.h"

// What a player can buy at the feast, with what he may find in it. The first one is free.
class TSeventhEveningBallon : public Object {
public:
    qint32 Identify = 0, Price = 0;      // gold
    qint32 MinHeart = 0, MaxHeart = 0;   // heart score that it gives
    qint32 MinMagpie = 0, MaxMagpie = 0; // magpie points
    TInventories Inventories;            // one of them

    template <class V> void Fields(V& v) {
        v("Identify", Identify)("Price", Price)("MinHeart", MinHeart)("MaxHeart", MaxHeart)("MinMagpie", MinMagpie);
        v("MaxMagpie", MaxMagpie)("Inventories", As<CountedItems<quint16>>(Inventories));
    }
};

// The feast of the seventh evening. Balloons give heart score, of which all players together build a bridge of magpies
// with a box on it, and magpie points, which buy items and count in the ranking.
class TSeventhEvening : public TBaseActivity {
public:
    static constexpr qint32 PERSON_COUNT = 3; // names beside each
    static constexpr qint32 BALLON_COUNT = 4; // the first one is free

    qint32 PerHeartScore = 0, TotalHeartScore = 0, MaxTotalHeartScore = 0;
    qint32 SeventhEveningRewardStatus = STATUS_CANNOTGET; // of the box on the bridge
    qint32 FreeCount = 0, FreeMaxCount = 0;               // free balloons
    qint32 Magpie = 0;                                    // points to spend; RankPoint: won in all
    QStringList HeartRewardName = QStringList(PERSON_COUNT), FreeHeartRewardName = QStringList(PERSON_COUNT);
    QStringList HeartRewardNameNew, FreeHeartRewardNameNew; // as the server sent them
    TInventories HeartReward, FreeHeartReward;
    QList<Ref<TSeventhEveningBallon>> BallonList = QList<Ref<TSeventhEveningBallon>>(BALLON_COUNT);
    TInventories SeventhEveningBox; // the item in the box on the bridge

    QList<Ref<TExchangeItem>> ExchangeItemList;
    TInventories ExchangeInventories; // what they give, in their order
    bool NeedExchangeConfig = true;
    Ref<TBaseBox> Hero = Create<TBaseBox>(); // that the shop shows: TYPE_IS_HERO or TYPE_IS_PET, with Identify

    void InitNameNew() {
        TDescription::Resolve(HeartRewardNameNew, HeartRewardName);
        TDescription::Resolve(FreeHeartRewardNameNew, FreeHeartRewardName);
    }

    // All that the window is told when it opens.
    template <class V> void Fields(V& v) {
        using Items = ToldOnce<CountedItems<quint16>>;
        v("Identify", Identify)("BeginTime", BeginTime)("EndTime", EndTime)("ActivityName", ActivityName);
        v("ActivityDesc", ActivityDesc)("PerHeartScore", PerHeartScore)("TotalHeartScore", TotalHeartScore);
        v("MaxTotalHeartScore", MaxTotalHeartScore)("SeventhEveningRewardStatus", SeventhEveningRewardStatus);
        v("FreeCount", FreeCount)("FreeMaxCount", FreeMaxCount);
        v("HeartRewardNameNew", As<Counted<quint16>>(HeartRewardNameNew));
        v("FreeHeartRewardNameNew", As<Counted<quint16>>(FreeHeartRewardNameNew));
        v("HeartReward", As<Items>(HeartReward))("FreeHeartReward", As<Items>(FreeHeartReward));
        v("BallonList", As<ToldOnce<Counted<quint16>>>(BallonList))("RankPoint", RankPoint);
        v("SeventhEveningBox", As<Items>(SeventhEveningBox))("HeroType", Hero->Type)("Hero", Hero->Identify);
    }
};
