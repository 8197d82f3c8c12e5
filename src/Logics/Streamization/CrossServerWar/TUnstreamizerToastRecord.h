#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/CrossServerWar/TToastRecord.h"

// Adds to the list; whoever wants a fresh one clears it first.
class TUnstreamizerToastRecord : public TUnstreamizer<TToastRecords> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TToastRecords& records, void* context) override;
};
