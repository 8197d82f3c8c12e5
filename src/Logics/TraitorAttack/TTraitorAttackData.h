#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Foundation/Common/TReferencedList.h"
#include "Foundation/Pools/TPoolAutomatic.h"

#include <array>

// What one hero has done to the monsters.
class TTraitorAttackRankHero : public TPooled<Object> {
public:
    QString HeroName;
    UInt64 HeroHarm;
};

class TPoolTraitorAttack : public TPoolAutomatic {
public:
    Ref<TTraitorAttackRankHero> AcquireRankHero() { return InstanceAcquire<TTraitorAttackRankHero>(); }

protected:
    void RegisterClasses() override { RegisterClass<TTraitorAttackRankHero>(); }
};

class TTraitorAttackRankHeros : public TReferencedList<TTraitorAttackRankHero> {
public:
    UInt64 MySelfHarm, TotleHarm;
};

// A guild's stand against monsters that come in waves.
class TTraitorAttackData {
public:
    quint32 CDTime = 0;  // seconds until it starts
    quint32 EndTime = 0; // server time
    quint32 CurWave = 0;
    quint32 ResurrectionTimes = 0;
    quint32 EnterHeroCount = 0;
    QHash<quint32, qint32> MonsterList; // hit points by monster; 0 or less: dead
    std::array<quint32, 3> ScoreList{};
    TTraitorAttackRankHeros RankList;
};
