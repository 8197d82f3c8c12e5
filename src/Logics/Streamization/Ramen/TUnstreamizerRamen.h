#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/Ramen/TRamenData.h"

// Reads what the server tells of ramen shops.
class TUnstreamizerRamen : public TUnstreamizer<TRamenData> {
public:
    void UnstreamizeSelfRamen(ByteBuffer& stream, TRamenData& data);   // after a send to the own shop
    void UnstreamizeFriendRamen(ByteBuffer& stream, TRamenData& data); // after a send to friends

protected:
    void UnstreamizationPerform(ByteBuffer& stream, TRamenData& data, void* context) override; // all shops
};
