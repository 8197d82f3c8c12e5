#pragma once

#include "Logics/Characters/TRival.h"

struct TWorldMatchRank {
    QString ServerName, Agent; // the server's platform
    qint32 Rank = 0;
    QString Username;
    qint32 Userlevel = 0;
    template <class V> void Fields(V& v) {
        v("ServerName", ServerName)("Agent", Agent)("Rank", Rank)("Username", Username)("Userlevel", Userlevel);
    }
};

// A fight of the player.
struct TWorldMatchReport {
    QString PlayerNick; // the other one
    bool IsFight = false, IsWin = false;
    qint32 ChgRanking = 0; // places won or lost
    quint32 When = 0;
    QString ReportId;
    template <class V> void Fields(V& v) {
        v("PlayerNick", PlayerNick)("IsFight", IsFight)("IsWin", IsWin)("ChgRanking", ChgRanking)("When", When);
        v("ReportId", ReportId);
    }
};

// Somebody whom the player can challenge.
class TWorldMatchPlayerInfo : public Object, public TRival {
public:
    quint32 Identifier0 = 0, Identifier1 = 0;
    qint32 HeroId = 0; // as it is shown
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("HeroId", HeroId);
        TRival::Fields(v);
    }
};

// The ladder of all servers.
struct TWorldMatch {
    QList<TWorldMatchReport> WorldMatchReports;
    QList<TWorldMatchRank> WorldMatchRanks;
    QList<TWorldMatchRank> WorldMatchRanksCopy; // for the ranking's window
    QList<Ref<TWorldMatchPlayerInfo>> WorldMatchPlayerInfos;
    quint32 SelfRank = 0;
    qint32 RewardConditon = 0; // not 0: the reward may be claimed
};
