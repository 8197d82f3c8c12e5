#pragma once

#include "Logics/TimeCoolDown/TTimeCoolDown.h"
#include "Processors/Game/Lobby/Smithy/SmithyPackets.h"
#include "Processors/Game/Lobby/Smithy/TProcessorWorkbench.h"

// The smithy: strengthens, refines and enchants equipment, passes levels on, drills holes, and makes new pieces. After
// each strengthening it rests for a while, which gold can end.
class TProcessorSmithy : public TProcessorWorkbench {
public:
    enum { TAB_Strengthen, TAB_Refined, TAB_Inherit, TAB_Punch, TAB_Enchant, TAB_MakeEquip, TAB_Upgrade, TAB_Count };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void UpdateCDTime(); // asks how long it rests

    std::function<void()> OnGodEquip; // the offer of a whole set

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override; // a u32: the tab

    QStringList Tabs() const override;
    QList<TInventory*> Items() override;
    TWork Describe(TInventory& item) override;
    void Perform(TInventory& item, qint32 action) override;

private:
    TWork DescribeStrengthen(const TEquipment& item) const;
    TWork DescribeRefined(const TEquipment& item) const;
    TWork DescribeInherit(const TEquipment& item) const;
    static TWork DescribePunch(const TEquipment& item);
    static TWork DescribeEnchant(const TEquipment& item);
    void PerformRefined(const TEquipment& item, qint32 action);
    void ButtonOnClose();
    void ButtonOnGodEquip() {
        if (OnGodEquip) OnGodEquip();
    }

    void PerformPacket_SC_SmithyStrengthenResponse(TPacket& packet);
    void PerformPacket_SC_SmithyRefinedResponse(TPacket& packet);
    void PerformPacket_SC_SmithyRefinedConfirmResponse(TPacket& packet);
    void PerformPacket_SC_SmithyStrengthClearTime(TPacket& packet);
    void PerformPacket_SC_SmithyEnchant(TPacket& packet);
    void PerformPacket_SC_Equip_Make(TPacket& packet);
    void PerformPacket_SC_EquipGodCast(TPacket& packet);
    void PerformPacket_SC_Done(TPacket& packet); // inherited, drilled

    Ref<TTimeCoolDown> FCoolDown;
    Held<TInventory> FStrengthened, FRefined; // that the last requests were about
    TRefinedAttributes FOffered;              // for the refined one
};
