/*
 * Declares a workbench over the medals in the inventory, with separate packet routines for the
 * answers to upgrading and refining. The medal refined last and its attributes are kept as
 * members, so they outlast a single call.
 */
#pragma once

#include "Processors/Game/Lobby/Smithy/SmithyPackets.h"
#include "Processors/Game/Lobby/Smithy/TProcessorWorkbench.h"

// Medals: worn, upgraded and refined.
class TProcessorMedal : public TProcessorWorkbench {
public:
    enum { TAB_Equip, TAB_Upgrade, TAB_Refined };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void MountPerform(ByteBuffer& arguments) override;

    QStringList Tabs() const override;
    QList<TInventory*> Items() override { return ItemsOf(CONST_INVENTORY::CATEGORY_Medals); }
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 action) override;

private:
    // Inside this class the name hides any DescribeUpgrade of the base or of a namespace, so an
    // unqualified call with a second argument does not compile here.
    static TWork DescribeUpgrade(const TInventory& medal);
    void PerformPacket_SC_Rune_UpgradeRet(TPacket& packet);
    void PerformPacket_SC_Rune_RefinedRet(TPacket& packet);

    Held<TInventory> FRefined;   // last
    // Belongs to FRefined, so the two have to change together.
    TRefinedAttributes FOffered; // what it has got
};
