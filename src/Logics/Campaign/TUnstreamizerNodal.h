#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/Campaign/TNodal.h"

// Reads how far the player has come: all of it, or what is new of one camp.
class TUnstreamizerNodal : public TUnstreamizer<TNodal> {
public:
    void UnstreamizationCampaign(ByteBuffer& stream, TNodal& nodal);

protected:
    void UnstreamizationPerform(ByteBuffer& stream, TNodal& nodal, void* context) override;
};
