/*
 * Shows the bag and the warehouse as two grids and moves items between them. The server's list
 * fills the warehouse, and a click on an item sends a request whose answer leads to Move. Both
 * sides are TBackpacks with lists in the same order, which lets one Move serve both directions.
 * Whatever changes the lists ends in UserUpdateInventories, which draws both grids anew.
 */
#include "Processors/Game/Lobby/Items/Warehouse/TProcessorWarehouse.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Warehouse/TWarehouse.h"
#include "Processors/Game/Lobby/Items/Warehouse/WarehousePackets.h"
#include "Resources/Constants/CONST_BACKPACK.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"

using namespace CONST_NETWORK;

namespace {
constexpr double BESIDE_Middle = 100; // as the bag

TInventories All(TBackpacks& backpacks) {
    TInventories items;
    // Gathers the separate lists into one and sorts it, so that a grid shows all kinds together.
    // The lists themselves are left as they are.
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
}

void TProcessorWarehouse::SkinDispatch(const Skin& skin) {
    FClip->SetX(FClip->X() - BESIDE_Middle);
    // Builds either grid; only the clip, the exchange and the direction differ.
    const auto grid = [&](Ref<TUIItemGrid>& it, const QString& clip, const auto& exchange, TBackpacks* from,
                          TBackpacks* to) {
        it = Create<TUIItemGrid>(this, ModuleID());
        it->OnOverlay = [this](TInventory& item, TUISlot*) { UIComponentsHintOnOver(item); };
        it->OnOut = [this](TInventory&, TUISlot*) { UIComponentsHintOnOut(); };
        // Captures by copy, since the click comes after SkinDispatch and its locals are gone. Move
        // gets the key from the answer, so nothing is moved before the server has agreed.
        it->OnClick = [=, this](TInventory& item, TUISlot*) {
            FQuestions.Once(exchange, item, [=, this](const TInventoryKey& key) { Move(key, *from, *to); });
        };
        it->Perform_UIDispatch(skin.Clip(clip));
    };
    // The click handlers keep these two pointers, so the character and the warehouse must live as
    // long as the grids do.
    TBackpacks* bag = SLogicsCore->Character().Get();
    TBackpacks* warehouse = &*SLogicsCore->Warehouse();
    grid(FBag, u"MC_Bag"_s, WarehouseSave, bag, warehouse);
    grid(FStored, u"MC_Warehouse"_s, WarehouseTake, warehouse, bag);
    skin.Text(u"MC_Warehouse/TF_Places"_s, FPlaces);
    skin.Button<&TProcessorWarehouse::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_70170102);
}

void TProcessorWarehouse::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Draws what is known already; the server's list draws it again when it comes.
    UserUpdateInventories();
}

void TProcessorWarehouse::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_Warehouse_List_Req); }

void TProcessorWarehouse::UserUpdateInventories() {
    // FStored is made after FBag, so once it is there both grids are. Earlier calls have nothing
    // to draw on.
    if (!FStored) return;
    TWarehouse& warehouse = *SLogicsCore->Warehouse();
    const TInventories stored = All(warehouse);
    FBag->UpdateUI(All(*SLogicsCore->Character()));
    FStored->UpdateUI(stored);
    // Twelve items in a warehouse for fifty read as 12/50.
    FPlaces->SetText(u"%1/%2"_s.arg(stored.Count()).arg(warehouse.BackpackCapacity));
}

void TProcessorWarehouse::PerformPacket_SC_ListRet(TPacket& packet) {
    TWarehouse& warehouse = *SLogicsCore->Warehouse();
    // Both the lists and the inventories are emptied first, or the items of an earlier answer
    // would stay among the new ones.
    for (TInventories& list : warehouse.Lists()) list.Clear();
    warehouse.Inventories().Clear();
    TUnstreamizerCharacter reader;
    reader.UnstreamizeInventories(packet.Data(), warehouse);
    // Gets no packet data and works on what the line before has put into the warehouse, so it must
    // come second.
    reader.UnstreamizeClassificationInventories(warehouse);
    UserUpdateInventories();
}

void TProcessorWarehouse::Move(const TInventoryKey& key, TBackpacks& from, TBackpacks& to) {
    // An item found in list 2 of one side goes to list 2 of the other. If no list has the key,
    // only the drawing is done.
    for (size_t i = 0; i < from.Lists().size(); ++i) {
        // Held before Delete takes it out of its list, so that the item is still there for Add.
        const Held<TInventory> item = from.Lists()[i].GetInventoryByIdentifier(key.Identifier0, key.Identifier1).Get();
        if (!item) continue;
        from.Lists()[i].Delete(key.Identifier0, key.Identifier1);
        to.Lists()[i].Add(item);
        break;
    }
    UserUpdateInventories();
}
