/*
 * Handles the server's replies about heroes and brings the character's data, and then the windows,
 * in line with them. A handler usually reads the result first, gives up on a refusal, and only
 * then reads the content and changes the data. Mounting and dismounting share a table that tells,
 * by category, where pieces lie on a hero and in which list they lie otherwise; both finish in
 * MountedOnChange. The windows may be closed when a reply comes, so the data changes regardless
 * and FWindowHeros is tested before it is used.
 */
#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Heros/HerosPackets.h"
#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Heros/TProcessorWindowHeros.h"
#include "Processors/Game/Lobby/Heros/TProcessorWindowTwoHeros.h"
#include "Processors/Game/Lobby/Inspector/InspectorPackets.h"
#include "Resources/Strings/STRING_HEROS.h"
#include "Resources/Strings/STRING_TAVERN.h"

#include <span>

using namespace CONST_COMMON;
using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;

// Where the pieces of a category are: on a hero, by slot, or else in a list of the character.
struct TProcessorHeros::TWornKind {
    // One row for each category that can be worn. Worn is a pointer to a method of THeroState,
    // called on whichever hero is meant, so the same code serves all four rows.
    quint32 Category;
    TCollectionInventory& (THeroState::*Worn)();
    quint32 List;
    std::span<const quint32> Slots; // second categories

    // The position in Slots is also the index in the hero's collection, so reordering Slots would
    // move the pieces. With Slots of 7, 9, 4, the second category 9 gives slot 1, and 5 gives -1.
    qint32 SlotOf(quint32 categorySecond) const { // -1: none
        const auto at = std::ranges::find(Slots, categorySecond);
        return at == Slots.end() ? -1 : qint32(at - Slots.begin());
    }
    static const std::array<TWornKind, 4> All;
};
// The order counts: mounting searches the lists from the top and stops at the first hit, and
// dismounting takes the first row that knows a second category.
const std::array<TProcessorHeros::TWornKind, 4> TProcessorHeros::TWornKind::All{{
    {CATEGORY_Equipment, &THeroState::EquipmentsMounted, INVENTORIESINDEX_Equipments, INDEXEQUIPMENTMOUNTED.Items},
    {CATEGORY_Accessories, &THeroState::AccessoryMounted, INVENTORIESINDEX_Accessories, INDEXACCESSORIES.Items},
    {CATEGORY_Treasure, &THeroState::TalismansMounted, INVENTORIESINDEX_Treasures, INDEXTREASUREMOUNTED.Items},
    {CATEGORY_Medals, &THeroState::MedalsMounted, INVENTORIESINDEX_Medals, INDEXMEDALS.Items},
}};

void TProcessorHeros::PacketRegisterRoutines() {
    // The base class registers its own routines; without this call they would be missing for this
    // processor.
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorHeros;
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_Mount>(PACKETID_SC_Heros_Mount, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_Dismount>(PACKETID_SC_Heros_Dismount, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_OneKeySwap>(PACKETID_SC_Heros_OneKeySwap, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_Pvp>(PACKETID_SC_Heros_Pvp, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_DeleteHero>(PACKETID_SC_Heros_DeleteHero, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_Inherit>(PACKETID_SC_Heros_Inherit, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_UseExpAppliance>(PACKETID_SC_Heros_UseExpAppliance, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Common_AddHeroNumRet>(PACKETID_SC_Common_AddHeroNum_Ret, this);
}

// Called before the result is looked at, so that a refused request reaches the window just as a
// granted one does.
void TProcessorHeros::SetBtnLock() {
    if (FWindowHeros) FWindowHeros->SetBtnLock();
}

void TProcessorHeros::PerformPacket_SC_Heros_Mount(TPacket& packet) {
    SetBtnLock();
    // The content follows right behind the result, so the width read here has to fit the reply:
    // quint16 here and for deleting, quint8 for used experience, the default elsewhere. A wrong
    // one would shift everything read after it.
    if (!Succeeded<quint16>(packet)) return FSnapshot.reset();
    const auto mount = packet.Read<THeroMountPacket>();
    Held<TInventory> item;
    // The reply gives the piece's two numbers but not its category, so the lists are searched in
    // turn. Once it is found, the remaining rows are passed over.
    for (const TWornKind& kind : TWornKind::All)
        if (!item)
            item = FCharacter->GetBackpackByIndex(qint32(kind.List))
                       .GetInventoryByIdentifier(mount.Identifier0, mount.Identifier1)
                       .Get();
    const auto hero = FCharacter->Heros.GetHeroByIdentifier(mount.Hero);
    if (!hero || !item) return;
    const auto* kind = std::ranges::find(TWornKind::All, item->Category, &TWornKind::Category);
    const qint32 slot = kind->SlotOf(item->CategorySecond);
    // A piece whose second category has no slot is left where it is, before anything has been
    // changed.
    if (slot < 0) return;

    TCollectionInventory& worn = (hero.Get()->*kind->Worn)();
    TInventories& list = FCharacter->GetBackpackByIndex(qint32(kind->List));
    // Must be fetched before the slot is overwritten, as afterwards nothing would lead to the old
    // piece. It is null when the slot was empty, and then nothing goes back to the list.
    const Held<TInventory> replaced = worn.GetInventoryByIndex(slot).Get();
    worn.SetInventoryByIndex(slot, item);
    list.DeleteInventoryByIdentifier(mount.Identifier0, mount.Identifier1);
    if (replaced) list.Add(replaced);
    list.Sort();
    FHeroID = mount.Hero;
    UpdateHeroBaseAttributeReq(FHeroID);
    // Only these two categories count towards suits. The old piece is taken off the count before
    // the new one is added, and the flag for the tab is true for accessories and false for
    // equipment.
    if (kind->Category == CATEGORY_Equipment || kind->Category == CATEGORY_Accessories) {
        if (replaced) ProcessorHeroEquipmentMountedSuitCount(*hero, replaced, TYPE_DISMOUNT);
        ProcessorHeroEquipmentMountedSuitCount(*hero, item, TYPE_MOUNT);
        if (FWindowHeros) FWindowHeros->TabChangByMan(kind->Category == CATEGORY_Accessories);
    }
    MountedOnChange(kind->Category);
}

void TProcessorHeros::PerformPacket_SC_Heros_Dismount(TPacket& packet) {
    SetBtnLock();
    if (!Succeeded(packet)) return FSnapshot.reset();
    const auto dismount = packet.Read<THeroDismountPacket>();
    const auto hero = FCharacter->Heros.GetHeroByIdentifier(dismount.Hero);
    if (!hero) return;
    Held<TInventory> last;
    TInventories* list = nullptr;
    for (const quint8 second : dismount.Slots) {
        last = nullptr;
        // Only the second category is known here, so the row is found by asking each for a slot.
        // The search ends at the first row that has one, even if nothing is worn there; the
        // numbers must therefore not repeat between rows.
        for (const TWornKind& kind : TWornKind::All) {
            const qint32 slot = kind.SlotOf(second);
            if (slot < 0) continue;
            TCollectionInventory& worn = (hero.Get()->*kind.Worn)();
            last = worn.GetInventoryByIndex(slot).Get();
            if (!last) break;
            list = &FCharacter->GetBackpackByIndex(qint32(kind.List));
            list->Add(last);
            worn.SetInventoryByIndex(slot, nullptr);
            // The cast gives null for pieces that are not TEquipment, and those are passed over.
            if (auto* piece = dynamic_cast<TEquipment*>(last.Get())) piece->SuitMemberId.clear();
            break;
        }
    }
    if (!last) return;
    FHeroID = dismount.Hero;
    UpdateHeroBaseAttributeReq(FHeroID);
    list->Sort();
    if (last->Category == CATEGORY_Equipment || last->Category == CATEGORY_Accessories)
        ProcessorHeroEquipmentMountedSuitCount(*hero, last, TYPE_DISMOUNT);
    MountedOnChange(last->Category);
}

// The common end of mounting and dismounting, to be called once the data is final, as the
// listeners and the window read it anew. Treasures and medals have listeners of their own; the
// total fighting power is asked for after any change. A callback that nobody has set is skipped.
void TProcessorHeros::MountedOnChange(quint32 category) {
    if (category == CATEGORY_Treasure && OnUpdateTalismanMount) OnUpdateTalismanMount();
    if (category == CATEGORY_Medals && OnUpdateMedalMount) OnUpdateMedalMount();
    if (FWindowHeros) {
        UIComponentsHintOnOut(); // of the piece that has moved from under the pointer
        FWindowHeros->Update();
    }
    if (OnUserTotalFightingPowerReq) OnUserTotalFightingPowerReq();
}

void TProcessorHeros::PerformPacket_SC_Heros_OneKeySwap(TPacket& packet) {
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_HEROS::STRING_Exchange);
    // The test of the main window covers the swap window too; the same is done for the window of
    // inherited experience.
    if (FWindowHeros) FWindowOneKeySwap->Update(FCharacter->Heros);
    SLobbyNews->Money.Tell();
}

// As they count in battles between players.
void TProcessorHeros::PerformPacket_SC_Heros_Pvp(TPacket& packet) {
    const auto attributes = packet.Read<TInspectedAttributesPacket>();
    const auto hero = FCharacter->Heros.GetHeroByIdentifier(attributes.Hero);
    if (!hero) return;
    // The shorter side sets the limit. If 30 values come for 24 attributes, the last 6 are
    // ignored; if 20 come, the last 4 attributes keep what they had.
    const qsizetype count = std::min(attributes.Values.size(), hero->BaseAttributesCopy().size());
    for (qsizetype i = 0; i < count; ++i) hero->SetBaseAttributesCopyByIndex(quint32(i), attributes.Values[i]);
    if (FWindowHeros) FWindowHeros->UpdateCharacterBaseAttributes();
}

void TProcessorHeros::PerformPacket_SC_Heros_DeleteHero(TPacket& packet) {
    SetBtnLock();
    if (!Succeeded<quint16>(packet)) return;
    // The hero is not taken from the reply but from FHeroID, which must still be the one whose
    // deletion was asked for.
    FCharacter->Heros.Delete(FHeroID);
    ResetHeros();
}

void TProcessorHeros::PerformPacket_SC_Heros_Inherit(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto inherit = packet.Read<THeroInheritPacket>();
    // Giver and receiver are treated alike: each gets the level and experience that the server has
    // worked out, and nothing is added up here. A hero that is not found is skipped without
    // holding up the other.
    for (int i = 0; i < 2; ++i) {
        const auto hero = FCharacter->Heros.GetHeroByIdentifier(inherit.Heros[i]);
        if (!hero) continue;
        hero->Level = inherit.Experiences[i].Level;
        hero->Experience = inherit.Experiences[i].Experience;
        hero->ExpIsInherited = 1;
    }
    if (!FWindowHeros) return;
    FWindowExpInherit->Update(FCharacter->Heros);
    FWindowHeros->Update();
}

void TProcessorHeros::PerformPacket_SC_Heros_UseExpAppliance(TPacket& packet) {
    SetBtnLock();
    if (!Succeeded<quint8>(packet)) return;
    const auto use = packet.Read<THeroUseExpPacket>();
    TInventories& appliances = FCharacter->Appliances();
    if (const auto item = appliances.GetInventoryByIdentifier(use.Identifier0, use.Identifier1))
        item->Quantity = use.Quantity;
    appliances.Sort();
    UpdateCharacterInventory();
}

void TProcessorHeros::PerformPacket_SC_Common_AddHeroNumRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_TAVERN::BuySuccessful);
    // Can be read only now, behind the result. It replaces the old number and is not added to it.
    FCharacter->BuyHeroSlot = packet.Read<quint32>();
    if (FWindowHeros) FWindowHeros->Update();
}
