/*
 * Declares the medal window, a workbench over the medal category of the inventory. It remembers
 * the last refined medal and the attributes from that answer; the two belong together and are set
 * in one step.
 */
#pragma once

#include "Processors/Game/Lobby/Items/Medal/MedalPackets.h"
#include "Processors/Game/Lobby/Items/Smithy/TProcessorWorkbench.h"

// Medals: worn, upgraded and refined.
class TProcessorMedal : public TProcessorWorkbench {
public:
    // Same order as the captions from Tabs.
    enum { TAB_Equip, TAB_Upgrade, TAB_Refined };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

    QStringList Tabs() const override;
    QList<TInventory*> Items() override { return ItemsOf(CONST_INVENTORY::CATEGORY_Medals); }
    QString Nothing() const override;
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 does) override;

private:
    static TWork DescribeUpgrade(const TInventory& medal);

    Held<TInventory> FRefined;   // last
    TRefinedAttributes FOffered; // what it has got
};
