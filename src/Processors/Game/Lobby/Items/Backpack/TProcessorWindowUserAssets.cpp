/*
 * Shows the bag by tabs and keeps one chosen item, the context of FSlot, which the buttons hand to
 * the owner's callbacks. UserUpdateInventories gathers the items of the open tab, drops a choice
 * that isn't among them and ends in UpdateSelected, which sets texts and buttons from the choice
 * and FLocked. Clicks in the grid are first offered to the owner, who may take the item for its
 * sale list. Apart from this, LogicsPerform shows the countdown to the next free place, once
 * SetTimeAndBegin has brought it. The callbacks must be set before a player can click, as they are
 * called unchecked.
 */
#include "Processors/Game/Lobby/Items/Backpack/TProcessorWindowUserAssets.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_ACCESSORY.h"
#include "Resources/Strings/STRING_BACKPACK.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_COMMON;

namespace {
// A row is found by the index of its tab, so the order must match MC_Tab_0 to MC_Tab_5. Row 0 is
// also what GetBackpackMiddleCount counts as taking up places: a kind left out there would take
// none, as is the case with the temporary list.
const QList<qint32> Tabs[] = {
    {INVENTORIESINDEX_Appliances, INVENTORIESINDEX_Equipments, INVENTORIESINDEX_Materials, INVENTORIESINDEX_Gems,
     INVENTORIESINDEX_Treasures, INVENTORIESINDEX_Accessories, INVENTORIESINDEX_Medals},
    {INVENTORIESINDEX_Appliances},
    {INVENTORIESINDEX_Equipments, INVENTORIESINDEX_Treasures, INVENTORIESINDEX_Accessories, INVENTORIESINDEX_Medals},
    {INVENTORIESINDEX_Materials},
    {INVENTORIESINDEX_Gems},
    {INVENTORIESINDEX_Temporary},
};

// The window that makes a better piece of it, and what the button there says.
struct TWork {
    // 0 means that no window works on the item; UpdateSelected hides the button then.
    quint32 Feature = 0;
    QString Caption;
};
TWork WorkOn(const TInventory* item) {
    if (!item) return {};
    if (item->Category == CONST_INVENTORY::CATEGORY_Accessories)
        return {CONST_SHORTCUTS::TYPE_Additional_Accessory, STRING_ACCESSORY::STRING_Intensify};
    const auto better = FindRow<TEquipUpgrade>(item->IDTemplate);
    // Without an upgrade row, or with an epic one, there is nothing to offer.
    if (!better || better->IsEpic != 0) return {};
    return {CONST_SHORTCUTS::TYPE_Additional_MakeEquipAdvanced, STRING_SMITHY::STRING_Advance};
}
} // namespace

void TProcessorWindowUserAssets::Construct(TUIComponent* owner, quint32 module) {
    TUIBaseWindow::Construct(owner);
    FTab = Create<TUITab>(this);
    FTab->OnSwitch = Bind<&TProcessorWindowUserAssets::TabOnSwitch>(this);
    FGrid = Create<TUIItemGrid>(this, module);
    FSlot = Create<TUISlot>(this, module);
}

void TProcessorWindowUserAssets::Perform_UIDispatch(TimelineClip* clip) {
    TUIBaseWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    for (qint32 i = 0; i < qint32(std::size(Tabs)); ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
    const auto over = [this](TInventory& item, TUISlot*) { OnItemOver(item); };
    const auto out = [this](TInventory& item, TUISlot*) { OnItemOut(item); };
    FGrid->OnOverlay = FSlot->OnOverlay = over;
    FGrid->OnOut = FSlot->OnOut = out;
    FGrid->OnClick = Bind<&TProcessorWindowUserAssets::GridOnClick>(this);
    // Two reasons to mark an item: it is the chosen one, or the owner has it in the sale list. The
    // grid asks again on UpdateUI, so a change of either needs that call.
    FGrid->OnQueryMarked = [this](const TInventory& item) {
        return &item == FSlot->Context() || OnQueryInSellList(item);
    };
    FGrid->Perform_UIDispatch(clip);
    FSlot->SetResource(skin.Clip(u"MC_Slot"_s));
    skin.Clip(u"MC_Corners"_s, FCorners);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Desc"_s, FDesc);
    skin.Text(u"TF_Places"_s, FPlaces);
    skin.Text(u"TF_NextPlace"_s, FNextPlace);
    skin.Button<&TProcessorWindowUserAssets::ButtonUseOnClick>(u"BTN_Use"_s, FButtonUse);
    skin.Button<&TProcessorWindowUserAssets::ButtonWorkOnClick>(u"BTN_Work"_s, FButtonWork);
    skin.Button<&TProcessorWindowUserAssets::ButtonStoreOnClick>(u"BTN_Store"_s, FButtonStore);
    skin.Button<&TProcessorWindowUserAssets::ButtonSellOnClick>(u"BTN_SellOne"_s, FButtonSell);
    skin.Button<&TProcessorWindowUserAssets::ButtonRevealOnClick>(u"BTN_Reveal"_s, FButtonReveal);
    skin.Button<&TProcessorWindowUserAssets::ButtonExtendOnClick>(u"BTN_Extend"_s, FButtonExtend);
    // Local, because nothing here enables or hides these two later.
    TUIButton merge, sell;
    skin.Button<&TProcessorWindowUserAssets::ButtonMergeOnClick>(u"BTN_Merge"_s, merge);
    skin.Button<&TProcessorWindowUserAssets::ButtonSellListOnClick>(u"BTN_Sell"_s, sell);
    skin.Button<&TProcessorWindowUserAssets::ButtonCloseOnClick>(u"BTN_Close"_s);
    Reset();
}

void TProcessorWindowUserAssets::Reset() {
    if (!Clip()) return;
    FLocked = false;
    // A change of tab comes through here too, so the choice doesn't outlive the tab it was made
    // in.
    FSlot->SetContext(nullptr);
    FGrid->Reset();
    UserUpdateInventories();
}

void TProcessorWindowUserAssets::SetBtnLock(bool unlocked) {
    // The argument says unlocked while the field says locked, hence the negation.
    FLocked = !unlocked;
    if (Clip()) UpdateSelected();
}

void TProcessorWindowUserAssets::UserUpdateInventories() {
    if (!Clip()) return;
    TCharacter& character = *SLogicsCore->Character();
    TInventories items;
    for (const qint32 list : Tabs[FTab->TabIndex()])
        for (TInventory* item : character.GetBackpackByIndex(list)) items.Add(item);
    items.Sort();
    // The chosen item may be gone, or belong to another list than those of this tab. It is dropped
    // before UpdateSelected reads it.
    if (!items.Contains(FSlot->Context())) FSlot->SetContext(nullptr);
    FGrid->UpdateUI(items);
    const qint32 capacity = qint32(character.BackpackCapacity);
    // Shows the places taken, not the free ones: with a capacity of 50 and 12 items, 38 are free
    // and the text gets 12 and 50. Since the free count stops at 0, 55 items show as 50 of 50.
    FPlaces->SetText(
        TUtilityString::Format(STRING_BACKPACK::STRING_Places, capacity - GetBackpackMiddleCount(), capacity));
    UpdateSelected();
}

qint32 TProcessorWindowUserAssets::GetBackpackMiddleCount() const {
    TCharacter& character = *SLogicsCore->Character();
    qint32 free = qint32(character.BackpackCapacity);
    // Counts entries and not their Quantity, so a stack takes one place.
    for (const qint32 list : Tabs[0]) free -= character.GetBackpackByIndex(list).Count();
    return std::max(0, free);
}

bool TProcessorWindowUserAssets::IsTemporary() const {
    return SLogicsCore->Character()->TemporaryInventories().Contains(FSlot->Context());
}

void TProcessorWindowUserAssets::UpdateSelected() {
    FSlot->Update(); // how many are left
    const auto item = FSlot->Context();
    const auto* goods = dynamic_cast<const TAppliance*>(item.Get());
    // The item is checked first, so that an empty slot is never looked up in the temporary list.
    const bool temporary = item && IsTemporary();
    FName->SetText(item ? item->Name : QString());
    FDesc->SetText(item ? item->Description : QString(STRING_BACKPACK::STRING_NothingChosen));
    // Just one of Store and Use is shown. With nothing chosen it is Use, which stays disabled
    // because goods is null.
    FButtonStore->SetVisible(temporary);
    FButtonUse->SetVisible(!temporary);
    // An item in the temporary bag must be stored before it can be worked on, used or sold. Reveal
    // depends on neither the bag nor the lock.
    const TWork work = temporary ? TWork() : WorkOn(item.Get());
    FButtonWork->SetVisible(work.Feature != 0);
    FButtonWork.SetCaption(work.Caption);
    FButtonStore.SetEnabled(temporary && !FLocked);
    FButtonUse.SetEnabled(goods && goods->Usable && !FLocked);
    FButtonSell.SetEnabled(item && item->IsCanSell && !temporary && !FLocked);
    FButtonReveal.SetEnabled(item && item->IsCanReveal);
}

void TProcessorWindowUserAssets::ButtonWorkOnClick() {
    // Needs a chosen item; the button is visible only when WorkOn has found a feature for one.
    TInventory& item = *FSlot->Context();
    OnWork(item, WorkOn(&item).Feature);
}

void TProcessorWindowUserAssets::GridOnClick(TInventory& item, TUISlot*) {
    // When the owner answers true, the item has gone its way and the former choice stays. The grid
    // is redrawn in both cases, since the marks may have changed.
    if (!OnSellInventoryToList(item)) FSlot->SetContext(&item);
    FGrid->UpdateUI();
    UpdateSelected();
}

void TProcessorWindowUserAssets::SetTimeAndBegin(const TOnlineExtendPacket& packet) {
    // The capacity is stored first, because UserUpdateInventories counts the places from it.
    SLogicsCore->Character()->BackpackCapacity = packet.Capacity;
    FNextPlaceTime.Start(packet.Seconds);
    FExtendKnown = true;
    UserUpdateInventories();
}

void TProcessorWindowUserAssets::LogicsPerform() {
    if (!Clip() || !Clip()->Visible()) return;
    // Before the first packet the text is empty and the button off, though the countdown may read
    // 0; FExtendKnown tells the two apart. After it, 90 seconds show as time left, and 0 shows the
    // ready text and enables the button.
    const quint32 seconds = FNextPlaceTime.Seconds();
    const bool ready = FExtendKnown && seconds == 0;
    const QString text = !FExtendKnown ? QString()
                         : ready
                             ? QString(STRING_BACKPACK::STRING_PlaceReady)
                             : TUtilityString::Format(STRING_BACKPACK::STRING_NextPlace, TGameUtil::fomatTime(seconds));
    // Compared first, so that repeated calls touch the field and the button only on a change.
    if (FNextPlace->Text() != text) FNextPlace->SetText(text);
    if (FButtonExtend.Enabled() != ready) FButtonExtend.SetEnabled(ready);
}
