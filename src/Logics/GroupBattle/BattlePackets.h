#pragma once

#include "Logics/Characters/FriendPackets.h"

// Battles of several players, as the server tells them. Behind each duel comes its report.

// The league: what the battle is, each wave, and the result.
struct TLeagueBattle {
    qint8 Type = 0;        // CONST_GROUPBATTLE::BattleType_*
    quint32 MissionID = 0; // a LeaguePointPath row
    template <class V> void Fields(V& v) { v("Type", Type)("MissionID", MissionID); }
};
struct TLeagueDuel {       // a wave is an i16 count of them
    qint8 FightResult = 0; // 0: the room's player has won
    quint32 DefNpcId = 0, AtkHp = 0, DefHp = 0;
    QString FightReportId;
    template <class V> void Fields(V& v) {
        v("FightResult", FightResult)("DefNpcId", DefNpcId)("AtkHp", AtkHp)("DefHp", DefHp);
        v("FightReportId", FightReportId);
    }
};

// The top teams: both sides, each duel, and the result.
struct TTeamFighter : TFriendKey {
    quint32 Level = 0, ModelId = 0;
    QString Name;
    template <class V> void Fields(V& v) {
        TFriendKey::Fields(v);
        v("Level", Level)("ModelId", ModelId)("Name", Name);
    }
};
struct TTeamSide {
    QString Platform, Server;
    QList<TTeamFighter> Fighters;
    template <class V> void Fields(V& v) {
        v("Platform", Platform)("Server", Server)("Fighters", As<Counted<qint16>>(Fighters));
    }
};
struct TTeamDuel {
    quint32 ReportId0 = 0, ReportId1 = 0;
    TFriendKey Winner;
    quint32 Wave = 1;
    qint32 Unused0 = 0, Unused1 = 0;
    template <class V> void Fields(V& v) {
        v("ReportId0", ReportId0)("ReportId1", ReportId1)("Winner", Winner)("Wave", Wave);
        v("Unused0", Unused0)("Unused1", Unused1);
    }
};
struct TTeamResult {
    struct TRow {
        quint32 Unused0 = 0, Unused1 = 0, ModelId = 0;
        QString UserName;
        quint32 Score = 0, ExtraScore = 0, Point = 0, UserLevel = 0;
        template <class V> void Fields(V& v) {
            v("Unused0", Unused0)("Unused1", Unused1)("ModelId", ModelId)("UserName", UserName);
            v("Score", Score)("ExtraScore", ExtraScore)("Point", Point)("UserLevel", UserLevel);
        }
    };
    quint32 Result = 0; // 1: won
    QList<TRow> Rows;
    template <class V> void Fields(V& v) { v("Result", Result)("Rows", As<Counted<qint16>>(Rows)); }
};
