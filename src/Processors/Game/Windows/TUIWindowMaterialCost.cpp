/*
 * Shows an item in a slot beside the texts of its price, and passes the slot's pointer events on
 * to the owner. Construct creates the slot, and the set-up later gives it its clip from the looks.
 */
#include "Processors/Game/Windows/TUIWindowMaterialCost.h"

#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

void TUIWindowMaterialCost::Construct(TUIComponent* parent, quint32 module) {
    TUIWindow::Construct(parent, 310, 190);
    DrawCover(0.3, COVER_TwiceTheStage);
    FUISlot = Create<TUISlot>(this, module);
    // Bound to methods of the dialog, which look for the owner's function at each event: the owner
    // can set OnOverlay and OnOut at any time, or not at all.
    FUISlot->OnOverlay = Bind<&TUIWindowMaterialCost::SlotOnOverlay>(this);
    FUISlot->OnOut = Bind<&TUIWindowMaterialCost::SlotOnOut>(this);
}

void TUIWindowMaterialCost::ConstruceComponentTextfield() {
    const Skin skin(FScene, this);
    skin.Text(RESOURCE_Link_TF_Label, FLabel);
    skin.Text(RESOURCE_Link_TF_Quantity, FQuantity);
    skin.Text(RESOURCE_Link_TF_GoldQuantity, FGoldQuantity);
    // A text that lies over the slot would otherwise take the pointer from it.
    for (TextField* field : {FLabel.Get(), FQuantity.Get(), FGoldQuantity.Get()}) field->SetTakesPointer(false);
}

void TUIWindowMaterialCost::ConstructComponentMovieClip() {
    FUISlot->SetResource(Skin(FScene, this).Clip(RESOURCE_Link_MC_Slot));
}

void TUIWindowMaterialCost::SlotOnOverlay(TInventory& item, TUISlot* slot) const {
    if (OnOverlay) OnOverlay(item, slot);
}

void TUIWindowMaterialCost::SlotOnOut(TInventory& item, TUISlot* slot) const {
    if (OnOut) OnOut(item, slot);
}
