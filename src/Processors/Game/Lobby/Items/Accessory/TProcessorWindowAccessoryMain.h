/*
 * Declares the accessory window, which fills in the workbench's hooks: what tabs and items there
 * are, what a work costs, and how it is done.
 */
#pragma once

#include "Processors/Game/Lobby/Items/Accessory/AccessoryPackets.h"
#include "Processors/Game/Lobby/Items/Smithy/TProcessorWorkbench.h"

// Accessories: intensified, given other attributes, and set with a spirit bead.
class TProcessorWindowAccessoryMain : public TProcessorWorkbench {
public:
    // Describe and Perform compare Tab() with these, so their order has to match STRINGS_Tabs.
    enum { TAB_Intensity, TAB_Change, TAB_LingZhu };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    QStringList Tabs() const override;
    QList<TInventory*> Items() override { return ItemsOf(CONST_INVENTORY::CATEGORY_Accessories); }
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 does) override;

private:
    TWork DescribeIntensity(const TEquipment& accessory) const;
    TWork DescribeBead(const TEquipment& accessory) const;

    // FOffered counts for this item alone.
    Held<TInventory> FChanged;   // last
    TRefinedAttributes FOffered; // what it has got
};
