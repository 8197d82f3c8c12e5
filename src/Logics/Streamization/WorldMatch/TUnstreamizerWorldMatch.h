#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/WorldMatch/TWorldMatch.h"

// Reads what the server tells of the world match. Each list has an i16 count and takes the place of the old one.
class TUnstreamizerWorldMatch : public TUnstreamizer<TWorldMatch> {
public:
    void UnstreamizerWorldMatchReport(ByteBuffer& stream, QList<TWorldMatchReport>& reports);
    // The player's own rank, whether its reward may be claimed, and the list of rivals.
    void UnstreamizeInquirePlayerInfo(ByteBuffer& stream, TWorldMatch& match);

protected:
    void UnstreamizationPerform(ByteBuffer& stream, TWorldMatch& match, void* context) override; // the ranking
};
