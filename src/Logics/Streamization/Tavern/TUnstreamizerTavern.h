#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/Tavern/TMoras.h"

// Reads what the server tells of the games in the tavern. What comes takes the place of what was there.
class TUnstreamizerTavern : public TUnstreamizer<TMoras> {
public:
    void UnstreamizeReportList(ByteBuffer& stream, QList<TReportList>& reports);

protected:
    void UnstreamizationPerform(ByteBuffer& stream, TMoras& moras, void* context) override;
};
