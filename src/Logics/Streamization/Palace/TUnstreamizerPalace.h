#pragma once

#include "Logics/Palace/TPalaceData.h"

// Reads what the server tells of the palace.
class TUnstreamizerPalace {
public:
    void UnstreamizeUserRecord(ByteBuffer& stream, TPalaceRoleBaseInfo& player);
    void UnstreamizeTargetList(ByteBuffer& stream, TTargetFighters& fighters);
    void UnstreamizeReportList(ByteBuffer& stream, TFightReports& reports);   // keeps the newest
    void UnstreamizeReport(ByteBuffer& stream, TCrossServerReports& reports); // one more, after a fight
    void UnstreamizeRankingList(ByteBuffer& stream, TRankingPlayers& players);
    void UnstreamizeInquirePlayerInfo(ByteBuffer& stream, TInquirePlayerInfo& player);
};
