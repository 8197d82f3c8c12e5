#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/CrossServerWar/TChallengePlayers.h"
#include "Logics/CrossServerWar/TEliteRecord.h"
#include "Logics/CrossServerWar/TIntegralRankings.h"
#include "Logics/CrossServerWar/TReports.h"

// Readers for the war of the servers. Each list takes the place of the old one.

class TUnstreamizerEliteRecord : public TUnstreamizer<TEliteRecord> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TEliteRecord& record, void* context) override;
};

// The opponents of one ladder; the other one's come next.
class TUnstreamizerCrossServerPlayer : public TUnstreamizer<TChallengePlayers> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TChallengePlayers& players, void* context) override;
};

class TUnstreamizerIntegralRanking : public TUnstreamizer<TIntegralRankings> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TIntegralRankings& rankings, void* context) override;
};

// Keeps the reports that came last, whatever their times.
class TUnstreamizerCrossServerReport : public TUnstreamizer<TCrossServerReports> {
public:
    static void UnstreamizeReport(ByteBuffer& stream, TCrossServerReports& reports); // one more, after a fight

protected:
    void UnstreamizationPerform(ByteBuffer& stream, TCrossServerReports& reports, void* context) override;
};
