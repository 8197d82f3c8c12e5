#pragma once

#include "Logics/Exercise/AugustActive/TAugustActiveDatas.h"
#include "Logics/Exercise/MayActive/TMayActiveDatas.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The event of Thanksgiving, made of what players liked in May and August: a sign-in track,
class TThanksgivingDay1 : public TDailySignTrack {
public:
    QString GetEvyDay; // what every day gives
};

// a hunt with treasure maps,
class TThanksgivingDay2 : public TMayActive2 {
public:
    void Construct() {
        TMayActive2::Construct();
        LogPacket = 0; // the usual one
    }
    qint32 FreeTimes = 0;
};

// darts with a ranking,
class TThanksgivingDay3 : public TAugustActive1 {
public:
    QList<Ref<TConsumeRankInfo>> RankList;
    TBoxes RankRewardList;

    bool CanCollect() override { return HasUnlocked(); }

    void Parts(TEventParts& parts) override {
        TAugustActive1::Parts(parts);
        parts.Ranking(RankList, CurMyRank).Loads(CONST_NETWORK::PACKETID_CS_BaseActive_LoadRankReqNew);
    }
};

// and cards.
class TThanksgivingDay4 : public TCardGame {};

class TThanksgivingDayDatas
    : public TActiveDatas<TThanksgivingDay1, TThanksgivingDay2, TThanksgivingDay3, TThanksgivingDay4> {};
