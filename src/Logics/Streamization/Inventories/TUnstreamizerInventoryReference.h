#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/Inventories/TInventories.h"
#include "Logics/Inventories/TInventorySamples.h"

// Reads one item, or makes items out of the tables for screens that show rewards, costs and goods.
class TUnstreamizerInventoryReference : public TUnstreamizer<TInventoryReference> {
public:
    // One item for each template, in this order. They have neither a number of their own nor a quantity. Of a template
    // that the tables don't know comes an item with nothing but its template.
    void UnstreamizeGenerateInventoriesByIdentifiers(TInventories& target, const QList<quint32>& templates);
    // The same, each in the slot of its second category.
    void UnstreamizeGenerateInventoriesByIdentifiers(TCollectionInventory& target, const QList<quint32>& templates);

protected:
    void UnstreamizationPerform(ByteBuffer& stream, TInventoryReference& reference, void* context) override;
};

// Adds a list of items: an i16 count, then each.
class TUnstreamizerInventories : public TUnstreamizer<TInventories> {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TInventories& inventories, void* context) override;
};
