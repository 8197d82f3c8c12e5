#pragma once

#include "Logics/Characters/TRival.h"
#include "Logics/CrossServerWar/TReports.h"
#include "Resources/Constants/CONST_PALACE.h"

#include <QMap>

struct TPalaceRoleBaseInfo {
    quint32 YestodayRank = 0, CurrentRank = 0;
    quint32 FightPower = 0;
    quint32 CurrentTimes = 0, BuyTimes = 0; // challenges left, and bought
    quint32 LastChallengeTime = 0;          // from which the waiting time counts; 0: none
    template <class V> void Fields(V& v) {
        v("YestodayRank", YestodayRank)("CurrentRank", CurrentRank)("FightPower", FightPower);
        v("CurrentTimes", CurrentTimes)("BuyTimes", BuyTimes)("LastChallengeTime", LastChallengeTime);
    }
};

// Players by their places, which are counted from 0: the first rank is at 0. Replies bring some of them; the others
// stay.
template <class T> class TPlaces {
public:
    void AddByIndex(qint32 index, const Ref<T>& player) {
        if (index >= 0) FPlayers[index] = player;
    }
    Ptr<T> GetByIndex(qint32 index) const { return FPlayers.value(index).Get(); }
    QList<Ref<T>> Players() const { return FPlayers.values(); } // the first ranks first

private:
    QMap<qint32, Ref<T>> FPlayers;
};

// Somebody whom the player can challenge.
class TTargetFighter : public Object {
public:
    quint32 RankIndex = 0; // from 1
    QString PlayerName, ServerName;
    quint32 Level = 0, WingID = 0, TitleID = 0;
    THeros Heros; // the one that is shown
};
class TTargetFighters : public TPlaces<TTargetFighter> {
public:
    quint32 RoleCurrentRank = 0; // the player's own
};

class TRankingPlayer : public Object {
public:
    QString PlayerName, ServerName;
    quint32 PlayerLevel = 0;
    quint32 RankIndex = 0; // from 1
    template <class V> void Fields(V& v) {
        quint32 unused = 0;
        v("PlayerName", PlayerName)("ServerName", ServerName)("PlayerLevel", PlayerLevel)("RankIndex", RankIndex);
        v("", unused)("", unused);
    }
};
using TRankingPlayers = TPlaces<TRankingPlayer>;

// A fight for one of the first places.
class TPalaceTop3Report : public TPooled<Object> {
public:
    QString ChallengeName, TargetName;
    quint32 Time = 0;
    QString ReportID;
    bool IsWin = false;
    template <class V> void Fields(V& v) {
        v("ChallengeName", ChallengeName)("TargetName", TargetName)("Time", Time)("ReportID", ReportID);
        v("IsWin", Flag(IsWin));
    }
};
using TPalaceTop3Reports = TReports<TPalaceTop3Report>;

class TPoolPalaceReport : public TPoolAutomatic {
public:
    Ref<TPalaceTop3Report> AcquirePalaceTop3Report() { return InstanceAcquire<TPalaceTop3Report>(); }

protected:
    void RegisterClasses() override { RegisterClass<TPalaceTop3Report>(); }
};

struct TFightReports {
    TPalaceTop3Reports PalaceTop3Reports;
    TCrossServerReports PalaceCommonReports; // the player's own fights
};

using TInquirePlayerInfo = TRival;

// The palace, where players challenge each other for its ranks.
struct TPalaceData {
    quint32 EnterStatus = 0; // TYPE_* of CONST_PALACE
    quint32 StatusValue = CONST_PALACE::STATUS_Reset;
    TPalaceRoleBaseInfo PalaceRoleBaseInfo;
    TTargetFighters TargetFighters;
    TFightReports FightReports;
    TRankingPlayers RankingPlayers;
    TInquirePlayerInfo InquirePlayerInfo; // the one looked at last
};
