#pragma once

#include "Platform/Fields.h"

// A player who is bringing a treasure home, and can be robbed on the way.
struct TTreasureMapHero {
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint8 UserIndex = 0; // of the escort
    quint32 HeroId = 0;
    QString PlayerNick;
    quint32 Military = 0;
    quint16 PlayerLevel = 0;
    QString HeroUnionName; // his guild
    bool IsGameWin = false;
    qint32 LastTime = 0; // when he arrives, server time
    quint8 BeRobberyTimes = 0;
    quint32 CurQuality = 0; // TDigging
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("UserIndex", UserIndex)("HeroId", HeroId);
        v("PlayerNick", PlayerNick)("Military", Military)("PlayerLevel", PlayerLevel);
        v("HeroUnionName", HeroUnionName)("IsGameWin", IsGameWin)("LastTime", LastTime);
        v("BeRobberyTimes", BeRobberyTimes)("CurQuality", CurQuality);
    }
};

struct TTreasureMapReport {
    QString PlayerNick; // was robbed
    quint32 PlayerGeneralStarId = 0;
    QString RobberyPlayerNick;
    quint32 RobberyGeneralStarId = 0, MapQuality = 0;
    template <class V> void Fields(V& v) {
        v("PlayerNick", PlayerNick)("PlayerGeneralStarId", PlayerGeneralStarId);
        v("RobberyPlayerNick", RobberyPlayerNick)("RobberyGeneralStarId", RobberyGeneralStarId);
        v("MapQuality", MapQuality);
    }
};

struct TTreasureMapHeros {
    QList<TTreasureMapHero> Heros;
    template <class V> void Fields(V& v) { v("Heros", As<Counted<quint16>>(Heros)); }
};
struct TTreasureMapReports {
    QList<TTreasureMapReport> Reports;
    template <class V> void Fields(V& v) { v("Reports", As<Counted<quint16>>(Reports)); }
};
struct TTreasureMapBase {
    quint8 CurEnterTimes = 0, CurRefreshTimes = 0; // escorts today, refreshes of this map
    quint32 CurQuality = 0;
    bool TreasureStatus = false; // he is on the way
    quint8 RobberyTimes = 0;
    template <class V> void Fields(V& v) {
        v("CurEnterTimes", CurEnterTimes)("CurRefreshTimes", CurRefreshTimes)("CurQuality", CurQuality);
        v("TreasureStatus", TreasureStatus)("RobberyTimes", RobberyTimes);
    }
};

struct TTreasureMapAll {
    TTreasureMapBase Base;
    TTreasureMapHeros Heros;
    TTreasureMapReports Reports;
    template <class V> void Fields(V& v) { v("Base", Base)("Heros", Heros)("Reports", Reports); }
};

// The player's treasure map, who is on the way with one, and who has robbed whom.
class TTreasureMapData : public TTreasureMapBase {
public:
    QList<TTreasureMapHero> FightHeroList;
    QList<TTreasureMapReport> ReportList;

    void Take(const TTreasureMapHeros& heros) { // an escort that comes twice is one
        FightHeroList.clear();
        for (const TTreasureMapHero& hero : heros.Heros) {
            const auto known = std::ranges::find(FightHeroList, hero.UserIndex, &TTreasureMapHero::UserIndex);
            if (known == FightHeroList.end()) FightHeroList += hero;
            else *known = hero;
        }
    }
    void Take(const TTreasureMapReports& reports) { ReportList += reports.Reports; }
    void Take(const TTreasureMapAll& all) {
        static_cast<TTreasureMapBase&>(*this) = all.Base;
        Take(all.Heros);
        ReportList = all.Reports.Reports; // all of them
    }
};
