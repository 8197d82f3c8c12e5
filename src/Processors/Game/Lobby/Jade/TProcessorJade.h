/*
 * Declares the jade window as a workbench with four tabs. The overrides supply what the base class
 * shows and sends, and the private handlers take the server's answers.
 */
#pragma once

#include "Processors/Game/Lobby/Jade/JadePackets.h"
#include "Processors/Game/Lobby/Smithy/TProcessorWorkbench.h"

// Jades: combined into better ones, inlaid into equipment and taken out of it. The best ones are master stones, which
// devour others and advance.
class TProcessorJade : public TProcessorWorkbench {
public:
    // Tab() is compared with these, so they must stand in the order of the captions that Tabs()
    // returns.
    enum { TAB_Combine, TAB_Mount, TAB_Unmount, TAB_MasterStone };
    // The same numbers as the first three actions in the source file, where the action is sent as
    // Kind.
    enum : quint8 { DEVOUR_Simply = 0, DEVOUR_Gold = 1, DEVOUR_Unlock = 2 };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void MountPerform(ByteBuffer& arguments) override;

    QStringList Tabs() const override;
    QList<TInventory*> Items() override;
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 action) override;

private:
    QList<TInventory*> MasterStones() const;
    static TWork DescribeCombine(const TInventory& jade);
    static TWork DescribeMasterStone(const TInventory& jade);
    // The material must not be null, whatever the action.
    void PerformMasterStone(const TInventory& jade, const TInventory* material, qint32 action);
    void GetInfo();

    void PerformPacket_SC_JadeCombine(TPacket& packet);
    void PerformPacket_SC_JadeMounted(TPacket& packet);
    void PerformPacket_SC_OneKeyJadeHeCheng(TPacket& packet);
    void PerformPacket_S2C_GetInfo(TPacket& packet);
    void PerformPacket_S2C_ForgeStone(TPacket& packet);
    void PerformPacket_S2C_LevelUp(TPacket& packet);
};
