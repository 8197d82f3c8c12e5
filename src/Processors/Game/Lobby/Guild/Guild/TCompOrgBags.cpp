/*
 * Shows the depot in a grid and lets a thing in it be given to a member. The choice is kept as the
 * entry's identifier and the receiver as his number, not as positions, because both lists can
 * change between updates. A click in the grid sets FChosen and calls UpdateUI, which brings
 * choice, page and button into line with the lists. The Assign button then sends the pair to the
 * server.
 */
#include "Processors/Game/Lobby/Guild/Guild/TCompOrgBags.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_NETWORK;

void TCompOrgBags::Perform_UIDispatch(TimelineClip* clip) {
    TGuildWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    // Finds the item by its address, not its contents, so two equal items stay apart. Depot and
    // DepotIdentifiers run in parallel: the item at index 2 has the identifier at index 2.
    // Anything not in the depot gives 0.
    const auto entryOf = [this](const TInventory& item) {
        for (qint32 i = 0; i < Lists().Depot.Count(); ++i)
            if (Lists().Depot.At(i).Get() == &item) return Lists().DepotIdentifiers.value(i);
        return UInt64();
    };
    FGrid = Create<TUIItemGrid>(this, CONST_MODULES::MODULE_Organization);
    FGrid->OnOverlay = [this](TInventory& item, TUISlot*) { OnItemOver(item); };
    FGrid->OnOut = [this](TInventory& item, TUISlot*) { OnItemOut(item); };
    FGrid->OnQueryMarked = [this, entryOf](const TInventory& item) { return entryOf(item) == FChosen; };
    FGrid->OnClick = [this, entryOf](TInventory& item, TUISlot*) {
        FChosen = entryOf(item);
        UpdateUI();
    };
    FGrid->Perform_UIDispatch(clip);
    FReceiver = Create<TUIPage>(this);
    FReceiver->SetButtons(skin.Button(u"Btn_Previous"_s), skin.Button(u"Btn_Next"_s));
    FReceiver->OnChangePage = [this](qint32) { UpdateReceiver(); };
    skin.Text(u"TF_Receiver"_s, FReceiverName);
    skin.Button<&TCompOrgBags::ButtonAssignOnClick>(u"Btn_Assign"_s, FAssign);
}

void TCompOrgBags::UpdateUI() {
    // Drops a choice that has left the depot. This has to come before the grid's update, as
    // OnQueryMarked compares with FChosen.
    if (!Lists().DepotIdentifiers.contains(FChosen)) FChosen = UInt64();
    FGrid->UpdateUI(Lists().Depot);
    const auto& members = Lists().Members;
    FReceiver->SetTotalQuantity(qint32(members.size()));
    // Looks for the receiver shown last. If he was at index 3 and someone before him left, his
    // page is now 2; if he left himself, the first member is shown.
    const auto same = std::ranges::find(members, FReceiverNumber, &TBaseOrganizationMember::Identifier1);
    FReceiver->SetPageIndex(same == members.end() ? 0 : qint32(same - members.begin())); // others may come and go
    FAssign.SetEnabled(Guild().OrgPower > 0 && !(FChosen == UInt64()) && !Lists().Members.isEmpty());
    UpdateReceiver();
}

void TCompOrgBags::UpdateReceiver() {
    // value() gives an empty member when the list has none, so the name is then blank.
    const TBaseOrganizationMember receiver = Lists().Members.value(FReceiver->PageIndex());
    FReceiverNumber = receiver.Identifier1;
    FReceiverName->SetText(receiver.PlayerName);
}

void TCompOrgBags::ButtonAssignOnClick() {
    const TBaseOrganizationMember receiver = Lists().Members.value(FReceiver->PageIndex());
    TOrgAssign assign;
    assign.Identifier0 = receiver.Identifier0;
    assign.Identifier1 = receiver.Identifier1;
    assign.Entry = FChosen;
    SNetworkCore->PacketSendOnce(PACKETID_CS_Organization_AssignGulidDepotReq, assign);
}
