#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/Lottery/TLottery.h"

// Read what the server tells of the lottery. What comes takes the place of what was there.
class TUnstreamizerLottery : public TUnstreamizer<TLottery> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TLottery& lottery, void* context) override;
};
class TUnstreamizerLotteryItem : public TUnstreamizer<QList<Ref<TLotteryItem>>> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, QList<Ref<TLotteryItem>>& items, void* context) override;
};
class TUnstreamizerExchangeItem : public TUnstreamizer<QList<Ref<TExchangeItem>>> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, QList<Ref<TExchangeItem>>& items, void* context) override;
};
