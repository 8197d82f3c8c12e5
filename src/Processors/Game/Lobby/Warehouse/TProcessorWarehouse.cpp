/*
 * Shows the bag and the warehouse as two grids and moves items between them through the server. A
 * click only sends the item's key; the local lists change when a successful reply comes back. Both
 * sides are read from the shared logics core, and each reply that changes them ends in a redraw of
 * both grids.
 */
#include "Processors/Game/Lobby/Warehouse/TProcessorWarehouse.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Warehouse/TWarehouse.h"
#include "Processors/Game/Lobby/Backpack/BackpackPackets.h"
#include "Resources/Constants/CONST_BACKPACK.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_NETWORK;

namespace {
constexpr double BESIDE_Middle = 100; // as the bag

// Joins the separate lists into one and sorts it, so that a grid shows one order whichever list an
// item lies in.
TInventories All(TBackpacks& backpacks) {
    TInventories items;
    for (const TInventories& list : backpacks.Lists())
        for (TInventory* item : list) items.Add(item);
    items.Sort();
    return items;
}
} // namespace

void TProcessorWarehouse::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Backpack);
    SetLooks(CONST_WAREHOUSE::RESOURCESID_Swf, CONST_WAREHOUSE::RESOURCE_ClassName_MC_Warehouse);
}

void TProcessorWarehouse::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorWarehouse::PerformPacket_SC_ListRet>(PACKETID_SC_Warehouse_List_Ret, this);
    FPacketRoutines.Register<&TProcessorWarehouse::PerformPacket_SC_SaveThings>(PACKETID_SC_Warehouse_Save_Ret, this);
    FPacketRoutines.Register<&TProcessorWarehouse::PerformPacket_SC_TakeThings>(PACKETID_SC_Warehouse_Take_Ret, this);
}

void TProcessorWarehouse::SkinDispatch(const Skin& skin) {
    // The shift is relative to where the clip already stands: from 300 it goes to 200.
    FClip->SetX(FClip->X() - BESIDE_Middle);
    const auto grid = [&](Ref<TUIItemGrid>& it, const QString& clip, quint32 request) {
        it = Create<TUIItemGrid>(this, ModuleID());
        it->OnOverlay = [this](TInventory& item, TUISlot*) { UIComponentsHintOnOver(item); };
        it->OnOut = [this](TInventory&, TUISlot*) { UIComponentsHintOnOut(); };
        // The request is captured by value because the handler is called long after this method
        // has returned.
        it->OnClick = [request](TInventory& item, TUISlot*) {
            SNetworkCore->PacketSend(request, TInventoryKey(item));
        };
        it->Perform_UIDispatch(skin.Clip(clip));
    };
    grid(FBag, u"MC_Bag"_s, PACKETID_CS_Warehouse_Save_Req);
    grid(FStored, u"MC_Warehouse"_s, PACKETID_CS_Warehouse_Take_Req);
    skin.Text(u"MC_Warehouse/TF_Places"_s, FPlaces);
    skin.Button<&TProcessorWarehouse::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorWarehouse::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The answer comes later, so the redraw below shows the lists as last known until then.
    SNetworkCore->PacketSend(PACKETID_CS_Warehouse_List_Req);
    UserUpdateInventories();
}

void TProcessorWarehouse::UserUpdateInventories() {
    // The grids are made in SkinDispatch, the bag's first, so once FStored is there FBag is too.
    if (!FStored) return;
    TWarehouse& warehouse = *SLogicsCore->Warehouse();
    const TInventories stored = All(warehouse);
    FBag->UpdateUI(All(*SLogicsCore->Character()));
    FStored->UpdateUI(stored);
    // Counts the items of all lists together: 12 items in a warehouse of 50 places read 12/50.
    FPlaces->SetText(u"%1/%2"_s.arg(stored.Count()).arg(warehouse.BackpackCapacity));
}

void TProcessorWarehouse::PerformPacket_SC_ListRet(TPacket& packet) {
    TWarehouse& warehouse = *SLogicsCore->Warehouse();
    // The reply is read as the whole content, so the lists and the flat store are emptied first,
    // or items of an earlier reply would remain.
    for (TInventories& list : warehouse.Lists()) list.Clear();
    warehouse.Inventories().Clear();
    TUnstreamizerCharacter reader;
    reader.UnstreamizeInventories(packet.Data(), warehouse);
    reader.UnstreamizeClassificationInventories(warehouse);
    UserUpdateInventories();
}

void TProcessorWarehouse::PerformPacket_SC_SaveThings(TPacket& packet) {
    Move(packet, *SLogicsCore->Character(), *SLogicsCore->Warehouse());
}
void TProcessorWarehouse::PerformPacket_SC_TakeThings(TPacket& packet) {
    Move(packet, *SLogicsCore->Warehouse(), *SLogicsCore->Character());
}

// Serves both directions, the caller choosing the sides. A refused request changes nothing; a key
// found in no list moves nothing but still redraws.
void TProcessorWarehouse::Move(TPacket& packet, TBackpacks& from, TBackpacks& to) {
    if (!Succeeded(packet)) return;
    const auto key = ReadRecord<TInventoryKey>(packet.Data());
    for (size_t i = 0; i < from.Lists().size(); ++i) {
        // Held before the delete, so that the item is still at hand when the other side takes it.
        const Held<TInventory> item = from.Lists()[i].GetInventoryByIdentifier(key.Identifier0, key.Identifier1).Get();
        if (!item) continue;
        from.Lists()[i].Delete(key.Identifier0, key.Identifier1);
        // The index is the same on both sides: an item from list 2 of the bag goes to list 2 of
        // the warehouse. Both must keep their lists in the same number and order.
        to.Lists()[i].Add(item);
        break;
    }
    UserUpdateInventories();
}
