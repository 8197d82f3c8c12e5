#pragma once

#include "Processors/Game/Lobby/Smithy/SmithyPackets.h"
#include "Processors/Game/Lobby/Smithy/TProcessorWorkbench.h"

// Accessories: intensified, given other attributes, and set with a spirit bead.
class TProcessorWindowAccessoryMain : public TProcessorWorkbench {
public:
    enum { TAB_Intensity, TAB_Change, TAB_LingZhu };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;

    QStringList Tabs() const override;
    QList<TInventory*> Items() override { return ItemsOf(CONST_INVENTORY::CATEGORY_Accessories); }
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 action) override;

private:
    TWork DescribeIntensity(const TEquipment& accessory) const;
    void PerformPacket_SC_Accessory_Change(TPacket& packet);
    void PerformPacket_SC_Accessory_Intensity(TPacket& packet);
    void PerformPacket_SC_Accessory_LingZhu(TPacket& packet);

    // What the last requests were about, and what came of them.
    Held<TInventory> FIntensified, FChanged, FBeaded;
    TRefinedAttributes FOffered;
    quint32 FBead = 0; // its strength
};
