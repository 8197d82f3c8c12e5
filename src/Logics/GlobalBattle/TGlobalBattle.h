#pragma once

#include "Platform/Fields.h"

struct TGlobalBattleRank {
    quint32 Rank = 0;
    QString Username, ServerName;
    quint32 Score = 0;
    template <class V> void Fields(V& v) {
        v("Rank", Rank)("Username", Username)("ServerName", ServerName)("Score", Score);
    }
};

// A fight of the player.
struct TGlobalBattleReport {
    quint32 Time = 0, FightResult = 0; // 1: he has won
    QString ReportID;
    template <class V> void Fields(V& v) { v("Time", Time)("FightResult", FightResult)("ReportID", ReportID); }
};

// Who has won each season.
struct TGlobalBattleUser {
    QString Season, Username, ServerName;
    template <class V> void Fields(V& v) { v("Season", Season)("Username", Username)("ServerName", ServerName); }
};
struct TGlobalBattleUsers {
    QList<TGlobalBattleUser> Users; // the latest first
    template <class V> void Fields(V& v) { v("Users", Users); }
};

// The ladder on which the server picks the opponents.
struct TGlobalBattle {
    enum : quint32 { REWARD_None, REWARD_Waits, REWARD_Taken };

    QList<TGlobalBattleRank> GlobalBattleRanks;
    QList<TGlobalBattleRank> GlobalBattleRanksCopy; // as they came, for whoever sorts the others
    QList<TGlobalBattleReport> GlobalBattleReports;
    TGlobalBattleUsers GlobalBattleUsers;
    quint32 SelfRank = 0, SelfScore = 0;
    quint32 IsReward = REWARD_None; // for his place
    quint32 RestPlayCount = 0;      // matches left
};
