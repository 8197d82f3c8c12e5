#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/Battle/model/TBattleInfo.h"

// Reads a report into a fresh TBattleInfo. One that breaks off throws, and must not be played.
class TUnstreamizerBattleRepot : public TUnstreamizer<TBattleInfo> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TBattleInfo& report, void* context) override;
};

// The other way, for the local server and tests.
void StreamizeBattleRepot(ByteBuffer& stream, const TBattleInfo& report);
