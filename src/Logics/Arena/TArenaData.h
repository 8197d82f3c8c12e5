#pragma once

#include "Foundation/Common/TEntity.h"
#include "Foundation/Common/TReferencedList.h"
#include "Foundation/Pools/TPoolAutomatic.h"
#include "Platform/Fields.h"

// A player of the arena: somebody to challenge, or one of the best.
class TArenaHero : public TPooled<TEntity64> {
public:
    quint8 Country = 0;
    quint16 Ranking = 0;
    quint32 Military = 0, HeroId = 0;
    QString PlayerNick;
    quint32 PlayerLevel = 0;
    template <class V> void Fields(V& v) { // behind its identifier
        v("Country", Country)("Ranking", Ranking)("Military", Military)("HeroId", HeroId);
        v("PlayerNick", PlayerNick)("PlayerLevel", PlayerLevel);
    }
};

class TArenaHeros : public TReferencedList<TArenaHero> {
public:
    Ptr<TArenaHero> GetHeroByIndex(qint32 index) const { return At(index); }
    Ptr<TArenaHero> GetHeroByRanking(quint32 ranking) const {
        return First([&](const TArenaHero& hero) { return hero.Ranking == ranking; });
    }
};

// A fight of the player.
class TArenaReport : public TPooled<Object> {
public:
    QString PlayerNick; // the other one
    bool IsFight = false;
    bool IsWin = false;
    qint16 ChgRanking = 0; // places won or lost
    quint32 When = 0;
    QString ReportId;
    template <class V> void Fields(V& v) {
        v("PlayerNick", PlayerNick)("IsFight", As<Inverted>(IsFight))("ChgRanking", ChgRanking)("When", When);
        v("ReportId", ReportId);
    }

private:
    struct Inverted {
        static void Read(ByteBuffer& from, bool& field) { field = from.Read<quint8>() == 0; }
        static void Write(ByteBuffer& to, bool field) { to.Write<quint8>(!field); }
    };
};

class TArenaReports : public TReferencedList<TArenaReport> {
public:
    Ptr<TArenaReport> GetReportByIndex(qint32 index) const { return At(index); }
};

class TPoolArena : public TPoolAutomatic {
public:
    // Their values are those of before.
    Ref<TArenaHero> AcquireArenaHero(quint32 identifier0 = 0, quint32 identifier1 = 0) {
        return InstanceAcquire<TArenaHero>(identifier0, identifier1);
    }
    Ref<TArenaReport> AcquireArenaReport() { return InstanceAcquire<TArenaReport>(); }

protected:
    void RegisterClasses() override {
        RegisterClass<TArenaHero>();
        RegisterClass<TArenaReport>();
    }
};

// The player's place in the arena, and whom it meets there.
struct TArenaData {
    quint8 BoxType = 0; // of the daily reward: 1 while it waits
    quint16 BoxRanking = 0;
    quint32 BoxLevel = 0;
    quint8 FightTimes = 0, AddTimes = 0;
    quint32 ColdDown = 0; // until when one has to wait for the next fight; server time
    quint16 HighRanking = 0, CurRanking = 0, StreakWin = 0;
    template <class V> void Fields(V& v) {
        v("BoxType", BoxType)("BoxRanking", BoxRanking)("BoxLevel", BoxLevel)("FightTimes", FightTimes);
        v("AddTimes", AddTimes)("ColdDown", ColdDown)("HighRanking", HighRanking)("CurRanking", CurRanking);
        v("StreakWin", StreakWin);
    }

    qint32 ColdDownBox = 0;                   // when the next reward comes; on the clock of GetServerTime
    TArenaHeros FightHeroList, HeroPanelList; // to challenge, and the best
    TArenaReports ReportList;
};
