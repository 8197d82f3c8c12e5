/*
 * Turns a counted run of reward packets into pooled items, the list reader handing each entry to
 * the single-item reader.
 */
#include "Logics/Streamization/Items/TUnstreamizerRewards.h"

#include "Logics/Items/RewardPacket.h"
#include "Logics/Items/TPoolItem.h"
#include "Logics/TLogicsCore.h"

void TUnstreamizerItem::UnstreamizationPerform(ByteBuffer& stream, TItem& item, void*) {
    const auto packet = ReadRecord<TRewardPacket>(stream);
    item.Type = packet.Type;
    item.ID = qint32(packet.ID);
    item.Count = qint32(packet.Count);
}

void TUnstreamizerRewards::UnstreamizationPerform(ByteBuffer& stream, TItems& items, void* context) {
    // The count is signed, so zero or a negative one reads no entries and leaves the list as it
    // was.
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) {
        const auto item = SLogicsCore->PoolItem()->AcquireItem();
        FUnstreamizerItem.Unstreamize(stream, *item, context);
        items.Add(item);
    }
}
