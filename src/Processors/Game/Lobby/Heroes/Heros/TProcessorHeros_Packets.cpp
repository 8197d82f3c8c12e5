/*
 * Applies the server's answers about heroes to the character's data and then refreshes the window,
 * if there is one. Mounted and Dismounted move items between a hero's slots and the character's
 * lists with the help of TWornKind, then ask for new attributes and recount suits. The data is
 * changed whether or not the window exists, so each use of FWindowHeros is tested first. Using an
 * experience scroll and buying a place send their request and handle its answer in one method,
 * through FQuestions.
 */
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/HeroSuits.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Heroes/Heros/HerosPackets.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowHeros.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowTwoHeros.h"
#include "Processors/Game/Lobby/Items/Backpack/TProcessorBackpack.h"
#include "Processors/Game/Lobby/Shell/Inspector/InspectorPackets.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_HEROS.h"
#include "Resources/Strings/STRING_TAVERN.h"

#include <span>

using namespace CONST_COMMON;
using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;

// Where the pieces of a category are: on a hero, by slot, or else in a list of the character.
struct TProcessorHeros::TWornKind {
    quint32 Category;
    // A pointer to the getter, so that one piece of code serves all four kinds; it is called on
    // the hero as (hero->*Worn)().
    TCollectionInventory& (THeroState::*Worn)();
    quint32 List;
    std::span<const quint32> Slots; // second categories

    // The slot is the position of the second category in Slots: with Slots 7, 3, 9 the category 3
    // goes to slot 1, and 5 gives -1.
    qint32 SlotOf(quint32 categorySecond) const { // -1: none
        const auto at = std::ranges::find(Slots, categorySecond);
        return at == Slots.end() ? -1 : qint32(at - Slots.begin());
    }
    static const std::array<TWornKind, 4> All;
};
// Dismounted tries the kinds in this order and stops at the first that knows the second category,
// so a category shouldn't stand in two of them.
const std::array<TProcessorHeros::TWornKind, 4> TProcessorHeros::TWornKind::All{{
    {CATEGORY_Equipment, &THeroState::EquipmentsMounted, INVENTORIESINDEX_Equipments, INDEXEQUIPMENTMOUNTED.Items},
    {CATEGORY_Accessories, &THeroState::AccessoryMounted, INVENTORIESINDEX_Accessories, INDEXACCESSORIES.Items},
    {CATEGORY_Treasure, &THeroState::TalismansMounted, INVENTORIESINDEX_Treasures, INDEXTREASUREMOUNTED.Items},
    {CATEGORY_Medals, &THeroState::MedalsMounted, INVENTORIESINDEX_Medals, INDEXMEDALS.Items},
}};

void TProcessorHeros::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorHeros;
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_OneKeySwap>(PACKETID_SC_Heros_OneKeySwap, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_Pvp>(PACKETID_SC_Heros_Pvp, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_DeleteHero>(PACKETID_SC_Heros_DeleteHero, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Heros_Inherit>(PACKETID_SC_Heros_Inherit, this);
}

// Frees the buttons, whatever the name suggests: the window's method clears FLocked and works out
// anew what may be pressed.
void TProcessorHeros::SetBtnLock() {
    if (FWindowHeros) FWindowHeros->SetBtnLock();
}

// The packet names the item by its two identifiers alone, so the four lists are searched until one
// has it. The item's own category then decides which collection and list are changed.
void TProcessorHeros::Mounted(const THeroMountPacket& mount) {
    Held<TInventory> item;
    for (const TWornKind& kind : TWornKind::All)
        if (!item)
            item = FCharacter->GetBackpackByIndex(qint32(kind.List))
                       .GetInventoryByIdentifier(mount.Identifier0, mount.Identifier1)
                       .Get();
    const auto hero = FCharacter->Heros.GetHeroByIdentifier(mount.Hero);
    if (!hero || !item) return;
    const auto* kind = std::ranges::find(TWornKind::All, item->Category, &TWornKind::Category);
    const qint32 slot = kind->SlotOf(item->CategorySecond);
    // An item whose second category has no slot stays in its list, and nothing is asked of the
    // server.
    if (slot < 0) return;

    TCollectionInventory& worn = (hero.Get()->*kind->Worn)();
    TInventories& list = FCharacter->GetBackpackByIndex(qint32(kind->List));
    // Has to be read before the slot is overwritten, otherwise the piece worn so far would be lost
    // instead of going back to the list.
    const Held<TInventory> replaced = worn.GetInventoryByIndex(slot).Get();
    worn.SetInventoryByIndex(slot, item);
    list.DeleteInventoryByIdentifier(mount.Identifier0, mount.Identifier1);
    // With an occupied slot the list keeps its length, one out and one in; with an empty slot it
    // gets shorter by one.
    if (replaced) list.Add(replaced);
    list.Sort();
    // ProcessorBaseAttributesCompare looks the hero up by this once the reply to the request below
    // has come.
    FHeroID = mount.Hero;
    UpdateHeroBaseAttributeReq(FHeroID);
    HeroSuits::Leave(replaced);
    HeroSuits::Count(*hero);
    // Talismans and medals are left out, because ShowTabOf would take them for scrolls and switch
    // to the experience tab.
    if (FWindowHeros && (kind->Category == CATEGORY_Equipment || kind->Category == CATEGORY_Accessories))
        FWindowHeros->ShowTabOf(*item);
    MountedOnChange();
}

// Each second category in the packet is looked for among the kinds, and the piece found there goes
// back to the list of that kind.
void TProcessorHeros::Dismounted(const THeroDismountPacket& dismount) {
    const auto hero = FCharacter->Heros.GetHeroByIdentifier(dismount.Hero);
    if (!hero) return;
    Held<TInventory> last;
    TInventories* list = nullptr;
    for (const quint8 second : dismount.Slots) {
        last = nullptr;
        for (const TWornKind& kind : TWornKind::All) {
            const qint32 slot = kind.SlotOf(second);
            if (slot < 0) continue;
            TCollectionInventory& worn = (hero.Get()->*kind.Worn)();
            last = worn.GetInventoryByIndex(slot).Get();
            // The slot is known but empty: there is nothing to move, and no other kind is tried.
            if (!last) break;
            list = &FCharacter->GetBackpackByIndex(qint32(kind.List));
            list->Add(last);
            worn.SetInventoryByIndex(slot, nullptr);
            HeroSuits::Leave(last);
            break;
        }
    }
    // Once, after all the pieces are off, rather than after each.
    HeroSuits::Count(*hero);
    if (!last) return;
    FHeroID = dismount.Hero;
    UpdateHeroBaseAttributeReq(FHeroID);
    list->Sort();
    MountedOnChange();
}

// The window's Update ends in its SetBtnLock, so this also frees the buttons that the click had
// locked.
void TProcessorHeros::MountedOnChange() {
    if (!FWindowHeros) return;
    UIComponentsHintOnOut(); // of the piece that has moved from under the pointer
    FWindowHeros->Update();
}

void TProcessorHeros::PerformPacket_SC_Heros_OneKeySwap(TPacket& packet) {
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_HEROS::STRING_Exchange);
    // Testing FWindowHeros alone means that the window for two heroes has to exist whenever that
    // one does.
    if (FWindowHeros) FWindowOneKeySwap->Update(FCharacter->Heros);
    SLobbyNews->Money.Tell();
}

// As they count in battles between players.
void TProcessorHeros::PerformPacket_SC_Heros_Pvp(TPacket& packet) {
    const auto attributes = packet.Read<TInspectedAttributesPacket>();
    const auto hero = FCharacter->Heros.GetHeroByIdentifier(attributes.Hero);
    if (!hero) return;
    // The shorter of the two sets the limit: if 10 values come and the hero keeps 14, the last 4
    // stay as they were.
    const qsizetype count = std::min(attributes.Values.size(), hero->BaseAttributesCopy().size());
    for (qsizetype i = 0; i < count; ++i) hero->SetBaseAttributesCopyByIndex(quint32(i), attributes.Values[i]);
    // The new values are seen at once if the window is switched to battles between players;
    // otherwise it shows the plain ones again.
    if (FWindowHeros) FWindowHeros->UpdateCharacterBaseAttributes();
}

void TProcessorHeros::PerformPacket_SC_Heros_DeleteHero(TPacket& packet) {
    // Before the result is looked at, so that a refused dismissal frees the buttons too.
    SetBtnLock();
    if (!Succeeded<quint16>(packet)) return;
    // The hero is taken from FHeroID, not from the answer, so it has to be set when the dismissal
    // is asked for.
    FCharacter->Heros.Delete(FHeroID);
    ResetHeros();
}

void TProcessorHeros::PerformPacket_SC_Heros_Inherit(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto inherit = packet.Read<THeroInheritPacket>();
    // Both heroes get the level and experience sent for them, not a sum worked out here. One who
    // isn't found is skipped without holding up the other, and the text is shown for the second
    // alone.
    for (int i = 0; i < 2; ++i) {
        const auto hero = FCharacter->Heros.GetHeroByIdentifier(inherit.Heros[i]);
        if (!hero) continue;
        hero->Level = inherit.Experiences[i].Level;
        hero->Experience = inherit.Experiences[i].Experience;
        hero->ExpIsInherited = 1;
        if (i == 1)
            EffectGenerateText(STRING_HEROS::FORMAT_Inherited.Arg(hero->Name, THero::GetLevelStrByLevel(hero->Level)));
    }
    if (!FWindowHeros) return;
    FWindowExpInherit->Update(FCharacter->Heros);
    FWindowHeros->Update();
}

void TProcessorHeros::ProcessorOnUseExperience(quint32 hero, const TInventory& scroll) {
    const auto article = FindRow<TArticle>(scroll.IDTemplate);
    // A scroll without a row counts as 0 experience; the request is sent all the same.
    const auto experience = quint32(article ? article->FunctionValue : 0);
    const auto tellBag = [this](quint32 amount) { // for what it may say of the scroll
        if (const auto backpack = Feature<TProcessorBackpack>()) backpack->SetExperience(amount);
    };
    tellBag(experience);
    FQuestions
        .Ask(HeroUseExp, {hero, scroll.Identifier0(), scroll.Identifier1()},
             [=, this](const THeroUseExpPacket& use) {
                 TInventories& appliances = FCharacter->Appliances();
                 // Looked up again by the identifiers in the answer instead of holding on to the
                 // scroll from the call. A quantity of 0 is stored as well: the item stays in the
                 // list, and the window's Bag leaves it out.
                 if (const auto item = appliances.GetInventoryByIdentifier(use.Identifier0, use.Identifier1))
                     item->Quantity = use.Quantity;
                 appliances.Sort();
                 if (const auto taught = FCharacter->Heros.GetHeroByIdentifier(hero))
                     EffectGenerateText(STRING_HEROS::FORMAT_Experience.Arg(taught->Name, experience));
                 UserUpdateCharBaseInfo();
             })
        .Over([=, this] {
            // Takes back the amount told above, so that the backpack doesn't count it for a later
            // change.
            tellBag(0);
            SetBtnLock();
        });
}

void TProcessorHeros::ProcessorOnBuyPlace() {
    if (FQuestions.Waits(HeroPlaceBuy)) return; // for the next price
    // Depends on the places bought so far, which is why a second purchase has to wait until the
    // answer has updated BuyHeroSlot.
    const quint32 price = PriceOfHeroPlace(FCharacter->BuyHeroSlot);
    const QString question = TUtilityString::GetText(CONST_SYSTEMLANGUAGE::ConsumerConfirm_Heros_Expend);
    Pay({.Cost = qint32(price), .Text = TUtilityString::Format(question, price)}, [this] {
        FQuestions.Once(HeroPlaceBuy, {}, [this](quint32 bought) {
            EffectGenerateText(STRING_TAVERN::BuySuccessful);
            // The answer carries the new total, so it replaces the old number and isn't added to
            // it.
            FCharacter->BuyHeroSlot = bought;
            UserUpdateCharBaseInfo();
        });
    });
}
