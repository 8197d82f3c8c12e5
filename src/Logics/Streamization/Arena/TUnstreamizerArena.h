#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/Arena/TArenaData.h"

// Reads what the server tells of the arena. Each list takes the place of the old one.
class TUnstreamizerArena : public TUnstreamizer<TArenaData> {
public:
    void UnstreamizeArenaFightHero(ByteBuffer& stream, TArenaHeros& heros);
    void UnstreamizeArenaHeroPanel(ByteBuffer& stream, TArenaHeros& heros) { UnstreamizeArenaFightHero(stream, heros); }
    void UnstreamizeArenaReport(ByteBuffer& stream, TArenaReports& reports);

protected:
    void UnstreamizationPerform(ByteBuffer& stream, TArenaData& data, void* context) override; // all but the best
};
