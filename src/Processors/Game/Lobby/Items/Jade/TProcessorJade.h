#pragma once

#include "Processors/Game/Lobby/Items/Jade/JadePackets.h"
#include "Processors/Game/Lobby/Items/Smithy/TProcessorWorkbench.h"

// Jades: combined into better ones, inlaid into equipment and taken out of it. The best ones are master stones, which
// devour others and advance.
class TProcessorJade : public TProcessorWorkbench {
public:
    enum { TAB_Combine, TAB_Mount, TAB_Unmount, TAB_MasterStone };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

    QStringList Tabs() const override;
    QList<TInventory*> Items() override;
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 does) override;
    void ChoiceOnOver(TInventory& item) override;

private:
    QList<TInventory*> MasterStones() const;
    static TWork DescribeCombine(const TInventory& jade);
    static TWork DescribeMasterStone(const TInventory& jade);
    static TWork DescribeForge(const TInventory& jade);
    void PerformMasterStone(TInventory& jade, qint32 does);
    static void Take(const TMasterStones& stones);
};
