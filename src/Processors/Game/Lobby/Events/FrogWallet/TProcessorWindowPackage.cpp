/*
 * Builds the window in which the player picks an item to stake, and fills it from the character's
 * bag. Construct has to come first, since it makes the grid and finds the empty sign that Reset
 * works on. Reset keeps the items whose template is among the given articles. Hovering and picking
 * are handed to the owner's callbacks, which are called unchecked.
 */
#include "Processors/Game/Lobby/Events/FrogWallet/TProcessorWindowPackage.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"

void TProcessorWindowPackage::Construct(TUIComponent* parent) {
    TProcessorLobbyWindow::Construct(parent);
    const auto made = TUtilityReflection::CreateDisplayObjectInstance(u"MC_FrogWalletPackage"_s);
    auto& clip = dynamic_cast<DisplayContainer&>(*made);
    clip.SetName(u"MC_FrogWalletPackage"_s);
    AddChild(&clip);
    // Rounded down so that the window sits on whole pixels: 299.5 becomes 299.
    Move(std::floor((CONST_COMMON::STAGE_Width - clip.Width()) / 2),
         std::floor((CONST_COMMON::STAGE_Height - clip.Height()) / 2));
    const Skin skin(&clip, this);
    FItems = Create<TUIItemGrid>(this, 0);
    FItems->OnOverlay = [this](TInventory& item, TUISlot*) { OnOverlay(item); };
    FItems->OnOut = [this](TInventory&, TUISlot*) { OnOut(); };
    FItems->OnClick = [this](TInventory& item, TUISlot*) { OnItemSelected(item); };
    FItems->Perform_UIDispatch(&clip);
    skin.Part(u"MC_Empty"_s, FEmpty);
    skin.Button<&TProcessorWindowPackage::NCButtonCloseOnClick>(u"BTN_Close"_s);
}

void TProcessorWindowPackage::Reset(const QList<quint32>& articles) {
    TInventories items;
    for (const auto& item : SLogicsCore->Character()->Appliances())
        if (articles.contains(item->IDTemplate)) items.Add(item);
    FItems->Reset();
    FItems->UpdateUI(items);
    FEmpty->SetVisible(items.Count() == 0);
}

void TProcessorWindowPackage::ProcessorWindowClose() {
    TProcessorLobbyWindow::ProcessorWindowClose();
    // The one callback that may be left unset.
    if (OnCloseUp) OnCloseUp();
}
