/*
 * Decodes the traitor attack messages: the general state, the monsters, the harm ranking and the
 * scores. The ranking is rebuilt from each message, while the other values are written over in
 * place.
 */
#include "Logics/Streamization/TraitorAttack/TUnstreamizerTraitorAttack.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Numbers.h"

#include <cmath>

void TUnstreamizerTraitorAttack::UnstreamizationPerform(ByteBuffer& stream, TTraitorAttackData& data, void*) {
    data.CDTime = stream.Read<quint32>();
    // The wire gives an offset from now; adding the server tick makes it a moment on the server's
    // clock. An offset of 60 at tick 1000 gives 1060.
    data.EndTime = stream.Read<quint32>() + STimingCore->GetServerTick();
    data.CurWave = stream.Read<quint32>();
    data.ResurrectionTimes = stream.Read<quint32>();
}

void TUnstreamizerTraitorAttack::UnstreamizeTraitorAttackMonsterInfo(ByteBuffer& stream, TTraitorAttackData& data) {
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) {
        const quint32 monster = stream.Read<quint32>();
        // Rounded down, so 99.7 is stored as 99. Monsters that the message doesn't name keep their
        // values, as the map isn't cleared.
        data.MonsterList[monster] = Numbers::ToInt(std::floor(stream.Read<float>()));
    }
}

void TUnstreamizerTraitorAttack::UnstreamizeTraitorAttackRankUpdate(ByteBuffer& stream,
                                                                    TTraitorAttackRankHeros& ranking) {
    Wire<UInt64>::Read(stream, ranking.MySelfHarm);
    Wire<UInt64>::Read(stream, ranking.TotleHarm);
    ranking.Clear();
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) {
        const auto hero = SLogicsCore->PoolTraitorAttack()->AcquireRankHero();
        Wire<QString>::Read(stream, hero->HeroName);
        Wire<UInt64>::Read(stream, hero->HeroHarm);
        ranking.Add(hero);
    }
}

void TUnstreamizerTraitorAttack::UnstreamizeTraitorAttackScoreUpdate(ByteBuffer& stream, TTraitorAttackData& data) {
    // No count is sent: the size of ScoreList decides how many numbers are read, so resizing it
    // changes the layout expected here.
    for (quint32& score : data.ScoreList) score = stream.Read<quint32>();
}
