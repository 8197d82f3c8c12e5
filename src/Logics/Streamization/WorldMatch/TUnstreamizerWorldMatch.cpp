/*
 * Decodes the ranking, the fight reports and the player's own standing with the rivals.
 */
#include "Logics/Streamization/WorldMatch/TUnstreamizerWorldMatch.h"

void TUnstreamizerWorldMatch::UnstreamizationPerform(ByteBuffer& stream, TWorldMatch& match, void*) {
    Counted<qint16>::Read(stream, match.WorldMatchRanks);
    // Has to follow the read, or the copy would hold the previous ranking.
    match.WorldMatchRanksCopy = match.WorldMatchRanks;
}

void TUnstreamizerWorldMatch::UnstreamizerWorldMatchReport(ByteBuffer& stream, QList<TWorldMatchReport>& reports) {
    Counted<qint16>::Read(stream, reports);
}

void TUnstreamizerWorldMatch::UnstreamizeInquirePlayerInfo(ByteBuffer& stream, TWorldMatch& match) {
    match.SelfRank = stream.Read<quint32>();
    match.RewardConditon = stream.Read<qint32>();
    ReadList(stream, stream.Read<qint16>(), match.WorldMatchPlayerInfos, [&](auto& rival) {
        // The slot needs an object before fields can be read into it, and Complete runs once they
        // are there.
        rival = Create<TWorldMatchPlayerInfo>();
        ReadFields(stream, *rival);
        rival->Complete();
    });
}
