#pragma once

#include "Logics/TimeCoolDown/TTimeCoolDown.h"
#include "Processors/Game/Lobby/Items/Smithy/SmithyPackets.h"
#include "Processors/Game/Lobby/Items/Smithy/TProcessorWorkbench.h"

// The smithy: strengthens, refines and enchants equipment, passes levels on, drills holes, and makes new pieces. After
// each strengthening it rests for a while, which gold can end.
class TProcessorSmithy : public TProcessorWorkbench {
public:
    enum { TAB_Strengthen, TAB_Refined, TAB_Inherit, TAB_Punch, TAB_Enchant, TAB_MakeEquip, TAB_Upgrade, TAB_Count };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void UpdateCDTime();                  // asks how long it rests
    void UpdateFreeCount() { Refresh(); } // the privilege knows how many times it has been lit for free

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override; // a u32: the tab
    void AskServer() override;

    QStringList Tabs() const override;
    QList<TInventory*> Items() override;
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 does) override;

private:
    bool ClearsForFree() const;
    bool Twice(const TEquipment& item) const; // two levels at once: he has ticked it, and there are as many
    TWork DescribeStrengthen(const TEquipment& item) const;
    TWork DescribeRefined(const TEquipment& item) const;
    TWork DescribeInherit(const TEquipment& item) const;
    static TWork DescribePunch(const TEquipment& item);
    static TWork DescribeEnchant(const TEquipment& item);
    void Strengthen(TEquipment& item);
    void ClearTime();
    void Refine(TEquipment& item);
    void Confirm(const TEquipment& item, quint16 choice);
    void TellLuck(quint32 result);
    void PrivilegeOnOver();
    void ButtonOnClose();
    void ButtonOnGodEquip(); // the offer of a whole set

    Ref<TTimeCoolDown> FCoolDown;
    TRefinedAttributes FOffered; // for this piece
    Held<TInventory> FRefined;
};
