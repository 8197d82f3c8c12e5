/*
 * Reads the elite record, the opponents, the ranking and the fight reports, with a class for each.
 * The lists are cleared and then filled by a signed 16-bit count, where zero or less leaves them
 * empty; UnstreamizeReport has no count and adds a single report.
 */
#include "Logics/Streamization/CrossServerWar/TUnstreamizerCrossServerWar.h"

#include "Logics/TLogicsCore.h"

void TUnstreamizerEliteRecord::UnstreamizationPerform(ByteBuffer& stream, TEliteRecord& record, void*) {
    ReadFields(stream, record);
}

void TUnstreamizerCrossServerPlayer::UnstreamizationPerform(ByteBuffer& stream, TChallengePlayers& players, void*) {
    players.Clear();
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) {
        const auto player = Create<TChallengePlayer>();
        ReadFields(stream, *player);
        // Runs once the fields are read, and before the player joins the list.
        player->Complete();
        players.Add(player);
    }
}

void TUnstreamizerIntegralRanking::UnstreamizationPerform(ByteBuffer& stream, TIntegralRankings& rankings, void*) {
    rankings.Clear();
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) rankings.Add(ReadRecord<TIntegralRanking>(stream));
    rankings.Sort();
}

void TUnstreamizerCrossServerReport::UnstreamizationPerform(ByteBuffer& stream, TCrossServerReports& reports, void*) {
    reports.Clear();
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) {
        const auto report = SLogicsCore->PoolCrossServerReport()->AcquireCrossServerReport();
        ReadFields(stream, *report);
        report->IsFight = false;
        reports.Add(report);
    }
    // Cut before sorting: with two reports too many, the first two to arrive go, even if their
    // times are the latest. Sorting first would cut by time instead.
    reports.KeepLast(reports.CAPACITY);
    reports.SortByTime();
}

// The next list cuts it to its length.
void TUnstreamizerCrossServerReport::UnstreamizeReport(ByteBuffer& stream, TCrossServerReports& reports) {
    const auto report = Create<TCrossServerReport>();
    ReadFields(stream, *report);
    reports.Add(report);
    reports.SortByTime();
}
