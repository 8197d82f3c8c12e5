#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/Items/TItem.h"

// Reads one reward.
class TUnstreamizerItem : public TUnstreamizer<TItem> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TItem& item, void* context) override;
};

// Adds a list of rewards; whoever wants a fresh one clears it first.
class TUnstreamizerRewards : public TUnstreamizer<TItems> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TItems& items, void* context) override;

private:
    TUnstreamizerItem FUnstreamizerItem;
};
