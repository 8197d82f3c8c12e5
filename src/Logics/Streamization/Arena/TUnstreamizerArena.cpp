/*
 * Turns the server's arena message into TArenaData: the plain fields, then the fighters, then the
 * reports, in the order of the stream. The time of the next reward isn't taken from the lists;
 * NextBox works it out from two settings and the server's clock. Heroes and reports come from the
 * arena's pool.
 */
#include "Logics/Streamization/Arena/TUnstreamizerArena.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_ARENA.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"

#include <cstdlib>

namespace {
// The time of day at which the reward comes, today or, a minute after it, tomorrow.
qint32 NextBox() {
    // A setting without a row counts as 0, so with neither of them the time is midnight.
    const auto setting = [](quint32 key) {
        const auto row = FindRow<TConfigValue>(key);
        return row ? row->Value.ToIntOrZero() : 0;
    };
    const qint32 hour = setting(CONST_CONFIGVALUE::ARENA_RANK_REWARD_BOX_GET_HOUR);
    const qint32 minute = setting(CONST_CONFIGVALUE::ARENA_RANK_REWARD_BOX_GET_SECOND);
    const quint32 now = STimingCore->GetServerTime();
    Calendar day = STimingCore->ClientDate(now);
    // The set minute itself still counts as today: for 21:00, a clock at 21:00 gives today and one
    // at 21:01 tomorrow.
    if (day.Hour() > hour || (day.Hour() == hour && day.Minute() > minute))
        day = STimingCore->ClientDate(now + CONST_ARENA::ColdDown_BoxMax);
    day.SetTime(hour, minute);
    return qint32(day.Seconds());
}
} // namespace

void TUnstreamizerArena::UnstreamizationPerform(ByteBuffer& stream, TArenaData& data, void*) {
    ReadFields(stream, data);
    data.ColdDownBox = NextBox();
    UnstreamizeArenaFightHero(stream, data.FightHeroList);
    UnstreamizeArenaReport(stream, data.ReportList);
}

void TUnstreamizerArena::UnstreamizeArenaFightHero(ByteBuffer& stream, TArenaHeros& heros) {
    heros.Clear();
    for (quint16 left = stream.Read<quint16>(); left > 0; --left) {
        // Read ahead of the call, since C++ doesn't fix the order in which arguments are evaluated
        // and the two numbers could swap.
        const quint32 identifier0 = stream.Read<quint32>();
        const auto hero = SLogicsCore->PoolArena()->AcquireArenaHero(identifier0, stream.Read<quint32>());
        ReadFields(stream, *hero);
        heros.Add(hero);
    }
}

void TUnstreamizerArena::UnstreamizeArenaReport(ByteBuffer& stream, TArenaReports& reports) {
    reports.Clear();
    for (quint16 left = stream.Read<quint16>(); left > 0; --left) {
        const auto report = SLogicsCore->PoolArena()->AcquireArenaReport();
        ReadFields(stream, *report);
        // Must come before the next line: a change of 12000 is a win, and only then does
        // ChgRanking become 0.
        report->IsWin = report->ChgRanking > 0;
        if (std::abs(int(report->ChgRanking)) >= 10000) report->ChgRanking = 0; // from or to no place at all
        reports.Add(report);
    }
}
