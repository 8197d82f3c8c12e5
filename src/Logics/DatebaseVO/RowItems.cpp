/*
 * Makes items from two parallel lists, identifiers and quantities. Rewards are first turned into
 * such lists and then take the same path.
 */
#include "Logics/DatebaseVO/RowItems.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/Streamization/Inventories/TUnstreamizerInventoryReference.h"
#include "Resources/Constants/CONST_COMMON.h"

TInventories RowItems::Make(const QList<quint32>& templates, const QList<quint32>& quantities) {
    TInventories items;
    TUnstreamizerInventoryReference().UnstreamizeGenerateInventoriesByIdentifiers(items, templates);
    // Quantities go by position, so items must come in the order of the templates. Where the
    // quantities run out, an item gets 0.
    for (qint32 i = 0; i < items.Count(); ++i) items.At(i)->Quantity = quantities.value(i);
    return items;
}

TInventories RowItems::Make(const QList<TFixedAward>& rewards) {
    // Fetched once, as each reward below is looked up in it.
    const auto articles = SResourcesCore->ResourceBin()->GetBinsByResourceID(CONST_DATEBASEVO::RESOURCEID_Article);
    QList<quint32> templates, quantities;
    for (const TFixedAward& reward : rewards) {
        templates += CONST_COMMON::GetItemIDByType(qint32(reward.Type), qint32(reward.Code), articles);
        quantities += reward.Amount;
    }
    return Make(templates, quantities);
}
