/*
 * Decodes the palace messages: the player's record, the targets, the ranking, the fight reports
 * and the details of another player. Targets and ranked players are placed by an index made from
 * their rank, whereas reports are added, sorted by time and trimmed to a capacity. Only
 * UnstreamizeReportList clears its lists; the other list readers add to what the caller passes in.
 */
#include "Logics/Streamization/Palace/TUnstreamizerPalace.h"

#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Logics/TLogicsCore.h"

namespace {
// IsFight follows the other fields as a 32-bit number, any nonzero value meaning true. Both
// readers of such reports come through here, so they agree on the layout.
void ReadReport(ByteBuffer& stream, TCrossServerReport& report) {
    ReadFields(stream, report);
    report.IsFight = stream.Read<quint32>() != 0;
}

// Sorting has to come first, because KeepLast goes by position and would otherwise drop reports by
// their order of arrival, not by age.
template <class T> void KeepNewest(TReports<T>& reports, qint32 count) {
    reports.SortByTime();
    reports.KeepLast(count);
}
} // namespace

void TUnstreamizerPalace::UnstreamizeUserRecord(ByteBuffer& stream, TPalaceRoleBaseInfo& player) {
    ReadFields(stream, player);
}

void TUnstreamizerPalace::UnstreamizeTargetList(ByteBuffer& stream, TTargetFighters& fighters) {
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) {
        const auto fighter = Create<TTargetFighter>();
        fighter->RankIndex = stream.Read<quint32>();
        Wire<QString>::Read(stream, fighter->PlayerName);
        Wire<QString>::Read(stream, fighter->ServerName);
        const quint32 hero = stream.Read<quint32>();
        // With a hero of 0, level, wing and title don't follow on the wire, and reading them would
        // eat into the next entry.
        if (hero == 0) continue; // and nothing more comes of it
        fighter->Level = stream.Read<quint32>();
        fighter->WingID = stream.Read<quint32>();
        fighter->TitleID = stream.Read<quint32>();
        TUnstreamizerCharacter().UnstreamizeGenerateHerosByIdentifiers(fighter->Heros, {hero});
        // Ranks count from 1 and indices from 0, so rank 1 goes to index 0.
        fighters.AddByIndex(qint32(fighter->RankIndex - 1), fighter);
    }
    fighters.RoleCurrentRank = stream.Read<quint32>();
}

void TUnstreamizerPalace::UnstreamizeReportList(ByteBuffer& stream, TFightReports& reports) {
    // The wire has the top reports first and the player's own after them, each list with its own
    // count, pool and capacity.
    auto& [top, own] = reports;
    top.Clear();
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) {
        const auto report = SLogicsCore->PoolPalaceReport()->AcquirePalaceTop3Report();
        ReadFields(stream, *report);
        top.Add(report);
    }
    KeepNewest(top, CONST_PALACE::CAPACITY_Top3Reports);

    own.Clear();
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) {
        const auto report = SLogicsCore->PoolCrossServerReport()->AcquireCrossServerReport();
        ReadReport(stream, *report);
        own.Add(report);
    }
    KeepNewest(own, CONST_PALACE::CAPACITY_CommonReports);
}

void TUnstreamizerPalace::UnstreamizeReport(ByteBuffer& stream, TCrossServerReports& reports) {
    const auto report = Create<TCrossServerReport>();
    ReadReport(stream, *report);
    reports.Add(report);
    // Trimmed after adding, so a full list gives up its oldest report, which may be the one just
    // read.
    KeepNewest(reports, CONST_PALACE::CAPACITY_CommonReports);
}

void TUnstreamizerPalace::UnstreamizeRankingList(ByteBuffer& stream, TRankingPlayers& players) {
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) {
        const auto player = Create<TRankingPlayer>();
        ReadFields(stream, *player);
        players.AddByIndex(qint32(player->RankIndex - 1), player);
    }
}

void TUnstreamizerPalace::UnstreamizeInquirePlayerInfo(ByteBuffer& stream, TInquirePlayerInfo& player) {
    ReadFields(stream, player);
    player.Complete();
}
