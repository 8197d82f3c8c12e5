/*
 * Gathers items for sale, shows them in a grid with their total price and hands the list to its
 * owner through OnAllSell; the sale itself isn't done here. AddInventory, RemoveMissing, Reset and
 * a click in the grid change FItems, and SetSaleBtnStatus changes FSaleEnabled. Each of them ends
 * in ShowItems, which draws grid, price and button from those two fields.
 */
#include "Processors/Game/Lobby/Items/Backpack/TProcessorWindowSell.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Utilities/Skin.h"

double TProcessorWindowSell::Price(const TInventory& item, quint32 quantity) {
    // Equipment has a price per piece: the quantity isn't used and SellingValue is added. Anything
    // else goes by number, so 5 at 20 give 100.
    if (dynamic_cast<const TEquipment*>(&item)) return item.SellValue + item.SellingValue;
    return double(quantity) * item.SellValue;
}

double TProcessorWindowSell::Price(const TInventories& items) {
    double price = 0;
    for (const TInventory* item : items) price += Price(*item, item->Quantity);
    return price;
}

void TProcessorWindowSell::Construct(TUIComponent* owner, quint32 module) {
    TUIBaseWindow::Construct(owner);
    FGrid = Create<TUIItemGrid>(this, module);
}

void TProcessorWindowSell::Perform_UIDispatch(TimelineClip* clip) {
    TUIBaseWindow::Perform_UIDispatch(clip);
    FGrid->OnOverlay = [this](TInventory& item, TUISlot*) { OnItemOver(item); };
    FGrid->OnOut = [this](TInventory& item, TUISlot*) { OnItemOut(item); };
    FGrid->OnClick = Bind<&TProcessorWindowSell::GridOnClick>(this);
    FGrid->Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    skin.Text(u"TF_Price"_s, FPrice);
    skin.Button<&TProcessorWindowSell::ButtonSellOnClick>(u"BTN_AllSell"_s, FButtonSell);
    skin.Button<&TProcessorWindowSell::ButtonCloseOnClick>(u"BTN_Close"_s);
    ShowItems();
}

void TProcessorWindowSell::AddInventory(TInventory& item) {
    if (!item.IsCanSell || Contains(item) || SLogicsCore->Character()->TemporaryInventories().Contains(&item)) return;
    FItems.Add(&item);
    ShowItems();
}

// Each by its number: the bag may have come anew.
void TProcessorWindowSell::RemoveMissing() {
    TInventories present;
    // Fills a second list, so that FItems isn't changed while it is walked, and takes the pointers
    // that the character's lists hold now.
    for (const TInventory* item : FItems)
        for (TInventories& list : SLogicsCore->Character()->Lists())
            if (const auto found = list.GetInventoryByIdentifier(item->Identifier0(), item->Identifier1()))
                present.Add(found.Get());
    FItems = present;
    ShowItems();
}

void TProcessorWindowSell::Reset() {
    FItems.Clear();
    ShowItems();
}

void TProcessorWindowSell::SetSaleBtnStatus(bool enabled) {
    FSaleEnabled = enabled;
    ShowItems();
}

void TProcessorWindowSell::ShowItems() {
    // The list can be filled before there is a clip; Perform_UIDispatch ends with a call here and
    // shows it then.
    if (!Clip()) return;
    FGrid->UpdateUI(FItems);
    // The cast cuts off the fraction: 12.7 is shown as 12.
    FPrice->SetText(QString::number(qint64(Price(FItems))));
    FButtonSell.SetEnabled(FSaleEnabled && FItems.Count() > 0);
}

void TProcessorWindowSell::GridOnClick(TInventory& item, TUISlot*) {
    FItems.DeleteInventoryByIdentifier(item.Identifier0(), item.Identifier1());
    ShowItems();
    // Comes after the removal, so an owner that asks Contains gets the new answer.
    OnInventoryClick();
}
